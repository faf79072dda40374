/*
 * Holds the texts around the price line: the rate, its change, the time, and the labels of both
 * axes. The three header texts follow the touched point and fall back to the latest price or a
 * plain caption when there is none. The axis labels describe the whole period instead; the price
 * ones fade while the chart is pressed. Those that read the touch or the points must be rendered
 * inside the `LineChartProvider`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { Text, type TextProps } from '@/legacy-uikit/Text';
import { ns } from '@/utils/appearance/scaling';
import type { ChartPeriod } from './chart-data';
import { describeChange, formatAxisTime, formatRate, formatTouchedTime } from './chart-texts';
import { getValueAt } from './line-chart/geometry';
import { useLineChart, useTouchedPoint } from './line-chart/LineChartProvider';

const FADE_MS = 200;
/**
 * Distances from the left edge, used both to place the time labels and to work out which time each
 * one shows.
 */
const timeLabelLefts = [ns(44.5), ns(203.5)];

/** Monospaced, so that the figures don't jitter under the finger. */
const MonoText = ({ style, ...props }: TextProps) => (
  <Text color="foregroundSecondary" numberOfLines={1} {...props} style={[styles.mono, style]} />
);

interface RateProps {
  fiatCurrency: string;
  latestPoint: number;
}

export const Rate = memo(function Rate({ fiatCurrency, latestPoint }: RateProps) {
  // `??` keeps a touched price of 0, which `||` would replace with the latest one.
  const price = useTouchedPoint()?.y ?? latestPoint;
  return (
    <MonoText variant="h3" color="foregroundPrimary" style={styles.bold}>
      {formatRate(price, fiatCurrency)}
    </MonoText>
  );
});

export const PercentDiff = memo(function PercentDiff(props: RateProps & { firstPoint: number }) {
  const price = useTouchedPoint()?.y ?? props.latestPoint;
  // The change is counted from the start of the period up to the touched point, not from there to
  // the latest price. With a first price of 2, touching a point at 3 describes the step from 2 to
  // 3, whatever the price is now.
  const { percent, fiat, color } = describeChange(props.firstPoint, price, props.fiatCurrency);
  return (
    <View style={styles.row}>
      <MonoText variant="body2" color={color}>
        {percent}
      </MonoText>
      <MonoText variant="body2" color={color} style={styles.faint}>
        {fiat}
      </MonoText>
    </View>
  );
});

export const PriceLabel = memo(function PriceLabel({ selectedPeriod }: { selectedPeriod: ChartPeriod }) {
  const point = useTouchedPoint();
  return (
    <MonoText variant="label2">
      {point ? formatTouchedTime(point.x, selectedPeriod) : t('chart.price')}
    </MonoText>
  );
});

export const ChartYLabels = memo(function ChartYLabels(props: { maxPrice: string; minPrice: string }) {
  const { isPressed } = useLineChart();
  // The style reads the shared value on the UI thread, so pressing fades the labels without a
  // React render.
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(isPressed.get() ? 0 : 1, { duration: FADE_MS }),
  }));
  return (
    <Animated.View style={[styles.prices, fade]}>
      <MonoText variant="label3">{props.maxPrice}</MonoText>
      <MonoText variant="label3">{props.minPrice}</MonoText>
    </Animated.View>
  );
});

/** Each label tells the time that is drawn at its left edge. */
export const ChartXLabels = memo(function ChartXLabels(props: { currentPeriod: ChartPeriod; width: number }) {
  const { points } = useLineChart();
  // The left offset divided by the chart's width says how far along the line a label stands. At a
  // width of 374, an offset of 44.5 is about 0.12 of the way and 203.5 about 0.54. The width has
  // to be the one the line is drawn with, or the times would no longer match it.
  return timeLabelLefts.map((left) => (
    <MonoText key={left} variant="label3" color="textTertiary" style={[styles.time, { left }]}>
      {formatAxisTime(getValueAt(points, left / props.width), props.currentPeriod)}
    </MonoText>
  ));
});

/**
 * The font names have to match those loaded through `monoFonts`. The price labels span the area
 * between `top` and `bottom`, and `space-between` pushes the maximum to its upper end and the
 * minimum to its lower one. They ignore touches, so that a finger on them still reaches the line.
 */
const styles = StyleSheet.create({
  mono: { fontFamily: 'RobotoMono-Medium' },
  bold: { fontFamily: 'RobotoMono-Bold' },
  row: { flexDirection: 'row', gap: 8 },
  faint: { opacity: 0.42 },
  prices: {
    position: 'absolute',
    top: 68.5,
    bottom: 23,
    right: 15.5,
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
  time: { position: 'absolute', bottom: ns(2.5) },
});
