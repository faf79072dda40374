import { BlockingLoader } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import { TabsStackRouteNames } from '@/navigation/routes/names';
import { openDeleteAccountDone } from '@/navigation/routes/open';
import { alerts } from '@/platform/system/alerts';
import { restartApp } from '@/platform/system/restart';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { type UnlockedVault, Vault } from '@/wallet/legacy/Vault';
import { WalletListError } from '@/wallet/list/WalletListError';
import { WalletNetwork } from '@/wallet/model/WalletNetwork';
import { getLastEnteredPasscode } from '@/wallet/vault/last-passcode';
import { vd } from '@/wallet/vd';
import { useAddressUpdateStore } from '../address-update';
import { trackEvent } from '../analytics';
import { debugLog } from '../debugLog';
import { mainActions } from '../main/slice';
import { walletGeneratedVaultSelector } from '../selectors';
import { Toast } from '../toast';
import { takeEvery, takeLatest, takeLeading, type Workflow } from '../workflows';
import { describeFailure } from './describeFailure';
import type { CreateWalletRequest, RemovalRequest, RestoreWalletRequest } from './requests';
import { walletActions } from './slice';
import { unlockVault } from './unlock';

export function walletSaga(): void {
  takeLatest(walletActions.generateVault, generateVaultWorker, (error) => {
    debugLog(error.message);
    alerts.show('Wallet generation error', error.message);
  });
  takeLatest(walletActions.restoreWallet, restoreWalletWorker, reportFailure);
  takeLatest(walletActions.createWallet, createWalletWorker, reportFailure);
  // The next wallet is current as soon as a removal begins, so a double tap would erase its phrase too.
  takeLeading(walletActions.cleanWallet, cleanWalletWorker, (error) => {
    if (!(error instanceof CanceledActionError)) reportFailure(error, {});
  });
  takeLatest(walletActions.toggleBiometry, toggleBiometryWorker, (error, { onFail }) => {
    if (error.message) Toast.fail(describeFailure(error));
    onFail();
  });
  takeLatest(
    walletActions.confirmSendCoins,
    async (request, workflow) => (await loadTransfers(workflow)).confirmSendCoinsWorker(request, workflow),
    (error, { onEnd, onFail }) => {
      reportFailure(error, { onFail: onEnd });
      onFail?.();
    },
  );
  // Not `takeLatest`: the next transfer doesn't call this one off, so its outcome is reported all the same.
  takeEvery(
    walletActions.sendCoins,
    async (request, workflow) => (await loadTransfers(workflow)).sendCoinsWorker(request, workflow),
    (error, { onFail }) => {
      onFail(error);
      debugLog(error.message);
      if (error.message === 'wrong_time') {
        alerts.show(t('send_sending_wrong_time_title'), t('send_sending_wrong_time_description'));
      }
    },
  );
  takeLatest(
    walletActions.deployWallet,
    async (request, workflow) => (await loadTransfers(workflow)).deployWalletWorker(request, workflow),
    (error, { onFail }) => {
      debugLog(error.message);
      onFail();
    },
  );
  // Not `takeLatest`: a replaced request must still reach its `onFail`.
  takeEvery(
    walletActions.walletGetUnlockedVault,
    async (request) => {
      const vault = await unlockVault(request?.walletIdentifier);
      request?.onDone?.(vault);
    },
    (error, request) => request?.onFail?.(error),
  );
}

const loadTransfers = ({ wait }: Workflow) => wait(import('./transfer-workflows'));

function reportFailure(error: Error, { onFail }: { onFail?(): void }) {
  debugLog(error.message);
  Toast.fail(describeFailure(error));
  onFail?.();
}

/** The latest generation of a phrase. On a slow phone the passcode can be typed before it ends. */
let generation: Promise<void> = Promise.resolve();

function generateVaultWorker(_: unknown, workflow: Workflow) {
  generation = generateVault(workflow);
  return generation;
}

async function generateVault({ dispatch, wait }: Workflow) {
  // An abandoned import's phrase must not become the "new" wallet while this one is being generated.
  dispatch(walletActions.clearGeneratedVault());
  dispatch(walletActions.setGeneratedVault(await wait(Vault.generate(crypto.randomUUID()))));
  trackEvent('generate_wallet');
  // A new user never knew the old address format.
  useAddressUpdateStore.getState().actions.dismiss();
}

async function restoreWalletWorker(request: RestoreWalletRequest, { dispatch, wait }: Workflow) {
  // An abandoned generation that ended later would put its phrase in place of this one.
  await wait(Promise.allSettled([generation]));
  const vault = await wait(
    Vault.restore(crypto.randomUUID(), request.mnemonic, request.versions, request.config),
  );
  dispatch(walletActions.setGeneratedVault(vault));
  request.onDone();
  trackEvent('import_wallet');
}

async function createWalletWorker(request: CreateWalletRequest, { dispatch, getState, wait }: Workflow) {
  await wait(Promise.allSettled([generation]));
  const vault = request.vault ?? walletGeneratedVaultSelector(getState());
  if (!vault) throw new Error(t('error_occurred'));
  const identifiers = await wait(importVault(vault, request));
  dispatch(walletActions.clearGeneratedVault());
  dispatch(mainActions.setUnlocked(true));
  request.onDone(identifiers);
  trackEvent('create_wallet');
}

async function importVault(vault: UnlockedVault, { pin, isTestnet, isBiometryEnabled }: CreateWalletRequest) {
  const { configPubKey, allowedDestinations } = vault.toJSON();
  const network = isTestnet ? WalletNetwork.testnet : WalletNetwork.mainnet;
  const extra = { network, workchain: vault.workchain, configPubKey, allowedDestinations };

  const hadBiometry = vd.biometryEnabled;
  if (isBiometryEnabled) await vd.enableBiometry(pin);
  try {
    return await vd.importWallet(vault.mnemonic, pin, vault.versions ?? [vault.getVersion()], extra);
  } catch (error) {
    if (isBiometryEnabled && !hadBiometry) await vd.discardBiometry().catch(() => {});
    throw error;
  }
}

async function cleanWalletWorker(request: RemovalRequest, { wait }: Workflow) {
  if (request.cleanAll) {
    await whileBlocked(vd.removeAllWallets());
    return restartApp();
  }

  const { walletIdentifier, isDeletion } = request;
  if (!vd.wallets.has(walletIdentifier)) return;
  if (isDeletion && vd.needsPasscodeToErase(walletIdentifier)) await wait(unlockVault(walletIdentifier));
  await whileBlocked(vd.removeWallet(walletIdentifier));
  trackEvent('reset_wallet');
  if (!isDeletion) return leaveRemovedWallet();
  if (!vd.hasLeftovers) return openDeleteAccountDone();
  const goOn = { text: t('continue'), onPress: leaveRemovedWallet };
  alerts.show(t('deletion_unfinished'), undefined, [goOn]);
}

/** Without wallets the start screen shows already, but the app starts anew before anyone may use it. */
async function whileBlocked(removal: Promise<boolean>) {
  BlockingLoader.show();
  const isRemoved = await removal.finally(BlockingLoader.hide);
  if (!isRemoved) throw new WalletListError();
}

/** Shows the next wallet, or starts the app anew when none is left. */
export const leaveRemovedWallet = async () =>
  vd.wallet ? navigate(TabsStackRouteNames.Balances) : restartApp();

async function toggleBiometryWorker({ isEnabled }: { isEnabled: boolean }, { wait }: Workflow) {
  if (!isEnabled) return vd.disableBiometry();
  await wait(unlockVault());
  await vd.enableBiometry(getLastEnteredPasscode());
}
