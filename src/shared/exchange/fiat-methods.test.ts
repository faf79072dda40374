/*
 * Drives the store of payment methods through its own actions, with prepared replies from the
 * network and prepared documents in storage. The tests work on the one store that the module
 * creates, so they read its state afresh after each step.
 */
import { device } from '@/platform/system/device';
import { storage } from '@/platform/system/storage';
import { network } from '@/wallet/network';
import { isMethodIdExists, useMethodsToBuyStore } from './fiat-methods';

// The currency is all that the request reads from `vd`.
jest.mock('@/wallet/vd', () => ({ vd: { tonPrice: { state: { data: { currency: 'usd' } } } } }));

const { actions } = useMethodsToBuyStore.getState();
const read = () => useMethodsToBuyStore.getState();

const method = (id: string, title = id) => ({
  id,
  title,
  subtitle: '',
  description: '',
  icon_url: '',
  action_button: { title: '', url: '' },
});
const category = (...items: object[]) => ({ type: 'buy', title: '', items });
/**
 * The outer `data` is the network's response, the inner one the field that the reply's schema asks
 * for.
 */
const answer = (data: object) => jest.spyOn(network, 'get').mockResolvedValue({ data: { data } } as never);

test('the two countries chosen last are remembered, and no wildcard', () => {
  const choose = (code: string) => {
    actions.setSelectedCountry(code);
    return read().lastUsedCountries.join();
  };
  // `IT` pushes out `FR`, the older of two. Choosing `DE` again neither repeats it nor moves it to
  // the front, and the last two codes are no countries.
  expect(['FR', 'DE', 'IT', 'DE', '*', 'AUTO'].map(choose)).toEqual([
    'FR',
    'DE,FR',
    'IT,DE',
    'IT,DE',
    'IT,DE',
    'IT,DE',
  ]);
  expect(read().selectedCountry).toBe('AUTO');
});

test('a reply replaces what it names; each method is held once, and a malformed one not at all', async () => {
  expect(isMethodIdExists('a')).toBe(false);
  // `c` lacks its required texts and is dropped, as is the category without items. A null badge
  // counts as left out, so `b` stays. `buy` is listed before `sell`, so the title `first` wins for
  // `a`.
  answer({
    buy: [category(method('a', 'first'), { id: 'c' }, { ...method('b'), badge: null }), { type: 'odd' }],
    sell: [category(method('a', 'second'))],
  });
  await actions.fetchMethodsToBuy();
  // This reply has no `buy`, so the earlier one stays and still supplies both methods. Only
  // `categories` makes an id count as existing.
  answer({ sell: [], categories: [category(method('a'))] });
  await actions.fetchMethodsToBuy();
  expect(read().allMethods.map(({ title }) => title)).toEqual(['first', 'b']);
  expect(isMethodIdExists('a')).toBe(true);

  // Text in place of a list fails the parse, which comes before the store is written, so both
  // methods survive.
  answer({ buy: 'soon' });
  await expect(actions.fetchMethodsToBuy()).rejects.toThrow();
  expect(read().allMethods).toHaveLength(2);
});

test('a stored method that this version can’t use costs the user no choice', async () => {
  const state = {
    selectedCountry: 'DE',
    lastUsedCountries: ['DE'],
    allMethods: [{ id: 'odd' }, method('a')],
  };
  // Version 2 is the current one, so this document is not migrated; the schema alone drops the odd
  // row.
  await storage.setItem('fiat-methods', JSON.stringify({ state, version: 2 }));
  await useMethodsToBuyStore.rehydrate();
  expect(read()).toMatchObject({ selectedCountry: 'DE', allMethods: [{ id: 'a' }] });
});

test.each([
  ["the phone's own country", device.region, 'AUTO', []],
  ['another country', 'FR', 'FR', ['FR']],
  ['all countries', '*', '*', []],
])('an older document with %s is taken over', async (_what, stored, selectedCountry, lastUsedCountries) => {
  const state = { selectedCountry: stored };
  // Version 1 sends the document through `migrate`, which builds the missing list of countries
  // from the selected one.
  await storage.setItem('fiat-methods', JSON.stringify({ state, version: 1 }));
  await useMethodsToBuyStore.rehydrate();
  expect(read()).toMatchObject({ selectedCountry, lastUsedCountries });
});
