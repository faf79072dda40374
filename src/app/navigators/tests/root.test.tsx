/*
 * Renders the app's navigator with the real store and checks which screen comes first and from
 * when on links may open. What the root goes by is put into vd before each render, and fake timers
 * stand for the waiting. The tests share the store and vd, so the cases that expect an
 * uninitialised main stack come before the unlock that initialises it.
 */
import { act, render } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { getCurrentRouteName } from '@/navigation/container';
import { navigate } from '@/navigation/helpers';
import { createLinkOpen } from '@/navigation/open-requests';
import { device } from '@/platform/system/device';
import { mainActions } from '@/store/main/slice';
import { store } from '@/store/store';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { AppNavigator } from '../AppNavigator';
import { provideBlankRoutes } from './provideBlankRoutes';

// Jest lifts this above the imports, so the navigator is loaded with DevSheets as its start page.
jest.mock('@/platform/system/start-page', () => ({ startPage: 'DevSheets' }));

/**
 * Moves the clock inside act, so that what the timers set off is also drawn before the next check.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

function renderNavigator() {
  provideBlankRoutes();
  return render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={device.safeArea}>
        <AppNavigator />
      </SafeAreaInsetsContext>
    </Provider>,
  );
}

beforeAll(() => jest.useFakeTimers());

// The start screen comes first only if biometry is both enabled and available; if either is
// lacking, the passcode does.
test.each([
  { biometryEnabled: false, isAvailable: true, first: 'MigrationPasscode' },
  { biometryEnabled: true, isAvailable: false, first: 'MigrationPasscode' },
  { biometryEnabled: true, isAvailable: true, first: 'MigrationStartScreen' },
])('a migration stands in place of the start screen, and links wait: %j', async (given) => {
  vd.migrationData = { pubkey: '', keychainItemName: '', biometryEnabled: given.biometryEnabled };
  vd.biometry.isAvailable = given.isAvailable;
  await renderNavigator();
  await pass(1000);

  expect(getCurrentRouteName()).toBe(given.first);
  // Links are held back by this flag, which ProvidersWithNavigation reads as the sign that they
  // may be handled.
  expect(store.getState().main.isMainStackInited).toBe(false);
});

test('nothing opens past the lock; the start page and links follow the unlock', async () => {
  // The root only asks whether there is a wallet.
  vd.walletsSnapshot.set({ wallet: {} as Wallet });
  await renderNavigator();
  // React Navigation logs an error for an action that no navigator handles. Such errors are
  // expected in the loop, so they are silenced for just that long.
  const unhandled = jest.spyOn(console, 'error').mockImplementation();
  for (const name of ['Balances', 'Backup', 'DevSheets'] as const) await act(async () => navigate(name));
  unhandled.mockRestore();
  await pass(1000);
  expect(getCurrentRouteName()).toBe('MainAccessConfirmation');
  expect(store.getState().main.isMainStackInited).toBe(false);

  await act(async () => store.dispatch(mainActions.setUnlocked(true)));
  await pass(500);

  expect(getCurrentRouteName()).toBe('DevSheets');
  expect(store.getState().main.isMainStackInited).toBe(true);
});

test('that a user goes on is also heard once Android has opened the app anew while its script ran on', async () => {
  // Only the components go; module state lives on into the second render, as it does when the
  // script outlives the app's window.
  await (await renderNavigator()).unmount();
  await renderNavigator();
  await pass(1000);
  const open = createLinkOpen(false);
  await act(async () => navigate('Backup'));
  // The request was made after the second render, so only a listener that works again by then can
  // have aborted it.
  expect(open.signal.aborted).toBe(true);
});
