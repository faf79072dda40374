import {
  ALL_COUNTRIES,
  CategoryType,
  type FiatCategory,
  type FiatLayout,
} from '@/shared/exchange/fiat-methods';

interface Choice {
  country: string;
  /** Also what the country's layout leaves out. */
  showAll: boolean;
  /** Types of categories; all without it. */
  filterMethods?: readonly string[];
}

interface Layouts {
  layoutByCountry: readonly FiatLayout[];
  defaultLayout: FiatLayout;
}

/** What the sheet shows of a list of categories: the country's layout chooses the methods and their order. */
export function arrangeCategories(
  categories: readonly FiatCategory[],
  { layoutByCountry, defaultLayout }: Layouts,
  { country, showAll, filterMethods }: Choice,
): FiatCategory[] {
  const { methods } = layoutByCountry.find(({ countryCode }) => countryCode === country) ?? defaultLayout;
  const getPlace = (id: string) => (methods.includes(id) ? methods.indexOf(id) : methods.length);

  const arrange = (category: FiatCategory) => {
    if (category.type === CategoryType.Swap) return category;
    const items = category.items
      .filter(({ id }) => showAll || country === ALL_COUNTRIES || methods.includes(id))
      .sort((one, other) => getPlace(one.id) - getPlace(other.id));
    return { ...category, items };
  };
  return categories
    .filter(({ type }) => !filterMethods || filterMethods.includes(type))
    .map(arrange)
    .filter(({ items }) => items.length > 0);
}
