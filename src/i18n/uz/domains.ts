/*
 * Holds the Uzbek texts for TON domains: linking one to an address, replacing or removing that
 * link, and renewing domains before they expire, singly or all together.
 */
import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

/**
 * dns_alert_expiring_many is a plural set where count is the number of domains: count 1 says 'Uni'
 * (it), count 3 says 'Barchasini' (all of them). dns_alert_expiring_one is a separate string, not
 * a form of that set; it names the domain, and its count is the days left, so 5 gives '5 kunda
 * tugaydi'. The word 'gacha' (until) already follows %{untilDate}, so pass the date alone.
 */
export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: 'Barcha domenlarni uzaytirish',
  dns_address_linked: "Manzil bog'landi",
  dns_address_unlinked: 'Manzil ajratildi',
  dns_addresses: {
    one: '%{count} manzil',
    few: '%{count} manzillar',
    many: '%{count} manzillar',
    other: '%{count} manzillar',
  },
  dns_alert_expiring_many: {
    one: 'Sizda muddati tugayotgan %{count} ta domen mavjud. Uni %{untilDate} gacha uzaytiring.',
    few: 'Sizda muddati tugayotgan %{count} ta domen mavjud. Barchasini %{untilDate} gacha uzaytiring.',
    many: 'Sizda muddati tugayotgan %{count} ta domen mavjud. Barchasini %{untilDate} gacha uzaytiring.',
    other: 'Sizda muddati tugayotgan %{count} ta domen mavjud. Barchasini %{untilDate} gacha uzaytiring.',
  },
  dns_alert_expiring_one: '%{domain} muddati %{count} kunda tugaydi. Uni %{untilDate} gacha uzaytiring.',
  dns_current_address: 'Joriy manzil',
  dns_expiration_date: 'Tugash sanasi',
  dns_link_title: "Domenni bog'lash",
  dns_on_sale_text: "Domen sotuvda. Uni o'tkazish uchun avval savdo maydonidan oling.",
  dns_renew_all_until_btn: 'Barini %{untilDate} gacha uzaytirish',
  dns_renew_in_progress_btn: 'Domen uzaytirilmoqda…',
  dns_renew_toast_success: 'Domen uzaytirildi',
  dns_renew_until_btn: '%{untilDate} gacha uzaytirish',
  dns_renew_valid_caption: {
    one: '%{count} kun ichida tugaydi',
    few: 'Muddati %{count} kundan keyin tugaydi',
    many: 'Muddati %{count} kundan keyin tugaydi',
    other: 'Muddati %{count} kundan keyin tugaydi',
  },
  dns_replace_button: 'Almashtirish',
  dns_replace_description: "{{domain}} domeni bog'lanadigan hamyon manzilini kiriting.",
  dns_replace_save: 'Saqlash',
  dns_unlink_title: 'Domenni ajratish',
  dns_wallet_address: 'Hamyon manzili',
  domains_renewed: 'Domenlar uzaytirildi',
  expiring_domains: 'Muddati tugayotgan domenlar',
  renew_in_progress: 'Uzaytirilmoqda…',
  renew_progress_of: '%{current} / %{count}',
};
