import { NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { isLeaving } from '@/navigation/closeOtherTransactions';
import type { Routes } from '@/utils/routes';
import type { Wallet } from '@/wallet/Wallet';
import { States, useConnect } from './useConnect';

jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack() {} }) }));
jest.mock('@/wallet/hooks/security', () => ({
  useUnlockVault: () => async () => ({ getKeyPair: async () => ({}) }),
}));
jest.mock('./createReplyItems', () => ({ createVaultItems: async () => [] }));

test('other requests wait from the moment that "Connected" shows', async () => {
  jest.useFakeTimers();
  const request = { onConnect: jest.fn() } as unknown as Routes['TonConnect'];
  const wrapper = (props: PropsWithChildren) =>
    createElement(NavigationRouteContext, { value: { key: 'connect', name: 'SheetsProvider' }, ...props });
  const { result } = await renderHook(() => useConnect(request), { wrapper });

  await act(async () => void result.current.connect({ identifier: 'wallet' } as Wallet, false));
  expect(isLeaving('connect')).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(250));
  expect(result.current.state).toBe(States.SUCCESS);
  expect(isLeaving('connect')).toBe(true);
  expect(request.onConnect).not.toHaveBeenCalled();
  jest.useRealTimers();
});
