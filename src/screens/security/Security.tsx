/*
 * Lists the security settings: switches for biometry and the lock screen, rows to change or reset
 * the passcode, and a copy row for lockup wallets. The switches read and write through the
 * settings hooks, while the rows lead to other screens or act on the vault and clipboard. Which
 * rows appear depends on what the device offers, on what is enabled and on the current wallet.
 */
import { Screen, Steezy } from '@verdane/uikit';
import type { ComponentProps } from 'react';
import { getBiometryName } from '@/i18n/getBiometryName';
import { t } from '@/i18n/translator';
import { CellSection, CellSectionItem } from '@/legacy-uikit/CellSection';
import { SwitchItem } from '@/legacy-uikit/List/SwitchItem';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { SText } from '@/legacy-uikit/Text';
import { openChangePin } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { clipboard } from '@/platform/system/clipboard';
import { usePendingSteps } from '@/shared/passcode/usePendingSteps';
import { Toast } from '@/store/toast';
import { describeFailure } from '@/store/wallet/describeFailure';
import { toError } from '@/utils/errors/toError';
import { triggerImpactLight } from '@/utils/phone/haptics';
import { capitalizeFirstLetter } from '@/utils/texts/text';
import { useBiometrySettings, useLockSettings } from '@/wallet/hooks/security';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { vault } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

/**
 * Takes unknown because a promise may reject with anything; toError makes an Error of it before it
 * is described.
 */
const showFailure = (error: unknown) => Toast.fail(describeFailure(toError(error)));

/**
 * The failure handler is the second argument of then, so it answers for the clipboard alone and
 * not for an error thrown while showing the success toast.
 */
function copyLockupConfig(wallet: Wallet) {
  clipboard
    .setText(JSON.stringify(wallet.getLockupConfig()))
    .then(() => Toast.success(t('copied')), showFailure);
}

export function Security() {
  const nav = useNavigation();
  const wallet = useWallet();
  const biometry = useBiometrySettings();
  const { lockScreenEnabled, toggleLock } = useLockSettings();
  const pending = usePendingSteps();

  // Biometry stands in for the forgotten passcode: the vault releases it after the system's
  // prompt, and ResetPin uses it as the current one. Navigation waits for that release, so without
  // a passcode the screen doesn't open.
  const resetPasscode = () =>
    pending.run(async (wait) => {
      nav.navigate('ResetPin', { passcode: await wait(vault.exportPasscodeWithBiometry()) });
    });

  // The biometry switch needs only a device that supports it, but the reset row needs biometry
  // enabled, since otherwise there is no stored passcode to release. The switch shows
  // isEnabledSwitch, whereas the row follows isEnabled.
  return (
    <Screen>
      <NavBar>{t('security_title')}</NavBar>
      <Screen.ScrollView indent withBottomInset>
        {biometry.isAvailable && (
          <SwitchSection
            title={capitalizeFirstLetter(
              t('security_use_biometry_switch', {
                biometryType: getBiometryName(biometry.type, { accusative: true }),
              }),
            )}
            tip={t('security_use_biometry_tip')}
            value={biometry.isEnabledSwitch}
            onChange={biometry.toggleBiometry}
            onRowPress={triggerImpactLight}
          />
        )}
        <SwitchSection
          title={t('security_lock_screen_switch')}
          tip={t('security_lock_screen_tip')}
          value={lockScreenEnabled}
          onChange={() => toggleLock().catch(showFailure)}
        />
        <CellSection>
          <CellSectionItem icon="ic-lock-28" onPress={openChangePin}>
            {t('security_change_passcode')}
          </CellSectionItem>
          {biometry.isEnabled && (
            <CellSectionItem icon="ic-arrow-2-circlepath-28" onPress={resetPasscode}>
              {t('security_reset_passcode')}
            </CellSectionItem>
          )}
        </CellSection>
        {wallet?.isLockup && (
          <CellSection>
            <CellSectionItem icon="ic-key-28" onPress={() => copyLockupConfig(wallet)}>
              Copy lockup config
            </CellSectionItem>
          </CellSection>
        )}
      </Screen.ScrollView>
    </Screen>
  );
}

/**
 * Keeps the tip for the text below and passes all other props on to SwitchItem, so a caller can
 * use whatever that item accepts.
 */
function SwitchSection({ tip, ...item }: ComponentProps<typeof SwitchItem> & { tip: string }) {
  return (
    <>
      <CellSection sectionStyle={styles.switchSection}>
        <SwitchItem {...item} />
      </CellSection>
      <SText variant="body2" color="foregroundSecondary" style={styles.tip}>
        {tip}
      </SText>
    </>
  );
}

/**
 * The section's margin of 12 holds the tip close to its switch, and the tip's 32 sets the pair
 * apart from what follows.
 */
const styles = Steezy.create({ switchSection: { marginBottom: 12 }, tip: { marginBottom: 32 } });
