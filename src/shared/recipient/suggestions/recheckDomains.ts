import { DOMAIN_ADDRESS_NOT_FOUND, favoritesActions } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { Address } from '@/wallet/address/Address';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';

const RECHECK_INTERVAL_MS = 600_000;

let lastRecheckTime = 0;

const getFavorites = () => store.getState().favorites.favorites;

/**
 * Follows the favourites' domains to their present addresses, unless that was done lately. It asks mainnet for any
 * wallet: all share the favourites, and on testnet the same name may be a stranger's.
 */
export async function recheckDomains(): Promise<void> {
  if (Date.now() - lastRecheckTime <= RECHECK_INTERVAL_MS) return;

  for (const domain of getFavorites().flatMap((favorite) => favorite.domain || [])) {
    const record = await SkyvaneInternal.resolveDns(domain);
    if (!record || record === 'aborted') continue;

    const address = record.wallet?.address;
    const favorite = getFavorites().find((other) => other.domain === domain);
    if (address && favorite && !Address.compare(address, favorite.address)) {
      store.dispatch(favoritesActions.moveDomain({ domain, address: Address.parse(address).toFriendly() }));
    }
    store.dispatch(favoritesActions.updateDnsAddresses({ [domain]: address ?? DOMAIN_ADDRESS_NOT_FOUND }));
    lastRecheckTime = Date.now();
  }
}
