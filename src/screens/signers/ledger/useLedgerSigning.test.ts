/*
 * Drives useLedgerSigning with a mocked Ledger connection and fake timers, and checks when a
 * signature reaches onDone and when it is dropped. startSigning mounts the hook with a device that
 * answers after five seconds, and pass moves the clock, so a test chooses whether the sheet closes
 * before or after that answer.
 */
import Transport from '@ledgerhq/hw-transport';
import { NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { TonTransport } from '@ton-community/ton-ledger';
import { createElement, type PropsWithChildren } from 'react';
import { closeOtherTransactions } from '@/navigation/closeOtherTransactions';
import { navigationRef } from '@/navigation/container';
import { type AppStateName, appState } from '@/platform/system/app-state';
import { delay } from '@/utils/timing/delay';
import { useConnectLedger } from './useConnectLedger';
import { useLedgerSigning } from './useLedgerSigning';

jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack() {} }) }));
jest.mock('@/wallet/vd', () => ({
  vd: {
    wallets: new Map([['wallet', { config: { pubkey: '', ledger: { deviceId: 'id', accountIndex: 0 } } }]]),
  },
}));
jest.mock('./useBluetoothAvailable', () => ({ useBluetoothAvailable: () => true }));
jest.mock('./useConnectLedger');

const USER_TAKES_MS = 5000;

async function startSigning(key = '') {
  const transport = new Transport();
  // The same tonTransport comes back on every render, so the hook's effect asks once, right after
  // mounting.
  jest.mocked(useConnectLedger).mockReturnValue({ transport, tonTransport: new TonTransport(transport) });
  // Without a minRequiredVersion the hook skips the version check and goes straight on to sign.
  const request = {
    walletIdentifier: 'wallet',
    sign: async () => {
      await delay(USER_TAKES_MS);
      return 'signature';
    },
    onDone: jest.fn(),
    onClose: jest.fn(),
  };
  const wrapper = (props: PropsWithChildren) =>
    createElement(NavigationRouteContext, { value: { key, name: 'SheetsProvider' }, ...props });
  const { result, unmount } = await renderHook(() => useLedgerSigning(request), { wrapper });
  return { ...request, sheet: result, unmount };
}

/**
 * The async variant lets promises settle between timers, and act applies the state updates that
 * follow from them.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => jest.useFakeTimers());

test('what the device has signed counts, also when the sheet is closed right after', async () => {
  const { sheet, unmount, onDone, onClose } = await startSigning();
  await pass(USER_TAKES_MS);
  expect(sheet.current.currentStep).toBe('all-completed');
  // A target index below 0 tells the hook that the sheet is closing. The signature is in by now,
  // so the hook only skips its own goBack.
  sheet.current.handleAnimate(0, -1);
  await unmount();
  await pass(1500);
  expect(onDone).toHaveBeenCalledWith('signature');
  expect(onClose).not.toHaveBeenCalled();
});

test('what it signs while the sheet is closing is dropped', async () => {
  const { sheet, unmount, onDone, onClose } = await startSigning();
  // The same signal at 0 ms, five seconds before the answer, so the hook finds the sheet closed
  // when sign resolves.
  sheet.current.handleAnimate(0, -1);
  await pass(USER_TAKES_MS);
  await unmount();
  await pass(1500);
  expect(onDone).not.toHaveBeenCalled();
  // Nothing was marked as signed, so the clean-up on unmount reports the cancelling, once.
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('it is passed on as soon as its user leaves the app', async () => {
  const follow = jest.spyOn(appState, 'subscribe');
  const enter = (state: AppStateName) =>
    act(async () => {
      // The spy still subscribes for real; its recorded calls give the listeners, which are called
      // here by hand.
      for (const [listener] of follow.mock.calls) listener(state);
    });
  const { onDone } = await startSigning();
  await pass(USER_TAKES_MS);
  // An iPhone's prompts do that, with the app in view.
  await enter('inactive');
  expect(onDone).not.toHaveBeenCalled();
  await enter('background');
  // No time has passed since the answer, so the wait of 1500 ms was cut short by the change to the
  // background.
  expect(onDone).toHaveBeenCalledWith('signature');
});

test('another request waits until the signature has been passed on', async () => {
  const goBack = jest.fn();
  const getCurrentRoute = () => ({ name: 'SheetsProvider', key: 'signed' });
  const container = {
    isReady: () => true,
    getCurrentRoute,
    getRootState() {},
    canGoBack: () => true,
    goBack,
  };
  navigationRef.current = container as never;
  // The hook's route gets the key of the container's current route, so the signing sheet is the
  // one that another request would close.
  const { onDone } = await startSigning('signed');
  await pass(USER_TAKES_MS);
  // Not awaited, because the clock that it depends on moves only with the next line.
  void closeOtherTransactions(() => true);
  await pass(1500);
  expect(onDone).toHaveBeenCalled();
  // This goBack belongs to the container. The hook calls the one from the mocked useNavigation,
  // which is not counted here.
  expect(goBack).not.toHaveBeenCalled();
  // The ref is shared by the whole module, so it must not keep this container for a later test.
  navigationRef.current = null;
});
