import { List, Screen, Toast } from '@verdane/uikit';
import { useEffect } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import type { Routes } from '@/utils/routes';
import { useAppsListStore } from '../apps-list';
import { PopularAppCell } from '../parts/PopularAppCell';
import { SearchButton } from '../parts/SearchButton';

/** Every app of one category of the catalogue. */
export function DAppsCategory({ categoryId }: Routes['Category']) {
  const nav = useNavigation();
  const category = useAppsListStore(({ categories }) => categories.find(({ id }) => id === categoryId));
  const isFetching = useAppsListStore(({ fetching }) => fetching);
  const isMissing = !category && !isFetching;

  // biome-ignore lint/correctness/useExhaustiveDependencies: leaves once
  useEffect(() => {
    if (!isMissing) return;
    Toast.fail(t('browser.category_missing'));
    nav.goBack();
  }, [isMissing]);

  return (
    <Screen>
      <Screen.Header title={category?.title} />
      <Screen.ScrollView hideBottomSeparator contentContainerStyle={{ paddingBottom: 0 }}>
        <List>
          {category?.apps.map((app) => (
            <PopularAppCell key={app.url} app={app} />
          ))}
        </List>
      </Screen.ScrollView>
      <SearchButton />
    </Screen>
  );
}
