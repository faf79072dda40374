/*
 * Connects the lower layers, which know only their ports, to the app's navigation, store, toasts
 * and signing. Most answers are functions that look up their data when called, so wiring can run
 * before there is a wallet or a mounted navigator. Heavier modules for signing, app pushes and
 * removal are imported on first use.
 */
import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import {
  currentWalletPort,
  // biome-ignore lint/style/noRestrictedImports: the kit's port is answered here
  Toast as KitToast,
  routerPort,
  screenFocusPort,
  tabBarPort,
  tonDiamondPort,
} from '@verdane/uikit';
import { getCurrentRouteName } from '@/navigation/container';
import { goBack, navigate } from '@/navigation/helpers';
import { openListedSheet } from '@/navigation/navigation';
import { createRouteTree, routeTreePort } from '@/navigation/route-tree';
import { walletCountPort } from '@/navigation/routes/open';
import { useBottomTabBarHeight } from '@/navigation/tab-bar';
import { useNavigation } from '@/navigation/useNavigation';
import { useDrawTonDiamond } from '@/shared/collectibles/useDiamondIcon';
import { resubscribeAppsPort } from '@/shared/notifications/useNotificationsSwitch';
import { debugLog } from '@/store/debugLog';
import { DevFeature, isDevFeatureEnabled } from '@/store/dev-features';
import { mainActions } from '@/store/main/slice';
import { store } from '@/store/store';
import { Toast } from '@/store/toast';
import { unlockKeys } from '@/store/wallet/unlock';
import { signRequestPort } from '@/tonconnect/ports';
import { browserSchemePort } from '@/utils/links/ton-sites';
import { badHostsPort } from '@/utils/requests/with-retry';
import {
  debugLogPort,
  navigationPort,
  openSheetPort,
  removalPort,
  toastPort,
  unlockPort,
} from '@/wallet/ports';
import { vd } from '@/wallet/vd';
import { features } from './features';

/**
 * The module loads at the first call, and later calls get the same instance from the module cache.
 */
const loadAppPushes = () => import('@/tonconnect/connected-apps/pushes');

/**
 * Puts what the app has behind the ports of the layers below. Called before the first render.
 *
 * `linkResolverPort` is answered later, by `useDeeplinkingResolvers`: the router lives inside the navigator.
 */
export function wirePorts(): void {
  KitToast.ref.current = Toast;
  toastPort.provide(Toast);
  routeTreePort.provide(createRouteTree(features));
  // Hooks are handed over uncalled, here and in the next lines: they may only run while a
  // component renders, and wiring happens outside of one.
  routerPort.provide(useNavigation);
  screenFocusPort.provide(useFocusEffect);
  tabBarPort.provide({ useHeight: useBottomTabBarHeight, useScrollToTop });
  tonDiamondPort.provide(useDrawTonDiamond);
  // Unthrottled: the engine opens a signer's screen right after the tap that opened another.
  navigationPort.provide({ navigate, goBack, getCurrentRouteName });
  openSheetPort.provide(openListedSheet);
  // Read at each call, so a switch of wallet needs no new wiring. A missing wallet is passed on as
  // null, not undefined.
  currentWalletPort.provide(() => vd.wallet ?? null);
  walletCountPort.provide(() => vd.wallets.size);
  unlockPort.provide(unlockKeys);
  debugLogPort.provide(debugLog);
  // The flag is checked on every call, so toggling it takes effect for the next address without a
  // restart.
  browserSchemePort.provide(() => (isDevFeatureEnabled(DevFeature.UseHttpProtocol) ? 'http://' : 'https://'));
  badHostsPort.provide((hosts) => store.dispatch(mainActions.updateBadHosts(hosts)));

  // Translates a request with named fields into the positional form of openSignRawModal. The four
  // fields not named here stay in `request` and are unpacked below.
  signRequestPort.provide(async ({ messages, validUntil, walletIdentifier, signal, ...request }) => {
    const { openSignRawModal } = await import('@/shared/signing/openSignRawModal');
    const params = { messages, valid_until: validUntil };
    // The same validUntil also went into `params`, so the message and the modal expire together.
    const options = { expires_sec: validUntil, response_options: { broadcast: false }, signal };
    const { onSuccess, onDismiss, open, redirectToActivity } = request;
    // Arguments are matched by position: swapping the two callbacks, or leaving one out, would
    // shift the meaning of those after it.
    return openSignRawModal(
      params,
      options,
      onSuccess,
      onDismiss,
      open,
      redirectToActivity,
      walletIdentifier,
    );
  });
  resubscribeAppsPort.provide(async (wallet) =>
    (await loadAppPushes()).updateNotificationsSubscription(wallet),
  );
  // Each step imports its module only when a wallet is removed. Connections are erased by address
  // here, while eraseGathered calls the same function without addresses.
  removalPort.provide({
    tellApps: async (wallet) => (await import('@/tonconnect/signOutOfApps')).signOutOfApps(wallet),
    eraseConnections: async (addresses) =>
      (await import('@/tonconnect/connected-apps/store')).eraseConnections(addresses),
    eraseAccounts: async (addresses) => (await import('./removal')).eraseAccounts(addresses),
    eraseGathered: async () => (await import('./removal')).eraseGathered(),
  });
}
