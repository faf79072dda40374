/*
 * Shows what a subscription is and costs: the merchant and product at the top, then price, period,
 * fee and the date that matters next. The amounts arrive in two units, the price in nano and the
 * fee already in TON, so only the price is converted here. Which date row appears depends on the
 * subscription's own `isActive` flag together with what `formatNextBill` returns.
 */
import { Button, List, Modal, Picture, Steezy, Text, View } from '@verdane/uikit';
import { formatSubscriptionPeriod } from '@/i18n/formatSubscriptionPeriod';
import { t } from '@/i18n/translator';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import type { PlainAmount } from '@/utils/amounts/amount';
import { formatCryptoCurrency } from '@/utils/amounts/currency';
import { toLocaleNumber } from '@/utils/amounts/number-format';
import { fromNano } from '@/utils/amounts/units';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { formatNextBill } from '../billing';

interface SubscriptionDetailsProps {
  subscription: SubscriptionInvoice;
  /** In TON. */
  fee?: PlainAmount;
  /** For a sheet without a footer. */
  safeArea: boolean;
}

export function SubscriptionDetails({ subscription, fee, safeArea }: SubscriptionDetailsProps) {
  const { merchantName, merchantPhoto, productName, returnUrl, status } = subscription;
  // This flag is the invoice's field, not the `isActive` function of the billing helpers, which
  // also counts a cancelled subscription whose paid interval still runs.
  const { amountNano, intervalSec, isActive } = subscription;
  // The chain's clock decides whether the paid interval is over. Charged on 1 May with an interval
  // of 7 days, a cancelled subscription shows 8 May as its expiry; once that moment has passed
  // this is null and the row goes away. Null also stands for one that was never charged.
  const nextBill = formatNextBill(subscription, getCorrectedTime());

  return (
    <Modal.Content safeArea={safeArea}>
      <View style={styles.head}>
        <Picture uri={merchantPhoto} style={styles.photo} />
        <Text role="heading" type="h2" textAlign="center" numberOfLines={1}>
          {merchantName}
        </Text>
        <Text color="textSecondary" textAlign="center" numberOfLines={1}>
          {productName}
        </Text>
        {status === 'created' && (
          <Button
            size="small"
            color="secondary"
            title={t('subscription_open_merchant')}
            style={styles.merchant.static}
            onPress={() => openOutsideLink(returnUrl)}
          />
        )}
      </View>
      <List>
        <Row title={t('subscription_price')} value={formatCryptoCurrency(fromNano(amountNano), 'TON', 9)} />
        <Row title={t('subscription_period')} value={formatSubscriptionPeriod(intervalSec)} />
        <Row title={t('subscription_fee')} value={`${fee ? toLocaleNumber(fee) : '~'} TON`} />
        {isActive && <Row title={t('subscription_next_bill')} value={nextBill} />}
        {!isActive && nextBill && <Row title={t('subscription_expiring')} value={nextBill} />}
      </List>
    </Modal.Content>
  );
}

/**
 * Takes null as a value because an active subscription without a charge has no date yet, while its
 * row is still drawn.
 */
const Row = ({ title, value }: { title: string; value: string | null }) => (
  <List.Item titleType="secondary" title={title} value={value} />
);

/**
 * The photo's radius is half its side, which makes it a circle.
 */
const styles = Steezy.create(({ colors }) => ({
  head: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
  photo: {
    width: 96,
    height: 96,
    marginBottom: 20,
    borderRadius: 48,
    backgroundColor: colors.backgroundContentTint,
  },
  merchant: { marginTop: 16 },
}));
