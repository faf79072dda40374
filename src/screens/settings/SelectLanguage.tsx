/*
 * Offers the system's language and each supported one, stores the choice and restarts the app. If
 * either step fails, the earlier choice is put back and a toast tells of it.
 */
import { List, Screen } from '@verdane/uikit';
import { detectLocale, nativeLocaleNames, SupportedLocales } from '@/i18n/locales';
import { t } from '@/i18n/translator';
import { useSelectedLanguageStore } from '@/i18n/useSelectedLanguageStore';
import { restartApp } from '@/platform/system/restart';
import { Toast } from '@/store/toast';
import { ChoiceRow } from './ChoiceRow';

const choices = ['system', ...SupportedLocales] as const;

/** A language takes effect by a restart. */
export function SelectLanguage() {
  const { selectedLanguage, actions } = useSelectedLanguageStore();

  async function choose(language: string) {
    try {
      // Awaited first, so that the restart begins only once the setter has finished.
      await actions.setSelectedLanguage(language);
      await restartApp();
    } catch {
      // `selectedLanguage` is still the value from the render that was pressed, so it is the
      // earlier choice. A failure to restore it is swallowed, and the toast appears regardless.
      actions.setSelectedLanguage(selectedLanguage).catch(() => {});
      Toast.fail(t('error_occurred'));
    }
  }

  // The `system` row's subtitle names the language detected on the device, with English as the
  // fallback.
  return (
    <Screen>
      <Screen.Header title={t('language.title')} />
      <Screen.ScrollView withBottomInset>
        <List>
          {choices.map((choice) => (
            <ChoiceRow
              key={choice}
              title={t(`language.languagesList.${choice}`)}
              subtitle={
                nativeLocaleNames[choice === 'system' ? detectLocale(SupportedLocales, 'en') : choice]
              }
              checked={choice === selectedLanguage}
              onPress={() => choose(choice)}
            />
          ))}
        </List>
      </Screen.ScrollView>
    </Screen>
  );
}
