/*
 * Tests how a persisted store merges changes with what storage holds, and what becomes of a
 * document that can't be read. Each test builds a new store over the same key, which starts out
 * holding Ann.
 */
import * as v from 'valibot';
import { storage } from '@/platform/system/storage';
import { createPersistedStore } from './createPersistedStore';

interface Names {
  names: string[];
  isOpen: boolean;
  add(name: string): Promise<boolean>;
}

const createNames = () =>
  createPersistedStore<Names>(
    {
      key: 'favorites',
      schema: { names: v.array(v.string()) },
      version: 1,
      migrate: ({ name }) => ({ names: [name] }),
    },
    (set) => ({ names: [], isOpen: false, add: (name) => set(({ names }) => ({ names: [...names, name] })) }),
  );

/**
 * `isOpen` is left out because the schema doesn't list it, so it isn't stored.
 */
const documentOf = (...names: string[]) => JSON.stringify({ state: { names }, version: 1 });

beforeEach(() => storage.setItem('favorites', documentOf('Ann')));
afterEach(() => jest.restoreAllMocks());

test.each([
  ['the current version', documentOf('Ann')],
  ['an older version', '{"state":{"name":"Ann"},"version":0}'],
])('changes made before the first read are applied to a document of %s', async (_, text) => {
  await storage.setItem('favorites', text);
  const store = createNames();

  await Promise.all([store.getState().add('Bob'), store.getState().add('Cy')]);
  // Reading again must not add the names twice: stored changes have left the unsaved set, so the
  // list stays at three.
  await store.rehydrate();

  expect(store.getState().names).toEqual(['Ann', 'Bob', 'Cy']);
  expect(await storage.getItem('favorites')).toBe(documentOf('Ann', 'Bob', 'Cy'));
});

test('nothing is written while storage refuses to read, and nothing is lost once it reads again', async () => {
  const getItem = jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('Busy'));
  const store = createNames();
  await store.hydrated;
  // Bob is in memory but not stored. His change stays unsaved, so the next successful write
  // carries it along with Cy.
  expect(await store.getState().add('Bob')).toBe(false);

  getItem.mockRestore();
  expect(await store.getState().add('Cy')).toBe(true);
  expect(await storage.getItem('favorites')).toBe(documentOf('Ann', 'Bob', 'Cy'));
});

// The first text is cut-off JSON; the second parses, but 1 is not a string, so the schema rejects
// it.
test.each(['{"state":', '{"state":{"names":[1]},"version":1}'])(
  'the document %s moves aside',
  async (text) => {
    await storage.setItem('favorites', text);
    const setItem = jest.spyOn(storage, 'setItem');

    await createNames().getState().add('Bob');

    // The order matters: the old text is copied aside before its key is overwritten.
    expect(setItem.mock.calls).toEqual([
      [expect.stringMatching(/^favorites\/unread\//), text],
      ['favorites', documentOf('Bob')],
    ]);
  },
);
