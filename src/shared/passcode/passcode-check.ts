import { Toast } from '@/store/toast';
import { NoVaultError, WrongPasscodeError } from '@/wallet/vault/errors';
import { explainMissingKeys } from './sign-out';

/** Lets the last dot fill before the check starts. */
export const CHECK_DELAY_MS = 300;
/** How long the dots show success before the screen moves on. */
export const SUCCESS_DELAY_MS = 500;

/** Shaking dots mean a wrong passcode. Any other failure needs words, or the owner may sign out and lose the keys. */
export function reportCheckFailure(error: Error): void {
  if (error instanceof NoVaultError) explainMissingKeys();
  else if (!(error instanceof WrongPasscodeError)) Toast.fail(error.message);
}
