/*
 * Supplies the Spanish texts for swapping vouchers for NOT, as one typed object with no logic.
 */
import type { notcoin as english } from '../en/notcoin';
import type { Translation } from '../Translation';

export const notcoin: Translation<typeof english> = {
  notcoin: {
    all: 'Intercambiar todo en Verdane Pro',
    burn_not_available: {
      hours: 'El intercambio estará disponible en %{count} horas',
      minutes: 'El intercambio estará disponible en %{count} minutos',
      seconds: 'El intercambio estará disponible en %{count} segundos',
    },
    count: 'Vales',
    count_max: 'Máximo 4 por intercambio',
    exchange: 'Cambiar\nvales\u00a0por\u00a0NOT',
    exchange_all: 'Intercambiar todo en\nVerdane Pro',
    exchange_subtitle: 'Los vales se queman y recibes Notcoin a cambio.',
    exchange_title: 'Cambiar vales por NOT',
    exchange_to_not: 'Cambiar por NOT',
    name: 'Notcoin',
    not_vouchers: 'Vales de NOT',
    open: 'Abrir',
    slogan: 'Toca la moneda en Telegram',
    total_amount: 'Recibes',
  },
};
