/*
 * Lists the translated paragraphs about unverified tokens in a sheet, with a button that goes
 * back.
 */
import { Button, Table } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { NoticeSheet } from '@/shared/components/NoticeSheet';

/**
 * The order here is the order on screen. With `as const` the names stay literals, so the
 * translation key built from them keeps an exact type.
 */
const reasons = ['p1', 'p2', 'p3', 'p4'] as const;

export function UnverifiedTokenDetailsModal() {
  const nav = useNavigation();
  return (
    <NoticeSheet
      title={t('unverifiedTokenDetails.title')}
      description={t('unverifiedTokenDetails.description')}
    >
      <Table>
        {reasons.map((reason) => (
          <Table.Paragraph key={reason}>{t(`unverifiedTokenDetails.paragraphs.${reason}`)}</Table.Paragraph>
        ))}
      </Table>
      <Button color="secondary" title={t('unverifiedTokenDetails.button')} onPress={() => nav.goBack()} />
    </NoticeSheet>
  );
}
