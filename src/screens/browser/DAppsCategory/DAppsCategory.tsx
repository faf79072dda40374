/*
 * Lists the apps of the category named by the route, read from the shared catalogue store. It does
 * not fetch on opening: while the catalogue is empty it shows a notice, whose retry starts a
 * fetch.
 */
import { List, Screen } from '@verdane/uikit';
import { useEffect } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { LoadNotice } from '@/shared/components/LoadNotice';
import { Toast } from '@/store/toast';
import type { Routes } from '@/utils/routes';
import { useAppsListStore } from '../apps-list';
import { PopularAppCell } from '../parts/PopularAppCell';
import { SearchButton } from '../parts/SearchButton';

/** Every app of one category of the catalogue. */
export function DAppsCategory({ categoryId }: Routes['Category']) {
  const nav = useNavigation();
  const { categories, fetching: isFetching, actions } = useAppsListStore();
  const category = categories.find(({ id }) => id === categoryId);
  const hasCatalogue = categories.length > 0;
  // An absent category counts as gone only in a catalogue that has arrived. With no categories at
  // all the fetch is running or has failed, and leaving then would rob the user of the retry.
  const isGone = !category && !isFetching && hasCatalogue;

  // biome-ignore lint/correctness/useExhaustiveDependencies: leaves once
  useEffect(() => {
    if (!isGone) return;
    Toast.fail(t('browser.category_missing'));
    nav.goBack();
  }, [isGone]);

  return (
    <Screen>
      <Screen.Header title={category?.title} />
      <Screen.ScrollView hideBottomSeparator contentContainerStyle={{ paddingBottom: 0 }}>
        {!category && !isGone && <LoadNotice hasFailed={!isFetching} onRetry={actions.fetchPopularApps} />}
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
