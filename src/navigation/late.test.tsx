/*
 * Tests that `late` asks for a module at the right moments, and that a failed import can be tried
 * again. Each test passes an import function to `late`, draws the component that it returns and
 * looks for the greeting on screen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { ErrorBoundary } from './ErrorBoundary';
import { late, prefetchScreens } from './late';

const Greeting = ({ name }: { name: string }) => <Text>Hello, {name}</Text>;

test('only what asks for it is prefetched', async () => {
  const [likely, unlikely] = [jest.fn(async () => ({ Greeting })), jest.fn(async () => ({ Greeting }))];
  const Likely = late(likely, 'Greeting', { prefetch: true });
  late(unlikely, 'Greeting');
  // Declaring a late component at most queues its import; nothing runs before `prefetchScreens` or
  // a first drawing.
  expect(likely).not.toHaveBeenCalled();

  await prefetchScreens();
  await render(<Likely name="Ann" />);
  expect(screen.getByText('Hello, Ann')).toBeTruthy();
  // Drawn after the prefetch, the component finds its module loaded and doesn't import it again,
  // so the count stays at one.
  expect(likely).toHaveBeenCalledTimes(1);
  expect(unlikely).not.toHaveBeenCalled();
});

test('a script that failed to load shows the error screen, and is asked for again', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  // Only the first call rejects; the one after the press falls through to the function that
  // resolves.
  const load = jest.fn(async () => ({ Greeting })).mockRejectedValueOnce(new Error('Offline'));
  const Late = late(load, 'Greeting');
  await render(
    <SafeAreaInsetsContext value={device.safeArea}>
      <ErrorBoundary>
        <Late name="Ann" />
      </ErrorBoundary>
    </SafeAreaInsetsContext>,
  );
  await fireEvent.press(await screen.findByText(t('refresh_app')));
  expect(await screen.findByText('Hello, Ann')).toBeTruthy();
  log.mockRestore();
});

test('a module of the app loads late in tests too', async () => {
  const Late = late(() => import('./ErrorBoundary'), 'ErrorBoundary');
  await render(
    <Late>
      <Greeting name="Ann" />
    </Late>,
  );
  expect(await screen.findByText('Hello, Ann')).toBeTruthy();
});
