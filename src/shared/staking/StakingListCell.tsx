/*
 * Renders one row of a staking list and works out its amounts from either a TON balance or a
 * liquid stake's jetton. The price hook gives the amount, the rate in TON and the fiat total, from
 * which the row derives its value and the line below it. An optional message sits in a bubble
 * under the row and can have a press of its own.
 */
import { Icon, List, ListItemContent, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import { t } from '@/i18n/translator';
import { Tag } from '@/legacy-uikit/Tag';
import { type PlainAmount, toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { stakingFormatter } from '@/utils/amounts/formatter';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { PendingText } from '../components/PendingText';
import { HideableAmount } from '../privacy/HideableAmount';
import { useFiatValue } from '../tokens/useTokenPrice';

interface StakingListCellProps {
  id: string;
  name: string;
  description: string;
  numberOfLines?: number;
  /** In TON. Without it the row has a chevron. */
  balance?: PlainAmount;
  /** A liquid stake, priced in place of `balance`. */
  stakingJetton?: JettonBalanceModel;
  /** Takes the place of the round picture. */
  icon?: ReactNode;
  /**
   * Null and undefined both lead to the staking icon. It has no effect when `icon` is given.
   */
  iconSource?: ImageSourcePropType | null;
  highestApy?: boolean;
  message?: ReactNode;
  /**
   * Makes the message pressable apart from the row; without a `message` there is nothing to press.
   */
  onMessagePress?(): void;
  onPress?(id: string, name: string): void;
}

/** The row of a pool or a provider. */
export const StakingListCell = memo(function StakingListCell(props: StakingListCellProps) {
  // `balance` alone decides between amounts and a chevron: a row with a `stakingJetton` but no
  // `balance` still gets the chevron and shows no amount.
  const { id, name, description, numberOfLines = 2, balance, stakingJetton, message, onPress } = props;
  // Address, amount and decimals each prefer the jetton, so that they describe the same asset.
  // Mixing them would price a jetton's amount at the rate of TON or the reverse.
  const worth = useFiatValue(
    stakingJetton?.jettonAddress ?? CryptoCurrencies.Ton,
    stakingJetton?.balance ?? balance ?? '',
    stakingJetton?.metadata.decimals,
  );
  // A jetton without a rate has no known worth, so its own amount shows.
  const isUnpriced = !!stakingJetton && worth.ton === 0;
  // 1.5 jettons at a rate of 1.2 TON show as 1.8 TON. Without a rate the factor is 1 and they stay
  // 1.5, which is why the unit below must then be the jetton's symbol. A plain TON balance is also
  // multiplied by 1.
  const amount = toBN(worth.amount).times(stakingJetton && !isUnpriced ? worth.ton : 1);
  const unit = isUnpriced ? stakingJetton.metadata.symbol : 'TON';

  return (
    <List.Item
      onPress={onPress && (() => onPress(id, name))}
      leftContent={props.icon ?? <PoolPicture source={props.iconSource} />}
      title={
        <View style={styles.title}>
          <Text type="label1" numberOfLines={1} style={styles.name.static}>
            {name}
          </Text>
          {props.highestApy && <Tag type="positive">{t('staking.highest_apy')}</Tag>}
        </View>
      }
      subtitle={description}
      subtitleNumberOfLines={numberOfLines}
      value={
        balance && (
          <HideableAmount variant="label1">
            {stakingFormatter.format(amount, { decimals: 2, postfix: unit })}
          </HideableAmount>
        )
      }
      subvalue={
        balance &&
        !isUnpriced &&
        (worth.isFiatPending ? (
          <PendingText type="body2" width={64} />
        ) : (
          <HideableAmount variant="body2" color="textSecondary">
            {worth.formatted.totalFiat}
          </HideableAmount>
        ))
      }
      chevron={!balance}
      hasPressableChildren={!!props.onMessagePress}
    >
      {!!message && <Message onPress={props.onMessagePress}>{message}</Message>}
    </List.Item>
  );
});

/**
 * The circle clips the picture, so a square image needs no rounding of its own.
 */
function PoolPicture({ source }: { source?: ImageSourcePropType | null }) {
  return (
    <View style={styles.circle}>
      {source ? (
        <Image source={source} style={styles.picture.static} />
      ) : (
        <Icon name="ic-staking-28" color="iconSecondary" />
      )}
    </View>
  );
}

/**
 * Without a handler the bubble is not wrapped in a touchable, so a press on it goes to the row and
 * opens what the row opens.
 */
function Message({ onPress, children }: { onPress?(): void; children: ReactNode }) {
  const bubble = (
    <ListItemContent style={styles.bubble}>
      <Text type="body2">{children}</Text>
    </ListItemContent>
  );
  return onPress ? <TouchableOpacity onPress={onPress}>{bubble}</TouchableOpacity> : bubble;
}

/**
 * The name may shrink and is cut to one line, which leaves room for the tag beside it. The
 * circle's radius is half its side of 44, and its `overflow` is what trims the picture.
 */
const styles = Steezy.create(({ colors }) => ({
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundContentTint,
  },
  picture: { width: '100%', height: '100%' },
  bubble: {
    alignSelf: 'flex-start',
    marginTop: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
  },
}));
