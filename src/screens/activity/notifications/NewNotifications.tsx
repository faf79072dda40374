/*
 * Puts up to two unseen messages above the history, followed by a row that opens the full list.
 * Messages are sorted newest first, and then counted against the last visit to the activity
 * screen. That count decides both how many are shown and what the badge says. No shared swipe
 * reference is passed, so swiping one message here leaves the other as it is.
 */
import { Icon, List, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { Fragment } from 'react';
import { t } from '@/i18n/translator';
import { openNotificationsScreen } from '@/navigation/routes/open';
import { Notification } from './Notification';
import { getNewNotificationsCount, getNoticeKey, listByNewest } from './notices';
import { useDAppsNotifications } from './useDAppsNotifications';

const SHOWN_COUNT = 2;

/** Above the history: the newest messages since the last visit, and the way to all of them. */
export function NewNotifications() {
  const { notifications, lastSeenActivityScreenAt } = useDAppsNotifications();
  const newest = listByNewest(notifications);
  // The slice below takes this many from the front, which works because the new ones lead the
  // sorted list.
  const newCount = getNewNotificationsCount(newest, lastSeenActivityScreenAt);
  // Five new messages give two rows and a badge of 3; a single one gives -1, and no badge.
  const hiddenCount = newCount - SHOWN_COUNT;
  // With old messages but no new ones, the row to the full list stays; it goes when there are no
  // messages at all.
  if (newest.length === 0) return null;

  return (
    <>
      {newest.slice(0, Math.min(newCount, SHOWN_COUNT)).map((notification) => (
        <Fragment key={getNoticeKey(notification)}>
          <Notification notification={notification} />
          <Spacer y={8} />
        </Fragment>
      ))}
      <List>
        <List.Item
          leftContent={
            <View style={styles.disc}>
              <Icon name="ic-bell-28" color="iconSecondary" />
            </View>
          }
          title={t('notifications.notifications')}
          subtitle={t('notifications.from_connected')}
          rightContent={hiddenCount > 0 && <CountBadge count={hiddenCount} />}
          chevron
          onPress={openNotificationsScreen}
        />
      </List>
    </>
  );
}

const CountBadge = ({ count }: { count: number }) => (
  <View style={styles.badge}>
    <Text type="label3" color="constantWhite">
      {String(count)}
    </Text>
  </View>
);

const styles = Steezy.create(({ colors }) => ({
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundContentTint,
  },
  badge: {
    minWidth: 24,
    height: 24,
    marginRight: 8,
    paddingHorizontal: 7,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentBlue,
  },
}));
