/*
 * Turkish wording for buying and selling TON: the list of providers, the choice of country, and
 * the notice shown before an external app opens.
 */
import type { exchange as english } from '../en/exchange';
import type { Translation } from '../Translation';

/**
 * The inner `exchange` branch holds the two refusals, while the `exchange_…` keys beside it are
 * separate top-level entries; moving a text between them changes its path.
 */
export const exchange: Translation<typeof english> = {
  all_regions: 'Tüm bölgeler',
  choose_country: {
    auto: 'Otomatik',
    cancel: 'İptal',
    empty_placeholder: 'Aramanız sonuç vermedi',
    search: 'Ara',
    title: 'Ülkenizi seçin',
  },
  exchange: {
    not_exists: 'Geçersiz sağlayıcı kimliği',
    not_on_testnet: "Testnet'te TON satın alınamaz",
  },
  exchange_method_dont_show_again: 'Bir daha gösterme',
  exchange_method_open_warning: 'Verdane tarafından işletilmeyen harici bir uygulama açıyorsunuz.',
  exchange_modal: {
    buy: 'Satın al',
    hide: 'Gizle',
    sell: 'Sat',
    show_all: 'Tümünü göster',
  },
  exchange_other_ways: 'TON almanın veya satmanın diğer yolları',
  exchange_telegram_bot: 'TELEGRAM BOT',
  exchange_title: 'TON satın al',
  nokyc: 'KYC yok',
  region_nokyc: 'Tarafsız sular',
};
