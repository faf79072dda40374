import { copyText, List, Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { PendingText } from '@/shared/components/PendingText';
import { THIN_SPACE } from '@/utils/amounts/number-format';
import { truncateDecimal } from '@/utils/amounts/shorten';
import { fromNano } from '@/utils/amounts/units';

interface FeeRowProps {
  /** The nanotons that leave beside what the rows above show. Null when nobody can tell, absent until it is known. */
  fee?: bigint | null;
}

export function FeeRow({ fee }: FeeRowProps) {
  const amount = truncateDecimal(fee ? fromNano(fee) : undefined, 2);
  return (
    <List.Item
      title={<Text color="textSecondary">{t('nft_fee')}</Text>}
      value={fee === undefined ? <PendingText type="label1" width={80} /> : `≈${THIN_SPACE}${amount} TON`}
      onPress={copyText(amount)}
    />
  );
}
