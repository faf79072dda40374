/*
 * Lists the legal texts: terms and privacy open as web pages in the in-app browser, while the font
 * license has a screen of its own.
 */
import { List, Screen, Spacer, Steezy, Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openDAppBrowser, openFontLicense } from '@/navigation/routes/open';
import { config } from '@/wallet/config/config';

/**
 * The name is the path itself, so `terms` opens `/terms` under the configured site. The
 * configuration is read on each press, not when the module loads.
 */
const openPage = (name: 'terms' | 'privacy') => openDAppBrowser(`${config.get('websiteUrl')}/${name}`);

export function LegalDocuments() {
  return (
    <Screen>
      <Screen.Header title={t('legal_header_title')} />
      <Screen.ScrollView withBottomInset>
        <List>
          <List.Item title={t('legal_terms')} chevron onPress={() => openPage('terms')} />
          <List.Item title={t('legal_privacy')} chevron onPress={() => openPage('privacy')} />
        </List>
        <Text type="h3" role="heading" style={styles.heading.static}>
          {t('legal_licenses_title')}
        </Text>
        <Spacer y={14} />
        <List>
          <List.Item title={t('legal_font_license')} chevron onPress={openFontLicense} />
        </List>
      </Screen.ScrollView>
    </Screen>
  );
}

const styles = Steezy.create({ heading: { marginHorizontal: 16 } });
