/*
 * Checks how the catalogue is split for a country and how apps are cut into columns. Two apps with
 * opposite country rules are spread over three categories, so one fixture covers the carousel, a
 * category that empties and one that keeps part of its apps.
 */
import { arrangeCatalogue, toColumns } from './arrange-catalogue';

const app = (name: string, countries = {}) => ({
  name,
  url: `https://${name}.test`,
  icon: '',
  description: '',
  ...countries,
});
const category = (id: string, ...apps: ReturnType<typeof app>[]) => ({ id, title: id, apps });

const russian = app('russian', { includeCountries: ['RU'] });
const foreign = app('foreign', { excludeCountries: ['US'] });
const catalogue = [
  category('games', russian),
  category('featured', foreign),
  category('art', foreign, russian),
];

// For '*', `russian` drops out because its include list lacks that code, while `foreign` excludes
// only US. So 'games' empties and vanishes, and 'art' keeps one app.
test.each([
  ['US', [], {}],
  ['RU', ['foreign'], { games: 'russian', art: 'foreign,russian' }],
  ['*', ['foreign'], { art: 'foreign' }],
])(
  'in %s, apps that are kept from it are missing, and so are empty categories',
  (country, carousel, rest) => {
    const { featured, categories } = arrangeCatalogue(catalogue, country);
    expect(featured.map(({ name }) => name)).toEqual(carousel);
    expect(
      Object.fromEntries(categories.map(({ id, apps }) => [id, apps.map(({ name }) => name).join()])),
    ).toEqual(rest);
  },
);

test('a column holds three apps', () => {
  const apps = ['a', 'b', 'c', 'd'].map((name) => app(name));
  expect(toColumns(apps.slice(0, 3)).map(({ length }) => length)).toEqual([3]);
  expect(toColumns(apps).map(({ length }) => length)).toEqual([3, 1]);
});
