import { Image } from 'expo-image';
import { push } from '@/platform/system/push';
import { eraseCommentKey } from '@/store/encrypted-comments/comment-seal';
import { favoritesActions } from '@/store/favorites/slice';
import { mainActions } from '@/store/main/slice';
import { batchActions } from '@/store/root-reducer';
import { store } from '@/store/store';
import { eraseConnections } from '@/tonconnect/connected-apps/store';
import { Address } from '@/wallet/address/Address';

// What removed wallets leave outside the key-value storage: in the keychain, in memory, and with the system.

const rawOf = (address = '') => (Address.isValid(address) ? Address.parse(address).toRaw() : '');

export async function eraseAccounts(addresses: readonly string[]): Promise<void> {
  await push.dismissShown(({ account }) => addresses.includes(rawOf(account))).catch(() => {});
}

export async function eraseGathered(): Promise<void> {
  // Or the next change would store it all again.
  store.dispatch(
    batchActions(
      mainActions.setLogs([]),
      favoritesActions.setFavorites([]),
      favoritesActions.setHiddenRecentAddresses([]),
    ),
  );
  // Pictures of collectibles, and notifications: the system's to keep, so a failure holds nothing up.
  await Promise.allSettled([Image.clearMemoryCache(), Image.clearDiskCache(), push.dismissShown(() => true)]);
  await eraseConnections();
  await eraseCommentKey();
}
