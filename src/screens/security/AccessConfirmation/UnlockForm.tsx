/*
 * Joins the unlock hook to the passcode form, which gets no biometry handler while biometry isn't
 * on offer.
 */
import { PasscodeForm } from '@/shared/passcode/PasscodeForm';
import { type UnlockOptions, useUnlock } from './useUnlock';

export function UnlockForm(props: UnlockOptions) {
  const { entry, offersBiometry, tryBiometry } = useUnlock(props);
  return <PasscodeForm entry={entry} onBiometryPress={offersBiometry ? tryBiometry : undefined} />;
}
