/*
 * Offers two ways into the app: creating a wallet, or opening the sheet for adding one. Either
 * choice also fires the push unsubscription without waiting for it; that promise turns a failed
 * request into false and doesn't reject, so being offline neither holds up navigation nor raises
 * an unhandled rejection.
 */
import { Button, Screen, Spacer, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { StepHeading } from '@/shared/components/StepHeading';
import { useAppDispatch } from '@/store/hooks';
import { walletActions } from '@/store/wallet/slice';
import { APP_NAME } from '@/utils/release';
import { unsubscribeDevice } from '../unsubscribeDevice';
import { StartCover } from './StartCover';

export function StartScreen() {
  const nav = useNavigation();
  const dispatch = useAppDispatch();

  const createWallet = () => {
    // Dispatched before navigating, so the action has already reached the store when the stack
    // opens on its first route, CreateWalletPasscode.
    dispatch(walletActions.generateVault());
    void unsubscribeDevice();
    nav.navigate('CreateWalletStack');
  };
  const importWallet = () => {
    void unsubscribeDevice();
    nav.openModal('/add-wallet', { isImport: true });
  };

  return (
    <Screen>
      <View style={styles.cover}>
        <StartCover />
      </View>
      <View style={styles.content}>
        <StepHeading title={APP_NAME} caption={t('start_screen.caption')} />
        <Spacer y={48} />
        <Button title={t('start_screen.create_wallet_button')} onPress={createWallet} />
        <Spacer y={16} />
        <Button color="secondary" title={t('start_screen.import_wallet_button')} onPress={importWallet} />
        <Spacer y={32} />
      </View>
    </Screen>
  );
}

const styles = Steezy.create(({ safeArea }) => ({
  cover: { flex: 1, paddingTop: safeArea.top },
  content: { paddingHorizontal: 32, paddingBottom: safeArea.bottom },
}));
