import { Button } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { NoticeSheet } from '@/shared/components/NoticeSheet';
import type { RouteProps } from '@/utils/routes';
import { useReportSpam } from './useReportSpam';

/** A report carries the comment, so a decrypted one leaves the phone only after this warning. */
export function ReportEncryptedCommentModal(props: RouteProps<'ReportEncryptedCommentModal'>) {
  const reportSpam = useReportSpam();
  return (
    <NoticeSheet
      alternateBackground
      title={t('suspicious.report_transaction.title')}
      description={t('suspicious.report_transaction.description')}
    >
      <Button
        color="secondary"
        title={t('suspicious.report_transaction.button')}
        onPress={() => reportSpam(props.tx_hash, props.decrypted_comment)}
      />
    </NoticeSheet>
  );
}
