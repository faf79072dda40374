/*
 * Supplies the Russian wording for linking a domain to a wallet address and for renewing domains
 * before their lease ends. Renewal texts cover one domain or several, from the expiry warning
 * through progress to the success message. Counted phrases are stored as whole sentences per
 * plural form, because the noun ending changes with the number.
 */
import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: 'Продлить все домены',
  dns_address_linked: 'Адрес привязан',
  dns_address_unlinked: 'Адрес отвязан',
  dns_addresses: {
    one: '%{count} адрес',
    few: '%{count} адреса',
    many: '%{count} адресов',
    other: '%{count} адресов',
  },
  dns_alert_expiring_many: {
    one: 'У вас есть %{count} домен с\u00a0истекающим сроком аренды. Продлите\u00a0все до %{untilDate}.',
    few: 'У вас есть %{count} домена с\u00a0истекающим сроком аренды. Продлите\u00a0все до %{untilDate}.',
    many: 'У вас есть %{count} доменов с\u00a0истекающим сроком аренды. Продлите\u00a0все до %{untilDate}.',
    other: 'У вас есть %{count} доменов с\u00a0истекающим сроком аренды. Продлите\u00a0все до %{untilDate}.',
  },
  dns_alert_expiring_one: {
    one: '%{domain} истекает через\u00a0%{count}\u00a0день. Продлите\u00a0до %{untilDate}.',
    few: '%{domain} истекает через\u00a0%{count}\u00a0дня. Продлите\u00a0до %{untilDate}.',
    many: '%{domain} истекает через\u00a0%{count}\u00a0дней. Продлите\u00a0до %{untilDate}.',
    other: '%{domain} истекает через\u00a0%{count}\u00a0дней. Продлите\u00a0до %{untilDate}.',
  },
  dns_current_address: 'Текущий адрес',
  dns_expiration_date: 'Действует до',
  dns_link_title: 'Привязать домен',
  dns_on_sale_text:
    'Домен выставлен на\u00a0продажу. Чтобы\u00a0перевести его, сначала снимите его с\u00a0продажи.',
  dns_renew_all_until_btn: 'Продлить\u00a0все до %{untilDate}',
  dns_renew_in_progress_btn: 'Выполняется продление домена…',
  dns_renew_toast_success: 'Домен продлён',
  dns_renew_until_btn: 'Продлить до %{untilDate}',
  dns_renew_valid_caption: {
    one: 'Истекает через %{count} день',
    few: 'Истекает через %{count} дня',
    many: 'Истекает через %{count} дней',
    other: 'Истекает через %{count} дней',
  },
  dns_replace_button: 'Заменить',
  dns_replace_description: 'Укажите адрес кошелька, к\u00a0которому будет привязан домен {{domain}}.',
  dns_replace_save: 'Сохранить',
  dns_unlink_title: 'Отвязать домен',
  dns_wallet_address: 'Адрес кошелька',
  domains_renewed: 'Домены продлены',
  expiring_domains: 'Истекающие домены',
  renew_in_progress: 'Продление…',
  renew_progress_of: '%{current} из %{count}',
};
