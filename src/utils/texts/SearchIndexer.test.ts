/*
 * Checks which items a typed beginning finds. Words are compared in lower case by their first six
 * letters, so "alexandria" finds "Alexandra": both are cut to "alexan".
 */
import { SearchIndexer } from './SearchIndexer';

const names = ['Alice', 'alina b', 'Bob', 'Anna-Bobbie, Alexandra'];

test.each([
  ['al', ['Alice', 'alina b', 'Anna-Bobbie, Alexandra']],
  ['B', ['alina b', 'Bob', 'Anna-Bobbie, Alexandra']],
  ['alexandria', ['Anna-Bobbie, Alexandra']],
  ['lice', []],
  ['', []],
  [' ,-', []],
])('"%s" finds %j', (text, found) => {
  expect(new SearchIndexer(names).search(text)).toEqual(found);
});

test('an item that matches with two words in a row comes once', () => {
  expect(new SearchIndexer(['Ann Anna']).search('an')).toEqual(['Ann Anna']);
});

// The limit is checked only between prefixes: "ann" brings all three people at once, then the
// search stops before "anton".
test('a limit ends the search but cuts no group of equal words', () => {
  const people = [1, 2, 3].map((number) => ({ name: `Ann ${number}` }));
  const index = new SearchIndexer([...people, { name: 'Anton' }], ({ name }) => name);
  expect(index.search('an', 2)).toEqual(people);
});
