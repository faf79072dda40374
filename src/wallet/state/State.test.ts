/*
 * Checks a `State` record in memory and, after `persist`, against the JSON document under its key.
 * A second `State` on the same key plays the next run of the app, and `readStored` looks at the
 * document without going through either. Failures and slowness come from a copy of the storage
 * with one method replaced; spreading works because the methods of `AppStorage` are fields of the
 * instance. The outcome of `rehydrate` and the boolean of `setAsync` tell whether the document was
 * read and written.
 */
import { delay } from '@/utils/timing/delay';
import { AppStorage } from './AppStorage';
import { type PersistOptions, State } from './State';
import { ReadOutcome } from './StoredDocument';

interface Purse {
  coins: number;
  owner: string;
  isLoading: boolean;
}

const empty: Purse = { coins: 0, owner: '', isLoading: false };
const key = 'wallet/purse';
let storage: AppStorage;

/**
 * A key without a document gives null, which no stored record can be mistaken for.
 */
const readStored = async () => JSON.parse((await storage.getItem(key)) ?? 'null');
/**
 * Only attaches the document; a test calls `rehydrate` itself when it wants it read. Options given
 * here override the storage and key.
 */
const createPurse = (options: Partial<PersistOptions<Purse>> = {}) =>
  new State(empty).persist({ storage, key, ...options });

beforeEach(async () => {
  storage = new AppStorage();
  // A new `AppStorage` refers to the same underlying storage, so the document of the previous test
  // has to be removed by hand.
  await storage.removeItem(key);
});

describe('listeners', () => {
  test('hear every change, also one without effect, until they leave', () => {
    const purse = new State(empty);
    const listener = jest.fn();
    const leave = purse.subscribe(listener);
    // The same function subscribed twice is still called once per change, and leaving once is
    // enough.
    purse.subscribe(listener);

    purse.set({ coins: 0 });
    expect(purse.data).toEqual(empty);
    expect(purse.data).not.toBe(empty);
    expect(listener.mock.lastCall).toEqual([purse.getSnapshot()]);

    purse.set(({ coins }) => ({ coins: coins + 2 }));
    purse.clear();
    leave();
    purse.set({ coins: 9 });
    // 0 from the change without effect, 0 + 2 = 2 from the function, 0 again from `clear`; the 9
    // comes after leaving.
    expect(listener.mock.calls.map(([data]) => data.coins)).toEqual([0, 2, 0]);
  });

  test('may drop out or change the record while others are being told', () => {
    const purse = new State(empty);
    const seen: string[] = [];
    purse.subscribe(({ coins }) => {
      // `leave` is declared further down, which works only because `subscribe` doesn't call a new
      // listener straight away.
      leave();
      if (coins === 1) purse.set({ coins: 2 });
    });
    const leave = purse.subscribe(() => seen.push('gone'));
    purse.subscribe(({ coins }) => seen.push(`${coins}`));

    purse.set({ coins: 1 });
    // The first listener removes the second before its turn and sets 2 within the round for 1. The
    // inner round tells the last listener 2; the outer one then reaches it with the current
    // record, so it hears 2 again and never 1.
    expect(seen).toEqual(['2', '2']);
  });
});

test('what is worth keeping outlives the run, new fields keep their first value', async () => {
  // Leaves `isLoading` and `owner` out of the document, so the next run has to fill them from the
  // initial record.
  const before = createPurse({ partialize: ({ coins }) => ({ coins }) });
  before.set({ coins: 1, isLoading: true });
  before.set({ coins: 2 });
  await expect(before.setAsync({ coins: 3 })).resolves.toBe(true);
  await expect(readStored()).resolves.toEqual({ coins: 3 });

  const rehydrated = jest.fn();
  const listener = jest.fn();
  const after = createPurse({ rehydrated });
  after.subscribe(listener);
  await expect(after.rehydrate()).resolves.toBe(ReadOutcome.Stored);
  expect(after.data).toEqual({ ...empty, coins: 3 });
  expect(rehydrated).toHaveBeenCalledWith(after.data);
  expect(listener).toHaveBeenCalledWith(after.data);

  // Resets the record in memory only; removing the document takes `clearPersist`.
  after.clear();
  await expect(readStored()).resolves.toEqual({ coins: 3 });
  await after.clearPersist();
  await expect(readStored()).resolves.toBeNull();
  await expect(after.rehydrate()).resolves.toBe(ReadOutcome.Empty);
});

test('writes land in the order of the changes, however long each takes', async () => {
  const { setItem } = storage;
  // Holds the first write back for 20 ms. If the second didn't wait for it, 2 would be stored
  // first and then overwritten by 1.
  const slowFirst = jest
    .fn(setItem)
    .mockImplementationOnce(
      (...item) => new Promise((resolve) => setTimeout(() => resolve(setItem(...item)), 20)),
    );
  const purse = createPurse({ storage: { ...storage, setItem: slowFirst } });
  purse.set({ coins: 1 });
  // Lets the first write begin; otherwise both changes could be merged into one and there would be
  // no order to check.
  await delay(0);
  await purse.setAsync({ coins: 2 });
  await expect(readStored()).resolves.toMatchObject({ coins: 2 });
});

test('a change made while the document is being read costs nothing of what is in it', async () => {
  await storage.setItem(key, JSON.stringify({ coins: 7, owner: 'Ann' }));
  const purse = createPurse();
  // Deliberately not awaited, so that the change below falls into the read. Written from the
  // initial record alone, it would wipe out Ann and her 7 coins.
  const isRead = purse.rehydrate();
  await purse.setAsync({ isLoading: true });
  await isRead;
  await expect(readStored()).resolves.toEqual({ coins: 7, owner: 'Ann', isLoading: true });
});

describe('layout version 2', () => {
  // The last two columns are the version `onUpdate` should be given, null if it shouldn't run, and
  // the coins afterwards: 1 becomes 100 by one update. A document without a version counts as 0,
  // and a newer one is taken as it is.
  test.each([
    ['no version', { coins: 1 }, 0, 100],
    ['version 1', { coins: 1, __version: 1 }, 1, 100],
    ['version 2', { coins: 1, __version: 2 }, null, 1],
    ['version 3', { coins: 1, __version: 3 }, null, 1],
  ])('reads %s', async (_name, stored, updatedFrom, coins) => {
    const onUpdate = jest.fn((_version: number, data: Purse) => ({ coins: data.coins * 100 }));
    await storage.setItem(key, JSON.stringify(stored));
    const purse = createPurse({ version: 2, onUpdate });
    await purse.rehydrate();
    await delay(0);
    // Another run with the same options. Had the updated layout not been written, `onUpdate` would
    // be called a second time and turn 100 into 10000.
    await createPurse({ version: 2, onUpdate }).rehydrate();

    expect(purse.data).toMatchObject({ ...empty, coins });
    expect(onUpdate.mock.calls.map(([version]) => version)).toEqual(
      updatedFrom === null ? [] : [updatedFrom],
    );
    await expect(readStored()).resolves.toMatchObject(
      updatedFrom === null ? stored : { ...empty, coins, __version: 2 },
    );
  });
});

test('of many quick changes only the last is written, and never what clear leaves', async () => {
  const setItem = jest.fn(storage.setItem);
  const purse = createPurse({ storage: { ...storage, setItem } });
  await purse.rehydrate();
  const writes = [1, 2, 3].map((coins) => purse.setAsync({ coins }));
  // Comes before the write has happened, yet 3 must be stored and not the 0 it leaves in memory.
  // The single write settles all three promises.
  purse.clear();
  await expect(Promise.all(writes)).resolves.toEqual([true, true, true]);
  expect(setItem).toHaveBeenCalledTimes(1);
  await expect(readStored()).resolves.toMatchObject({ coins: 3 });
});

test('a change after clearPersist is stored', async () => {
  const purse = createPurse();
  purse.set({ coins: 1 });
  // Not awaited: the removal has to be finished before the next write, or it would take the 2
  // coins with it.
  purse.clearPersist();
  await purse.setAsync({ coins: 2 });
  await expect(readStored()).resolves.toMatchObject({ coins: 2 });
});

const good = JSON.stringify({ coins: 7, owner: 'Ann', __version: 1 });
/**
 * Its result shows which record it was applied to: 8 on top of the stored 7, but 1 on top of the
 * initial 0.
 */
const addCoin = ({ coins }: Purse) => ({ coins: coins + 1 });

describe('a storage that refuses to read', () => {
  beforeEach(() => storage.setItem(key, good));

  test('once: the next change is applied to the stored record', async () => {
    const getItem = jest.fn(storage.getItem).mockRejectedValueOnce(new Error('busy'));
    const purse = createPurse({ storage: { ...storage, getItem } });
    await expect(purse.rehydrate()).resolves.toBe(ReadOutcome.Unreadable);
    // Has to read again before it changes anything, as the first read failed; writing without that
    // would replace the stored 7 with 1.
    await expect(purse.setAsync(addCoin)).resolves.toBe(true);
    expect(purse.data).toMatchObject({ coins: 8, owner: 'Ann' });
    await expect(readStored()).resolves.toMatchObject({ coins: 8, owner: 'Ann' });
  });

  test('for a while: nothing is written until a read succeeds', async () => {
    const getItem = jest.fn().mockRejectedValue(new Error('broken'));
    const purse = createPurse({ storage: { ...storage, getItem } });
    await purse.rehydrate();
    await expect(purse.setAsync(addCoin)).resolves.toBe(false);
    expect(purse.data.coins).toBe(1);
    await expect(storage.getItem(key)).resolves.toBe(good);

    getItem.mockImplementation(storage.getItem);
    await expect(purse.rehydrate()).resolves.toBe(ReadOutcome.Stored);
    // Gives 9, not 8: the coin added while the storage was broken is applied to the stored 7 once
    // a read succeeds, and this one comes on top.
    await expect(purse.setAsync(addCoin)).resolves.toBe(true);
    await expect(readStored()).resolves.toMatchObject({ coins: 9, owner: 'Ann' });
  });
});

describe('a corrupt document', () => {
  const migrate = () => {
    throw new Error('unexpected layout');
  };

  // The last document is valid, but its version 1 is below 2, so it goes through `onUpdate`, which
  // throws.
  test.each<[string, string, Partial<PersistOptions<Purse>>]>([
    ['is no JSON', '{"coins":7', {}],
    ['is no record', '[7]', {}],
    ['fails to migrate', good, { version: 2, onUpdate: migrate }],
  ])('that %s moves aside, and nothing of it is stored again', async (_, text, options) => {
    await storage.setItem(key, text);
    const setItem = jest.fn(storage.setItem);
    const purse = createPurse({ storage: { ...storage, setItem }, ...options });
    const listener = jest.fn();
    purse.subscribe(listener);

    await expect(purse.rehydrate()).resolves.toBe(ReadOutcome.SetAside);
    expect(listener).not.toHaveBeenCalled();
    // The one write is the copy, with the text exactly as it was found, under a key derived from
    // the document's own.
    expect(setItem.mock.calls).toEqual([[expect.stringMatching(/^wallet\/purse\/unread\/\d+$/), text]]);

    await purse.setAsync(addCoin);
    await expect(readStored()).resolves.toMatchObject({ coins: 1, owner: '' });
  });

  test('stays while what belongs to it cannot move aside', async () => {
    await storage.setItem(key, '{');
    const purse = createPurse({ beforeSetAside: () => Promise.reject(new Error('locked')) });
    await expect(purse.rehydrate()).resolves.toBe(ReadOutcome.Unreadable);
    // With no copy made, the document is the only one left, so the change stays in memory and
    // reports false.
    await expect(purse.setAsync(addCoin)).resolves.toBe(false);
    await expect(storage.getItem(key)).resolves.toBe('{');
  });
});

test('a change beside the stored fields writes only where the document is behind', async () => {
  const purse = createPurse({ storedFields: ['coins'] });
  // Replaces the method after `persist` got this very object, so it takes effect only if the
  // method is looked up at each write.
  const setItem = jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('Full'));
  expect(await purse.setAsync({ coins: 3 })).toBe(false);
  // `isLoading` isn't stored, but the failed write left the document without the 3 coins, so this
  // change writes them. The next one changes nothing that is stored, which leaves it at two calls.
  await purse.setAsync({ isLoading: true });
  await purse.setAsync({ isLoading: false, coins: 3 });
  expect(await readStored()).toEqual({ coins: 3 });
  expect(setItem).toHaveBeenCalledTimes(2);
});
