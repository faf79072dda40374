import { t } from '@/i18n/translator';
import { askToProceed } from '@/shared/components/askToProceed';
import { exceedsLiquidBalance, isSendingAllTon, type Spending } from '../amounts';
import type { FeeQuote } from '../fee-quote';

/** Asks before a transfer that is easily regretted. Rejects with `CanceledActionError` when the user backs out. */
export async function confirmWarnings(spending: Spending, quote: FeeQuote, isLockup: boolean) {
  if (isSendingAllTon(spending)) {
    await askToProceed(t('send_all_warning_title'), undefined, t('continue'));
  } else if (isLockup && exceedsLiquidBalance(spending, quote)) {
    await askToProceed(
      t('send_lockup_warning_title'),
      t('send_lockup_warning_caption'),
      t('send_lockup_warning_submit_button'),
    );
  }
}
