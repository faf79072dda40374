/*
 * Brings the app up in three stages. Ports, workflows and handlers are set synchronously, then
 * settings, language and stored state load in parallel, and finally the wallet is mirrored into
 * the store and the init action is dispatched. Later stages rely on earlier ones, so moving a line
 * across the await changes what the first render or the workflows find.
 */
import { loadLanguage } from '@/i18n/translator';
import { push } from '@/platform/system/push';
import { splashScreen } from '@/platform/system/splash-screen';
import { storage } from '@/platform/system/storage';
import { onUncaughtError } from '@/platform/system/uncaught-errors';
import { getAttachScreenFromStorage } from '@/screens/dev/AttachScreenProvider';
import { useAddressCounterStore } from '@/screens/wallet/WalletScreen/address-counter';
import { useAddressUpdateStore } from '@/store/address-update';
import { initStats, recordError, trackEvent, trackFirstLaunch } from '@/store/analytics';
import { useAppThemeStore } from '@/store/app-theme';
import { useBatteryUIStore } from '@/store/battery-ui';
import { debugLog } from '@/store/debugLog';
import { useDevFeaturesToggle } from '@/store/dev-features';
import { useEncryptedCommentsStore } from '@/store/encrypted-comments/store';
import { useFlashCountStore } from '@/store/flash-count';
import { mainActions } from '@/store/main/slice';
import { handleDappMessage } from '@/store/notifications/handleDappMessage';
import { batchActions } from '@/store/root-reducer';
import { store } from '@/store/store';
import { walletActions } from '@/store/wallet/slice';
import { toError } from '@/utils/errors/toError';
import { whenActive } from '@/utils/phone/whenActive';
import { config } from '@/wallet/config/config';
import { createLegacyWallet } from '@/wallet/legacy/LegacyWallet';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { awaitLinks } from './links/waiting-link';
import { rootSaga } from './rootSaga';
import { wirePorts } from './wirePorts';

/** What the wallet tab shows at once: read before it is drawn, so that nothing on it jumps. */
const readFirst = () =>
  [useAddressCounterStore, useAddressUpdateStore, useBatteryUIStore, useFlashCountStore].map(
    ({ hydrated }) => hydrated,
  );

/** Everything before the first `await` is done by the first render. */
export async function startApp(): Promise<void> {
  splashScreen.hold();
  wirePorts();
  // Must precede every dispatch, since a workflow registered later would miss the action; init
  // further down is the one that counts here.
  rootSaga();
  onUncaughtError(reportUncaughtError);
  push.handleMessages(handleDappMessage);
  awaitLinks();

  // The waits run side by side, so startup takes as long as the slowest. A single rejection would
  // reject startApp and skip everything below, init included.
  await Promise.all([
    config.load(),
    useAppThemeStore.hydrated,
    startLanguage(),
    getAttachScreenFromStorage(),
    // The system also starts the app to hand over a push. A locked iPhone then keeps its keychain closed.
    new Promise<void>((resolve) => void whenActive(resolve)),
    ...readFirst(),
  ]);
  // Subscribed before init is dispatched, so that a wallet change made in response to it reaches
  // the store as well.
  vd.onChangeWallet(mirrorWallet);
  store.dispatch(mainActions.init());

  // Not awaited: neither the comments' state nor the first-launch event holds up the end of
  // startup.
  void useEncryptedCommentsStore.getState().actions.restore();
  initStats();
  trackEvent('launch_app');
  void trackFirstLaunch();
  // An older version left this key behind.
  storage.removeItem('x').catch(() => {});
}

async function startLanguage() {
  // Until hydration ends, getState would return the store's initial value instead of the language
  // a developer has saved.
  await useDevFeaturesToggle.hydrated;
  await loadLanguage(useDevFeaturesToggle.getState().devLanguage);
}

function reportUncaughtError(thrown: unknown, isFatal: boolean) {
  const error = toError(thrown);
  recordError(error, isFatal);
  debugLog('JsError', error, isFatal);
}

function mirrorWallet(wallet: Wallet | undefined) {
  // One batch changes the address and the wallet together, so subscribers don't meet the address
  // of one with the other's object. With no wallet, the address becomes undefined and the wallet
  // null.
  store.dispatch(
    batchActions(
      walletActions.setAddress({ ton: wallet?.bounceableAddress }),
      walletActions.setWallet(wallet ? createLegacyWallet(wallet) : null),
    ),
  );
}
