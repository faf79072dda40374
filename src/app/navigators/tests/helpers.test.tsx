/*
 * Runs the navigation helpers against the app's route tree and compares the routes left open with
 * a string. In that string the brackets after a navigator hold its open screens, the lowest first,
 * and what lies above the main stack follows it. The last test turns to the navigation object,
 * which drops calls that come too soon after another.
 */
import { act } from '@testing-library/react-native';
import { getCurrentRoute, getCurrentRouteName } from '@/navigation/container';
import { goBack, navigate, push, replace, reset } from '@/navigation/helpers';
import { navigation } from '@/navigation/navigation';
import { describeRoutes, renderTestApp } from './test-app';

const page = { url: 'https://example.org' };

/**
 * Chains the steps, each in an act of its own, so that every step finds the routes the one before
 * it has left.
 */
const run = (...steps: (() => void)[]) =>
  steps.reduce((previous, step) => previous.then(() => act(async () => step())), Promise.resolve());

// The app is rendered only after navigate has been called, so the call must neither throw nor be
// kept for later: the app still starts on Balances.
test('no route is current before the first screen', async () => {
  expect(getCurrentRoute()).toBeNull();
  expect(() => navigate('Send')).not.toThrow();
  await renderTestApp();
  expect(getCurrentRouteName()).toBe('Balances');
});

// Notifications exists in two places: from Balances it opens SettingsStack with Settings beneath,
// from the Activity tab it stays in that tab. A replace puts its modal in the place of
// DAppsSearch, but adds it on top when only the main stack is open.
test.each<[string, (() => void)[], string]>([
  [
    'a screen of a tab that was never shown',
    [() => navigate('Explore')],
    'MainStack(Tabs(BrowserStack(Explore)))',
  ],
  [
    'a deeper one, with the first screen of its stack beneath it',
    [() => navigate('NotificationsActivity')],
    'MainStack(Tabs(Activity(Settings NotificationsActivity)))',
  ],
  [
    'a screen of a stack that is not open',
    [() => push('Notifications')],
    'MainStack(Tabs(Balances) SettingsStack(Settings Notifications))',
  ],
  [
    'of two screens of one name the nearer',
    [() => navigate('Activity'), () => push('Notifications')],
    'MainStack(Tabs(Activity(Settings Notifications)))',
  ],
  [
    'a tab beneath a screen and a modal, which both go',
    [() => navigate('Staking'), () => navigate('Send'), () => navigate('Balances')],
    'MainStack(Tabs(Balances))',
  ],
  [
    'an entry that is there already',
    [() => navigate('Send'), () => navigate('DAppBrowser', page), () => navigate('Send')],
    'MainStack(Tabs(Balances)) Send',
  ],
  [
    'a modal in the place of another',
    [() => navigate('DAppsSearch'), () => replace('DAppBrowser', page)],
    'MainStack(Tabs(Balances)) DAppBrowser',
  ],
  [
    'a modal that must not take the place of the main stack',
    [() => replace('DAppBrowser', page)],
    'MainStack(Tabs(Balances)) DAppBrowser',
  ],
  [
    'the only screen left of a stack',
    [() => navigate('ImportWalletStack'), () => navigate('Staking'), () => reset('Tabs')],
    'MainStack(Tabs(Balances))',
  ],
  [
    'the same from a modal above that stack',
    [() => navigate('ImportWalletStack'), () => navigate('Send'), () => reset('Tabs')],
    'MainStack(Tabs(Balances))',
  ],
])('finds %s', async (_, steps, routes) => {
  await renderTestApp();
  await run(...steps);
  expect(describeRoutes()).toBe(routes);
});

test('hands the parameters to the nested screen', async () => {
  await renderTestApp();
  // Explore lies in BrowserStack within the tabs, so the parameters have to pass through both to
  // reach it.
  await run(() => navigate('Explore', { initialCategory: 'defi' }));
  expect(getCurrentRoute()).toMatchObject({ name: 'Explore', params: { initialCategory: 'defi' } });
});

test('goes back until there is nothing left to go back to', async () => {
  await renderTestApp();
  // The first goBack closes Send; the second finds nothing beneath the tabs and must change
  // nothing.
  await run(() => push('Send'), goBack, goBack);
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances))');
});

// The navigate comes 300 ms after the push and is dropped although it names another screen, so it
// is the time that counts, not the route.
test('opens one screen for a double tap', async () => {
  jest.useFakeTimers();
  await renderTestApp();
  await run(
    () => navigation.push('Send'),
    () => jest.advanceTimersByTime(300),
    () => navigation.navigate('DAppsSearch'),
  );
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) Send');

  // A replace is let through at the very moment at which the navigate was dropped.
  await run(() => navigation.replace('DAppsSearch'));
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) DAppsSearch');

  // By now 800 ms have passed since the first push and 500 since the replace, so a new push counts
  // as a tap of its own.
  await run(
    () => jest.advanceTimersByTime(500),
    () => navigation.push('Send'),
  );
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) DAppsSearch Send');
  jest.useRealTimers();
});
