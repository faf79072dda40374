/*
 * Presents a liquid pool's token as a list item with its rate, amount and fiat total, above a note
 * that names the pool and the token. The prices arrive already formatted in the metadata, and just
 * the amount is formatted here, with the token's own decimals. Whether the token is held affects
 * nothing but the press handler.
 */
import { List, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openJetton } from '@/navigation/routes/open';
import { HideableAmount } from '@/shared/privacy/HideableAmount';
import type { PoolInfoSummary } from '@/shared/staking/usePoolInfo';
import { ListItemRate } from '@/shared/tokens/ListItemRate';
import { formatter } from '@/utils/amounts/formatter';

interface LiquidJettonProps {
  poolName: string;
  /**
   * The pool summary may come without this metadata, so the caller has to check for it before
   * rendering, as Details does.
   */
  jetton: NonNullable<PoolInfoSummary['stakingJettonMetadata']>;
  /**
   * When false, the item gets no onPress and its token page can't be opened from here.
   */
  isHeld: boolean;
}

/** The token that a liquid pool gives for a stake. */
export function LiquidJetton({ poolName, jetton, isHeld }: LiquidJettonProps) {
  const { address, symbol, image, decimals, price } = jetton;
  return (
    <View>
      <List>
        <List.Item
          picture={image}
          title={symbol}
          subtitle={
            <ListItemRate
              price={price.formatted.fiat}
              percent={price.fiatDiff.percent}
              trend={price.fiatDiff.trend}
            />
          }
          value={
            <HideableAmount variant="label1">{formatter.format(price.amount, { decimals })}</HideableAmount>
          }
          subvalue={
            <HideableAmount variant="body2" color="textSecondary">
              {price.formatted.totalFiat}
            </HideableAmount>
          }
          onPress={isHeld ? () => openJetton(address) : undefined}
        />
      </List>
      <Text type="body2" color="textTertiary" style={styles.note.static}>
        {t('staking.jetton_note', { poolName, token: symbol })}
      </Text>
    </View>
  );
}

const styles = Steezy.create({ note: { marginTop: -4, marginBottom: 16, marginHorizontal: 17 } });
