/*
 * Provides the Indonesian text for buying and selling TON through outside providers, including the
 * country picker and the warning before an outside app opens.
 */
import type { exchange as english } from '../en/exchange';
import type { Translation } from '../Translation';

/**
 * The inner exchange key holds just the two error messages. It survives the spread in the index as
 * a group of its own, so its entries are reached as exchange.not_exists, not as not_exists.
 */
export const exchange: Translation<typeof english> = {
  all_regions: 'Semua Wilayah',
  choose_country: {
    auto: 'Otomatis',
    cancel: 'Batal',
    empty_placeholder: 'Pencarian Anda tidak menemukan hasil',
    search: 'Cari',
    title: 'Pilih negara Anda',
  },
  exchange: {
    not_exists: 'ID penyedia tidak valid',
    not_on_testnet: 'TON tidak bisa dibeli di testnet',
  },
  exchange_method_dont_show_again: 'Jangan tampilkan lagi',
  exchange_method_open_warning: 'Anda membuka aplikasi luar yang tidak dioperasikan oleh Verdane.',
  exchange_modal: {
    buy: 'Beli',
    hide: 'Sembunyikan',
    sell: 'Jual',
    show_all: 'Tampilkan semua',
  },
  exchange_other_ways: 'Cara lain membeli atau menjual TON',
  exchange_telegram_bot: 'BOT TELEGRAM',
  exchange_title: 'Beli TON',
  nokyc: 'tanpa KYC',
  region_nokyc: 'Perairan Netral',
};
