import { BlockingLoader } from '@verdane/uikit';
import { store } from '@/store/store';
import type { CreateWalletRequest, Outcome, RestoreWalletRequest } from '@/store/wallet/requests';
import { walletActions } from '@/store/wallet/slice';
import { vd } from '@/wallet/vd';

// The store's workflows as promises. A workflow shows its own failure, so callers only stop.

/** Checks the phrase, and holds it as the generated vault. */
export function restoreWallet(request: Omit<RestoreWalletRequest, keyof Outcome>): Promise<void> {
  return new Promise((onDone, onFail) => {
    store.dispatch(walletActions.restoreWallet({ ...request, onDone, onFail }));
  });
}

/** Turns the generated vault into wallets, and gives their identifiers. The app is blocked meanwhile. */
export function createWallets(request: Omit<CreateWalletRequest, keyof Outcome>): Promise<string[]> {
  BlockingLoader.show();
  return new Promise<string[]>((onDone, onFail) => {
    store.dispatch(walletActions.createWallet({ ...request, onDone, onFail }));
  }).finally(BlockingLoader.hide);
}

/** For the current wallet. */
export const isPushDenied = async () => (await vd.wallet?.notifications.getIsDenied()) ?? true;
