import { useNavigation as useScreenNavigation } from '@react-navigation/native';
import { Screen } from '@verdane/uikit';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { navigate } from '@/navigation/helpers';
import { PasscodeForm } from '@/shared/passcode/PasscodeForm';
import { SignOutButton } from '@/shared/passcode/SignOutButton';
import { usePasscodeEntry } from '@/shared/passcode/usePasscodeEntry';
import { confirmSignOut, reportMigrationFailure, useMigration } from './useMigration';

/** The older app's passcode becomes that of the new vault. */
export function MigrationPasscode() {
  const { getMnemonicWithPasscode, doMigration } = useMigration();
  const isFirstScreen = !useScreenNavigation().canGoBack();

  const entry = usePasscodeEntry({
    async check(passcode, wait) {
      const { mnemonic, isEncrypted } = await wait(getMnemonicWithPasscode(passcode));
      // Any digits would have done, so a slip mustn't become the passcode.
      if (!isEncrypted) return navigate('MigrationCreatePasscode', { mnemonic });
      entry.dots.current?.triggerSuccess();
      await doMigration(mnemonic, passcode);
    },
    onFail: reportMigrationFailure,
  });

  // The phrase must not be erased while it is being imported.
  const signOut = () => {
    if (!entry.pending.isRunning()) confirmSignOut();
  };

  return (
    <Screen>
      <NavBar hideBackButton={isFirstScreen} rightContent={<SignOutButton onPress={signOut} />} />
      <PasscodeForm entry={entry} />
    </Screen>
  );
}
