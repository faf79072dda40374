/*
 * Ukrainian texts for TON domains: linking them to an address, replacing that address, and
 * renewing them before they expire, one by one or all together.
 */
import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

/**
 * Three entries have plural forms, and the test expects exactly these. `dns_alert_expiring_one` is
 * not among them: its ending is part of the key, and the text is a single string although it takes
 * a count. The same goes for `renew_progress_of`, which gives "2 з 5" for 2 and 5. With a count of
 * 1, `dns_renew_valid_caption` says "Закінчується через 1 день".
 */
export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: 'Продовжити всі домени',
  dns_address_linked: "Адресу прив'язано",
  dns_address_unlinked: "Адресу відв'язано",
  dns_addresses: {
    one: '%{count} адреса',
    few: '%{count} адреси',
    many: '%{count} адреси',
    other: '%{count} адрес',
  },
  dns_alert_expiring_many: {
    one: 'У вас є %{count} домен, термін дії якого спливає. Продовжте його до %{untilDate}.',
    few: 'У вас є %{count} домени, термін дії яких спливає. Продовжте всі до %{untilDate}.',
    many: 'У вас є %{count} доменів, термін дії яких спливає. Продовжте всі до %{untilDate}.',
    other: 'У вас є %{count} доменів, термін дії яких спливає. Продовжте всі до %{untilDate}.',
  },
  dns_alert_expiring_one: 'Термін дії %{domain} спливає через %{count} днів. Продовжте його до %{untilDate}.',
  dns_current_address: 'Поточна адреса',
  dns_expiration_date: 'Дата закінчення',
  dns_link_title: "Прив'язати домен",
  dns_on_sale_text: 'Домен виставлено на продаж. Щоб переказати його, спершу зніміть його з маркетплейсу.',
  dns_renew_all_until_btn: 'Продовжити всі до %{untilDate}',
  dns_renew_in_progress_btn: 'Виконується поновлення домену...',
  dns_renew_toast_success: 'Домен продовжено',
  dns_renew_until_btn: 'Продовжити до %{untilDate}',
  dns_renew_valid_caption: {
    one: 'Закінчується через %{count} день',
    few: 'Закінчується через %{count} дні',
    many: 'Закінчується через %{count} днів',
    other: 'Закінчується через %{count} днів',
  },
  dns_replace_button: 'Замінити',
  dns_replace_description: "Додайте адресу гаманця, до якої буде прив'язано домен {{domain}}.",
  dns_replace_save: 'Зберегти',
  dns_unlink_title: "Відв'язати домен",
  dns_wallet_address: 'Адреса гаманця',
  domains_renewed: 'Домени продовжено',
  expiring_domains: 'Термін дії спливає',
  renew_in_progress: 'Виконується\u00a0продовження…',
  renew_progress_of: '%{current} з %{count}',
};
