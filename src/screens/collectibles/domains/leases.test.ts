/*
 * Tests how a sent renewal is followed, with fake timers and a mocked read of the chain. The
 * mock's reply decides whether the last renewal looks new, and the store of expiring domains shows
 * whether the domain was taken off.
 */
import { useExpiringDomains } from '@/shared/collectibles/expiring-domains';
import type { ExpiringDomain } from '@/wallet/indexer/replies/dns';
import { createNft } from '@/wallet/testing/fixtures';
import type { Wallet } from '@/wallet/Wallet';
import { followRenewal } from './leases';

const dns_item = createNft({});
const readTime = jest.fn<Promise<unknown>, []>();
const wallet = {
  skyvane: { blockchain: { execGetMethodForBlockchainAccount: readTime } },
} as unknown as Wallet;
const at = (time: number) => async () => ({ decoded: { last_fill_up_time: time } });
const listed = () => useExpiringDomains.getState().items.length;

beforeEach(() => {
  jest.useFakeTimers();
  const items: ExpiringDomain[] = [{ expiring_at: 1, name: 'alice.ton', dns_item }];
  useExpiringDomains.setState({ items });
});
afterEach(() => jest.useRealTimers());

test('a renewed domain leaves the list once the chain shows a new time, whoever asks', async () => {
  readTime.mockImplementation(at(5));
  // Both calls name the same domain, so the second gets the promise of the first and no second
  // poll starts.
  const followers = [followRenewal(wallet, dns_item.address, 5), followRenewal(wallet, dns_item.address, 5)];
  // Two polls, 5 seconds apart, read 5 again. A time equal to the previous one isn't a renewal, so
  // the domain stays listed.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(listed()).toBe(1);

  // The poll at 15 seconds fails and counts as no answer. The one at 20 seconds reads 9, which is
  // later than 5, and settles both followers.
  readTime.mockRejectedValueOnce(new Error('Offline')).mockImplementation(at(9));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await Promise.all(followers)).toEqual([true, true]);
  expect(listed()).toBe(0);
});

test('a renewal that the chain never shows is given up when its message has expired', async () => {
  readTime.mockImplementation(at(5));
  const renewal = followRenewal(wallet, dns_item.address, 5);
  // Has to outlast the message's lifetime, the 15 seconds of grace and the poll that is under way
  // when they end.
  await jest.advanceTimersByTimeAsync(320_000);
  expect(await renewal).toBe(false);
  expect(listed()).toBe(1);
});
