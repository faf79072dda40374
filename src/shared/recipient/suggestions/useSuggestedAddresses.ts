/*
 * Gathers the addresses offered while a recipient is being chosen. The stored favourites are
 * listed with their updated DNS addresses, recent recipients are drawn from the wallet's loaded
 * activity, and the combined list puts the user's own W5 wallets ahead of both. A change of the
 * favourites also starts a recheck of domains, which the rendering doesn't wait for.
 */
import { useEffect, useMemo } from 'react';
import { useAppSelector } from '@/store/hooks';
import { favoritesSelector } from '@/store/selectors';
import { SearchIndexer } from '@/utils/texts/SearchIndexer';
import { useWallet, useWallets } from '@/wallet/hooks/WalletContext';
import { recheckDomains } from './recheckDomains';
import { listFavorites, listRecent, listW5Wallets } from './suggestions';

/** Whom the user may want to pay: their other W5 wallets, the favourites, and recent recipients. */
export function useSuggestedAddresses() {
  const wallet = useWallet();
  const wallets = useWallets();
  const { favorites, hiddenRecentAddresses, updatedDnsAddresses } = useAppSelector(favoritesSelector);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new favourite's domain is looked up at once
  useEffect(() => {
    void recheckDomains();
  }, [favorites]);

  const favoriteAddresses = useMemo(
    () => listFavorites(favorites, updatedDnsAddresses),
    [favorites, updatedDnsAddresses],
  );
  // A favourite without a name goes in as an empty text, and the Set keeps a name shared by
  // several favourites from being indexed twice.
  const indexedFavoriteAddresses = useMemo(
    () => new SearchIndexer([...new Set(favoriteAddresses.map(({ name = '' }) => name))]),
    [favoriteAddresses],
  );
  const recentAddresses = useMemo(() => {
    if (!wallet) return [];
    const { fundReceiver, excessesAccount } = wallet.battery;
    // Favourites are passed along because the combined list already holds them. Without that, a
    // recent payment to one could offer it twice.
    const known = [...hiddenRecentAddresses, ...favorites.map(({ address }) => address)];
    return listRecent(wallet.activityLoader.getLoadedActions(), wallet, [
      ...known,
      fundReceiver,
      excessesAccount,
    ]);
  }, [wallet, favorites, hiddenRecentAddresses]);
  const suggestedAddresses = useMemo(
    () => [...(wallet ? listW5Wallets(wallets, wallet) : []), ...favoriteAddresses, ...recentAddresses],
    [wallet, wallets, favoriteAddresses, recentAddresses],
  );

  return { favoriteAddresses, indexedFavoriteAddresses, recentAddresses, suggestedAddresses };
}
