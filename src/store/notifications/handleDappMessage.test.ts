/*
 * Feeds push messages to `handleDappMessage` and checks what reaches the notifications store and
 * its saved copy. `receive` supplies a valid type and the owner's account, which a case overrides
 * with the fields it is about. Each test starts with an empty store, and `OWNER` is the one
 * account that passes for a wallet.
 */
import { storage } from '@/platform/system/storage';
import { Address } from '@/wallet/address/Address';
import { OWNER } from '@/wallet/testing/fixtures';
import { vd } from '@/wallet/vd';
import { handleDappMessage } from './handleDappMessage';
import { useNotificationsStore } from './store';

const { actions } = useNotificationsStore.getState();
const entry = () => useNotificationsStore.getState().wallets[OWNER];
const messages = () => entry()?.notifications?.map(({ message }) => message);

const receive = (data: Record<string, string>, body?: string) =>
  handleDappMessage({
    notification: { body },
    data: { type: 'console_dapp_notification', account: OWNER, ...data },
  });

beforeEach(async () => {
  // Restoring the mocks after each test removes this one too, so it has to be set again here.
  jest.spyOn(vd, 'mayHaveAccount').mockImplementation(async (address) => address === OWNER);
  await actions.reset();
});
afterEach(() => jest.restoreAllMocks());

test('a message for an address in any form lands in its wallet, beside what a background run stored', async () => {
  const earlier = { type: 'collect_stake', account: OWNER, message: 'Earlier', received_at: 1 };
  const state = { wallets: { [OWNER]: { notifications: [earlier] } } };
  // Written straight to storage, so the store in memory doesn't hold it. 'Earlier' can appear in
  // the result because the handler rehydrates before it adds.
  await storage.setItem('notificationsMultiwallet', JSON.stringify({ state, version: 0 }));

  await receive({ account: Address.parse(OWNER).toFriendly({ bounceable: false }), message: 'Now' });
  expect(messages()).toEqual(['Earlier', 'Now']);
  expect(entry()?.should_show_red_dot).toBe(true);
  expect(await storage.getItem('notificationsMultiwallet')).toContain('Now');
});

// A body, a type outside the enum, an unparsable address and an unknown account each make the
// handler return before it touches the store.
test.each([
  ['one that the system shows', {}, 'Hello'],
  ['another type', { type: 'transaction' }, undefined],
  ['an account that is no address', { account: '__proto__' }, undefined],
  ["a removed wallet's account", { account: `0:${'1'.repeat(64)}` }, undefined],
])('%s is not stored', async (_, data, body) => {
  await receive(data, body);
  expect(useNotificationsStore.getState().wallets).toEqual({});
});

// `parseInt` reads leading digits, so '12abc' gives 12. '0' gives a falsy 0 and 'soon' gives NaN,
// and both fall back to `Date.now()`, here 777.
test.each([
  ['1700000000000', 1_700_000_000_000],
  ['12abc', 12],
  ['0', 777],
  ['soon', 777],
])('sent at "%s" is received at %d', async (sent_at, receivedAt) => {
  jest.spyOn(Date, 'now').mockReturnValue(777);
  await receive({ sent_at });
  expect(entry()?.notifications?.[0].received_at).toBe(receivedAt);
});

test('a better pool turns the restake banner on, and a later message without a pool keeps the pool', async () => {
  await receive({ type: 'better_stake_option_found', stakingAddressToMigrateFrom: 'pool' });
  // Sets the bypass to true, so the false expected below shows that the second message cleared it.
  await actions.bypassUnstakeStep(OWNER);
  await receive({ type: 'better_stake_option_found' });
  expect(entry()).toMatchObject({
    showRestakeBanner: true,
    bypassUnstakeStep: false,
    stakingAddressToMigrateFrom: 'pool',
  });
});

test("an app's messages are removed by its host, others by their time", async () => {
  // `sent_at` becomes `received_at`, so the three messages can be told apart as 1, 2 and 3, and
  // the deletion of 2 below hits 'Game'.
  await receive({ message: 'Swap', dapp_url: 'https://swap.example/pools', sent_at: '1' });
  await receive({ message: 'Game', dapp_url: 'https://game.example', sent_at: '2' });
  await receive({ message: 'Stake', sent_at: '3' });

  // A bare host matches the full link of 'Swap'. 'Stake' has no `dapp_url` and therefore stays.
  await actions.removeNotificationsByDappUrl('swap.example', OWNER);
  expect(messages()).toEqual(['Game', 'Stake']);
  expect(entry()?.should_show_red_dot).toBe(false);
  await actions.deleteNotificationByReceivedAt(2, OWNER);
  expect(messages()).toEqual(['Stake']);
});
