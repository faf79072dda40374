import { DOMAIN_ADDRESS_NOT_FOUND, favoritesActions, findDomain } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';

const RECHECK_INTERVAL_MS = 600_000;

let lastRecheckTime = 0;
const underWay = new Set<string>();

/**
 * Follows the favourites' domains to their present addresses: all of them from time to time, and at once those that
 * weren't looked up yet. It asks mainnet for any wallet: all share the favourites, and on testnet the same name may be
 * a stranger's.
 */
export async function recheckDomains(): Promise<void> {
  const { favorites, updatedDnsAddresses } = store.getState().favorites;
  const isDue = Date.now() - lastRecheckTime > RECHECK_INTERVAL_MS;

  for (const domain of favorites.flatMap((favorite) => findDomain(favorite) ?? [])) {
    if (underWay.has(domain) || (!isDue && domain in updatedDnsAddresses)) continue;
    underWay.add(domain);
    const record = await SkyvaneInternal.resolveDns(domain);
    underWay.delete(domain);
    if (!record || record === 'aborted') continue;

    const address = record.wallet?.address ?? DOMAIN_ADDRESS_NOT_FOUND;
    store.dispatch(favoritesActions.updateDnsAddresses({ [domain]: address }));
    if (isDue) lastRecheckTime = Date.now();
  }
}
