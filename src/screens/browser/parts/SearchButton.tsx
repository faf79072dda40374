/*
 * Draws a bar with a touchable row that is styled as a search field but takes no typing; a press
 * opens the search screen with no initial query.
 */
import { Icon, Steezy, Text, TouchableOpacity, useBottomTabBarHeight, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openDAppsSearch } from '@/navigation/routes/open';

/** Looks like a field, and opens the search. Stands between a screen's content and the tab bar. */
export function SearchButton() {
  // The bar's background reaches down behind the tab bar, and the padding keeps the field 16 above
  // it: a tab bar of 80 gives 96.
  const paddingBottom = useBottomTabBarHeight() + 16;
  return (
    <View style={[styles.bar, { paddingBottom }]}>
      <TouchableOpacity accessibilityRole="button" style={styles.field} onPress={() => openDAppsSearch()}>
        <Icon name="ic-magnifying-glass-16" color="iconSecondary" />
        <Text color="textSecondary">{t('browser.search_label')}</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  bar: { paddingTop: 16, paddingHorizontal: 16, backgroundColor: colors.backgroundPageAlternate },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 48,
    paddingHorizontal: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.fieldBackground,
  },
}));
