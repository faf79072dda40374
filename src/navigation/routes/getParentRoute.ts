import {
  ActivityStackRouteNames,
  AddWatchOnlyStackRouteNames,
  AppStackRouteNames,
  BrowserStackRouteNames,
  CreateWalletStackRouteNames,
  DevComponents,
  ImportWalletStackRouteNames,
  MainStackRouteNames,
  SettingsStackRouteNames,
  TabsStackRouteNames,
} from './names';

/** Which route's screen is a navigator, and of what. A name that stands in several belongs to the first. */
const navigators: [string, Record<string, string>][] = [
  [AppStackRouteNames.MainStack, MainStackRouteNames],
  [MainStackRouteNames.Tabs, TabsStackRouteNames],
  [MainStackRouteNames.Settings, SettingsStackRouteNames],
  [MainStackRouteNames.CreateWalletStack, CreateWalletStackRouteNames],
  [MainStackRouteNames.ImportWalletStack, ImportWalletStackRouteNames],
  [MainStackRouteNames.AddWatchOnlyStack, AddWatchOnlyStackRouteNames],
  [MainStackRouteNames.DevStack, DevComponents],
  [TabsStackRouteNames.BrowserStack, BrowserStackRouteNames],
  [TabsStackRouteNames.Activity, ActivityStackRouteNames],
];

/** The route under which a nested route is reached from outside; absent for those of the modal stack. */
export function getParentRoute(name: string): string | undefined {
  return navigators.find(([, routes]) => Object.values(routes).includes(name))?.[0];
}
