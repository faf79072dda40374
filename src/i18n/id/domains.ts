/*
 * Holds the Indonesian wording for linking a domain to a wallet address and for renewing domains
 * that are about to expire. The English section is imported as a type, so it shapes this object at
 * compile time and adds nothing at run time. The index then spreads the entries into the top level
 * of the Indonesian table, where their prefixed names keep them apart from other sections.
 */
import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

/**
 * The count placeholder changes meaning between the two expiry alerts: in dns_alert_expiring_many
 * it is the number of domains, in dns_alert_expiring_one the number of days left. Indonesian nouns
 * do not inflect after a number, so dns_addresses repeats one text in its four plural forms. With
 * current 3 and count 7, renew_progress_of reads "3 dari 7".
 */
export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: 'Perpanjang semua domain',
  dns_address_linked: 'Alamat ditautkan',
  dns_address_unlinked: 'Tautan alamat dilepas',
  dns_addresses: {
    one: '%{count} alamat',
    few: '%{count} alamat',
    many: '%{count} alamat',
    other: '%{count} alamat',
  },
  dns_alert_expiring_many: {
    one: 'Anda memiliki %{count} domain yang akan kedaluwarsa. Perpanjang\u00a0semua hingga %{untilDate}.',
    few: 'Anda memiliki %{count} domain yang akan kedaluwarsa. Perpanjang\u00a0semua hingga %{untilDate}.',
    many: 'Anda memiliki %{count} domain yang akan kedaluwarsa. Perpanjang\u00a0semua hingga %{untilDate}.',
    other: 'Anda memiliki %{count} domain yang akan kedaluwarsa. Perpanjang\u00a0semua hingga %{untilDate}.',
  },
  dns_alert_expiring_one: '%{domain} berakhir dalam %{count} hari. Perpanjang hingga %{untilDate}.',
  dns_current_address: 'Alamat saat ini',
  dns_expiration_date: 'Tanggal kedaluwarsa',
  dns_link_title: 'Tautkan domain',
  dns_on_sale_text: 'Domain ini sedang dijual. Untuk mentransfernya, tarik dahulu dari pasar.',
  dns_renew_all_until_btn: 'Perpanjang semua hingga %{untilDate}',
  dns_renew_in_progress_btn: 'Memperpanjang domain…',
  dns_renew_toast_success: 'Domain diperpanjang',
  dns_renew_until_btn: 'Perpanjang hingga %{untilDate}',
  dns_renew_valid_caption: {
    one: 'Berakhir dalam %{count} hari',
    few: 'Akan berakhir dalam %{count} hari',
    many: 'Akan berakhir dalam %{count} hari',
    other: 'Akan berakhir dalam %{count} hari',
  },
  dns_replace_button: 'Ganti',
  dns_replace_description: 'Tambahkan alamat dompet yang akan ditautkan dengan domain {{domain}}.',
  dns_replace_save: 'Simpan',
  dns_unlink_title: 'Lepas tautan domain',
  dns_wallet_address: 'Alamat dompet',
  domains_renewed: 'Domain diperpanjang',
  expiring_domains: 'Domain yang akan berakhir',
  renew_in_progress: 'Memperpanjang…',
  renew_progress_of: '%{current} dari %{count}',
};
