/*
 * Covers the two halves of the swap page's logic: the URL built from the route's tokens, and the
 * signing request that the page sends. The signing sheet is mocked, so the tests call its success
 * and dismiss callbacks themselves and watch when, and how, the promise settles.
 */
import { device } from '@/platform/system/device';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import type { Wallet } from '@/wallet/Wallet';
import { createSwapUrl, sendSwap } from './swap-page';

jest.mock('@/shared/signing/openSignRawModal', () => ({ openSignRawModal: jest.fn() }));

// A jetton alone is swapped for TON, and with no tokens `tt` is left out. The last row shows the
// escaping: `&`, `=` and `#` inside a token stay part of `ft` and don't start a parameter of their
// own.
test.each([
  [{}, 'ft=TON'],
  [{ jettonAddress: '0:ab' }, 'ft=0%3Aab&tt=TON'],
  [{ tt: '0:ab' }, 'ft=TON&tt=0%3Aab'],
  [{ ft: 'A&tt=B#', tt: 'TON' }, 'ft=A%26tt%3DB%23&tt=TON'],
])('the page for %j', (params, query) => {
  expect(createSwapUrl('https://swap.test/', params)).toBe(
    `https://swap.test/?${query}&clientVersion=${device.appVersion}`,
  );
});

describe('a swap', () => {
  const ownAddress = `0:${'1'.repeat(64)}`;
  // Holds just the fields that `sendSwap` uses, hence the cast through unknown. Its chain time
  // equals the device's, so expiry depends on `valid_until` alone.
  const wallet = {
    identifier: 'own',
    address: { ton: { raw: ownAddress } },
    skyvane: { liteserver: { getRawTime: async () => ({ time: getTimeSec() }) } },
    battery: { state: { data: { supportedTransactions: { swap: true } } } },
  } as unknown as Wallet;
  const open = jest.mocked(openSignRawModal);
  // The request is acceptable as it stands: it expires in 60 seconds and names the wallet's own
  // address. A case overrides the one field it is about.
  const send = (changed = {}) =>
    sendSwap(wallet, {
      args: [{ valid_until: getTimeSec() + 60, messages: [], source: ownAddress, ...changed }],
      signal: new AbortController().signal,
      open: async () => true,
    });

  // A reset also clears recorded calls, which `not.toHaveBeenCalled` below relies on.
  beforeEach(() => open.mockReset());

  test('is answered once the sheet has gone', async () => {
    open.mockResolvedValue(true);
    const onAnswer = jest.fn();
    const answer = send().then(onAnswer);
    // `sendSwap` awaits the expiry check before it opens the sheet. This turn of the event loop
    // lets that finish, so that the first call exists to be read.
    await new Promise(setImmediate);
    const [, options, onSuccess, onDismiss] = open.mock.calls[0] ?? [];
    expect(options).toMatchObject({ experimentalWithBattery: true });
    onSuccess?.('boc');
    // Gives an answer that came too early the time to show up before the next assertion.
    await new Promise(setImmediate);
    expect(onAnswer).not.toHaveBeenCalled();
    onDismiss?.();
    await answer;
    expect(onAnswer).toHaveBeenCalledWith('boc');
  });

  test('is declined when the sheet closes unsigned, or never opens', async () => {
    // Dismissed without a success callback, so no message was kept and the promise rejects,
    // although the sheet did open.
    open.mockImplementationOnce(async (_params, _options, _onSuccess, onDismiss) => {
      onDismiss?.();
      return true;
    });
    await expect(send()).rejects.toBeUndefined();
    // Here neither callback runs; the rejection comes from the sheet's own false result.
    open.mockResolvedValueOnce(false);
    await expect(send()).rejects.toBeUndefined();
  });

  // The three are stopped at different checks: the expiry, the comparison of addresses and the
  // schema.
  test.each([
    ['that has expired', { valid_until: getTimeSec() - 1 }],
    ["from another's address", { source: `0:${'2'.repeat(64)}` }],
    ['without messages', { messages: undefined }],
  ])('%s opens nothing', async (_what, changed) => {
    await expect(send(changed)).rejects.toBeUndefined();
    expect(open).not.toHaveBeenCalled();
  });
});
