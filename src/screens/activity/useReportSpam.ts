import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { Toast } from '@/store/toast';
import { useWallet } from '@/wallet/hooks/WalletContext';

/** Closes the calling sheet, marks the event as spam and sends the report. */
export function useReportSpam() {
  const nav = useNavigation();
  const wallet = useWallet();
  return (eventId: string, comment?: string) => {
    nav.goBack();
    Toast.success(t('suspicious.status_update.spam.transaction'));
    void wallet?.localScam.add(eventId, comment);
  };
}
