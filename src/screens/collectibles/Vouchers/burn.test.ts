/*
 * Checks the wait text for an exchange that isn't open yet, the cases in which it is open, and the
 * choice of a burn address by the voucher's first half-byte.
 */
import { useToastStore } from '@/store/toast';
import { config } from '@/wallet/config/config';
import '@/wallet/testing/ton-equality';
import type { Wallet } from '@/wallet/Wallet';
import { burnAddresses } from '../../../../localnet/chain/assets/vouchers';
import { checkBurnDate, getNotcoinBurnAddress } from './burn';

jest.useFakeTimers();

const now = 1_700_000_000;
/**
 * Has just the liteserver clock that checkBurnDate reads, fixed at one moment so the waits are
 * exact.
 */
const wallet = { skyvane: { liteserver: { getRawTime: async () => ({ time: now }) } } } as unknown as Wallet;

// The first wait is 183,600 seconds, or 51 hours, since days aren't used. The last is under two
// minutes and so stays in seconds.
test.each([
  [2 * 86_400 + 3 * 3600, '51 hours'],
  [30 * 60, '30 minutes'],
  [90, '90 seconds'],
])('an exchange that opens in %i seconds is announced in %s', async (wait, text) => {
  await config.set({ notcoin_burn_date: now + wait });
  expect(await checkBurnDate(wallet)).toBe(false);
  expect(useToastStore.getState().currentToast?.message).toBe(`Exchange will be available in ${text}`);
});

// Covers the boundary, where the wait is exactly 0, and a config without a date.
test.each([now, undefined])('an exchange that opened at %s is open', async (notcoin_burn_date) => {
  await config.set({ notcoin_burn_date });
  expect(await checkBurnDate(wallet)).toBe(true);
});

test('a voucher goes to the burn address that begins as its own does', async () => {
  await config.set({ notcoin_burn_addresses: burnAddresses.map(String) });
  // The address begins with a7, so its first half-byte is a, or 10, which is the index expected
  // here.
  expect(getNotcoinBurnAddress(`0:a7${'0'.repeat(62)}`)).toEqual(burnAddresses[10]);
  await config.set({ notcoin_burn_addresses: [] });
  expect(() => getNotcoinBurnAddress(`0:a7${'0'.repeat(62)}`)).toThrow();
});
