/*
 * Lists tokens, collectibles and inscriptions on pages of their own. The rows come ready-made from
 * the hooks in `rows`; groups without rows are dropped, and with fewer than two left a plain list
 * replaces the pager. The selected id is held in the outer component, so it outlives a remount of
 * the pager, which reads it once to pick its first page. Both layouts share the same list props.
 */
import { AnimatedFlashList, Steezy } from '@verdane/uikit';
import { useState } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { Screen } from '@/legacy-uikit/Screen/Screen';
import { Tabs } from '@/legacy-uikit/tabs/Tabs';
import type { Routes } from '@/utils/routes';
import { ManageTokensItem } from './ManageTokensItem';
import { type ManageTokensRow, useInscriptionData, useJettonData, useNftData } from './rows';

/**
 * The `id` is compared with `initialTab` and is part of the pager's key, and the order of the
 * array is the order of the pages.
 */
interface Tab {
  id: string;
  label: string;
  rows: ManageTokensRow[];
}

/** Where the user hides tokens, collections and inscriptions, and brings them back. */
export function ManageTokens({ initialTab = 'tokens' }: Routes['ManageTokens']) {
  const listProps = useListProps();
  const [currentId, setCurrentId] = useState<string>(initialTab);
  // The three row hooks run on each render, before the filter. Calling them only for the tabs that
  // remain would change the order of hooks between renders.
  const tabs: Tab[] = [
    { id: 'tokens', label: t('wallet.tonkens_tab_lable'), rows: useJettonData() },
    { id: 'collectibles', label: t('wallet.nft_tab_lable'), rows: useNftData() },
    { id: 'inscriptions', label: t('wallet.inscriptions_tab_label'), rows: useInscriptionData() },
  ].filter(({ rows }) => rows.length > 0);

  return (
    <Screen>
      {tabs.length > 1 ? (
        // A tab that comes or goes shifts the pages, so the pager starts afresh.
        <TabbedLists
          key={tabs.map(({ id }) => id).join()}
          tabs={tabs}
          currentId={currentId}
          onChange={setCurrentId}
        />
      ) : (
        <>
          <Screen.Header title={t('approval.manage_tokens')} />
          <Screen.FlashList {...listProps} data={tabs.at(0)?.rows} />
        </>
      )}
    </Screen>
  );
}

interface TabbedListsProps {
  tabs: Tab[];
  currentId: string;
  onChange(id: string): void;
}

function TabbedLists({ tabs, currentId, onChange }: TabbedListsProps) {
  const listProps = useListProps();
  // `findIndex` gives -1 when the selected group has no rows, and `Math.max` turns that into page
  // 0. With tokens and inscriptions present, 'inscriptions' gives page 1. The state has no setter,
  // so later changes of `currentId` leave the first page as it was.
  const [initialPage] = useState(
    Math.max(
      tabs.findIndex(({ id }) => id === currentId),
      0,
    ),
  );
  const scrollY = useSharedValue(0);
  // The lists of all pages write their offset into this one shared value, which the tab bar reads.
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));

  return (
    <Tabs>
      <Tabs.Header withBackButton leftContentGradient style={styles.header}>
        <Tabs.ScrollableBar
          items={tabs}
          value={currentId}
          onChange={({ id }) => onChange(id)}
          scrollY={scrollY}
          indent={false}
          containerStyle={styles.bar}
          contentContainerStyle={styles.strip}
          itemStyle={styles.tab}
          indicatorStyle={styles.indicator}
        />
      </Tabs.Header>
      <Tabs.PagerView initialPage={initialPage}>
        {tabs.map(({ id, rows }, index) => (
          <Tabs.Section key={id} index={index}>
            <AnimatedFlashList {...listProps} data={rows} onScroll={onScroll} />
          </Tabs.Section>
        ))}
      </Tabs.PagerView>
    </Tabs>
  );
}

/**
 * Defined outside the components, so these functions stay the same from one render to the next.
 */
const rowProps = {
  renderItem: ({ item }: { item: ManageTokensRow }) => <ManageTokensItem row={item} />,
  keyExtractor: ({ id }: ManageTokensRow) => id,
  // FlashList reuses a row's view for rows of the same type, so a title's view isn't turned into a
  // cell.
  getItemType: ({ type }: ManageTokensRow) => type,
  maintainVisibleContentPosition: { disabled: true },
  showsVerticalScrollIndicator: false,
  scrollEventThrottle: 16,
};

/**
 * A hook, because it reads the safe area: call it unconditionally. The padding lets the last row
 * scroll clear of the bottom inset.
 */
const useListProps = () => ({
  ...rowProps,
  contentContainerStyle: { paddingBottom: useSafeAreaInsets().bottom },
});

const styles = Steezy.create(({ safeArea }) => ({
  // This header never scrolls away, so it takes room of its own above the lists.
  header: { position: 'relative', paddingTop: safeArea.top },
  bar: { paddingTop: 4, paddingBottom: 12 },
  strip: { paddingLeft: 65 },
  tab: { paddingTop: 16, paddingBottom: 8 },
  indicator: { bottom: 0 },
}));
