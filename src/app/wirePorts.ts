import { useScrollToTop } from '@react-navigation/native';
import { Toast as KitToast, provideRouter, provideTabBar } from '@verdane/uikit';
import { getCurrentRouteName } from '@/navigation/container';
import { navigation } from '@/navigation/navigation';
import { useBottomTabBarHeight } from '@/navigation/useBottomTabBarHeight';
import { useNavigation } from '@/navigation/useNavigation';
import { Toast } from '@/store/toast';
import { provideEnginePorts } from '@/wallet/ports';

/** Puts what the app has behind the ports of the layers below. Called before the first render. */
export function wirePorts(): void {
  KitToast.ref.current = Toast;
  provideRouter(useNavigation);
  provideTabBar({ useHeight: useBottomTabBarHeight, useScrollToTop });
  provideEnginePorts({ navigation: { ...navigation, getCurrentRouteName } });
}
