/*
 * Runs the wallet hooks against the one `vd` that the app's modules share, with fetch rejecting
 * and the account streams stubbed. It is initialised once, and after each test its wallets are
 * removed, so a test adds the wallets it needs. Changes go in through `vd` or a `State` inside
 * `act`, and the assertions read what the hooks return once React has rendered.
 */
import { act, renderHook } from '@testing-library/react-native';
import { appState } from '@/platform/system/app-state';
import { secureStore } from '@/platform/system/secure-store';
import { asPlainAmount } from '@/utils/amounts/amount';
import { WalletContractVersion } from '../model/contract-version';
import { WalletNetwork } from '../model/WalletNetwork';
import { toastPort, unlockPort } from '../ports';
import { State } from '../state/State';
import { generateMnemonic } from '../vault/mnemonic';
import { Address, vault, vd } from '../vd';
import { useTonPriceUpdater } from './prices';
import { useBiometrySettings } from './security';
import { DangerLevel, useDangerLevel } from './useDangerLevel';
import { useExternalState } from './useExternalState';
import { useWallet, WalletProvider } from './WalletContext';
import { useBalancesState, useIsInLocalScam } from './wallet-state';

const PUBKEY = 'ab'.repeat(32);
const wrapper = WalletProvider;

async function importWallet(network = WalletNetwork.mainnet) {
  await vd.importWallet(await generateMnemonic(), '1234', [WalletContractVersion.v4R2], { network });
}

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  // Stubbed before `init`, so that no wallet added later subscribes to a real stream.
  for (const stream of Object.values(vd.accountsStream))
    jest.spyOn(stream, 'subscribe').mockReturnValue(() => {});
  await vd.init();
});
afterEach(async () => {
  // Real timers come back first, because under fake ones a removal that waits for a timer would
  // hang.
  jest.useRealTimers();
  await act(() => vd.removeAllWallets());
});

test('a screen renders again only when its selection changes', async () => {
  const state = new State({ a: 1, b: 1 });
  const useSelection = jest.fn(() => useExternalState(state, ({ a }) => a));
  const { result } = await renderHook(useSelection);

  // The state gets a new record and the selector runs again, but it yields 1 as before, so the
  // count stays at the first render.
  await act(() => state.set({ b: 2 }));
  expect(useSelection).toHaveBeenCalledTimes(1);
  await act(() => state.set({ a: 2 }));
  expect(result.current).toBe(2);
});

test('hooks work without a wallet, and follow the current one and its name', async () => {
  const { result } = await renderHook(() => [useWallet()?.config.name, useBalancesState(({ ton }) => ton)], {
    wrapper,
  });
  // The '0' comes from the placeholder state, which stands in while there is no wallet.
  expect(result.current).toEqual([undefined, '0']);

  await act(() => vd.addSignerWallet(PUBKEY));
  await act(() => vd.wallet?.balances.state.set({ ton: asPlainAmount('3') }));
  await act(() => vd.updateWallet({ name: 'Cold' }));
  expect(result.current).toEqual(['Cold', '3']);

  // The added wallet becomes the current one, and '0' instead of '3' shows that the hook has moved
  // to its balances.
  await act(() => vd.addSignerWallet(PUBKEY, 'Other'));
  expect(result.current).toEqual(['Other', '0']);
});

test("a recycled row gets its new event's scam mark", async () => {
  await vd.addSignerWallet(PUBKEY);
  vd.wallet?.localScam.state.set({ marked: true });
  const { result, rerender } = await renderHook(useIsInLocalScam, { wrapper, initialProps: 'marked' });
  expect(result.current).toBe(true);
  // The marks are still the same record, so without the event id in `deps` the hook would go on
  // returning the first event's true.
  await rerender('another');
  expect(result.current).toBeUndefined();
});

test('a backup is urged by the amount, unless there is one or no phrase', async () => {
  const { Normal, Medium, High } = DangerLevel;
  await importWallet();
  const { result } = await renderHook(
    () => [useDangerLevel(1.99), useDangerLevel(2), useDangerLevel(19.99), useDangerLevel(20)],
    { wrapper },
  );
  // Both limits are inclusive: 2 is already Medium and 20 already High.
  expect(result.current).toEqual([Normal, Medium, Medium, High]);

  await act(() => vd.wallet?.saveLastBackupTimestamp());
  expect(result.current[3]).toBe(Normal);
  // This wallet has no backup either, but it has no phrase to write down, so 20 TON still gives
  // Normal.
  await act(() => vd.addSignerWallet(PUBKEY));
  expect(result.current[3]).toBe(Normal);
});

test('the biometry switch moves at once, goes back on cancel, and ignores a second tap', async () => {
  await importWallet();
  let cancel = () => {};
  const unlock = jest.fn().mockReturnValueOnce(
    new Promise((_resolve, reject) => {
      cancel = reject;
    }),
  );
  unlockPort.provide(unlock);
  const { result } = await renderHook(useBiometrySettings);

  // Both taps come before React renders again, so only a ref can stop the second; a state value
  // would still be the old one.
  await act(() => {
    void result.current.toggleBiometry();
    void result.current.toggleBiometry();
  });
  expect(result.current).toMatchObject({ isEnabledSwitch: true, isEnabled: false });
  await act(async () => cancel());
  expect(result.current.isEnabledSwitch).toBe(false);
  expect(unlock).toHaveBeenCalledTimes(1);

  unlock.mockResolvedValue({ passcode: '1234' });
  await act(() => result.current.toggleBiometry());
  expect(result.current).toMatchObject({ isEnabledSwitch: true, isEnabled: true });
  expect(await vault.exportPasscodeWithBiometry()).toBe('1234');
});

test('biometry stays on, and the user is told, until its copy of the passcode is deleted', async () => {
  await importWallet();
  await vd.enableBiometry('1234');
  const fail = jest.fn();
  toastPort.provide({ fail });
  const { result } = await renderHook(useBiometrySettings);

  // Fails once only, so the second toggle below really deletes the copy.
  jest.spyOn(secureStore, 'removeItem').mockRejectedValueOnce(new Error('Busy'));
  await act(() => result.current.toggleBiometry());
  expect(result.current).toMatchObject({ isEnabledSwitch: true, isEnabled: true });
  expect(fail.mock.calls.map(([text]) => text)).toEqual(["Couldn't turn off biometrics. Try again."]);

  await act(() => result.current.toggleBiometry());
  expect(result.current).toMatchObject({ isEnabledSwitch: false, isEnabled: false });
  await expect(vault.exportPasscodeWithBiometry()).rejects.toThrow('not found');
  expect(fail).toHaveBeenCalledTimes(1);
});

test('the price loads every 30 s in the foreground, and on return when it is old', async () => {
  jest.useFakeTimers();
  const load = jest.spyOn(vd.tonPrice, 'load').mockImplementation(async () => {
    vd.tonPrice.state.set({ updatedAt: Date.now() });
  });
  const subscribe = jest.spyOn(appState, 'subscribe');
  await renderHook(useTonPriceUpdater);
  const [setAppState] = subscribe.mock.calls[0];
  const loadsAfter = (state: 'background' | 'inactive', seconds: number) => {
    load.mockClear();
    setAppState(state);
    jest.advanceTimersByTime(seconds * 1000);
    setAppState('active');
    return load.mock.calls.length;
  };

  jest.advanceTimersByTime(60_000);
  // The interval fires at 30 s and 60 s; mounting itself loads nothing.
  expect(load).toHaveBeenCalledTimes(2);
  // After 20 s the price is younger than 30 s. After 90 s inactive it is old, but the app was not
  // in the background. After 90 s in the background both conditions hold, so it loads once.
  expect([loadsAfter('background', 20), loadsAfter('inactive', 90), loadsAfter('background', 90)]).toEqual([
    0, 0, 1,
  ]);
});

test("an address prints for the current wallet's network", async () => {
  const address = Address.parse(`0:${'1'.repeat(64)}`);
  await importWallet(WalletNetwork.testnet);
  // The first character shows the flag byte: 0x91 for a bounceable testnet address begins with "k"
  // in Base64, 0x11 for mainnet with "E".
  expect(address.toFriendly()).toMatch(/^k/);
  await vd.addSignerWallet(PUBKEY);
  expect(address.toFriendly()).toMatch(/^E/);
});
