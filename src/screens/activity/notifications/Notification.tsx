/*
 * Draws one message as a row that opens its link when tapped and uncovers buttons when swiped. The
 * sender is looked up among the connected apps; without one, the row keeps its text and its delete
 * button but has no app menu. Rows of a list can share a reference to the open row, by which a
 * newly swiped one closes the last. The helpers for the menu and the banner read the current
 * wallet when called, and do nothing without one.
 */
import { List, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { type ReactNode, type RefObject, useRef } from 'react';
import { LayoutAnimation } from 'react-native';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { Icon } from '@/legacy-uikit/icons/Icon';
import type { LegacyIconNames } from '@/legacy-uikit/icons/icons';
import { alerts } from '@/platform/system/alerts';
import { type DAppNotification, NotificationType, useNotificationsStore } from '@/store/notifications/store';
import { useConnectedAppsList } from '@/tonconnect/connected-apps/lookups';
import { disableNotifications } from '@/tonconnect/connected-apps/pushes';
import type { ConnectedApp } from '@/tonconnect/connected-apps/records';
import { TonConnect } from '@/tonconnect/TonConnect';
import { useToday } from '@/utils/hooks/useToday';
import { toShortName } from '@/utils/texts/text';
import { vd } from '@/wallet/vd';
import { findSender, formatReceivedAt, openNotice } from './notices';
import { useDAppsNotifications } from './useDAppsNotifications';

/**
 * Resists the drag past the uncovered buttons; higher values make it stiffer.
 */
const SWIPE_FRICTION = 6;

/** The row whose actions show. At most one of a list does. */
export type SwipedRow = RefObject<SwipeableMethods | null>;

interface NotificationProps {
  notification: DAppNotification;
  /**
   * Left out where rows needn't close one another.
   */
  swipedRow?: SwipedRow;
}

/** A message of an app. Swiped to the left, it uncovers what can be done about it. */
export function Notification({ notification, swipedRow }: NotificationProps) {
  // The message's own icon and name win over the app's, and an empty string counts as none. A
  // message with neither link nor deeplink can't be tapped.
  const { type, name, message, icon_url, link, deeplink, received_at } = notification;
  const { deleteNotificationByReceivedAt } = useDAppsNotifications();
  const app = findSender(notification, useConnectedAppsList());
  const swipeable = useRef<SwipeableMethods>(null);
  // A time of today is told without its day.
  useToday();

  const open = () => {
    // The banner is asked for before the link is followed. A row without a link is disabled and
    // doesn't get this far.
    if (type === NotificationType.BETTER_STAKE_OPTION_FOUND) showRestakeBanner();
    openNotice(notification);
  };
  const remove = () => {
    // Applies to the next layout change, so it has to come before the removal that causes it.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // The time of receipt is what tells the store which message to drop.
    deleteNotificationByReceivedAt(received_at);
  };
  const closeOther = () => {
    if (!swipedRow) return;
    // Compared before the reference is overwritten below. A row that opens again finds itself
    // there and isn't closed.
    if (swipedRow.current !== swipeable.current) swipedRow.current?.close();
    swipedRow.current = swipeable.current;
  };

  return (
    <ReanimatedSwipeable
      ref={swipeable}
      overshootFriction={SWIPE_FRICTION}
      onSwipeableWillOpen={closeOther}
      renderRightActions={(progress) => (
        <Actions progress={progress}>
          {app && (
            <ActionButton
              icon="ic-ellipsis-16"
              label={t('accessibility.more')}
              onPress={() => {
                // Closes the row first, so that it isn't left open behind the menu.
                swipeable.current?.close();
                openAppMenu(app);
              }}
            />
          )}
          <ActionButton icon="ic-trash-bin-16" label={t('accessibility.delete')} onPress={remove} />
        </Actions>
      )}
    >
      <List style={styles.block}>
        <List.Item
          picture={icon_url || app?.icon}
          pictureCorner="small"
          leftContentStyle={styles.picture}
          title={message}
          titleTextType="body2"
          titleNumberOfLines={3}
          subtitle={
            <Text type="body2" color="textSecondary" numberOfLines={1}>
              {name || app?.name || t('notifications.disconnected_app')}
              <Text type="body2" color="textTertiary">
                {' · '}
              </Text>
              {formatReceivedAt(received_at)}
            </Text>
          }
          onPress={open}
          disabled={!link && !deeplink}
        />
      </List>
    </ReanimatedSwipeable>
  );
}

function showRestakeBanner() {
  if (!vd.wallet) return;
  void useNotificationsStore.getState().actions.toggleRestakeBanner(vd.wallet.address.ton.raw, true);
}

function openAppMenu({ name, url, notificationsEnabled }: ConnectedApp) {
  // Held for as long as the menu is up, so muting applies to the wallet that was current when it
  // opened, even after a switch.
  const { wallet } = vd;
  if (!wallet) return;
  const app_name = toShortName(name);
  // Offered while the app's notifications are on; with them off, the menu begins with
  // disconnecting.
  const mute = {
    text: t('notifications.mute_notifications'),
    onPress: () => disableNotifications(wallet, url),
  };
  alerts.showActionSheet(app_name, [
    ...(notificationsEnabled ? [mute] : []),
    {
      text: t('notifications.disconnect_app', { app_name }),
      style: 'destructive',
      onPress: () => TonConnect.disconnect(url),
    },
    { text: t('cancel'), style: 'cancel' },
  ]);
}

function Actions({ progress, children }: { progress: SharedValue<number>; children: ReactNode }) {
  // Follows the swipe from 0 to 1. Dragging further can take the progress past 1, so 1.2 still
  // gives an opacity of 1.
  const fade = useAnimatedStyle(() => ({ opacity: Math.min(progress.get(), 1) }));
  return (
    <Animated.View style={fade}>
      <View style={styles.actions}>{children}</View>
    </Animated.View>
  );
}

interface ActionButtonProps {
  icon: LegacyIconNames;
  /**
   * Read out by screen readers, since the button shows an icon without text.
   */
  label: string;
  onPress(): void;
}

function ActionButton({ icon, label, onPress }: ActionButtonProps) {
  return (
    <TouchableOpacity activeOpacity={0.7} accessibilityLabel={label} onPress={onPress}>
      <View style={styles.button}>
        <Icon name={icon} color="iconSecondary" />
      </View>
    </TouchableOpacity>
  );
}

const styles = Steezy.create(({ colors }) => ({
  block: { marginBottom: 0 },
  picture: { alignSelf: 'flex-start' },
  actions: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 16 },
  button: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.buttonSecondaryBackground,
  },
}));
