/*
 * Tells the user that the wallet list could not be read, and offers to try again. The app's root
 * shows it for as long as the engine's startup status is unreadable, so the button only starts the
 * initialisation again and navigates nowhere.
 */
import { Button, Icon, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { useAppDispatch } from '@/store/hooks';
import { mainActions } from '@/store/main/slice';

/** Storage refused the wallet list. The start screen would tell the user that the wallets are gone. */
export function UnreadableWalletsScreen() {
  const dispatch = useAppDispatch();
  // Added to the fixed spacer of 32 under the button: with an inset of 34, the button ends 66
  // above the screen's edge.
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <View role="alert" style={styles.message}>
        <Icon name="ic-exclamationmark-circle-84" color="iconSecondary" />
        <Spacer y={16} />
        <Text role="heading" type="h2" textAlign="center">
          {t('wallet_list_unreadable.title')}
        </Text>
        <Spacer y={4} />
        <Text type="body1" color="textSecondary" textAlign="center">
          {t('wallet_list_unreadable.caption')}
        </Text>
      </View>
      <Button title={t('wallet_list_unreadable.retry')} onPress={() => dispatch(mainActions.init())} />
      <Spacer y={32} />
    </View>
  );
}

const styles = Steezy.create({
  page: { flex: 1, paddingHorizontal: 32 },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
