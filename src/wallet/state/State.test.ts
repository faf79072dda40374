import { AppStorage } from './AppStorage';
import { type PersistOptions, State } from './State';

interface Purse {
  coins: number;
  owner: string;
  isLoading: boolean;
}

const empty: Purse = { coins: 0, owner: '', isLoading: false };
const key = 'purse';
let storage: AppStorage;

const readStored = async () => JSON.parse((await storage.getItem(key)) ?? 'null');
const createPurse = (options: Partial<PersistOptions<Purse>> = {}) =>
  new State(empty).persist({ storage, key, ...options });

beforeEach(async () => {
  storage = new AppStorage();
  await storage.removeItem(key);
});

describe('listeners', () => {
  test('hear every change, also one without effect, until they leave', () => {
    const purse = new State(empty);
    const listener = jest.fn();
    const leave = purse.subscribe(listener);
    purse.subscribe(listener);

    purse.set({ coins: 0 });
    expect(purse.data).toEqual(empty);
    expect(purse.data).not.toBe(empty);
    expect(listener.mock.lastCall).toEqual([purse.getSnapshot()]);

    purse.set(({ coins }) => ({ coins: coins + 2 }));
    purse.clear();
    leave();
    purse.set({ coins: 9 });
    expect(listener.mock.calls.map(([data]) => data.coins)).toEqual([0, 2, 0]);
  });

  test('may drop out or change the record while others are being told', () => {
    const purse = new State(empty);
    const seen: string[] = [];
    purse.subscribe(({ coins }) => {
      leave();
      if (coins === 1) purse.set({ coins: 2 });
    });
    const leave = purse.subscribe(() => seen.push('gone'));
    purse.subscribe(({ coins }) => seen.push(`${coins}`));

    purse.set({ coins: 1 });
    expect(seen).toEqual(['2', '2']);
  });
});

test('what is worth keeping outlives the run, new fields keep their first value', async () => {
  const before = createPurse({ partialize: ({ coins }) => ({ coins }) });
  before.set({ coins: 1, isLoading: true });
  before.set({ coins: 2 });
  await expect(before.setAsync({ coins: 3 })).resolves.toBe(true);
  await expect(readStored()).resolves.toEqual({ coins: 3 });

  const rehydrated = jest.fn();
  const listener = jest.fn();
  const after = createPurse({ rehydrated });
  after.subscribe(listener);
  await after.rehydrate();
  expect(after.data).toEqual({ ...empty, coins: 3 });
  expect(rehydrated).toHaveBeenCalledWith(after.data);
  expect(listener).toHaveBeenCalledWith(after.data);

  after.clear();
  await expect(readStored()).resolves.toEqual({ coins: 3 });
  await after.clearPersist();
  await expect(readStored()).resolves.toBeNull();
});

test('writes land in the order of the changes, however long each takes', async () => {
  const { setItem } = storage;
  const slowFirst = jest
    .fn(setItem)
    .mockImplementationOnce(
      (...item) => new Promise((resolve) => setTimeout(() => resolve(setItem(...item)), 20)),
    );
  const purse = createPurse({ storage: { ...storage, setItem: slowFirst } });
  purse.set({ coins: 1 });
  await purse.setAsync({ coins: 2 });
  await expect(readStored()).resolves.toMatchObject({ coins: 2 });
});

test('a change made while the document is being read costs nothing of what is in it', async () => {
  await storage.setItem(key, JSON.stringify({ coins: 7, owner: 'Ann' }));
  const purse = createPurse();
  const isRead = purse.rehydrate();
  await purse.setAsync({ isLoading: true });
  await isRead;
  await expect(readStored()).resolves.toEqual({ coins: 7, owner: 'Ann', isLoading: true });
});

describe('layout version 2', () => {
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

describe('a document that cannot be read', () => {
  const good = JSON.stringify({ coins: 7, __version: 1 });
  const migrate = () => {
    throw new Error('unexpected layout');
  };

  test.each<[string, string, Partial<PersistOptions<Purse>>]>([
    ['is no JSON', '{"coins":7', {}],
    ['is no record', '[7]', {}],
    ['fails to migrate', good, { version: 2, onUpdate: migrate }],
    ['was out of reach', good, {}],
  ])('%s: it moves aside before the next change is stored', async (reason, text, options) => {
    await storage.setItem(key, text);
    const setItem = jest.fn(storage.setItem);
    const getItem = jest.fn(storage.getItem);
    if (reason === 'was out of reach') getItem.mockRejectedValueOnce(new Error('busy'));
    const purse = createPurse({ storage: { ...storage, setItem, getItem }, ...options });
    const listener = jest.fn();
    purse.subscribe(listener);

    await purse.rehydrate();
    expect(listener).not.toHaveBeenCalled();
    await expect(storage.getItem(key)).resolves.toBe(text);

    await purse.setAsync({ coins: 8 });
    await purse.setAsync({ coins: 9 });
    const [aside, ...writes] = setItem.mock.calls;
    expect(aside).toEqual([expect.stringMatching(/^purse\/unread\/\d+$/), text]);
    expect(writes.map(([name]) => name)).toEqual([key, key]);
  });

  test('is left alone as long as it can only be written over', async () => {
    await storage.setItem(key, good);
    const getItem = jest.fn().mockRejectedValue(new Error('broken'));
    const purse = createPurse({ storage: { ...storage, getItem } });
    await purse.rehydrate();
    await expect(purse.setAsync({ coins: 8 })).resolves.toBe(false);
    expect(purse.data.coins).toBe(8);
    await expect(storage.getItem(key)).resolves.toBe(good);
  });
});
