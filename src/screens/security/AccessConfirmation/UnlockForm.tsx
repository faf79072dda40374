import { Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { InlineKeyboard } from '@/shared/passcode/InlineKeyboard';
import { PasscodePrompt } from '@/shared/passcode/PasscodePrompt';
import { PASSCODE_LENGTH } from '@/shared/passcode/PinCode';
import { type UnlockOptions, useUnlock } from './useUnlock';

export function UnlockForm(props: UnlockOptions) {
  const { value, dots, offersBiometry, enter, tryBiometry } = useUnlock(props);

  return (
    <View style={styles.form}>
      <PasscodePrompt ref={dots} title={t('access_confirmation_title')} value={value} />
      <InlineKeyboard
        value={value}
        onChange={enter}
        disabled={value.length === PASSCODE_LENGTH}
        biometryEnabled={offersBiometry}
        onBiometryPress={tryBiometry}
      />
    </View>
  );
}

const styles = Steezy.create(({ safeArea }) => ({ form: { flex: 1, paddingBottom: safeArea.bottom } }));
