/*
 * Draws a row of overlapping coins for a group's assets, followed by a count when there are more
 * than fit. To a screen reader the row is one image, labelled with all the tickers.
 */
import { Icon, Steezy, Text, View } from '@verdane/uikit';
import { StyleSheet } from 'react-native';
import { THIN_SPACE } from '@/utils/amounts/number-format';

/**
 * Also the base of the stacking order: positions 0, 1 and 2 get a zIndex of 3, 2 and 1, so each
 * coin lies over the next.
 */
const SHOWN = 3;
const DIAMETER = 24;

/** Assets without a picture here show their first letter. */
const colors: Partial<Record<string, string>> = {
  USDT: '#26A17B',
  BTC: '#F7931A',
  ETH: '#627EEA',
  XRP: '#3B4A57',
  ADA: '#0033AD',
  BNB: '#C99400',
  SOL: '#7C4DDB',
  TON: '#0098EA',
  NOT: '#000000',
};

/** The first assets of a group, and how many it has in all. */
export function AssetIcons({ assets }: { assets: readonly string[] }) {
  // The count appears from the fourth asset on; exactly three show coins alone.
  return (
    <View style={styles.row} accessible accessibilityRole="image" accessibilityLabel={assets.join(', ')}>
      {assets
        .slice(0, SHOWN)
        .filter((ticker) => colors[ticker])
        .map((ticker, position) => (
          <View
            key={ticker}
            style={[styles.circle, { backgroundColor: colors[ticker], zIndex: SHOWN - position }]}
          >
            {ticker === 'TON' ? (
              <Icon name="ic-ton-28" color="constantWhite" size={DIAMETER - 4} />
            ) : (
              <Text type="label3" color="constantWhite">
                {ticker[0]}
              </Text>
            )}
          </View>
        ))}
      {assets.length > SHOWN && (
        <View style={styles.count}>
          <Text type="label3" color="textSecondary">{`+${THIN_SPACE}${assets.length}`}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Each coin moves 8 to the left over its neighbour, and the row's own padding of 8 makes up for
 * the first one. The count slides under the last coin by the same 8, so its left padding of 14
 * leaves 6 between coin and text.
 */
const styles = Steezy.create(({ colors: theme }) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 8 },
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    marginLeft: -8,
    borderRadius: DIAMETER / 2,
    borderWidth: StyleSheet.hairlineWidth * 2,
    borderColor: theme.backgroundPage,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: {
    height: DIAMETER,
    marginLeft: -8,
    paddingLeft: 14,
    paddingRight: 8,
    borderRadius: DIAMETER / 2,
    justifyContent: 'center',
    backgroundColor: theme.backgroundContentTint,
  },
}));
