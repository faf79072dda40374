/*
 * Turns one token cell into a list row: name and tag, the balance, and two lines derived from the
 * fiat rate, the price on the left and the worth on the right. Each part has its own placeholder,
 * so the row can stand in the list before its balance or rate is known.
 */
import { List, Steezy, Text, TonIcon, View } from '@verdane/uikit';
import { Tag } from '@/legacy-uikit/Tag';
import { PendingText } from '@/shared/components/PendingText';
import { HideableAmount } from '@/shared/privacy/HideableAmount';
import { ListItemRate } from '@/shared/tokens/ListItemRate';
import type { TokenCellItem } from '@/shared/wallet-content/cell-item';
import type { FiatRate } from '@/shared/wallet-content/fiat-rate';

export function TokenRow({ cell }: { cell: TokenCellItem }) {
  // A cell's own `subtitle` takes the place of the price. Without a subtitle and without a
  // `fiatRate` the second line stays empty, since a missing rate is not the same as a pending one.
  const { title, tag, subtitle, subtitleStyle, value, fiatRate, picture, tonIcon, onPress } = cell;
  return (
    <List.Item
      onPress={onPress}
      leftContent={tonIcon && <TonIcon showDiamond />}
      picture={picture}
      title={
        <View style={styles.title}>
          <Text type="label1" numberOfLines={1} style={styles.name.static}>
            {title}
          </Text>
          {!!tag && <Tag>{tag}</Tag>}
        </View>
      }
      subtitle={subtitle ?? (fiatRate && <Price rate={fiatRate} />)}
      subtitleStyle={subtitleStyle}
      value={
        value ? (
          <HideableAmount variant="label1" textAlign="right" style={styles.value.static}>
            {value}
          </HideableAmount>
        ) : (
          <PendingText type="label1" width={48} />
        )
      }
      subvalue={fiatRate && <Worth rate={fiatRate} isPending={!value || fiatRate.isPending} />}
    />
  );
}

/**
 * Depends on the rate alone, so the price can appear while the balance is still loading.
 */
function Price({ rate }: { rate: FiatRate }) {
  if (rate.isPending) return <PendingText type="body2" width={96} />;
  return <ListItemRate price={rate.price.formatted} percent={rate.percent} trend={rate.trend} />;
}

/**
 * The worth needs both the balance and the rate. The caller therefore passes `isPending` as true
 * when either is missing, and `rate.isPending` by itself would not be enough here.
 */
function Worth({ rate, isPending }: { rate: FiatRate; isPending: boolean }) {
  if (isPending) return <PendingText type="body2" width={64} />;
  return (
    <HideableAmount variant="body2" color="textSecondary">
      {rate.total.formatted}
    </HideableAmount>
  );
}

/**
 * `name` may shrink, so a long title is cut to one line and leaves room for the tag.
 */
const styles = Steezy.create({
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  value: { maxWidth: '100%' },
});
