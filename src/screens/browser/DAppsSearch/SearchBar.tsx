/*
 * Draws the search field and, laid over its left end, an icon that tells whether the text will be
 * taken as an address. It keeps no state: the text comes from the parent, and each edit goes back
 * through `setQuery`.
 */
import { Font, Icon, Steezy, TextInput, useTheme, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { isIOS } from '@/utils/appearance/scaling';
import { isAddress } from './suggest-apps';

interface SearchBarProps {
  query: string;
  setQuery(query: string): void;
  onSubmit(): void;
}

export function SearchBar({ query, setQuery, onSubmit }: SearchBarProps) {
  const { textSecondary, accentBlue } = useTheme();
  return (
    <View style={styles.bar}>
      <TextInput
        autoFocus
        selectTextOnFocus
        value={query}
        onChangeText={setQuery}
        onSubmitEditing={onSubmit}
        submitBehavior="submit"
        placeholder={t('browser.search_label')}
        accessibilityLabel={t('browser.search_label')}
        placeholderTextColor={textSecondary}
        selectionColor={accentBlue}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="go"
        keyboardType={isIOS ? 'web-search' : 'url'}
        style={styles.field}
      />
      <View style={styles.icon}>
        <Icon name={isAddress(query) ? 'ic-globe-16' : 'ic-magnifying-glass-16'} color="iconSecondary" />
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  bar: { padding: 16 },
  field: {
    height: 48,
    paddingLeft: 44,
    paddingRight: 16,
    borderRadius: corners.medium,
    fontSize: 16,
    fontFamily: Font.Regular,
    color: colors.textPrimary,
    backgroundColor: colors.fieldBackground,
  },
  icon: {
    position: 'absolute',
    top: 16,
    bottom: 16,
    left: 32,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
}));
