/*
 * Tests the openers that choose their way by what is open or by how many wallets there are. Each
 * test starts from a newly rendered app on Balances, brings it into some state, calls one opener
 * and looks at the routes or at the current route's parameters.
 */
import { act } from '@testing-library/react-native';
import { getCurrentRoute } from '@/navigation/container';
import { navigate } from '@/navigation/helpers';
import {
  openDAppBrowser,
  openManageTokens,
  openNewestActivity,
  openSend,
  openSetupNotifications,
  openSetupWalletDone,
  walletCountPort,
} from '@/navigation/routes/open';
import { describeRoutes, renderTestApp } from './test-app';

const run = (step: () => void) => act(async () => step());

beforeEach(() => renderTestApp());

// DAppsSearch is gone afterwards, so a step back from the browser leads to the tabs and not to the
// search.
test('the browser takes the place of the search', async () => {
  await run(() => navigate('DAppsSearch'));
  await run(() => openDAppBrowser('https://example.org'));
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) DAppBrowser');
});

test('the browser opens above any other screen', async () => {
  await run(() => navigate('Send'));
  await run(() => openDAppBrowser('https://example.org'));
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) Send DAppBrowser');
});

// Where the new wallets are as many as the count, 1 of 1 or 2 of 2, the flow ends on the tabs;
// with 1 of 2, CustomizeWallet opens above them.
test.each([
  { count: 1, identifiers: ['a'], routes: 'MainStack(Tabs(Balances))' },
  { count: 2, identifiers: ['a', 'b'], routes: 'MainStack(Tabs(Balances))' },
  { count: 2, identifiers: ['b'], routes: 'MainStack(Tabs(Balances)) CustomizeWallet' },
])('new wallets $identifiers of $count lead to $routes', async ({ count, identifiers, routes }) => {
  walletCountPort.provide(() => count);
  await run(() => navigate('ImportWalletStack'));
  await run(() => openSetupWalletDone(identifiers));
  expect(describeRoutes()).toBe(routes);
});

test('an import ends with its own notifications step', async () => {
  // The nested screen opens the stack at its passcode step, from which the opener must find the
  // notifications step of the same stack.
  await run(() => navigate('ImportWalletStack', { screen: 'ImportWalletPasscode' }));
  await run(() => openSetupNotifications(['a']));
  expect(getCurrentRoute()).toMatchObject({
    name: 'ImportWalletNotifications',
    params: { identifiers: ['a'] },
  });
});

test('after a payment the history stands alone in its tab, and afresh', async () => {
  await run(() => navigate('Activity'));
  // React Navigation gives each route a key of its own, so the key tells a new history screen from
  // the old one where the name can't.
  const { key } = getCurrentRoute() ?? {};
  await run(() => navigate('NotificationsActivity'));
  await run(() => navigate('Send'));
  await run(() => openNewestActivity());
  expect(describeRoutes()).toBe('MainStack(Tabs(Activity(Settings)))');
  expect(getCurrentRoute()?.key).not.toBe(key);
});

test('two taps open the token management once', async () => {
  await run(() => openManageTokens());
  // The first call has had its own act, so this one finds ManageTokens already open and must not
  // add another.
  await run(() => openManageTokens());
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances) ManageTokens)');
});

test('sending without presets has no parameters', async () => {
  await run(() => openSend());
  expect(getCurrentRoute()).toMatchObject({ name: 'Send', params: {} });
});
