/*
 * Lists the messages of connected apps, newest first, with a heading between the new ones and the
 * rest. The heading travels as a marker string among the messages, so key, type and rendering each
 * have to tell the two apart. The time of the last visit is read while the screen is up and
 * renewed when it goes, which keeps the dividing line in place during the visit. One reference to
 * the swiped row is shared by the whole list.
 */
import { HeaderButton, List, Screen, Spacer, Steezy, Text } from '@verdane/uikit';
import { useEffect, useMemo, useRef } from 'react';
import { t } from '@/i18n/translator';
import { openNotifications } from '@/navigation/routes/open';
import type { DAppNotification } from '@/store/notifications/store';
import { Notification, type SwipedRow } from './Notification';
import { getIndexForEarlierTitle, getNoticeKey, listByNewest } from './notices';
import { useDAppsNotifications } from './useDAppsNotifications';

const EARLIER_TITLE = 'earlier_title';
type Entry = DAppNotification | typeof EARLIER_TITLE;

/** All messages of connected apps. Those that came since the last visit stand apart. */
export function NotificationsActivity() {
  const { notifications, lastSeenAt, updateLastSeen } = useDAppsNotifications();
  const entries = useMemo(() => toEntries(notifications, lastSeenAt), [notifications, lastSeenAt]);
  const swipedRow: SwipedRow = useRef(null);
  // The update sits in the cleanup: run on mount, it would make new messages look old at once.
  // `updateLastSeen` has to keep its identity between renders, or the cleanup would run during the
  // visit.
  useEffect(() => () => void updateLastSeen(), [updateLastSeen]);

  return (
    <Screen>
      <Screen.Header title={t('notifications.notifications')} rightContent={<SettingsButton />} />
      {entries.length === 0 ? (
        <Placeholder />
      ) : (
        <Screen.FlashList
          data={entries}
          keyExtractor={getKey}
          getItemType={getType}
          ItemSeparatorComponent={Gap}
          renderItem={({ item }) =>
            item === EARLIER_TITLE ? (
              <List.Header indent title={t('notifications.earlier')} />
            ) : (
              // The list reuses its rows; with a key, none inherits another's swipe.
              <Notification key={getNoticeKey(item)} notification={item} swipedRow={swipedRow} />
            )
          }
        />
      )}
    </Screen>
  );
}

function toEntries(notifications: readonly DAppNotification[], lastSeenAt: number): Entry[] {
  const sorted = listByNewest(notifications);
  const index = getIndexForEarlierTitle(sorted, lastSeenAt);
  // Last seen at 35, messages of 50, 40 and 30 give index 2, and so 50, 40, heading, 30. Index 0
  // (nothing new) and -1 (nothing older) leave the list without a heading.
  return index > 0 ? [...sorted.slice(0, index), EARLIER_TITLE, ...sorted.slice(index)] : sorted;
}

const getKey = (entry: Entry) => (entry === EARLIER_TITLE ? entry : getNoticeKey(entry));
/**
 * Keeps the list from recycling a heading's view for a message, as their layouts differ.
 */
const getType = (entry: Entry) => (entry === EARLIER_TITLE ? 'title' : 'notification');

const Gap = () => <Spacer y={8} />;

const SettingsButton = () => (
  <HeaderButton
    icon="ic-sliders-16"
    accessibilityLabel={t('accessibility.notification_settings')}
    onPress={openNotifications}
  />
);

const Placeholder = () => (
  <Screen.Content style={styles.placeholder}>
    <Text role="heading" type="h2" textAlign="center">
      {t('notifications.placeholder.title')}
    </Text>
    <Spacer y={4} />
    <Text color="textSecondary" textAlign="center">
      {t('notifications.placeholder.description')}
    </Text>
  </Screen.Content>
);

const styles = Steezy.create({
  placeholder: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
});
