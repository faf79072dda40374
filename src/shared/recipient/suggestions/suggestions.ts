import { DOMAIN_ADDRESS_NOT_FOUND, type FavoritesState } from '@/store/favorites/slice';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { Wallet } from '@/wallet/Wallet';
import { type SuggestedAddress, SuggestedAddressType } from '../types';

const MAX_RECENT = 8;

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

/** Whom the owner paid. A fake token can report a transfer that the owner never made, to a look-alike address. */
function getPayee(action: ActivityAction, owner: string) {
  const isTransfer =
    action.type === ActionType.TonTransfer ||
    action.type === ActionType.JettonTransfer ||
    action.type === ActionType.NftItemTransfer;
  if (!isTransfer || !action.payload || action.initialActionType === ActionType.SmartContractExec)
    return null;

  const { sender, recipient } = action.payload;
  const isFakeToken =
    action.type === ActionType.JettonTransfer &&
    action.payload.jetton.verification === JettonVerificationType.Blacklist;
  const isScam = isFakeToken || action.event.is_scam || sender?.is_scam || recipient?.is_scam;
  return !isScam && Address.compare(sender?.address, owner) ? recipient : null;
}

/** The first payees among the actions, apart from the `excluded` addresses. */
export function listRecent(
  actions: ActivityAction[],
  wallet: Pick<Wallet, 'address' | 'isTestnet'>,
  excluded: (string | undefined)[],
): SuggestedAddress[] {
  const owner = wallet.address.ton.raw;
  const toRaw = (address = '') => (Address.isValid(address) ? Address.parse(address).toRaw() : '');
  const taken = new Set([owner, ...excluded].map((address) => toRaw(address)));
  const recent: SuggestedAddress[] = [];

  for (const action of actions) {
    if (recent.length === MAX_RECENT) break;
    const payee = getPayee(action, owner);
    if (!payee || taken.has(toRaw(payee.address))) continue;
    taken.add(toRaw(payee.address));
    recent.push({
      type: SuggestedAddressType.RECENT,
      address: Address.parse(payee.address).toFriendly({
        bounceable: !payee.is_wallet,
        testOnly: wallet.isTestnet,
      }),
      name: payee.name,
      timestamp: action.event.timestamp,
    });
  }
  return recent;
}
