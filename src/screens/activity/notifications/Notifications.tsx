/*
 * Lays out the notification settings: one switch for the wallet, and below it one for each
 * connected app. The wallet's switch is driven by a shared hook, which also tells whether
 * notifications are denied. If they are, a warning that leads to the settings appears and the
 * wallet's switch is locked. Each app's switch carries out its own change, so it is given nothing
 * but the app.
 */
import { List, Screen, Spacer, Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { CellSection } from '@/legacy-uikit/CellSection';
import { InternalNotification } from '@/legacy-uikit/InternalNotification';
import { SwitchItem } from '@/legacy-uikit/List/SwitchItem';
import { useNotificationsSwitch } from '@/shared/notifications/useNotificationsSwitch';
import { useConnectedAppsList } from '@/tonconnect/connected-apps/lookups';
import { SwitchDAppNotifications } from './SwitchDAppNotifications';

/** The wallet's push notifications, and those of each connected app. */
export function Notifications() {
  // While denied, the switch still shows `isSubscribed` but can't be moved; `openSettings` is the
  // way on.
  const { isSubscribed, isDenied, toggleNotifications, openSettings } = useNotificationsSwitch();
  // With no connected apps, the heading and the explanation are left out along with the switches.
  const apps = useConnectedAppsList();

  return (
    <Screen>
      <Screen.Header title={t('notifications_title')} />
      <Screen.ScrollView indent withBottomInset>
        {isDenied && (
          <InternalNotification
            mode="warning"
            title={t('notifications_disabled_title')}
            caption={t('notifications_disabled_description')}
            action={t('notifications_disabled_action')}
            onPress={openSettings}
          />
        )}
        <CellSection>
          <SwitchItem
            title={t('notifications_switch_title')}
            subtitle={t('notification_switch_description')}
            value={isSubscribed}
            disabled={isDenied}
            onChange={toggleNotifications}
          />
        </CellSection>
        {apps.length > 0 && (
          <>
            <List.Header title={t('notifications.apps')} />
            <Text type="body2" color="textSecondary">
              {t('notifications.apps_description')}
            </Text>
            <Spacer y={16} />
            <CellSection>
              {apps.map((app) => (
                <SwitchDAppNotifications key={app.url} app={app} />
              ))}
            </CellSection>
          </>
        )}
      </Screen.ScrollView>
    </Screen>
  );
}
