/*
 * Drives the toast host through the real store with fake timers, and checks how long a message
 * stays on screen. A toast stands for 3000 ms and then slides out, so the tests look just before
 * and just after those moments.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { Toast } from '@/store/toast';
import { ToastComponent } from './ToastComponent';

/**
 * Milliseconds; must equal the slide's duration in ToastComponent.tsx.
 */
const SLIDE = 200;

const run = (step: () => void) => act(async () => step());
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
/**
 * The text on screen, or null without a toast.
 */
const message = () => screen.queryByRole('alert') && screen.getByText(/./).props.children;

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const renderHost = () =>
  render(
    <SafeAreaInsetsContext value={device.safeArea}>
      <ToastComponent />
    </SafeAreaInsetsContext>,
  );

beforeEach(renderHost);
// The store outlives the rendered host, so a toast left in it would show up in the next test.
afterEach(() => run(Toast.clear));

test('a toast goes by itself after its time', async () => {
  await run(() => Toast.success('Saved'));
  await pass(3000);
  expect(message()).toBe('Saved');
  await pass(SLIDE + 50);
  expect(message()).toBeNull();
});

test('a toast in the place of another has its full time', async () => {
  await run(() => Toast.show('first'));
  await pass(1000);
  await run(() => Toast.show('second'));
  // Now at 3900 ms: the first toast's timer would have removed the message by 3200. The second
  // ends at 4000 and is gone by 4200.
  await pass(2900);
  expect(message()).toBe('second');
  await pass(400);
  expect(message()).toBeNull();
});

test('a toast raised while another slides out has its full time', async () => {
  await run(() => Toast.show('first'));
  // Half-way through the first toast's slide, at 3100 ms. The second should stand until 6100.
  await pass(3000 + SLIDE / 2);
  await run(() => Toast.show('second'));
  await pass(2900);
  expect(message()).toBe('second');
  await pass(400);
  expect(message()).toBeNull();
});

test('a loading toast stays until it is tapped', async () => {
  await run(Toast.loading);
  await pass(60_000);
  expect(message()).toBe('Loading');
  await fireEvent.press(screen.getByRole('alert'));
  await pass(SLIDE + 50);
  expect(message()).toBeNull();
});

test('a toast without a message tells of an error', async () => {
  await run(() => Toast.fail());
  expect(message()).toBe(t('error_occurred'));
});

test('a toast raised before the host is mounted slides in', async () => {
  await screen.unmount();
  Toast.fail('Early');
  await renderHost();
  await pass(SLIDE + 50);
  // The slide's style is on the parent of the alert. In place, the shift is 0 * -75, which is -0,
  // and Jest tells that from 0.
  const { parent } = screen.getByRole('alert');
  expect(parent && getAnimatedStyle(parent)).toMatchObject({ transform: [{ translateY: -0 }] });
});
