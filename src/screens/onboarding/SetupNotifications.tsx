/*
 * Offers to turn on notifications for the wallets just added, then leaves the setup through
 * `finish`. Enabling, "Later" and the system back button all end there, so the flow has one way
 * out. Only a failure to enable keeps the user here, with a message and the button ready for
 * another try.
 */
import { useFocusEffect } from '@react-navigation/native';
import { Button, Icon, Screen, Spacer, Steezy, View } from '@verdane/uikit';
import { useCallback, useState } from 'react';
import { t } from '@/i18n/translator';
import { openSetupWalletDone } from '@/navigation/routes/open';
import { backButton } from '@/platform/system/back-button';
import { NoPushServiceError } from '@/platform/system/push/NoPushServiceError';
import { StepHeading } from '@/shared/components/StepHeading';
import { usePendingSteps } from '@/shared/passcode/usePendingSteps';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { delay } from '@/utils/timing/delay';
import { vd } from '@/wallet/vd';

/** A subscription that takes longer goes on behind the tabs. */
const SUBSCRIBE_TIMEOUT_MS = 10_000;

/** The last step of every flow that adds wallets. */
export function SetupNotifications({ identifiers }: { identifiers: string[] }) {
  const [isLoading, setLoading] = useState(false);
  const pending = usePendingSteps();
  // Memoized because the back button subscription depends on it: a new function on each render
  // would subscribe anew each time.
  const finish = useCallback(() => openSetupWalletDone(identifiers), [identifiers]);

  // The steps below this one are done: going back to them would add the wallets again.
  useFocusEffect(
    useCallback(
      () =>
        backButton.subscribe(() => {
          finish();
          // Reports the press as handled, so that it doesn't also go back a screen.
          return true;
        }),
      [finish],
    ),
  );

  const enable = () =>
    pending.run(
      async (wait) => {
        setLoading(true);
        // The first to settle decides. If subscribing takes 12 seconds, the delay wins after 10
        // and the setup finishes, while the subscription isn't cancelled. A failure before that
        // reaches the handler below, a later one shows no message here.
        await wait(Promise.race([vd.enableNotificationsForAll(identifiers), delay(SUBSCRIBE_TIMEOUT_MS)]));
        finish();
      },
      (error) => {
        // Reset only on failure, since success leaves the screen.
        setLoading(false);
        Toast.fail(error instanceof NoPushServiceError ? t('notifications_not_supported') : error.message);
        debugLog('[SetupNotifications]:', error);
      },
    );

  const later = (
    <Button size="header" color="secondary" title={t('later')} style={styles.later.static} onPress={finish} />
  );

  return (
    <Screen alternateBackground>
      <Screen.Header alternateBackground hideBackButton rightContent={later} />
      <View style={styles.content}>
        <Icon name="ic-notification-128" color="accentBlue" />
        <Spacer y={16} />
        <StepHeading title={t('setup_notifications_title')} caption={t('setup_notifications_caption')} />
      </View>
      <View style={styles.footer}>
        <Button title={t('setup_notifications_enable_button')} loading={isLoading} onPress={enable} />
        <Spacer y={32} />
      </View>
    </Screen>
  );
}

const styles = Steezy.create(({ safeArea }) => ({
  later: { marginRight: 16 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  footer: { paddingHorizontal: 32, paddingBottom: safeArea.bottom },
}));
