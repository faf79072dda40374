import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';

/** Asks in the system's dialog. Rejects with `CanceledActionError` when the user backs out. */
export const askToProceed = (title: string, message: string | undefined, proceedText: string) =>
  new Promise<void>((resolve, reject) => {
    alerts.show(title, message, [
      { text: t('cancel'), style: 'cancel', onPress: () => reject(new CanceledActionError()) },
      { text: proceedText, style: 'destructive', onPress: resolve },
    ]);
  });
