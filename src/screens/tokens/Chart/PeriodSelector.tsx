/*
 * Shows the chart's periods as a row of tabs and reports the one that is pressed. It keeps no
 * state: the selected period comes in as a prop and changes only when the parent passes another.
 */
import { ns, Steezy, TouchableOpacity, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { Text } from '@/legacy-uikit/Text';
import { triggerSelection } from '@/utils/phone/haptics';
import { ChartPeriod } from './chart-data';

/**
 * String enums list their values as declared, from 1Y down to 1H, so the reversal puts the
 * shortest period first. A period added to the enum gets a tab at its declared place, and needs a
 * `chart.periods` text under its value.
 */
const periods = Object.values(ChartPeriod).reverse();

interface PeriodSelectorProps {
  selectedPeriod: ChartPeriod;
  /**
   * Takes away tabs and nothing more; the selected period isn't changed here.
   */
  excludedPeriods?: readonly ChartPeriod[];
  disabled: boolean;
  onSelect(period: ChartPeriod): void;
}

export const PeriodSelector = memo(function PeriodSelector(props: PeriodSelectorProps) {
  const { selectedPeriod, excludedPeriods = [], disabled, onSelect } = props;
  return (
    <View role="tablist" style={styles.row}>
      {periods
        .filter((period) => !excludedPeriods.includes(period))
        .map((period) => (
          <Period
            key={period}
            label={t(`chart.periods.${period}`)}
            selected={period === selectedPeriod}
            disabled={disabled}
            onSelect={() => onSelect(period)}
          />
        ))}
    </View>
  );
});

interface PeriodProps {
  label: string;
  selected: boolean;
  disabled: boolean;
  onSelect(): void;
}

function Period({ label, selected, disabled, onSelect }: PeriodProps) {
  // The selected tab is disabled as well, so neither the haptic tick nor the callback fires for a
  // choice that changes nothing.
  const select = () => {
    triggerSelection();
    onSelect();
  };
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      aria-selected={selected}
      disabled={disabled || selected}
      onPress={select}
      style={[styles.pill, selected && styles.selected]}
    >
      <Text variant="label2">{label}</Text>
    </TouchableOpacity>
  );
}

const styles = Steezy.create(({ colors }) => ({
  row: { flexDirection: 'row', marginTop: 24, paddingHorizontal: 27 },
  pill: { flex: 1, alignItems: 'center', paddingVertical: 7.5, borderRadius: ns(18) },
  selected: { backgroundColor: colors.buttonSecondaryBackground },
}));
