/*
 * Draws real navigators around mostly empty screens for tests, and turns the state they reach into
 * a short string. The modal navigator is outermost and gets the root stack through
 * `RootStackContext`; the tabs and the inner stacks hang below that. `renderTestApp` ties the
 * container to `navigationRef`, and `describeRoutes` reads from that same ref, so a test renders
 * first and describes afterwards. While there is no state yet, the description is an empty string.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { Fragment } from 'react';
import { navigationRef } from './container';
import { createModalStackNavigator } from './modal-stack/createModalStackNavigator';
import { RootStackContext } from './modal-stack/RootStackContext';
import type { SheetRoute } from './sheets/types';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const Modals = createModalStackNavigator(Fragment);

const Empty = () => null;

/**
 * Returns a component, so call it at module level as below. Called during a render it would give a
 * new component type each time, and React would mount the navigator anew and lose its routes. The
 * first name is the screen that the stack starts with.
 */
const createStack =
  (...names: string[]) =>
  () => (
    <Stack.Navigator>
      {names.map((name) => (
        <Stack.Screen key={name} name={name} component={Empty} />
      ))}
    </Stack.Navigator>
  );

const Activity = createStack('Settings', 'NotificationsActivity', 'Notifications');
const Browser = createStack('Explore', 'Category');
/**
 * "Settings" and "Notifications" also exist in `Activity`. In a description the outer name tells
 * them apart: "Activity(Settings)" or "SettingsStack(Settings)".
 */
const Settings = createStack('Settings', 'Notifications');
const ImportWallet = createStack('ImportWallet', 'ImportWalletPasscode', 'ImportWalletNotifications');

/**
 * Bottom tabs are drawn lazily by default, so a tab's inner stack has no state until the tab is
 * first shown.
 */
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Balances" component={Empty} />
    <Tab.Screen name="Activity" component={Activity} />
    <Tab.Screen name="BrowserStack" component={Browser} />
  </Tab.Navigator>
);

const RootStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="Tabs" component={Tabs} />
    <Stack.Screen name="SettingsStack" component={Settings} />
    <Stack.Screen name="ImportWalletStack" component={ImportWallet} />
    <Stack.Screen name="Staking" component={Empty} />
    <Stack.Screen name="ManageTokens" component={Empty} />
  </Stack.Navigator>
);

/** Draws a small app with the shape of ours; `Sheet` opens under "/second" and "/third". */
export async function renderTestApp(Sheet: SheetRoute['component'] = Empty) {
  await render(
    <NavigationContainer ref={navigationRef}>
      <RootStackContext value={RootStack}>
        <Modals.Navigator>
          <Modals.Group behavior="sheet">
            <Modals.Modal path="/second" component={Sheet} />
            <Modals.Modal path="/third" component={Sheet} />
          </Modals.Group>
          <Modals.Group behavior="modal">
            <Modals.Modal path="Send" component={Empty} />
            <Modals.Modal path="CustomizeWallet" component={Empty} />
            <Modals.Modal path="DAppsSearch" component={Empty} />
            <Modals.Modal path="DAppBrowser" component={Empty} />
          </Modals.Group>
        </Modals.Navigator>
      </RootStackContext>
    </NavigationContainer>,
  );
}

/**
 * Goes down recursively: a stack lists its routes from the bottom up, a tab navigator just the
 * selected one. With Activity selected and Staking on top, the result is "Tabs(Activity(Settings))
 * Staking". A partial state may lack `index`, and then counts as showing its first route.
 */
function describeState(state: NavigationState | PartialState<NavigationState>): string {
  const { type, routes, index = 0 } = state;
  const shown = type === 'tab' ? [routes[index]] : routes;
  return shown.map(({ name, state }) => (state ? `${name}(${describeState(state)})` : name)).join(' ');
}

/** The entries of the stacks, and of the tabs the one in front: "MainStack(Tabs(Balances) Staking) Send". */
export function describeRoutes(): string {
  const state = navigationRef.getRootState();
  return state ? describeState(state) : '';
}
