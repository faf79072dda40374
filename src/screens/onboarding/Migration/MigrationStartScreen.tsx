/*
 * Offers two ways to unlock the older app's phrase. The passcode button only opens the next
 * screen, where the phrase is read. The biometry button reads the phrase here and takes it to the
 * screen that creates a passcode, since none was entered that could be reused. The back button is
 * hidden, and the header offers signing out instead.
 */
import { Button, Icon, Screen, Spacer, Steezy, View } from '@verdane/uikit';
import { getBiometryName } from '@/i18n/getBiometryName';
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import { StepHeading } from '@/shared/components/StepHeading';
import { usePendingSteps } from '@/shared/passcode/usePendingSteps';
import { capitalizeFirstLetter } from '@/utils/texts/text';
import { vd } from '@/wallet/vd';
import { confirmSignOut, reportMigrationFailure, useMigration } from './useMigration';

/** For users who opened the older app with a finger or face: they may have forgotten the passcode. */
export function MigrationStartScreen() {
  const { getMnemonicWithBiometry } = useMigration();
  const pending = usePendingSteps();

  const unlockWithBiometry = () =>
    pending.run(async (wait) => {
      // The phrase is read before `navigate` is called, so a failed read opens no screen.
      // `reportMigrationFailure` stays silent if the prompt was cancelled, and the user can pick
      // either way again.
      navigate('MigrationCreatePasscode', { mnemonic: await wait(getMnemonicWithBiometry()) });
    }, reportMigrationFailure);

  const signOutButton = (
    <Button
      size="header"
      color="secondary"
      title={t('access_confirmation_logout')}
      style={styles.signOut.static}
      onPress={confirmSignOut}
    />
  );

  // The biometry label is capitalised after the translation is filled in, because the sensor's
  // name may be its first word.
  return (
    <Screen>
      <Screen.Header hideBackButton rightContent={signOutButton} />
      <View style={styles.content}>
        <Icon name="ic-gear-128" color="accentBlue" />
        <Spacer y={16} />
        <StepHeading title={t('migration.title')} caption={t('migration.subtitle')} />
      </View>
      <View style={styles.footer}>
        <Button title={t('migration.with_passcode')} navigate="MigrationPasscode" />
        <Spacer y={16} />
        <Button
          color="secondary"
          title={capitalizeFirstLetter(
            t('migration.with_biometry', {
              type: getBiometryName(vd.biometry.type, { instrumental: true }),
            }),
          )}
          onPress={unlockWithBiometry}
        />
        <Spacer y={32} />
      </View>
    </Screen>
  );
}

const styles = Steezy.create(({ safeArea }) => ({
  signOut: { marginRight: 16 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  footer: { paddingHorizontal: 32, paddingTop: 16, paddingBottom: safeArea.bottom },
}));
