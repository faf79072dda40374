/*
 * Two screens that end in the same passcode change and differ in the source of the current
 * passcode: ChangePin has the form validate a typed one, ResetPin receives it with the route.
 */
import { Screen } from '@verdane/uikit';
import { useState } from 'react';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { CreatePinForm } from '@/shared/passcode/CreatePinForm';
import type { RouteProps } from '@/utils/routes';
import { useBiometrySettings } from '@/wallet/hooks/security';
import { useChangePasscode } from './useChangePasscode';

export function ChangePin() {
  // Kept between the form's steps: set once the old passcode is validated, and needed with the new
  // one. Until then onPinCreated does nothing.
  const [currentPin, setCurrentPin] = useState<string>();
  const { isAvailable } = useBiometrySettings();
  const changePasscode = useChangePasscode({ canOfferBiometry: isAvailable });

  return (
    <Screen alternateBackground>
      <NavBar isCancelButton />
      <CreatePinForm
        validateOldPin
        onOldPinValidated={setCurrentPin}
        onPinCreated={(pin) => currentPin && changePasscode(currentPin, pin)}
      />
    </Screen>
  );
}

/** For an owner who forgot the passcode: biometry has released it. */
export function ResetPin({ passcode }: RouteProps<'ResetPin'>) {
  // No check for availability is needed, as biometry has just been used to get here.
  const changePasscode = useChangePasscode({ canOfferBiometry: true });

  return (
    <Screen alternateBackground>
      <NavBar />
      <CreatePinForm onPinCreated={(pin) => changePasscode(passcode, pin)} />
    </Screen>
  );
}
