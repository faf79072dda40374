import { DOMAIN_ADDRESS_NOT_FOUND, type FavoritesState } from '@/store/favorites/slice';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { Wallet } from '@/wallet/Wallet';
import { type SuggestedAddress, SuggestedAddressType } from '../types';

const MAX_RECENT = 8;
/** Of the four last characters that a short address shows. */
const LOOK_ALIKE_LENGTH = 3;

type OwnWallet = Pick<Wallet, 'isW5Final' | 'isWatchOnly' | 'address' | 'config'>;

export const listW5Wallets = (wallets: readonly OwnWallet[], current: OwnWallet): SuggestedAddress[] =>
  wallets
    .filter((wallet) => wallet.isW5Final && !wallet.isWatchOnly)
    .filter(({ address }) => address.ton.raw !== current.address.ton.raw)
    .map(({ address, config }) => ({
      type: SuggestedAddressType.W5,
      address: address.ton.friendly,
      name: config.name,
    }));

/** Newest first. */
export function listFavorites(
  favorites: FavoritesState['favorites'],
  resolved: FavoritesState['updatedDnsAddresses'],
): SuggestedAddress[] {
  return favorites
    .filter(({ address }) => Address.isValid(address))
    .map(({ name, address, domain }) => {
      const outcome = domain ? resolved[domain] : undefined;
      return {
        type: SuggestedAddressType.FAVORITE,
        address,
        name,
        domain: outcome === DOMAIN_ADDRESS_NOT_FOUND ? undefined : domain,
        domainUpdated: outcome !== undefined,
      };
    })
    .reverse();
}

function readTransfer(action: ActivityAction) {
  const isTransfer =
    action.type === ActionType.TonTransfer ||
    action.type === ActionType.JettonTransfer ||
    action.type === ActionType.NftItemTransfer;
  if (!isTransfer || !action.payload) return [];

  const { sender, recipient } = action.payload;
  const verification = action.type === ActionType.JettonTransfer && action.payload.jetton.verification;
  const isFakeToken = verification === JettonVerificationType.Blacklist;
  return {
    sender,
    recipient,
    timestamp: action.event.timestamp,
    isContractCall: action.initialActionType === ActionType.SmartContractExec,
    isScam: isFakeToken || action.event.is_scam || sender?.is_scam || recipient?.is_scam,
    /** A stranger's token or NFT can report a transfer that the owner never made. */
    isProven: action.type === ActionType.TonTransfer || verification === JettonVerificationType.Whitelist,
  };
}

const toRaw = (address = '') => (Address.isValid(address) ? Address.parse(address).toRaw() : '');

/** Tells whether an address ends like another of the `known` ones, as those made for address poisoning do. */
function createLookAlikeTest(known: string[], testOnly: boolean) {
  const getEndings = (raw: string) =>
    [true, false].map((bounceable) =>
      Address.parse(raw).toFriendly({ bounceable, testOnly }).slice(-LOOK_ALIKE_LENGTH),
    );
  const others = [...new Set(known)].filter(Boolean).map((raw) => ({ raw, endings: getEndings(raw) }));

  return (raw: string) => {
    const endings = getEndings(raw);
    return others.some((other) => other.raw !== raw && other.endings.some((end) => endings.includes(end)));
  };
}

/** The first whom the owner paid among the actions, apart from the `excluded` addresses. */
export function listRecent(
  actions: ActivityAction[],
  wallet: Pick<Wallet, 'address' | 'isTestnet'>,
  excluded: (string | undefined)[],
): SuggestedAddress[] {
  const owner = wallet.address.ton.raw;
  const transfers = actions.flatMap(readTransfer);
  const taken = new Set([owner, ...excluded].map((address) => toRaw(address)));
  const parties = transfers.flatMap(({ sender, recipient }) => [sender?.address, recipient?.address]);
  const isLookAlike = createLookAlikeTest([...taken, ...new Set(parties)].map(toRaw), wallet.isTestnet);
  const recent: SuggestedAddress[] = [];

  for (const { sender, recipient, timestamp, isContractCall, isScam, isProven } of transfers) {
    if (recent.length === MAX_RECENT) break;
    if (!recipient || isContractCall || isScam || !Address.compare(sender?.address, owner)) continue;
    const payee = toRaw(recipient.address);
    if (taken.has(payee) || (!isProven && isLookAlike(payee))) continue;

    taken.add(payee);
    recent.push({
      type: SuggestedAddressType.RECENT,
      address: Address.parse(payee).toFriendly({
        bounceable: !recipient.is_wallet,
        testOnly: wallet.isTestnet,
      }),
      name: recipient.name,
      timestamp,
    });
  }
  return recent;
}
