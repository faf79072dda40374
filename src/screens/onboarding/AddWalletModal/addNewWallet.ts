/*
 * Creates a wallet along one of two paths. Without a wallet to unlock, it generates a vault and
 * leads into the creation flow. Otherwise it unlocks the vault, adds the wallet behind a blocking
 * loader and moves on to notifications or customization.
 */
import { BlockingLoader } from '@verdane/uikit';
import { navigate } from '@/navigation/helpers';
import { openCustomizeNewWallets } from '@/navigation/routes/open';
import { interactions } from '@/platform/system/interactions';
import { debugLog } from '@/store/debugLog';
import { store } from '@/store/store';
import { Toast } from '@/store/toast';
import { walletActions } from '@/store/wallet/slice';
import { unlockVault } from '@/store/wallet/unlock';
import { toError } from '@/utils/errors/toError';
import { getLastEnteredPasscode } from '@/wallet/vault/last-passcode';
import { vd } from '@/wallet/vd';
import { isPushDenied } from '../wallet-steps';

/** The first wallet with a key of its own gets a new passcode; later ones join it under that passcode. */
export async function addNewWallet(closeSheet: () => void): Promise<void> {
  // The vault is requested before the navigation is scheduled, so the flow doesn't start ahead of
  // it.
  if (!vd.walletForUnlock) {
    closeSheet();
    store.dispatch(walletActions.generateVault());
    interactions.runAfter(() => navigate('CreateWalletStack'));
    return;
  }

  try {
    await unlockVault();
  } catch {
    // Nothing has changed yet, and the sheet stays open for another choice.
    return;
  }

  closeSheet();
  BlockingLoader.show();
  try {
    // Must follow the unlock, as it relies on the passcode last entered.
    const identifiers = await vd.createWallet(getLastEnteredPasscode());
    const isDenied = await isPushDenied();
    // With push denied, the notifications step is skipped.
    interactions.runAfter(() =>
      isDenied
        ? openCustomizeNewWallets(identifiers)
        : navigate('CreateWalletStack', { screen: 'CreateWalletNotifications', params: { identifiers } }),
    );
  } catch (error) {
    debugLog('[addNewWallet]:', error);
    Toast.fail(toError(error).message);
  } finally {
    // Runs after a failure too; otherwise the loader would go on blocking the app.
    BlockingLoader.hide();
  }
}
