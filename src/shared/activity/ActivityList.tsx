import {
  Button,
  copyText,
  List,
  ListItemContainer,
  Loader,
  RefreshControl,
  Screen,
  Steezy,
  type StyleProp,
  Text,
  View,
} from '@verdane/uikit';
import { memo, type ReactElement, useEffect, useMemo, useState } from 'react';
import { reachability } from '@/platform/system/reachability';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { useToday } from '@/utils/hooks/useToday';
import type { ActivityAction, ActivitySection } from '@/wallet/activity/types';
import { getEntryKey, getEntryType, isTitle, type ListEntry, toEntries } from './list-entries';
import { ActionListItemByType } from './rows/ActionListItemByType';

/** So early that the next page is there before a steady scroll reaches the end. */
const LOAD_AHEAD_SCREENS = 2;

export interface ActivityListProps {
  sections: ActivitySection[];
  isLoading?: boolean;
  isReloading?: boolean;
  hasMore?: boolean;
  error?: string | null;
  onLoadMore(): void;
  onReload(): void;
  ListHeaderComponent?: ReactElement;
  /** Replaces the spinner of an empty list. */
  ListLoaderComponent?: ReactElement;
  contentContainerStyle?: StyleProp;
  /** For a screen without the tab bar. */
  safeArea?: boolean;
}

/** A history by days and months. It stands in a `Screen`. */
export const ActivityList = memo(function ActivityList(props: ActivityListProps) {
  const { sections, isLoading, isReloading = false, hasMore, error, onReload } = props;
  const today = useToday();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the titles tell how long ago a day was
  const entries = useMemo(() => toEntries(sections), [sections, today]);
  const handleEndReached = usePaging(props);
  const spinner = (
    <View style={styles.footer}>
      <Loader size="medium" />
    </View>
  );

  function renderEmpty() {
    if (error) return <LoadFailure error={error} onReload={onReload} />;
    return isLoading ? (props.ListLoaderComponent ?? spinner) : null;
  }

  function renderFooter() {
    if (!hasMore || sections.length === 0) return null;
    return error ? (
      <View style={styles.footer}>
        <ReloadButton onReload={onReload} />
      </View>
    ) : (
      spinner
    );
  }

  return (
    <Screen.FlashList
      data={entries}
      renderItem={renderEntry}
      keyExtractor={getEntryKey}
      getItemType={getEntryType}
      onEndReached={handleEndReached}
      onEndReachedThreshold={LOAD_AHEAD_SCREENS}
      refreshControl={<RefreshControl refreshing={isReloading} onRefresh={() => onReload()} />}
      ListHeaderComponent={props.ListHeaderComponent}
      ListEmptyComponent={renderEmpty()}
      ListFooterComponent={renderFooter()}
      contentContainerStyle={props.contentContainerStyle}
      safeArea={props.safeArea}
    />
  );
});

/**
 * The list reports its end once, and the manager ignores a call while it loads or after an error. So the wish for
 * more stands until older rows have come. An empty list is at its end too: a filter may leave nothing of a page.
 */
function usePaging({ sections, isLoading, hasMore, error, onLoadMore }: ActivityListProps) {
  const oldestId = sections.at(-1)?.data.at(-1)?.action_id;
  const [reachedId, setReachedId] = useState<string>();
  const [hasLoaded, setHasLoaded] = useState(false);
  if (isLoading && !hasLoaded) setHasLoaded(true);
  const isAtEnd = oldestId === undefined ? hasLoaded : reachedId === oldestId;
  const isDue = isAtEnd && hasMore && !isLoading && !error;

  const loadMore = useEffectEvent(() => onLoadMore());
  useEffect(() => {
    if (isDue) loadMore();
  }, [isDue]);

  return () => setReachedId(oldestId);
}

const renderEntry = ({ item }: { item: ListEntry }) =>
  isTitle(item) ? <List.Header indent title={item.title} /> : renderActionItem({ item });

/** The actions of one event form one rounded block. */
export const renderActionItem = ({ item }: { item: ActivityAction }) => (
  <ListItemContainer isFirst={item.isFirst} isLast={item.isLast}>
    <ActionListItemByType action={item} />
  </ListItemContainer>
);

/** Nobody has to press it once the network is back. */
function ReloadButton({ onReload }: { onReload(): void }) {
  const reload = useEffectEvent(() => onReload());
  useEffect(() => reachability.subscribe((connected) => connected && reload()), []);
  return <Button size="small" color="secondary" title="Reload" onPress={reload} />;
}

function LoadFailure({ error, onReload }: { error: string; onReload(): void }) {
  return (
    <View style={styles.failure}>
      <Text role="alert" type="h3" textAlign="center">
        Something went wrong!
      </Text>
      <View style={styles.buttons}>
        <ReloadButton onReload={onReload} />
        <Button size="small" color="secondary" title="Copy log" onPress={copyText(error)} />
      </View>
    </View>
  );
}

const styles = Steezy.create({
  footer: { height: 68, alignItems: 'center', justifyContent: 'center' },
  failure: { alignItems: 'center', paddingHorizontal: 32, paddingVertical: 48 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
});
