import type { PopularApp, PopularAppsCategory } from '../apps-list';

export const FEATURED = 'featured';

/** Whether the catalogue offers the app in a country. "All countries" is compared like any code. */
export const isOffered = ({ includeCountries, excludeCountries }: PopularApp, country: string) =>
  !excludeCountries?.includes(country) && (includeCountries?.includes(country) ?? true);

/** The carousel's apps, and the categories that have any left. */
export function arrangeCatalogue(categories: readonly PopularAppsCategory[], country: string) {
  const offered = categories.map((category) => ({
    ...category,
    apps: category.apps.filter((app) => isOffered(app, country)),
  }));
  return {
    featured: offered.find(({ id }) => id === FEATURED)?.apps ?? [],
    categories: offered.filter(({ id, apps }) => id !== FEATURED && apps.length > 0),
  };
}

const APPS_IN_COLUMN = 3;

export const toColumns = (apps: readonly PopularApp[]): PopularApp[][] =>
  Array.from({ length: Math.ceil(apps.length / APPS_IN_COLUMN) }, (_, index) =>
    apps.slice(index * APPS_IN_COLUMN, (index + 1) * APPS_IN_COLUMN),
  );
