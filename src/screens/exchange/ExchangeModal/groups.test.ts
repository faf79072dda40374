/*
 * Checks which methods a country's layout lets through and in what order, with one-letter ids so
 * that a whole result reads as a short string.
 */
import type { FiatCategory, FiatMethod } from '@/shared/exchange/fiat-methods';
import { arrangeCategories } from './groups';

const method = (id: string): FiatMethod => ({
  id,
  title: id,
  subtitle: '',
  description: '',
  icon_url: '',
  action_button: { title: '', url: '' },
});
const category = (type: string, ids: string): FiatCategory => ({
  type,
  title: type,
  items: [...ids].map(method),
});
/**
 * "buy_usdt" holds only c, which the Spanish layout lacks, so the group vanishes there. The swap
 * is out of order on purpose: zab must come through untouched.
 */
const categories = [category('buy', 'abc'), category('buy_usdt', 'c'), category('swap', 'zab')];
const layouts = {
  layoutByCountry: [{ countryCode: 'ES', methods: ['b', 'a'] }],
  defaultLayout: { methods: ['c'] },
};

// With all regions the default layout puts c at place 0, while a and b share place 1 and keep
// their order, hence "cab".
test.each([
  ['a layout chooses and orders', { country: 'ES', showAll: false }, 'buy:ba swap:zab'],
  ['all, the chosen ones first', { country: 'ES', showAll: true }, 'buy:bac buy_usdt:c swap:zab'],
  ['a country without a layout', { country: 'FR', showAll: false }, 'buy:c buy_usdt:c swap:zab'],
  ['all regions', { country: '*', showAll: false }, 'buy:cab buy_usdt:c swap:zab'],
  ['one type only', { country: 'FR', showAll: false, filterMethods: ['buy_usdt'] }, 'buy_usdt:c'],
])('%s', (_, choice, expected) => {
  const groups = arrangeCategories(categories, layouts, choice);
  expect(groups.map(({ type, items }) => `${type}:${items.map(({ id }) => id).join('')}`).join(' ')).toBe(
    expected,
  );
});
