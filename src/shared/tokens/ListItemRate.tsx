/*
 * Draws a token's price and, if there is one, its change in the colour of the trend. All props are
 * primitives, so `memo` skips a render when their values are equal.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/legacy-uikit/Text';
import type { LegacyColor } from '@/legacy-uikit/theme/themes';

/** The direction of a price over 24 hours. */
export enum Trend {
  Positive = 'positive',
  Negative = 'negative',
  Neutral = 'neutral',
}

interface ListItemRateProps {
  price: string;
  /**
   * False, empty or absent leaves only the price on the line. The string "0" is truthy and is
   * drawn.
   */
  percent?: string | false;
  trend: `${Trend}` | 'unknown';
}

/**
 * Typed as a full record, so a new trend doesn't compile until it has a colour.
 */
const trendColors: Record<ListItemRateProps['trend'], LegacyColor> = {
  positive: 'accentPositive',
  negative: 'accentNegative',
  neutral: 'textTertiary',
  unknown: 'foregroundPrimary',
};

/** The line under a token's name: its price, and how that has changed. */
export const ListItemRate = memo(function ListItemRate({ price, percent, trend }: ListItemRateProps) {
  return (
    <View style={styles.line}>
      <Text variant="body2" color="textSecondary" numberOfLines={1}>
        {price}
      </Text>
      {!!percent && (
        <Text variant="body2" color={trendColors[trend]} numberOfLines={1} style={styles.percent}>
          {percent}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 6 },
  percent: { flex: 1, opacity: 0.74 },
});
