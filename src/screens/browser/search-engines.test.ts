import { getSearchQuery } from './search-engines';

test.each([
  ['https://www.google.com/search?hl=en&q=ton+wallet%21#top', 'ton wallet!'],
  ['https://google.com/search?q=ton', 'ton'],
  ['https://duckduckgo.com/?q=ton', 'ton'],
  ['https://duckduckgo.com/', null],
  ['https://google.com/search#?q=ton', null],
  ['https://google.com.evil.example/search?q=ton', null],
])('the search behind %s is %s', (address, query) => {
  expect(getSearchQuery(address)).toBe(query);
});
