/*
 * Draws a token's price history with its labels and lets the user choose the period. The chosen
 * period comes from a shared store and goes into `useChartData`, whose result is either drawn by
 * `Prices` or replaced by a placeholder or an error with a retry button. `Prices` hands the points
 * to a provider, from which the line and the labels around it read them along with the user's
 * touch. The period selector stays in place in either case.
 */
import { Button, ns, Spacer, Steezy, View } from '@verdane/uikit';
import { useFonts } from 'expo-font';
import { memo, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { t } from '@/i18n/translator';
import { Skeleton } from '@/legacy-uikit/Skeleton/Skeleton';
import { Text } from '@/legacy-uikit/Text';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { monoFonts } from '@/shared/components/mono-fonts';
import { useIsConnected } from '@/utils/hooks/useIsConnected';
import { type ChartData, ChartPeriod, useChartData, useChartStore } from './chart-data';
import { ChartXLabels, ChartYLabels, PercentDiff, PriceLabel, Rate } from './chart-labels';
import { formatPrice } from './chart-texts';
import { LineChart } from './line-chart/LineChart';
import { LineChartProvider } from './line-chart/LineChartProvider';
import { PeriodSelector } from './PeriodSelector';

/**
 * With fewer points than this, no line is drawn and the fallback stays.
 */
const MIN_POINTS = 5;
const HEADER_HEIGHT = 68;
const LINE_HEIGHT = 160;
const LINE_INSET = 30;

interface ChartProps {
  /** "ton" or a jetton master's address. */
  token: string;
  currency: string;
  excludedPeriods?: readonly ChartPeriod[];
}

/** A token's price over the chosen period. */
export const Chart = memo(function Chart({ token, currency, excludedPeriods }: ChartProps) {
  const { selectedPeriod, actions } = useChartStore();
  const { data, isFetching, isError, retry } = useChartData(token, currency, selectedPeriod);
  const [areFontsLoaded, fontError] = useFonts(monoFonts);
  // A font that failed to load counts as settled too; otherwise the chart would wait for it
  // forever.
  const canDraw = data && data.points.length >= MIN_POINTS && (areFontsLoaded || fontError);

  return (
    <View style={styles.chart}>
      <View style={styles.block}>
        {canDraw ? <Prices data={data} /> : <Fallback isError={isError} onRetry={retry} />}
      </View>
      <PeriodSelector
        selectedPeriod={selectedPeriod}
        excludedPeriods={excludedPeriods}
        disabled={isFetching}
        onSelect={actions.setChartPeriod}
      />
    </View>
  );
});

/**
 * Refetching changes `isFetching` but keeps the same `data` object, so the memo spares the line a
 * redraw until new points arrive.
 */
const Prices = memo(function Prices({ data }: { data: ChartData }) {
  // The period is taken from the data, not from the selector: while a newly chosen period loads,
  // the previous chart may still be on screen, and its labels must fit its own points.
  const { currency, period } = data;
  const { accentPrimaryLight } = useTheme().colors;
  const width = useWindowDimensions().width - 1;
  // Points come newest first and are drawn oldest first: [[20, 5], [10, 4]] becomes x 10, then x
  // 20. `map` makes a new array, so `reverse` leaves the cached one as it was.
  const points = useMemo(() => data.points.map(([x, y]) => ({ x, y })).reverse(), [data]);
  // The minimum of points checked in `Chart` guarantees that there is a first and a last price,
  // and that the maximum and minimum below are finite.
  const prices = points.map(({ y }) => y);
  const [firstPoint, latestPoint] = [prices[0], prices[prices.length - 1]];

  return (
    <LineChartProvider points={points}>
      <View style={styles.header}>
        {latestPoint !== 0 && (
          <>
            <Rate fiatCurrency={currency} latestPoint={latestPoint} />
            <PercentDiff fiatCurrency={currency} latestPoint={latestPoint} firstPoint={firstPoint} />
            <PriceLabel selectedPeriod={period} />
          </>
        )}
      </View>
      <LineChart
        width={width}
        height={ns(LINE_HEIGHT)}
        color={accentPrimaryLight}
        isStepped={period === ChartPeriod.ONE_HOUR}
        accessibilityLabel={t('accessibility.price_chart')}
      />
      <ChartYLabels
        maxPrice={formatPrice(Math.max(...prices), currency)}
        minPrice={formatPrice(Math.min(...prices), currency)}
      />
      <ChartXLabels currentPeriod={period} width={width} />
    </LineChartProvider>
  );
});

function Fallback({ isError, onRetry }: { isError: boolean; onRetry(): void }) {
  // Only a definite false counts as offline; while the connection state is unknown, the
  // placeholder shows.
  const isOffline = useIsConnected() === false;
  const { width } = useWindowDimensions();
  return (
    <View style={styles.fallback}>
      {isError || isOffline ? (
        <>
          <Text variant="label1">{t('chart.no_internet')}</Text>
          <Spacer y={2} />
          <Text variant="body2" color="textSecondary" textAlign="center">
            {t('chart.check_connection')}
          </Text>
          <Spacer y={16} />
          <Button size="small" color="secondary" title={t('browser.try_again')} onPress={onRetry} />
        </>
      ) : (
        <Skeleton.LineOpacity width={width} height={2} style={styles.placeholder} />
      )}
    </View>
  );
}

/**
 * The block is 68 + 160 + 2 * 30 = 288 high: the header, its margin of 30, the line, and another
 * 30 beneath it.
 */
const styles = Steezy.create(({ colors }) => ({
  chart: { paddingBottom: 24.5, borderBottomWidth: 0.5, borderColor: colors.separatorCommon },
  // As high with the line as without, so that the history doesn't jump.
  block: { height: HEADER_HEIGHT + LINE_HEIGHT + 2 * LINE_INSET },
  header: { height: HEADER_HEIGHT, marginBottom: LINE_INSET, paddingHorizontal: 28 },
  placeholder: { backgroundColor: colors.textTertiary },
  fallback: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
}));
