/*
 * Drives `useConnect` through a connection with fake timers, and checks when the sheet counts as
 * leaving and when the app gets its reply. Navigation, unlocking and the reply items are mocked,
 * so the hook's own delays set the pace: 250 ms before success, then 1750 ms of showing it.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { isLeaving } from '@/navigation/closeOtherTransactions';
import type { Routes } from '@/utils/routes';
import type { Wallet } from '@/wallet/Wallet';
import { States, useConnect } from './useConnect';

const mockGoBack = jest.fn();
// `mockGoBack` is read when the hook is called, not when the hoisted mock is set up.
jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack: mockGoBack }) }));
jest.mock('@/wallet/hooks/security', () => ({
  useUnlockVault: () => async () => ({ getKeyPair: async () => ({}) }),
}));
jest.mock('./createReplyItems', () => ({ createVaultItems: async () => [] }));

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

async function startConnecting() {
  const request = { onConnect: jest.fn() } as unknown as Routes['TonConnect'];
  const wrapper = (props: PropsWithChildren) =>
    createElement(NavigationRouteContext, { value: { key: 'connect', name: 'SheetsProvider' }, ...props });
  const hook = await renderHook(() => useConnect(request), { wrapper });
  // `void` leaves the promise unawaited: it can't settle before a test advances the timers.
  await act(async () => void hook.result.current.connect({ identifier: 'wallet' } as Wallet, false));
  return { ...hook, ...request };
}

test('other requests wait from the moment that "Connected" shows', async () => {
  const { result, onConnect } = await startConnecting();
  expect(isLeaving('connect')).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(250));
  expect(result.current.state).toBe(States.SUCCESS);
  expect(isLeaving('connect')).toBe(true);
  // The 1750 ms still have to pass before the reply goes out.
  expect(onConnect).not.toHaveBeenCalled();
});

test('once its user has closed it, the sheet still answers, and closes nothing again', async () => {
  const { unmount, onConnect } = await startConnecting();
  await act(() => jest.advanceTimersByTimeAsync(250));
  await unmount();
  // Completes the hold after unmounting, so the reply is sent but `goBack` is skipped.
  await act(() => jest.advanceTimersByTimeAsync(1750));
  expect(onConnect).toHaveBeenCalledTimes(1);
  expect(mockGoBack).not.toHaveBeenCalled();
});
