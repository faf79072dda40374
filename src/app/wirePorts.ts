import { useScrollToTop } from '@react-navigation/native';
import { Toast as KitToast, routerPort, tabBarPort } from '@verdane/uikit';
import { getCurrentRouteName } from '@/navigation/container';
import { navigation } from '@/navigation/navigation';
import { useBottomTabBarHeight } from '@/navigation/useBottomTabBarHeight';
import { useNavigation } from '@/navigation/useNavigation';
import { Toast } from '@/store/toast';
import { navigationPort } from '@/wallet/ports';

/** Puts what the app has behind the ports of the layers below. Called before the first render. */
export function wirePorts(): void {
  KitToast.ref.current = Toast;
  routerPort.provide(useNavigation);
  tabBarPort.provide({ useHeight: useBottomTabBarHeight, useScrollToTop });
  navigationPort.provide({ ...navigation, getCurrentRouteName });
}
