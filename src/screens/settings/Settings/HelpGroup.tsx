/*
 * Renders the rows for help, news, rating, account deletion and legal texts. Most addresses come
 * from the configuration and are looked up when a row is pressed, so a value that arrives after
 * loading is still used. Support, contact and deletion appear only if `offered` allows them.
 */
import { getLocale, t } from '@/i18n/translator';
import { openLegalDocuments } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { getNewsUrl } from '@/shared/outside-links/getNewsUrl';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { isIOS } from '@/utils/appearance/scaling';
import { APPLE_STORE_ID, GOOGLE_PACKAGE_NAME } from '@/utils/release';
import { config } from '@/wallet/config/config';
import type { OfferedRows } from './getOfferedRows';
import { Group, Row } from './rows';

/**
 * Chosen once when the module loads, since the platform can't change while the app runs.
 */
const STORE_PAGE = isIOS
  ? `https://apps.apple.com/app/id${APPLE_STORE_ID}?action=write-review`
  : `https://play.google.com/store/apps/details?id=${GOOGLE_PACKAGE_NAME}`;

/**
 * An absent or empty address makes the press do nothing.
 */
function openLink(url: string | undefined) {
  if (url) void openOutsideLink(url);
}

/**
 * Only the `ru` locale has its own page; all others share the general one.
 */
const openFaq = () => openLink(config.get(getLocale() === 'ru' ? 'faqUrlRu' : 'faqUrl'));
const openSupport = () => openLink(config.get('directSupportUrl'));
const openNews = () => openLink(getNewsUrl());
const writeToSupport = () => openLink(config.get('supportLink'));
/**
 * Needs no check for a missing address, as the constant is always a full one.
 */
const openStorePage = () => openOutsideLink(STORE_PAGE);

export function HelpGroup({ offered }: { offered: OfferedRows }) {
  const nav = useNavigation();
  // Deletion shares its modal with signing out; `isDelete` tells the two apart.
  const deleteAccount = () => nav.openModal('/logout-warning', { isDelete: true });

  return (
    <Group>
      <Row title={t('settings_faq')} icon="ic-question-28" onPress={openFaq} />
      {offered.support && (
        <Row title={t('settings_support')} icon="ic-message-bubble-28" onPress={openSupport} />
      )}
      <Row title={t('settings_news')} icon="ic-telegram-28" onPress={openNews} />
      {offered.contact && (
        <Row title={t('settings_contact_support')} icon="ic-envelope-28" onPress={writeToSupport} />
      )}
      <Row title={t('settings_rate')} icon="ic-star-28" onPress={openStorePage} />
      {offered.deleteAccount && (
        <Row title={t('settings_delete_account')} icon="ic-trash-bin-28" onPress={deleteAccount} />
      )}
      <Row title={t('settings_legal_documents')} icon="ic-doc-28" onPress={openLegalDocuments} />
    </Group>
  );
}
