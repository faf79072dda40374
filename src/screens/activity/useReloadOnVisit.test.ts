/*
 * Walks a history through failure and recovery to see when the hook asks for it again. Each
 * request is held until the test settles it by index, and a return to the app is imitated by
 * calling the listener last passed to appState.subscribe.
 */
import { act, renderHook } from '@testing-library/react-native';
import { appState } from '@/platform/system/app-state';
import { ActivityList } from '@/wallet/activity/ActivityList';
import { ActivityLoader } from '@/wallet/activity/ActivityLoader';
import { createSkyvaneInstance } from '@/wallet/indexer/createSkyvaneInstance';
import { AppStorage } from '@/wallet/state/AppStorage';
import { OWNER } from '@/wallet/testing/fixtures';
import { holdReplies } from '@/wallet/testing/holdReplies';
import { useReloadOnVisit } from './useReloadOnVisit';

test('a visit loads a failed history once, and no other', async () => {
  const skyvane = createSkyvaneInstance();
  const requests = holdReplies(jest.spyOn(skyvane.accounts, 'getAccountEvents'));
  const history = new ActivityList('', new ActivityLoader(OWNER, skyvane), new AppStorage());
  const follow = jest.spyOn(appState, 'subscribe');
  const returnToApp = () => act(async () => follow.mock.lastCall?.[0]('active'));
  const fail = (index: number) => act(async () => requests[index].reject(new Error('Away')));

  void history.load();
  await fail(0);
  await renderHook(() => useReloadOnVisit(history));
  expect(requests).toHaveLength(2);
  // Request 1 is still pending here, so the return must not start a second load beside it.
  await returnToApp();
  expect(requests).toHaveLength(2);

  // A failure alone triggers nothing; the next return does.
  await fail(1);
  expect(requests).toHaveLength(2);
  await returnToApp();
  expect(requests).toHaveLength(3);

  // Even an empty history counts as loaded, so later returns leave it alone.
  await act(async () => requests[2].resolve({ events: [], next_from: undefined, receivedCount: 0 }));
  await returnToApp();
  expect(requests).toHaveLength(3);
});
