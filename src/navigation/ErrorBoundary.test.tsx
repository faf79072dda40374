/*
 * Takes the boundary through a failure, the copying of its log, a restart that fails again and one
 * that succeeds.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { clipboard } from '@/platform/system/clipboard';
import { device } from '@/platform/system/device';
import { ErrorBoundary } from './ErrorBoundary';

/**
 * `Screen` reads this at each drawing, so the test decides when a restart can succeed.
 */
let failure: Error | null = new Error('No such screen');

function Screen() {
  if (failure) {
    throw failure;
  }
  return <Text>Balance</Text>;
}

test('a screen that fails gives way to the error screen until the app is restarted', async () => {
  // React reports caught errors to the console too, which would clutter the test's output.
  const log = jest.spyOn(console, 'error').mockImplementation();
  // The error screen calls `useSafeAreaInsets`, which throws without a value from above.
  await render(
    <SafeAreaInsetsContext value={device.safeArea}>
      <ErrorBoundary>
        <Screen />
      </ErrorBoundary>
    </SafeAreaInsetsContext>,
  );
  expect(screen.getByText(t('error_occurred'))).toBeTruthy();

  await fireEvent.press(screen.getByText(t('copy_error_log')));
  expect(await clipboard.getText()).toBe(`No such screen \n ----- \n ${failure?.stack}`);

  // `failure` is still set, so the fresh `Screen` throws again and the error screen returns.
  await fireEvent.press(screen.getByText(t('refresh_app')));
  expect(screen.getByText(t('error_occurred'))).toBeTruthy();

  failure = null;
  await fireEvent.press(screen.getByText(t('refresh_app')));
  expect(screen.getByText('Balance')).toBeTruthy();
  log.mockRestore();
});
