/*
 * Turkish wording for turning NOT vouchers into Notcoin, including the wait before the exchange
 * opens.
 */
import type { notcoin as english } from '../en/notcoin';
import type { Translation } from '../Translation';

export const notcoin: Translation<typeof english> = {
  notcoin: {
    all: "Hepsini Verdane Pro'da değiştir",
    burn_not_available: {
      hours: 'Değişim %{count} saat içinde kullanılabilir olacak',
      minutes: 'Takas %{count} dakika içinde kullanılabilir olacak',
      seconds: 'Exchange %{count} saniye içinde kullanılabilir olacak',
    },
    count: 'Hediye çekleri',
    count_max: 'Değişim başına en fazla 4',
    exchange: "Hediye çeklerini\nNOT'a\u00a0dönüştür",
    exchange_all: "Hepsini değiştir\nVerdane Pro'da",
    exchange_subtitle: 'Hediye çekleri yakılır ve karşılığında Notcoin alırsınız.',
    exchange_title: "Hediye çeklerini NOT'a dönüştür",
    exchange_to_not: "NOT'a dönüştür",
    name: 'Notcoin',
    not_vouchers: 'NOT hediye çekleri',
    open: 'Aç',
    slogan: "Telegram'da coine dokunun",
    total_amount: 'Alacağınız',
  },
};
