/*
 * Places the prompt with its dots above the keypad and feeds both from one `PasscodeEntry`, which
 * belongs to the caller. The keypad passes its proposals to `enter`, and the resulting `value`
 * returns to both.
 */
import { Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { InlineKeyboard } from './InlineKeyboard';
import { PasscodePrompt } from './PasscodePrompt';
import { PASSCODE_LENGTH } from './PinCode';
import type { PasscodeEntry } from './usePasscodeEntry';

interface PasscodeFormProps {
  entry: PasscodeEntry;
  /** Offers biometry on the keypad. */
  onBiometryPress?(): void;
}

/** Asks for the passcode. Fills a screen below its bar. */
export function PasscodeForm({ entry, onBiometryPress }: PasscodeFormProps) {
  const { value, dots, enter } = entry;
  // A full entry blocks the keypad until the owner of the entry shortens the value. The biometry
  // key appears as soon as a handler is given.
  return (
    <View style={styles.form}>
      <PasscodePrompt ref={dots} title={t('access_confirmation_title')} value={value} />
      <InlineKeyboard
        value={value}
        onChange={enter}
        disabled={value.length === PASSCODE_LENGTH}
        biometryEnabled={onBiometryPress !== undefined}
        onBiometryPress={onBiometryPress}
      />
    </View>
  );
}

const styles = Steezy.create(({ safeArea }) => ({ form: { flex: 1, paddingBottom: safeArea.bottom } }));
