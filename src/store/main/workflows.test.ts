/*
 * Runs the main workflows through the shared store, with a local test network answering for the
 * notices. `mainSaga` registers the handlers once, so state carries over from one test to the
 * next. Workflows finish after `dispatch` returns, which is why their results are awaited with
 * `eventually`.
 */
import { device } from '@/platform/system/device';
import { storage } from '@/platform/system/storage';
import { config } from '@/wallet/config/config';
import { eventually } from '@/wallet/testing/startTestEngine';
import { startTestNetwork } from '@/wallet/testing/startTestNetwork';
import { debugLog } from '../debugLog';
import { store } from '../store';
import { mainActions } from './slice';
import {
  getHiddenNotifications,
  getLastNotifications,
  getSavedLogs,
  hideNotification,
  setSavedLogs,
} from './storage';
import { mainSaga } from './workflows';

beforeAll(mainSaga);

test('new entries join the saved log, which keeps the newest 1000 and survives a refused read', async () => {
  const saved = Array.from({ length: 1000 }, (_, index) => ({
    ts: 1,
    trace: null,
    payload: index,
    screen: 'Old',
  }));
  await setSavedLogs(saved);
  // A refused read rejects before the log is marked as restored, so a later attempt reads again
  // and the saved entries aren't lost.
  jest.spyOn(storage, 'getItem').mockRejectedValueOnce(new Error('Busy'));

  debugLog(new Error('Boom'));
  debugLog('Status', 503);

  await eventually(async () => {
    // Two new entries before 1000 saved ones make 1002, so the cut to 1000 leaves the saved
    // entries 0 to 997.
    expect(await getSavedLogs()).toMatchObject([
      { payload: ['Status', 503], screen: 'Unknown' },
      { payload: 'Error: Boom' },
      ...saved.slice(0, 998),
    ]);
  });
});

test('a notice that was hidden for good stays away; another returns, also at the next start of the same release', async () => {
  const localnet = await startTestNetwork();
  await config.set({ verdaneEndpoint: localnet.url });
  // The third item lacks an id and a title. It is dropped alone, and the two good ones still load.
  const notifications = [
    { id: 1, title: 'A', isPersistenceHide: true },
    { id: 'b', title: 'B' },
    { odd: true },
  ];
  localnet.breakRoute({ path: '/notifications', body: { notifications } });
  const shown = () => store.getState().main.internalNotifications;
  const load = (titles: string[]) => {
    store.dispatch(mainActions.loadNotifications());
    return eventually(() => expect(shown().map(({ title }) => title)).toEqual(titles));
  };

  try {
    await load(['A', 'B']);
    // The loop walks the array as it was before the first hide. Each hide puts a new array in the
    // state, so no notice is skipped.
    for (const notice of shown()) store.dispatch(mainActions.hideNotification(notice));
    expect(shown()).toEqual([]);
    await load(['B']);
    await eventually(async () => expect(await getLastNotifications()).toMatchObject([{ id: 'b' }]));
    // The saved notice carries the release it was sent to, so under another version it no longer
    // applies.
    const release = jest.replaceProperty(device, 'appVersion', '99.0.0');
    expect(await getLastNotifications()).toEqual([]);
    release.restore();
  } finally {
    await localnet.close();
  }
});

test('the last 20 hidden ids are kept, also when they are hidden at once', async () => {
  const ids = Array.from({ length: 21 }, (_, index) => index + 100);
  await Promise.all(ids.map(hideNotification));
  expect(await getHiddenNotifications()).toEqual(ids.slice(1));
});

test('a dismissed connection notice returns only for other hosts', () => {
  const isDismissedAfter = (hosts: string[]) => {
    store.dispatch(mainActions.dismissBadHosts());
    store.dispatch(mainActions.updateBadHosts(hosts));
    return store.getState().main.isBadHostsDismissed;
  };
  // The first list differs from the initial empty one and clears the dismissal, the same list
  // keeps it, and an added host clears it again.
  expect([['a'], ['a'], ['a', 'b']].map(isDismissedAfter)).toEqual([false, true, false]);
});
