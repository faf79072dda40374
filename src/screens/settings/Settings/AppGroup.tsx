/*
 * Renders the settings that concern the app as a whole: security, theme, search engine, language
 * and the note on addresses. Theme and search engine are read from their stores and written back
 * through the stores' own actions, so nothing is held here. Which optional rows appear is decided
 * by the caller through `offered`.
 */
import { nativeLocaleNames, SupportedLocales } from '@/i18n/locales';
import { getLocale, t } from '@/i18n/translator';
import { openSecurity, openSelectLanguage } from '@/navigation/routes/open';
import { alerts } from '@/platform/system/alerts';
import { openSystemSettings } from '@/shared/outside-links/outside-links';
import { ThemeOptions, useAppThemeStore } from '@/store/app-theme';
import { SearchEngine, useBrowserStore } from '@/store/browser';
import { isIOS } from '@/utils/appearance/scaling';
import type { OfferedRows } from './getOfferedRows';
import { Group, Row, SelectRow } from './rows';

/** iOS keeps each app's language in its own settings. */
function referToSystemSettings() {
  // The alert has no message, only a title. Cancelling does nothing, and the other button leaves
  // for the system settings.
  alerts.show(t('language.language_alert.title'), undefined, [
    { text: t('language.language_alert.cancel'), style: 'cancel' },
    { text: t('language.language_alert.open'), onPress: openSystemSettings },
  ]);
}

export function AppGroup({ offered }: { offered: OfferedRows }) {
  const theme = useAppThemeStore();
  const browser = useBrowserStore();
  // The translator's locale may be a tag outside the supported list. Searching the list narrows it
  // to a key of `nativeLocaleNames`, with English when nothing matches.
  const locale = SupportedLocales.find((tag) => tag === getLocale()) ?? 'en';

  // Theme names are translated through `getLabel`, while search engines are given no label
  // function. The language row picks its handler by platform, as only iOS refers to the system
  // settings.
  return (
    <Group>
      {offered.security && <Row title={t('settings_security')} icon="ic-lock-28" onPress={openSecurity} />}
      <SelectRow
        title={t('settings_theme')}
        items={Object.values(ThemeOptions)}
        selected={theme.selectedTheme}
        getLabel={(name) => t(`settings_theme_names.${name}`)}
        onChange={theme.actions.setSelectedTheme}
      />
      <SelectRow
        title={t('settings_search_engine')}
        items={Object.values(SearchEngine)}
        selected={browser.searchEngine}
        onChange={browser.actions.setSearchEngine}
      />
      <Row
        title={t('language.title')}
        value={nativeLocaleNames[locale]}
        onPress={isIOS ? referToSystemSettings : openSelectLanguage}
      />
      {offered.addressUpdate && (
        <Row title={t('address_update.title')} value="EQ » UQ" navigate="AddressUpdateInfo" />
      )}
    </Group>
  );
}
