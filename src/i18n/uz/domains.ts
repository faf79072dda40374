import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: 'Barcha domenlarni yangilash',
  dns_address_linked: "Manzil bog'landi",
  dns_address_unlinked: 'Manzil uzildi',
  dns_addresses: {
    one: '%{count} manzil',
    few: '%{count} manzillar',
    many: '%{count} manzillar',
    other: '%{count} manzillar',
  },
  dns_alert_expiring_many: {
    one: 'Sizda muddati tugayotgan %{count} ta domen mavjud. Uni %{untilDate} sanasigacha yangilang.',
    few: 'Sizda muddati tugayotgan %{count} ta domen mavjud. Ularning barchasini %{untilDate} sanasigacha yangilang.',
    many: 'Sizda muddati tugayotgan %{count} ta domen mavjud. Ularning barchasini %{untilDate} sanasigacha yangilang.',
    other:
      'Sizda muddati tugayotgan %{count} ta domen mavjud. Ularning barchasini %{untilDate} sanasigacha yangilang.',
  },
  dns_alert_expiring_one: '%{domain} muddati %{count} kunda tugaydi. Uni %{untilDate} gacha yangilang.',
  dns_current_address: 'Joriy manzil',
  dns_expiration_date: 'Tugash sanasi',
  dns_link_title: "Domenni bog'lash",
  dns_on_sale_text: "Domen sotuvda. Uni o'tkazish uchun avval savdo maydonidan oling.",
  dns_renew_all_until_btn: 'Hammasini %{untilDate} gacha yangilash',
  dns_renew_in_progress_btn: 'Domen yangilanmoqda…',
  dns_renew_toast_success: 'Domen yangilandi',
  dns_renew_until_btn: '%{untilDate} gacha yangilash',
  dns_renew_valid_caption: {
    one: '%{count} kun ichida tugaydi',
    few: 'Muddati %{count} kundan keyin tugaydi',
    many: 'Muddati %{count} kundan keyin tugaydi',
    other: 'Muddati %{count} kundan keyin tugaydi',
  },
  dns_replace_button: 'Almashtirish',
  dns_replace_description: "{{domain}} domeni bog'lanadigan hamyon manzilini kiriting.",
  dns_replace_save: 'Saqlash',
  dns_unlink_title: 'Domenni uzish',
  dns_wallet_address: 'Hamyon manzili',
  domains_renewed: 'Domenlar yangilandi',
  expiring_domains: 'Muddati tugayotgan domenlar',
  renew_in_progress: 'Yangilanmoqda…',
  renew_progress_of: '%{current} / %{count}',
};
