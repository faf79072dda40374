import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import {
  currentWalletPort,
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
import { useDrawTonDiamond } from '@/shared/diamonds/useDiamondIcon';
import { DevFeature, isDevFeatureEnabled } from '@/store/dev-features';
import { mainActions } from '@/store/main/slice';
import { store } from '@/store/store';
import { Toast } from '@/store/toast';
import { unlockKeys } from '@/store/wallet/unlock';
import { browserSchemePort } from '@/utils/ton-sites';
import { badHostsPort } from '@/utils/with-retry';
import { dispatchPort, navigationPort, openSheetPort, unlockPort } from '@/wallet/ports';
import { vd } from '@/wallet/vd';
import { features } from './features';

/**
 * Puts what the app has behind the ports of the layers below. Called before the first render.
 *
 * `linkResolverPort` is answered later, by `useDeeplinkingResolvers`: the router lives inside the navigator.
 * `unsubscribeAppsPort` and `resubscribeAppsPort` keep their empty fallbacks as long as no app can connect.
 */
export function wirePorts(): void {
  KitToast.ref.current = Toast;
  routeTreePort.provide(createRouteTree(features));
  routerPort.provide(useNavigation);
  screenFocusPort.provide(useFocusEffect);
  tabBarPort.provide({ useHeight: useBottomTabBarHeight, useScrollToTop });
  tonDiamondPort.provide(useDrawTonDiamond);
  // Unthrottled: the engine opens a signer's screen right after the tap that opened another.
  navigationPort.provide({ navigate, goBack, getCurrentRouteName });
  openSheetPort.provide(openListedSheet);
  currentWalletPort.provide(() => vd.wallet ?? null);
  walletCountPort.provide(() => vd.wallets.size);
  unlockPort.provide(unlockKeys);
  dispatchPort.provide(store.dispatch);
  browserSchemePort.provide(() => (isDevFeatureEnabled(DevFeature.UseHttpProtocol) ? 'http://' : 'https://'));
  badHostsPort.provide((hosts) => store.dispatch(mainActions.updateBadHosts(hosts)));
}
