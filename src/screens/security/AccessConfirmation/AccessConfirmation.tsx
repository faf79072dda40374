import {
  StackActions,
  useIsFocused,
  useRoute,
  useNavigation as useScreenNavigation,
} from '@react-navigation/native';
import { Screen } from '@verdane/uikit';
import { useEffect } from 'react';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { useNavigation } from '@/navigation/useNavigation';
import { confirmationVaultReset, getCurrentConfirmationVaultPromise } from '@/store/wallet/unlock';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import type { RouteProps } from '@/utils/routes';
import type { UnlockedVault } from '@/wallet/legacy/Vault';
import { UnlockForm } from './UnlockForm';

/** Answers the pending request for a wallet's keys. A newer request renders it again, and starts the form over. */
export function AccessConfirmation({ onGoBack, ...options }: RouteProps<'AccessConfirmation'>) {
  const nav = useNavigation();
  const request = getCurrentConfirmationVaultPromise();
  useLeaveWhenCovered();

  useEffect(
    () => () => {
      request?.reject(new CanceledActionError());
      if (request === getCurrentConfirmationVaultPromise()) confirmationVaultReset();
    },
    [request],
  );

  const answer = (unlocked: UnlockedVault) => {
    nav.goBack();
    request?.resolve(unlocked);
  };

  return (
    <Screen alternateBackground>
      <NavBar isCancelButton onGoBack={onGoBack} />
      <UnlockForm key={request?.id} {...options} onUnlock={answer} />
    </Screen>
  );
}

/** Else the next request would return to this screen, and so close the one above it that asks. */
function useLeaveWhenCovered() {
  const screen = useScreenNavigation();
  const { key } = useRoute();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) screen.dispatch((state) => ({ ...StackActions.pop(), source: key, target: state.key }));
  }, [isFocused, screen, key]);
}
