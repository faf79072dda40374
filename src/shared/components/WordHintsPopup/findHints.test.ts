/*
 * Runs `findHints` over a real search index of nine entries, so that search and ranking are
 * checked together.
 */
import { SearchIndexer } from '@/utils/texts/SearchIndexer';
import { findHints } from './findHints';

const source = new SearchIndexer([
  'act',
  'action',
  'actor',
  'actress',
  'produce',
  'product',
  'Mom Savings',
  'Bob Bill',
  'Bob Cat',
]);

// `PRODUCT` keeps its hints because the check for a typed-out word minds the case, while the
// ranking does not.
test.each([
  ['ac', ['act', 'action', 'actor']],
  ['act', []],
  ['', []],
  ['PRODUCT', ['product', 'produce']],
  ['mom sav', ['Mom Savings']],
  ['b', ['Bob Bill', 'Bob Cat']],
])('"%s" suggests %j', (query, hints) => {
  expect(findHints(source, query)).toEqual(hints);
});
