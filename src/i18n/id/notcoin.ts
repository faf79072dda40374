/*
 * Gives the Indonesian wording for swapping NOT vouchers for Notcoin, including the wait before
 * swapping opens, which has one sentence per time unit.
 */
import type { notcoin as english } from '../en/notcoin';
import type { Translation } from '../Translation';

/**
 * In exchange, the newline forces a second line and the non-breaking spaces keep that line whole.
 * The text exchange_all repeats all with a newline added, so the two change together. The limit of
 * 4 in count_max is fixed text, not a placeholder.
 */
export const notcoin: Translation<typeof english> = {
  notcoin: {
    all: 'Tukar semua di Verdane Pro',
    burn_not_available: {
      hours: 'Penukaran akan tersedia dalam %{count} jam',
      minutes: 'Penukaran akan tersedia dalam %{count} menit',
      seconds: 'Penukaran akan tersedia dalam %{count} detik',
    },
    count: 'Voucher',
    count_max: 'Maksimum 4 per penukaran',
    exchange: 'Tukar\nvoucher\u00a0ke\u00a0NOT',
    exchange_all: 'Tukar semua di\nVerdane Pro',
    exchange_subtitle: 'Voucher dibakar, dan Anda menerima Notcoin sebagai gantinya.',
    exchange_title: 'Tukar voucher ke NOT',
    exchange_to_not: 'Tukar ke NOT',
    name: 'Notcoin',
    not_vouchers: 'Voucher NOT',
    open: 'Buka',
    slogan: 'Ketuk koin di Telegram',
    total_amount: 'Anda menerima',
  },
};
