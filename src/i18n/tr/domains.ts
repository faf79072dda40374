/*
 * Turkish wording for TON domains: linking an address, replacing it, and renewing one domain or
 * all of them before they expire. Texts that depend on a number are objects with one entry per
 * plural category, the others plain strings.
 */
import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

/**
 * Turkish has only the plural categories "one" and "other"; `few` and `many` repeat `other`, so a
 * change to `other` belongs in all three. The slot %{count} changes meaning: in
 * `dns_alert_expiring_many` it is the number of domains, in `dns_alert_expiring_one` the days
 * left. In `renew_progress_of` it is the total, so current 2 and count 5 give "2 / 5". The case
 * ending after %{untilDate} hangs on the fixed word "tarih", so any date fits.
 */
export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: 'Tüm alan adlarını yenile',
  dns_address_linked: 'Adres bağlandı',
  dns_address_unlinked: 'Adresin bağlantısı kaldırıldı',
  dns_addresses: {
    one: '%{count} adres',
    few: '%{count} adresler',
    many: '%{count} adresler',
    other: '%{count} adresler',
  },
  dns_alert_expiring_many: {
    one: 'Süresi dolmak üzere olan %{count} alan adınız var. Yenilerseniz %{untilDate} tarihine kadar geçerli olur.',
    few: 'Süresi dolmak üzere olan %{count} alan adınız var. Yenilerseniz %{untilDate} tarihine kadar geçerli olur.',
    many: 'Süresi dolmak üzere olan %{count} alan adınız var. Yenilerseniz %{untilDate} tarihine kadar geçerli olur.',
    other:
      'Süresi dolmak üzere olan %{count} alan adınız var. Yenilerseniz %{untilDate} tarihine kadar geçerli olur.',
  },
  dns_alert_expiring_one:
    '%{domain} %{count} gün içinde sona erecek. Yenilerseniz %{untilDate} tarihine kadar geçerli olur.',
  dns_current_address: 'Şu anki adres',
  dns_expiration_date: 'Bitiş tarihi',
  dns_link_title: 'Alan adını bağla',
  dns_on_sale_text: 'Alan adı satışta. Transfer etmek için önce onu pazar yerinden çekin.',
  dns_renew_all_until_btn: 'Tümünü yenile (bitiş: %{untilDate})',
  dns_renew_in_progress_btn: 'Alan adı yenileniyor…',
  dns_renew_toast_success: 'Alan adı yenilendi',
  dns_renew_until_btn: 'Yenile (bitiş: %{untilDate})',
  dns_renew_valid_caption: {
    one: '%{count} gün içinde sona eriyor',
    few: '%{count} gün içinde sona eriyor',
    many: '%{count} gün içinde sona eriyor',
    other: '%{count} gün içinde sona eriyor',
  },
  dns_replace_button: 'Değiştir',
  dns_replace_description: '{{domain}} alan adının bağlanacağı cüzdan adresini ekleyin.',
  dns_replace_save: 'Kaydet',
  dns_unlink_title: 'Alan adının bağlantısını kaldır',
  dns_wallet_address: 'Cüzdan adresi',
  domains_renewed: 'Alan adları yenilendi',
  expiring_domains: 'Süresi dolacak alan adları',
  renew_in_progress: 'Yenileniyor…',
  renew_progress_of: '%{current} / %{count}',
};
