/*
 * Checks which tapped notifications are followed, and when, around the moment the main stack is
 * initialised. Push subscriptions are replaced by a set of listeners that the test fires by hand,
 * while the real store drives the hook's readiness flag.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { push } from '@/platform/system/push';
import type { PushData } from '@/platform/system/push/types';
import { mainActions } from '@/store/main/slice';
import { store } from '@/store/store';
import { followPush } from './notifications/followPush';
import { useNotificationsResolver } from './useNotificationsResolver';

jest.mock('./notifications/followPush', () => ({ followPush: jest.fn() }));

test('of the notifications tapped too early, the newest waits, and takes the place of the one at the launch', async () => {
  const listeners = new Set<(data: PushData) => void>();
  jest.spyOn(push, 'takeLaunchNotification').mockResolvedValue({ account: 'launch' });
  jest.spyOn(push, 'subscribeToOpened').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const tap = (account: string) =>
    act(async () => {
      for (const listener of listeners) listener({ account });
    });

  await renderHook(useNotificationsResolver, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await tap('early');
  await tap('newer');
  expect(followPush).not.toHaveBeenCalled();
  // The flag reruns the hook's effect. 'newer' has overwritten 'early' and beats 'launch', so it
  // is followed now; 'late' then goes straight through the second subscription.
  await act(async () => store.dispatch(mainActions.mainStackInited()));
  await tap('late');
  expect(jest.mocked(followPush).mock.calls).toEqual([[{ account: 'newer' }], [{ account: 'late' }]]);
});
