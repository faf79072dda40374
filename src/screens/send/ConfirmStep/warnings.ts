import { t } from '@/i18n/translator';
import { alerts } from '@/platform/alerts';
import { CanceledActionError } from '@/utils/cancellation-errors';
import { exceedsLiquidBalance, isSendingAllTon, type Spending } from '../amounts';
import type { FeeQuote } from '../fee-quote';

const ask = (title: string, message: string | undefined, proceedText: string) =>
  new Promise<void>((resolve, reject) => {
    alerts.show(title, message, [
      { text: t('cancel'), style: 'cancel', onPress: () => reject(new CanceledActionError()) },
      { text: proceedText, style: 'destructive', onPress: resolve },
    ]);
  });

/** Asks before a transfer that is easily regretted. Rejects with `CanceledActionError` when the user backs out. */
export async function confirmWarnings(spending: Spending, quote: FeeQuote, isLockup: boolean) {
  if (isSendingAllTon(spending)) {
    await ask(t('send_all_warning_title'), undefined, t('continue'));
  } else if (isLockup && exceedsLiquidBalance(spending, quote)) {
    await ask(
      t('send_lockup_warning_title'),
      t('send_lockup_warning_caption'),
      t('send_lockup_warning_submit_button'),
    );
  }
}
