import { t } from '@/i18n/translator';
import { clipboard } from '@/platform/system/clipboard';
import { currentWalletPort } from '../ports/current-wallet';
import { Toast } from './toast';

/** Makes the handler that copies the text and says so, as a warning where the wallet isn't an ordinary one. */
export function copyText(text?: string | number | null | false, toastMessage?: string | null) {
  return async () => {
    if (!text) return;
    try {
      await clipboard.setText(String(text));
    } catch {
      Toast.fail();
      return;
    }
    const message = toastMessage ?? t('copied');
    const wallet = currentWalletPort.get()();
    if (wallet?.isTestnet || wallet?.isWatchOnly) Toast.warning(message);
    else Toast.success(message);
  };
}
