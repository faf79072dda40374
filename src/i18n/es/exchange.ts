import type { exchange as english } from '../en/exchange';
import type { Translation } from '../Translation';

export const exchange: Translation<typeof english> = {
  all_regions: 'Todas las regiones',
  choose_country: {
    auto: 'Automático',
    cancel: 'Cancelar',
    empty_placeholder: 'La búsqueda no ha dado resultados',
    search: 'Buscar',
    title: 'Elige tu país',
  },
  exchange: {
    not_exists: 'ID de proveedor no válido',
    not_on_testnet: 'En testnet no se puede comprar TON',
  },
  exchange_method_dont_show_again: 'No volver a mostrar',
  exchange_method_open_warning: 'Vas a abrir una aplicación externa que Verdane no gestiona.',
  exchange_modal: {
    buy: 'Comprar',
    hide: 'Ocultar',
    sell: 'Vender',
    show_all: 'Mostrar todo',
  },
  exchange_other_ways: 'Otras formas de comprar o vender TON',
  exchange_telegram_bot: 'BOT DE TELEGRAM',
  exchange_title: 'Comprar TON',
  nokyc: 'sin KYC',
  region_nokyc: 'Aguas neutrales',
};
