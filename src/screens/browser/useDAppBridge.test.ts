/*
 * Checks that the bridge judges a call by the wallet and by the page that makes it. The helper
 * `call` renders the hook for one address, sends a message from another, and hands back the
 * arguments of the first `run`: the script for the page, then the address it is meant for.
 * `TonConnect` is mocked, so a test can tell a refusal from a call that got through.
 */
import { act, renderHook } from '@testing-library/react-native';
import { TonConnect } from '@/tonconnect/TonConnect';
import { useWallet } from '@/wallet/hooks';
import { vd } from '@/wallet/vd';
import { useDAppBridge } from './useDAppBridge';

jest.mock('@/wallet/vd', () => ({ vd: {} }));
jest.mock('@/wallet/hooks', () => ({ useWallet: jest.fn() }));
jest.mock('@/tonconnect/TonConnect', () => ({ TonConnect: { connect: jest.fn(), autoConnect: jest.fn() } }));

/** Makes a page's call, and returns what the page hears. */
async function call(wallet: object, method: string, url = 'https://shop.test/cart') {
  // The hook takes its wallet from two places: `useWallet` while rendering and `vd.wallet` while
  // answering a call. Both must hold the same one here.
  Object.assign(vd, { wallet });
  jest.mocked(useWallet).mockReturnValue({ bounceableAddress: 'EQ', maxMessages: 4, ...wallet } as never);
  const { result } = await renderHook(() => useDAppBridge('https://shown.test'));
  const run = jest.fn();
  // The bridge answers through this ref, which a mounted web view would otherwise fill.
  result.current.ref.current = { run, goBack() {}, reload() {} };
  const text = JSON.stringify({ object: 'verdane.tonconnect', id: '1', method, args: [2, 'request'] });
  await act(() => result.current.onMessage({ text, url }));
  return run.mock.calls[0];
}

const refused = expect.stringContaining('"code":400,"message":""');

test.each([
  ['a watched wallet', { isWatchOnly: true }, 'connect'],
  ['a signer wallet', { isSigner: true, isExternal: true }, 'connect'],
  ['a watched wallet', { isWatchOnly: true }, 'restoreConnection'],
  ['a Ledger wallet', { isExternal: true }, 'restoreConnection'],
])('%s refuses a page: %j, %s', async (_what, wallet, method) => {
  // The second element shows that even a refusal goes to the calling page.
  expect(await call(wallet, method)).toEqual([refused, 'https://shop.test/cart']);
  expect(TonConnect.connect).not.toHaveBeenCalled();
  expect(TonConnect.autoConnect).not.toHaveBeenCalled();
});

test('a page connects as what it is, whatever the screen shows', async () => {
  jest.mocked(TonConnect.connect).mockResolvedValue({ event: 'connect' } as never);
  const [, audience] = await call({ isExternal: true }, 'connect');
  const source = expect.objectContaining({ pageUrl: 'https://shop.test/cart' });
  expect(TonConnect.connect).toHaveBeenCalledWith(2, 'request', source);
  expect(audience).toBe('https://shop.test/cart');
});
