import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { usePendingSteps } from '@/shared/passcode/usePendingSteps';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { vault, vd } from '@/wallet/vd';

/** Once begun it runs to its end, also if the screen is left: the user must learn which passcode holds. */
async function changePasscode(current: string, next: string) {
  await vault.changePasscode(current, next);
  Toast.success(t('passcode_changed'));
  // Biometry holds the old passcode. A failure here must not read as if the change had failed.
  if (vd.biometryEnabled) await vd.discardBiometry().catch(debugLog);
}

/** Changes the passcode and leaves the screen: back, or on to the offer to turn biometry on again. */
export function useChangePasscode({ canOfferBiometry }: { canOfferBiometry: boolean }) {
  const nav = useNavigation();
  const pending = usePendingSteps();

  return (current: string, next: string) =>
    pending.run(
      async (wait) => {
        const hadBiometry = vd.biometryEnabled;
        await wait(changePasscode(current, next));
        if (hadBiometry && canOfferBiometry) nav.replace('ChangePinBiometry', { passcode: next });
        else nav.goBack();
      },
      (error) => {
        Toast.fail(error.message);
        nav.goBack();
      },
    );
}
