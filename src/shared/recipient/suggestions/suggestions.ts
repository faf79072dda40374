/*
 * Turns own wallets, favourites and past payments into one shape, `SuggestedAddress`. Each list is
 * computed from its arguments alone, without reading the store. Recent recipients take two steps:
 * `readTransfer` reduces an action to the facts that matter, and `listRecent` decides by them.
 * Addresses are compared in raw form, as one account has several friendly spellings.
 */
import { DOMAIN_ADDRESS_NOT_FOUND, type FavoritesState } from '@/store/favorites/slice';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import { DNS } from '@/wallet/address/DNS';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { WalletConfig } from '@/wallet/model/wallet-config';
import type { Wallet } from '@/wallet/Wallet';
import { isWrongNetwork } from '../transfer-link';
import { type SuggestedAddress, SuggestedAddressType } from '../types';

const MAX_RECENT = 8;

/**
 * The few fields that the filter needs, so callers and tests can pass less than a full wallet.
 */
type OwnWallet = Pick<Wallet, 'isW5Final' | 'isWatchOnly' | 'isTestnet' | 'address'> & {
  config: Pick<WalletConfig, 'name'>;
};

/** A testnet wallet isn't offered to a mainnet one: the recipient field would refuse it. */
export const listW5Wallets = (wallets: readonly OwnWallet[], current: OwnWallet): SuggestedAddress[] =>
  wallets
    .filter((wallet) => wallet.isW5Final && !wallet.isWatchOnly)
    .filter(({ address }) => address.ton.raw !== current.address.ton.raw)
    .filter(({ address }) => !isWrongNetwork(address.ton.friendly, current.isTestnet))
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
  // `filter` and `map` make new arrays, so `reverse` leaves the array in the store as it was.
  return favorites
    .filter(({ address }) => Address.isValid(address))
    .map(({ name, address, domain }) => {
      // Undefined means that no look-up has succeeded yet. That differs from the marker for a
      // domain that leads to no wallet.
      const outcome = domain ? resolved[domain] : undefined;
      // A domain counts as live until a look-up denies it. After that a name such as "dead.ton" is
      // marked doubtful, and the saved address remains.
      const liveDomain = outcome === DOMAIN_ADDRESS_NOT_FOUND ? undefined : domain;
      return {
        type: SuggestedAddressType.FAVORITE,
        address,
        name,
        domain: liveDomain,
        isNameDoubtful: !liveDomain && DNS.isValid(name),
        domainUpdated: outcome !== undefined,
      };
    })
    .reverse();
}

/**
 * Returns an empty array for what isn't a transfer, which makes `flatMap` drop it.
 */
function readTransfer(action: ActivityAction) {
  const isTransfer =
    action.type === ActionType.TonTransfer ||
    action.type === ActionType.JettonTransfer ||
    action.type === ActionType.NftItemTransfer;
  if (!isTransfer || !action.payload) return [];

  const { sender, recipient } = action.payload;
  // False for TON and NFT transfers, and so equal to neither verification type below. An NFT
  // transfer therefore never counts as proven.
  const verification = action.type === ActionType.JettonTransfer && action.payload.jetton.verification;
  const isFakeToken = verification === JettonVerificationType.Blacklist;
  return {
    sender,
    recipient,
    timestamp: action.event.timestamp,
    isContractCall: action.initialActionType === ActionType.SmartContractExec,
    isScam: isFakeToken || action.event.is_scam || sender?.is_scam || recipient?.is_scam,
    /** A stranger's token or NFT can report a transfer that the owner never made, to an address like a friend's. */
    isProven: action.type === ActionType.TonTransfer || verification === JettonVerificationType.Whitelist,
  };
}

/**
 * Brings bounceable, non-bounceable and raw spellings to one key. A missing or invalid address
 * becomes an empty string.
 */
const toRaw = (address = '') => (Address.isValid(address) ? Address.parse(address).toRaw() : '');

/** The first whom the owner paid among the actions, apart from the `excluded` addresses. */
export function listRecent(
  actions: ActivityAction[],
  wallet: Pick<Wallet, 'address' | 'isTestnet'>,
  excluded: (string | undefined)[],
): SuggestedAddress[] {
  const owner = wallet.address.ton.raw;
  // The owner is taken from the start, so payments to oneself don't show.
  const taken = new Set([owner, ...excluded].map((address) => toRaw(address)));
  const recent: SuggestedAddress[] = [];

  for (const { sender, recipient, timestamp, isContractCall, isScam, isProven } of actions.flatMap(
    readTransfer,
  )) {
    if (recent.length === MAX_RECENT) break;
    // The sender must be the owner: an incoming transfer says nothing about whom the owner pays.
    if (!recipient || isContractCall || isScam || !isProven || !Address.compare(sender?.address, owner))
      continue;
    const payee = toRaw(recipient.address);
    // The first payment to an address wins, and its name and time are the ones shown.
    if (taken.has(payee)) continue;

    // Marked only on acceptance, so a payee skipped for one bad transfer can still enter by a
    // later good one.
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
