/*
 * Shows the wallet's total in one of three forms: stars while amounts are hidden, a placeholder
 * while the total is unknown, or the printed amount. The amount and the stars share one toggle in
 * the privacy store, so a tap on either swaps it for the other. The danger level colours the
 * amount and adds an icon that leads to the backup screen.
 */
import {
  Haptics,
  Icon,
  Pressable,
  Steezy,
  Text,
  type ThemeColor,
  TouchableOpacity,
  useTheme,
  View,
} from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { PendingText } from '@/shared/components/PendingText';
import { useAreAmountsHidden } from '@/shared/privacy/AlwaysShowAmounts';
import { STARS } from '@/shared/privacy/useHideableFormatter';
import { usePrivacyStore } from '@/store/privacy';
import type { PrintedAmount } from '@/utils/amounts/amount';
import { DangerLevel } from '@/wallet/hooks/useDangerLevel';
import { BatteryIcon } from './BatteryIcon';

interface ShowBalanceProps {
  /** Absent until it is known. */
  amount?: PrintedAmount;
  /**
   * Sets the colour of the amount and, through it, whether the warning icon appears.
   */
  dangerLevel: DangerLevel;
  isWatchOnly: boolean;
}

/**
 * Levels left out here give undefined, which means both the default text colour and no warning
 * icon.
 */
const dangerColors: Partial<Record<DangerLevel, ThemeColor>> = {
  [DangerLevel.Medium]: 'accentOrange',
  [DangerLevel.High]: 'accentRed',
};

const FULL_FONT_SIZE = 44;
/**
 * Up to 11 characters keep the full 44 points. Beyond that the size falls in proportion to the
 * length: 16 characters give 44 * 11 / 16 = 30.25, and 22 give 22.
 */
const CHARACTERS_AT_FULL_SIZE = 11;

/** A long total shrinks, since it must never be cut. */
const fitFontSize = (text: string) => FULL_FONT_SIZE * Math.min(1, CHARACTERS_AT_FULL_SIZE / text.length);

/**
 * Reads the store at the time of the tap and needs no hook, so `Amount` and `Stars` can share it.
 */
function toggleAmounts() {
  usePrivacyStore.getState().actions.toggleHiddenAmounts();
  Haptics.impactHeavy();
}

/** The wallet's total. A tap on it hides or shows all amounts of the app. */
export function ShowBalance({ amount, dangerLevel, isWatchOnly }: ShowBalanceProps) {
  const isHidden = useAreAmountsHidden();
  const nav = useNavigation();
  const color = dangerColors[dangerLevel];

  // Hidden wins over unknown: stars show even before there is an amount. `Amount` is then not
  // mounted at all, which also keeps its accessibility label, where the figure is spelled out, off
  // the screen. The warning icon stays visible in both cases.
  return (
    <View style={styles.row}>
      {isHidden ? <Stars /> : <Amount amount={amount} color={color} />}
      {!isWatchOnly && <BatteryIcon />}
      {color && (
        <TouchableOpacity
          accessibilityLabel={t('accessibility.backup_missing')}
          hitSlop={8}
          onPress={() => nav.navigate('Backup')}
        >
          <Icon name="ic-information-circle-24" color={color} />
        </TouchableOpacity>
      )}
    </View>
  );
}

function Amount({ amount, color }: { amount?: PrintedAmount; color?: ThemeColor }) {
  // The placeholder is not touchable, so amounts cannot be hidden from here until the total has
  // arrived.
  if (!amount) return <PendingText type="num3" width={160} />;
  return (
    <TouchableOpacity
      accessibilityLabel={t('accessibility.hide_amounts', { amount })}
      onPress={toggleAmounts}
    >
      <Text type="num3" color={color} fontSize={fitFontSize(amount)}>
        {amount}
      </Text>
    </TouchableOpacity>
  );
}

function Stars() {
  const { buttonSecondaryBackground, backgroundHighlighted } = useTheme();
  return (
    <Pressable
      accessibilityLabel={t('accessibility.show_amounts')}
      backgroundColor={buttonSecondaryBackground}
      underlayColor={backgroundHighlighted}
      onPress={toggleAmounts}
      style={styles.pill}
    >
      <Text type="num2" style={styles.stars.static}>
        {STARS}
      </Text>
    </Pressable>
  );
}

/**
 * The row's fixed height of 56 holds both the 40 point pill and the text, so toggling does not
 * shift what is below.
 */
const styles = Steezy.create({
  row: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 8 },
  pill: { height: 40, paddingHorizontal: 16, borderRadius: 20, justifyContent: 'center' },
  // An asterisk stands at the top of its line.
  stars: { top: 6 },
});
