import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { Font, Icon, type IconNames, nfs, ns, useTheme } from '@verdane/uikit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { TabsStackRouteNames } from '@/navigation/routes/names';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { BrowserStack } from './BrowserStack';
import { ActivityStack } from './placeholder-stacks';

const Tab = createBottomTabNavigator<ParamListBase>();

const tabIcon =
  (name: IconNames) =>
  ({ color }: { color: string }) => <Icon name={name} colorHex={color} />;

const icons = {
  wallet: tabIcon('ic-wallet-28'),
  history: tabIcon('ic-flash-28'),
  browser: tabIcon('ic-explore-28'),
  collectibles: tabIcon('ic-purchases-28'),
};

export function TabStack() {
  const theme = useTheme();
  const { bottom } = useSafeAreaInsets();

  return (
    <Tab.Navigator
      screenOptions={{
        headerShown: false,
        sceneStyle: { backgroundColor: theme.backgroundPage },
        tabBarActiveTintColor: theme.tabBarActiveIcon,
        tabBarInactiveTintColor: theme.tabBarInactiveIcon,
        tabBarAllowFontScaling: false,
        tabBarLabelPosition: 'below-icon',
        tabBarLabelStyle: {
          fontFamily: Font.Medium,
          fontSize: nfs(12),
          lineHeight: nfs(16),
          marginTop: ns(4),
        },
        tabBarItemStyle: { height: ns(64), justifyContent: 'center' },
        tabBarIconStyle: { width: ns(28), height: ns(28) },
        // The content goes on beneath the bar.
        tabBarStyle: {
          position: 'absolute',
          height: ns(64) + (bottom > 0 ? ns(20) : 0),
          paddingHorizontal: ns(16),
          borderTopWidth: 0,
          backgroundColor: theme.backgroundPageAlternate,
        },
      }}
    >
      <Tab.Screen
        name={TabsStackRouteNames.Balances}
        component={PlaceholderScreen}
        options={{ tabBarLabel: t('wallet.screen_title'), tabBarIcon: icons.wallet }}
      />
      <Tab.Screen
        name={TabsStackRouteNames.Activity}
        component={ActivityStack}
        options={{ tabBarLabel: t('activity.screen_title'), tabBarIcon: icons.history }}
      />
      <Tab.Screen
        name={TabsStackRouteNames.BrowserStack}
        component={BrowserStack}
        options={{ tabBarLabel: t('tab_browser'), tabBarIcon: icons.browser }}
      />
      <Tab.Screen
        name={TabsStackRouteNames.Collectibles}
        component={PlaceholderScreen}
        options={{ tabBarLabel: t('tab_collectibles'), tabBarIcon: icons.collectibles }}
      />
    </Tab.Navigator>
  );
}
