/*
 * Draws one choice of country as a radio row: flag, title, an optional grey label and a tick when
 * selected. The automatic entry swaps its texts, with a fixed word as the title and the country's
 * name as the label.
 */
import { Icon, List, SText, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { AUTO_COUNTRY, NO_KYC } from '@/shared/exchange/fiat-methods';
import { isAndroid } from '@/utils/appearance/scaling';
import type { CountryEntry } from './countries';

interface CountryRowProps {
  entry: CountryEntry;
  isSelected: boolean;
  onPress(): void;
}

/**
 * An ordinary country has no label. The automatic entry's name is empty when the phone's region
 * isn't in the list, and the empty string then hides the label too.
 */
function getLabel({ code, name }: CountryEntry) {
  if (code === AUTO_COUNTRY) return name;
  return code === NO_KYC ? t('nokyc') : undefined;
}

export function CountryRow({ entry, isSelected, onPress }: CountryRowProps) {
  const label = getLabel(entry);
  return (
    <List.Item
      role="radio"
      checked={isSelected}
      leftContent={
        <View style={styles.flagBox}>
          <SText style={styles.flag}>{entry.flag}</SText>
        </View>
      }
      title={
        <View style={styles.title}>
          <SText type="label1">{entry.code === AUTO_COUNTRY ? t('choose_country.auto') : entry.name}</SText>
          {!!label && (
            <SText color="textTertiary" numberOfLines={1} style={styles.label}>
              {label}
            </SText>
          )}
        </View>
      }
      rightContent={isSelected && <Icon name="ic-donemark-thin-28" color="accentBlue" />}
      onPress={onPress}
    />
  );
}

/**
 * The line height equals the box's 28 on both platforms, so the smaller Android glyph leaves the
 * row's height alone.
 */
const styles = Steezy.create({
  flagBox: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  flag: { fontSize: isAndroid ? 22 : 28, lineHeight: 28 },
  title: { flexDirection: 'row', gap: 8 },
  label: { flexShrink: 1 },
});
