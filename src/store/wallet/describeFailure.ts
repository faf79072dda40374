import { t } from '@/i18n/translator';
import { SecureStoreError } from '@/platform/system/secure-store/SecureStoreError';

/** What to tell the user. A failed prompt for a finger or face says only a code itself. */
export function describeFailure(error: Error): string {
  if (!(error instanceof SecureStoreError)) return error.message;
  return t(error.reason === 'failed' ? 'pin_enter_faceid_err' : 'pin_enter_skip_faceid_err');
}
