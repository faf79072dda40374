/*
 * Tests the favourites' reducer by itself, then the workflows that load and store the lists. The
 * workflow tests go through real storage, with reads made to fail, to show that a list is written
 * only after it was read.
 */
import { storage } from '@/platform/system/storage';
import { delay } from '@/utils/timing/delay';
import { store } from '../store';
import { favoritesActions as actions, favoritesReducer } from './slice';
import { favoritesSaga, getFavorites, getHiddenRecentAddresses, saveFavorites } from './workflows';

const ann = { name: 'Ann', address: 'A' };
const bob = { name: 'bob.ton', address: 'B', domain: 'bob.ton' };
const cy = { name: 'Cy', address: 'C' };

test.each([
  [
    'a known address is replaced in place',
    actions.updateFavorite({ ...ann, name: 'Anna' }),
    ['Anna A', 'bob.ton B'],
  ],
  [
    'a known domain takes its new address',
    actions.updateFavorite({ ...bob, address: 'D' }),
    ['Ann A', 'bob.ton D'],
  ],
  ['a new address is appended', actions.updateFavorite(cy), ['Ann A', 'bob.ton B', 'Cy C']],
  ['a match is deleted', actions.deleteFavorite(ann), ['bob.ton B']],
  ['nothing is deleted without a match', actions.deleteFavorite(cy), ['Ann A', 'bob.ton B']],
])('%s', (_, action, expected) => {
  // No domain has been looked up in this state, so favourites are stored as given. Bob's new
  // address D matches no entry, but his domain does, so he is replaced at his old place.
  const { favorites } = favoritesReducer(
    favoritesReducer(undefined, actions.setFavorites([ann, bob])),
    action,
  );
  expect(favorites.map(({ name, address }) => `${name} ${address}`)).toEqual(expected);
});

test('favourites that couldn’t be read are not overwritten, and changes made meanwhile are kept', async () => {
  await saveFavorites([ann, bob]);
  // Registers the handlers, so it has to come before the first dispatch.
  favoritesSaga();
  const getItem = jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('Busy'));
  store.dispatch(actions.loadSuggests());
  store.dispatch(actions.updateFavorite(cy));
  await delay(0);
  getItem.mockRestore();
  // The failed read stopped the handler before its write, so Cy is missing here, but his change is
  // still held for later.
  expect(await getFavorites()).toEqual([ann, bob]);

  // This change loads the lists again. Both held changes are applied on top of the stored ones,
  // and then both lists are written, which stores Cy as well. 'E' is there once, because loading
  // first replaces what the store held.
  store.dispatch(actions.hideRecentAddress('E'));
  await delay(0);

  expect(await getFavorites()).toEqual([ann, bob, cy]);
  expect(await getHiddenRecentAddresses()).toEqual(['E']);
});

test('a corrupt list moves aside and reads as empty', async () => {
  await storage.setItem('favorites', '[{"name":');
  const setItem = jest.spyOn(storage, 'setItem');
  // Text that can't be parsed doesn't reject as a failed read does: it gives an empty list, and
  // the text is kept under another key.
  expect(await getFavorites()).toEqual([]);
  expect(setItem).toHaveBeenCalledWith(expect.stringMatching(/^favorites\/unread\//), '[{"name":');
});
