/*
 * Checks how messages are split by the last visit, and where a tapped push leads. For the second
 * part, navigation, alerts and wallet switching are mocked to write their steps into one list, so
 * that the tests compare the order as well as the outcome. The notifications store isn't mocked,
 * and the red dots are read from its state.
 */
import { linkResolverPort } from '@/navigation/links';
import { openDAppBrowser, resetToWalletTab } from '@/navigation/routes/open';
import { alerts } from '@/platform/system/alerts';
import { useNotificationsStore } from '@/store/notifications/store';
import { OWNER, STRANGER } from '@/wallet/testing/fixtures';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { followPush } from './followPush';
import { getIndexForEarlierTitle, getNewNotificationsCount } from './notices';

jest.mock('@/navigation/routes/open');
// Empty at first, since jest hoists this factory above the code that builds the wallets;
// `beforeEach` fills it in.
jest.mock('@/wallet/vd', () => ({ vd: {} }));

test('messages since the last visit are new, and those before it stand apart', () => {
  // Last seen at 35, 50 and 40 are new, and the older ones start at index 2. At 0 all three are
  // new and nothing is older, hence -1; at 60 nothing is new, and the older ones start at 0.
  const list = [50, 40, 30].map((received_at) => ({ received_at }));
  expect([0, 35, 60].map((since) => getNewNotificationsCount(list, since))).toEqual([3, 2, 0]);
  expect([0, 35, 60].map((since) => getIndexForEarlierTitle(list, since))).toEqual([-1, 2, 0]);
});

describe('a tapped notification', () => {
  const shop = 'https://shop.test/';
  let ways: string[];
  let answer: 'Open anyway' | 'Cancel';

  const createWallet = (raw: string) => ({ identifier: raw, address: { ton: { raw } } }) as Wallet;
  const [current, other] = [createWallet(OWNER), createWallet(STRANGER)];

  beforeEach(() => {
    ways = [];
    answer = 'Cancel';
    Object.assign(vd, {
      wallet: current,
      getWalletByAddress: (address: string) =>
        [current, other].find(({ identifier }) => identifier === address),
      // Has no await, so the wallet has changed by the time the call returns. `followPush` counts
      // on that when it picks the red dot to clear.
      async switchWallet() {
        ways.push('switch');
        Object.assign(vd, { wallet: other });
      },
    });
    jest.mocked(openDAppBrowser).mockImplementation((url) => ways.push(url));
    jest.mocked(resetToWalletTab).mockImplementation(() => ways.push('wallet tab'));
    // Resolver and browser both write the bare link, so the list shows what was opened but not by
    // which of the two.
    linkResolverPort.provide((link) => () => ways.push(link));
    jest.spyOn(alerts, 'show').mockImplementation((_title, _message, buttons) => {
      ways.push('ask');
      buttons?.find(({ text }) => text === answer)?.onPress?.();
    });
  });

  // An invalid account is ignored and the current wallet stays. For another wallet, the reset to
  // the wallet tab comes before the switch, and the app's page last.
  test.each([
    [{ deeplink: 'ton://staking', link: shop }, ['ton://staking']],
    [{ link: `${shop}7`, dapp_url: shop }, [`${shop}7`]],
    [{ link: shop }, [shop]],
    [{ link: 'https://other.test', dapp_url: shop }, ['ask']],
    [{ dapp_url: shop }, [shop]],
    [{}, ['wallet tab']],
    [{ account: 'nonsense' }, ['wallet tab']],
    [{ account: STRANGER, dapp_url: shop }, ['wallet tab', 'switch', shop]],
  ])('with %j leads to %j', async (data, expected) => {
    followPush(data);
    expect(ways).toEqual(expected);
  });

  test("asks before it opens a page that isn't the sender's", () => {
    answer = 'Open anyway';
    followPush({ link: 'https://other.test', dapp_url: shop });
    expect(ways).toEqual(['ask', 'https://other.test']);
  });

  test('clears the red dot of the wallet that it is for', () => {
    const { actions } = useNotificationsStore.getState();
    // Both wallets get a red dot, to show that the tap clears the one and spares the other.
    for (const key of [OWNER, STRANGER]) {
      void actions.addNotification({ type: 'collect_stake', account: key, received_at: 1 } as never, key);
    }
    followPush({ account: STRANGER });
    const { wallets } = useNotificationsStore.getState();
    expect([OWNER, STRANGER].map((key) => wallets[key]?.should_show_red_dot)).toEqual([true, false]);
  });
});
