/*
 * Builds the bottom tab navigator from the tabs of the route tree. Each tab's entry decides
 * whether it is shown and brings its label, icon, badge and press handlers, while RouteContent
 * draws what is in it. The background tasks of the tabs route stand beside the navigator, not
 * inside a tab, so they don't depend on which tab is open.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { Font, Icon, isIOS, nfs, ns, Steezy, useTheme, View } from '@verdane/uikit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { TabEntry } from '@/navigation/feature';
import { routeTreePort } from '@/navigation/route-tree';
import { MainStackRouteNames } from '@/navigation/routes/names';
import { BackgroundTasks, RouteContent } from './FeatureStack';
import { TabBarBackground } from './TabBarBackground';

/**
 * The names come from the route tree at run time, so the loose parameter list leaves them
 * unchecked by the compiler here.
 */
const Tab = createBottomTabNavigator<ParamListBase>();

/**
 * The bar is 64 units high plus the inset. Where ns leaves numbers as they are, a bottom inset of
 * 34 gives 64 + 20 = 84 on an iPhone and 64 + 34 = 98 on Android.
 */
export function TabStack() {
  const theme = useTheme();
  const { bottom } = useSafeAreaInsets();
  // Android's buttons cover all of the inset, the iPhone's line only its lower part.
  const inset = isIOS ? Math.min(bottom, ns(20)) : bottom;

  // biome-ignore lint/correctness/useHookAtTopLevel: the list is fixed, so the hooks keep their order.
  const tabs = [...routeTreePort.get().tabs].filter(([, tab]) => tab.useIsShown?.() ?? true);

  // A tab without useIsShown counts as shown; a hidden one gets no screen at all, not just no
  // button.
  return (
    <>
      <BackgroundTasks of={MainStackRouteNames.Tabs} />
      <Tab.Navigator
        screenOptions={{
          headerShown: false,
          sceneStyle: { backgroundColor: theme.backgroundPage },
          tabBarActiveTintColor: theme.tabBarActiveIcon,
          tabBarInactiveTintColor: theme.textSecondary,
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
            height: ns(64) + inset,
            paddingHorizontal: ns(16),
            borderTopWidth: 0,
            backgroundColor: 'transparent',
            elevation: 0,
          },
          tabBarBackground: () => <TabBarBackground />,
        }}
      >
        {tabs.map(([name, tab]) => (
          <Tab.Screen
            key={name}
            name={name}
            listeners={{ tabPress: () => tab.onPress?.(), tabLongPress: () => tab.onLongPress?.() }}
            options={{
              tabBarLabel: tab.getLabel(),
              tabBarIcon: ({ color }) => <TabIcon tab={tab} color={color} />,
            }}
          >
            {({ route }) => <RouteContent route={route} content={tab} />}
          </Tab.Screen>
        ))}
      </Tab.Navigator>
    </>
  );
}

/**
 * A component of its own, so that each tab's badge hook runs in its own instance and a change of
 * one badge need not render the whole navigator again.
 */
function TabIcon({ tab, color }: { tab: TabEntry<object>; color: string }) {
  const hasBadge = tab.useHasBadge?.() ?? false;
  return (
    <View>
      <Icon name={tab.icon} colorHex={color} />
      <TabBarBadgeIndicator isVisible={hasBadge} />
    </View>
  );
}

function TabBarBadgeIndicator({ isVisible }: { isVisible: boolean }) {
  return isVisible && <View style={styles.badge} />;
}

/**
 * The left edge at 100% puts the dot just outside the icon's right side, and a radius of half its
 * width makes it round.
 */
const styles = Steezy.create(({ colors }) => ({
  badge: {
    position: 'absolute',
    top: -1,
    left: '100%',
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.accentRed,
  },
}));
