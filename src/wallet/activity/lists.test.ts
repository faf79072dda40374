/*
 * Runs the three history lists and their loader against an indexer that is simulated in memory.
 * Each `setUp` spies on a fresh indexer client and answers its history requests from an array that
 * the test can change between calls. All set-ups share one storage, and a second one with the same
 * path acts as the restarted app. Events are numbered by `lt`, so a row's id such as `e41_0` tells
 * which event it came from. Where the order of replies matters, they are held back and resolved by
 * hand.
 */
import * as v from 'valibot';
import { delay } from '@/utils/timing/delay';
import { config } from '../config/config';
import { createSkyvaneInstance } from '../indexer/createSkyvaneInstance';
import { type AccountEvent, accountEvents } from '../indexer/replies/events';
import { AppStorage } from '../state/AppStorage';
import { createAction, createEvent, createJettonPreview, OWNER, STRANGER } from '../testing/fixtures';
import { holdReplies } from '../testing/holdReplies';
import { ActivityList } from './ActivityList';
import { ActivityLoader } from './ActivityLoader';
import { JettonActivityList } from './JettonActivityList';
import { TonActivityList } from './TonActivityList';
import type { ActivitySection } from './types';

/**
 * Shared on purpose: a random path keeps the tests apart, and a path that is passed on lets a new
 * list find what an earlier one stored.
 */
const storage = new AppStorage();

/** The newest first. */
const createEvents = (count: number, fields?: object) =>
  Array.from({ length: count }, (_, index) => createEvent(count - index, fields));
/**
 * The cursor is the `lt` of the last event, also if that event turns out unreadable. An empty page
 * has none.
 */
const toPage = (events: AccountEvent[]) => v.parse(accountEvents, { events, next_from: events.at(-1)?.lt });
const rowsOf = (sections: ActivitySection[] = []) => sections.flatMap(({ data }) => data);
const idsOf = (sections?: ActivitySection[]) => rowsOf(sections).map((row) => row.action_id);

const jettonTransfer = (master: string, recipient: string) => ({
  actions: [
    createAction('JettonTransfer', {
      amount: '1',
      jetton: createJettonPreview({ address: master }),
      recipient: { address: recipient },
    }),
  ],
});

/** An indexer that pages through `history`, which the test may change. */
function setUp(history: AccountEvent[], path: string = crypto.randomUUID()) {
  async function getPage({ before_lt, limit }: { before_lt?: number | null; limit: number }) {
    // The cursor is exclusive: after a page that ends with event 49, the next one starts at 48.
    // Without a cursor the newest events are returned.
    const events = history.filter(({ lt }) => lt < (before_lt ?? Infinity)).slice(0, limit);
    return toPage(events);
  }
  const skyvane = createSkyvaneInstance();
  const loader = new ActivityLoader(OWNER, skyvane);
  return {
    path,
    loader,
    getPage,
    getEvent: jest.spyOn(skyvane.accounts, 'getAccountEvent'),
    getEvents: jest.spyOn(skyvane.accounts, 'getAccountEvents').mockImplementation(getPage),
    getJettonEvents: jest.spyOn(skyvane.accounts, 'getAccountJettonHistoryById').mockImplementation(getPage),
    list: new ActivityList(path, loader, storage),
    tonList: new TonActivityList(path, loader, storage),
    jettonList: new JettonActivityList(path, loader, storage),
  };
}

// The storage outlives a test, so a spy on it has to be removed, just like a fake clock.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('paging', () => {
  test('a month that spans pages is one section, and a short page is the last', async () => {
    // The first page holds events 98 to 49, the second the 49 that remain, which is less than a
    // full page of 50 and so ends the history.
    const { list, getEvents } = setUp([...createEvents(98), createEvent(0, { timestamp: 1 })]);
    await list.loadMore();
    // The second call finds the first one loading and sends nothing. The last `loadMore` sends
    // nothing either, because `hasMore` is false by then.
    await Promise.all([list.loadMore(), list.loadMore()]);
    await list.loadMore();
    expect(getEvents.mock.calls.map(([{ before_lt }]) => before_lt)).toEqual([undefined, 49]);
    expect(list.state.data.sections.map(({ data }) => data.length)).toEqual([98, 1]);
    expect(list.state.data.hasMore).toBe(false);
  });

  test('older rows stay below when their days have become a month meanwhile', async () => {
    jest.useFakeTimers({ now: new Date('2024-03-31T12:00') });
    // One event an hour, going back from midnight on 31 March. The first page therefore covers
    // four days and is split into sections of 1, 24, 24 and 1 rows.
    const history = createEvents(60).map((event, index) => ({
      ...event,
      timestamp: new Date(2024, 2, 31, -index).getTime() / 1000,
    }));
    const { list } = setUp(history);
    await list.load();
    // March is over now, so all four day sections share the key of one month. The ten older rows
    // have to continue the last of them; under an earlier one they would be out of order.
    jest.setSystemTime(new Date('2024-04-02T12:00'));
    await list.loadMore();
    expect(idsOf(list.state.data.sections)).toEqual(history.map(({ event_id }) => `${event_id}_0`));
  });

  test('a failure keeps the rows and stops paging until a reload', async () => {
    const { list, getEvents } = setUp(createEvents(60));
    await list.load();
    // Only one request fails. If the second `loadMore` were sent, it would succeed and there would
    // be 60 rows instead of 50.
    getEvents.mockRejectedValueOnce(new Error('Offline'));
    await list.loadMore();
    await list.loadMore();
    expect(list.state.data.error).toBe('[ActivityList]: Error: Offline');
    expect(rowsOf(list.state.data.sections)).toHaveLength(50);

    await list.reload();
    await list.loadMore();
    expect(rowsOf(list.state.data.sections)).toHaveLength(60);
  });

  test('an older page that a reload overtook is dropped, so no row is missing or doubled', async () => {
    const history = createEvents(70);
    const { list, getEvents, getPage } = setUp(history);
    await list.load();
    const held = holdReplies(getEvents);
    // Asks for what lies before event 21, the last one of the first page.
    const paging = list.loadMore();

    getEvents.mockImplementation(getPage);
    history.unshift(createEvent(71));
    // The new first page is 71 to 22. Event 21 stays below it as an older row, so the cursor
    // remains 21 and the last `loadMore` asks again for 20 to 1.
    await list.reload();
    held[0].resolve(await getPage({ before_lt: 21, limit: 50 }));
    await paging;
    await list.loadMore();
    expect(idsOf(list.state.data.sections)).toEqual(history.map(({ event_id }) => `${event_id}_0`));
  });

  test('an unreadable event does not end the history', async () => {
    const history = createEvents(60);
    // The first reply then yields 49 rows from 50 events. That must not be taken for a short page,
    // or the last ten events would never be loaded.
    history[7].account = { address: 'nobody' };
    const { list } = setUp(history);
    await list.load();
    await list.loadMore();
    expect(rowsOf(list.state.data.sections)).toHaveLength(59);
  });

  test('an event that a page repeats has one row', async () => {
    const { list } = setUp([createEvent(2), createEvent(2), createEvent(1)]);
    await list.load();
    expect(idsOf(list.state.data.sections)).toEqual(['e2_0', 'e1_0']);
  });

  test('the Toncoin list pages past events that move jettons', async () => {
    // The whole first page moves jettons. The one event that fits lies behind it.
    const { tonList } = setUp([...createEvents(50, jettonTransfer(STRANGER, OWNER)), createEvent(0)]);
    await tonList.load();
    expect(tonList.state.data).toMatchObject({ sections: [], hasMore: true });
    await tonList.loadMore();
    expect(idsOf(tonList.state.data.sections)).toEqual(['e0_0']);
  });
});

describe('a reload', () => {
  test('makes a new row only for a new or changed event, also after a restart', async () => {
    const history = createEvents(40);
    const before = setUp(history);
    await before.list.load();
    // Gives the list time to write its sections before the second one reads them.
    await delay(0);
    const { list } = setUp(history, before.path);
    await list.rehydrate();

    async function findNewRows() {
      // Rows are compared by identity, not by content: a row that was built anew counts as new
      // even if it looks the same.
      const known = new Set(rowsOf(list.state.data.sections));
      await list.reload();
      return rowsOf(list.state.data.sections).flatMap((row) => (known.has(row) ? [] : row.action_id));
    }
    expect(await findNewRows()).toEqual([]);
    history.unshift(createEvent(41));
    expect(await findNewRows()).toEqual(['e41_0']);
    // Event 41 now comes first, so index 9 is event 32.
    history[9] = { ...history[9], is_scam: true };
    expect(await findNewRows()).toEqual(['e32_0']);
  });

  test('stores 100 actions however long the list was, and nothing for an identical reply', async () => {
    // One event a day spreads the history over many months, so the 100 stored actions are counted
    // across sections.
    const history = createEvents(400).map((event) => ({ ...event, timestamp: event.lt * 86_400 }));
    const { list } = setUp(history);
    while (list.state.data.hasMore) await list.loadMore();
    // Lets the writes of the paging finish before `setItem` is watched.
    await delay(0);

    const setItem = jest.spyOn(storage, 'setItem');
    history.unshift(createEvent(401));
    await list.reload();
    const { sections } = list.state.data;
    await list.reload();
    await delay(0);
    expect(list.state.data.sections).toBe(sections);
    // Two reloads make one write: the first brings event 401, the second changes nothing.
    expect(setItem.mock.calls.map(([, text]) => rowsOf(JSON.parse(text).sections).length)).toEqual([100]);
  });

  test.each([
    ['keeps the older pages after a few new events', 3, 103],
    ['keeps them after almost a page', 49, 149],
    ['drops them where a gap would lie before them', 60, 50],
  ])('%s, and paging goes on without a row missing or doubled', async (_, newEvents, rows) => {
    // Two pages show 170 to 71. With 3 new events the first page is 173 to 124, and the 53 rows
    // from 123 to 71 stay: 103. With 49 it ends at 170, which is still shown, so 99 stay: 149.
    // With 60 it ends at 181, and 180 to 171 would be missing above the old rows, so these are
    // dropped: 50.
    const history = createEvents(170);
    const { list } = setUp(history);
    await list.load();
    await list.loadMore();

    history.unshift(...createEvents(170 + newEvents).slice(0, newEvents));
    await list.reload();
    expect(rowsOf(list.state.data.sections)).toHaveLength(rows);
    while (list.state.data.hasMore) await list.loadMore();
    // A reload at the end of the history must not make `hasMore` true again, since the rows that
    // stay below already reach the oldest event.
    await list.reload();
    expect(idsOf(list.state.data.sections)).toEqual(history.map(({ event_id }) => `${event_id}_0`));
    expect(list.state.data.hasMore).toBe(false);
  });

  test('follows every 15 s while an event is in progress, also beneath a newer one', async () => {
    jest.useFakeTimers({ now: 1_700_000_000_000 });
    const history = [createEvent(2), createEvent(1, { in_progress: true })];
    const { list, getEvents } = setUp(history);
    await list.load();
    // A second load replaces the timer instead of adding one: two loads and one follow-up make
    // three requests.
    await list.load();
    await jest.advanceTimersByTimeAsync(15_000);
    expect(getEvents).toHaveBeenCalledTimes(3);

    // The follow-up after the next 15 s finds the event finished. The remaining 45 s bring no
    // further request.
    history[1] = createEvent(1);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(getEvents).toHaveBeenCalledTimes(4);
  });

  test('no longer follows an event that never ends', async () => {
    jest.useFakeTimers({ now: 1_700_000_000_000 });
    const { list } = setUp([createEvent(1, { in_progress: true })]);
    await list.load();
    expect(jest.getTimerCount()).toBe(1);
    // Two hours on, the event is still in progress, but the list has given up on it.
    await jest.advanceTimersByTimeAsync(2 * 3_600_000);
    expect(jest.getTimerCount()).toBe(0);
  });

  test('is not scheduled after destroy, even by a reply that was under way', async () => {
    jest.useFakeTimers({ now: 1_700_000_000_000 });
    const { list } = setUp([createEvent(1, { in_progress: true })]);
    await list.load();
    const loading = list.load();
    // Destroyed while the reply is on its way. The reply still arrives, but must not start a
    // timer.
    list.destroy();
    await loading;
    expect(jest.getTimerCount()).toBe(0);
  });
});

test.each([
  [true, 'nothing has ever happened', [], []],
  [true, 'nothing has happened since', createEvents(2), createEvents(2)],
  [false, 'the newest event is unknown', createEvents(2), createEvents(3)],
  [false, 'an event was pending', [createEvent(2), createEvent(1, { in_progress: true })], createEvents(2)],
  [false, 'the balance may be from before an event', [createEvent(1000)], [createEvent(1000)]],
  [false, 'there is no answer', createEvents(2), null],
])('a loaded history is up to date: %s, as %s', async (isUpToDate, _, loaded, now) => {
  jest.useFakeTimers({ now: 1_700_001_000_000 });
  const { list, getEvents } = setUp(loaded);
  await list.load();
  // The check is answered with the newest event alone. That it matches the loaded one is not
  // enough: in the fourth case an older event was pending, and in the fifth the very same event
  // still counts as not up to date.
  if (now) getEvents.mockResolvedValue(toPage(now.slice(0, 1)));
  else getEvents.mockRejectedValue(new Error('Offline'));
  expect(await list.isUpToDate()).toBe(isUpToDate);
});

test('after a restart the newest 100 actions are known without a request', async () => {
  const { list, path } = setUp(createEvents(130));
  while (list.state.data.hasMore) await list.loadMore();
  await delay(0);

  // The history is empty this time, so whatever the loader knows comes from the storage.
  const restarted = setUp([], path);
  await restarted.list.rehydrate();
  expect(restarted.loader.getLoadedActions()).toHaveLength(100);
  expect(restarted.loader.getTonAction('e130_0')?.amount?.value).toBe('1000000000');
});

test('a single action is fetched by its event; a late reply never makes it pending again', async () => {
  const { loader, getEvent } = setUp([createEvent(1, { in_progress: true })]);
  // The first lookup finds no event and gives null. Later ones find event 1, which has a single
  // action, so asking for index 1 rejects.
  getEvent.mockResolvedValueOnce(null).mockResolvedValue(createEvent(1));
  expect(await loader.loadTonAction('gone_0')).toBeNull();
  await expect(loader.loadTonAction('e1_1')).rejects.toThrow('action is undefined');

  // Without an index the id stands for the event's first action.
  const action = await loader.loadTonAction('e1');
  // The list reply still shows the event in progress. The finished action that was fetched before
  // has to survive it as the same object.
  await loader.loadTonActions();
  expect(getEvent).toHaveBeenLastCalledWith({ accountId: OWNER, eventId: 'e1' });
  expect(loader.getTonAction('e1_0')).toBe(action);
});

test('the first Notcoin that arrives is pointed out until the user has seen it', async () => {
  const master = config.get('notcoin_jetton_master');
  // Event 3 sends Notcoin away and event 2 brings another jetton, so event 1 is the first arrival.
  const history = [
    createEvent(3, jettonTransfer(master, STRANGER)),
    createEvent(2, jettonTransfer(STRANGER, OWNER)),
    createEvent(1, jettonTransfer(master, OWNER)),
  ];
  const { list } = setUp(history);
  await list.load();
  list.setNotCoinReceived();
  // Another arrival after it was seen must not take the place of the first.
  history.unshift(createEvent(4, jettonTransfer(master, OWNER)));
  await list.load();
  expect(list.state.data.notCoinActionId).toBe('e1_0');
});

describe('the lists of jettons', () => {
  test("a late page never lands in another jetton's list", async () => {
    const { jettonList, getJettonEvents } = setUp(createEvents(60));
    await jettonList.load('pebble');
    const held = holdReplies(getJettonEvents);
    // The second call switches jettons while the first waits. Its request goes out at once and
    // without a cursor, although `pebble` had one.
    const loads = [jettonList.loadMore('pebble'), jettonList.loadMore('tram')];
    expect(getJettonEvents.mock.lastCall?.[0]).toMatchObject({ jettonId: 'tram', before_lt: undefined });

    // The promise of the dropped load still settles, but neither list gets event 10.
    held[0].resolve(toPage([createEvent(10)]));
    await loads[0];
    expect(jettonList.state.data.sections.tram).toBeUndefined();
    held[1].resolve(toPage([createEvent(500)]));
    await loads[1];
    expect(idsOf(jettonList.state.data.sections.tram)).toEqual(['e500_0']);
    expect(rowsOf(jettonList.state.data.sections.pebble)).toHaveLength(50);
  });

  test('a reopened list shows its rows and starts again from the first page', async () => {
    const { jettonList } = setUp(createEvents(60));
    await jettonList.load('pebble');
    await jettonList.loadMore('pebble');
    jettonList.clear();
    expect(rowsOf(jettonList.state.data.sections.pebble)).toHaveLength(60);

    // All 60 rows were loaded, so `hasMore` was false until `clear` set it. With the cursor
    // forgotten this loads the first page, and the ten older rows go, as nothing could tell
    // whether they still follow on.
    await jettonList.loadMore('pebble');
    expect(rowsOf(jettonList.state.data.sections.pebble)).toHaveLength(50);
  });
});
