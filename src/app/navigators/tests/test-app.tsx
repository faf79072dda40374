import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { Fragment } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { handleStateChange, navigationRef } from '@/navigation/container';
import { createModalStackNavigator, withModalStack } from '@/navigation/modal-stack';
import { device } from '@/platform/system/device';
import { MainStack } from '../MainStack';
import { provideBlankRoutes } from './provideBlankRoutes';

jest.mock('../useRootRoute', () => ({ useRootRoute: () => 'Tabs' }));

const AppStack = withModalStack({ RootStack: MainStack, ModalStack: createModalStackNavigator(Fragment) });

/** Draws the app's own navigators and routes with empty screens and no tasks, or else with the given ones. */
export async function renderTestApp(...components: Parameters<typeof provideBlankRoutes>) {
  provideBlankRoutes(...components);
  await render(
    <SafeAreaInsetsContext value={device.safeArea}>
      <NavigationContainer ref={navigationRef} onStateChange={handleStateChange}>
        <AppStack />
      </NavigationContainer>
    </SafeAreaInsetsContext>,
  );
}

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
