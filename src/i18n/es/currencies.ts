import type { currencies as english } from '../en/currencies';
import type { Translation } from '../Translation';

export const currencies: Translation<typeof english> = {
  choose_currency: {
    currencies: {
      AED: 'Dírham emiratí',
      BDT: 'Taka bangladesí',
      BRL: 'Real brasileño',
      BYN: 'Rublo bielorruso',
      CAD: 'Dólar canadiense',
      CHF: 'Franco suizo',
      CNY: 'Yuan chino',
      EUR: 'Euro',
      GBP: 'Libra esterlina',
      GEL: 'Lari georgiano',
      IDR: 'Rupia indonesia',
      ILS: 'Séquel israelí',
      INR: 'Rupia india',
      JPY: 'Yen japonés',
      KRW: 'Won surcoreano',
      KZT: 'Tenge kazajo',
      NGN: 'Naira nigeriana',
      RUB: 'Rublo ruso',
      THB: 'Baht tailandés',
      TON: 'Toncoin',
      TRY: 'Lira turca',
      UAH: 'Grivna ucraniana',
      USD: 'Dólar estadounidense',
      UZS: 'Som uzbeko',
      VND: 'Dong vietnamita',
    },
    header_title: 'Moneda principal',
  },
};
