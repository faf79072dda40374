/*
 * Names the currencies offered as the main one for showing values, in Uzbek.
 */
import type { currencies as english } from '../en/currencies';
import type { Translation } from '../Translation';

/**
 * Keys are ISO 4217 codes, plus TON, and serve as lookup ids: 'JPY' gives 'Yaponiya iyenasi'. A
 * currency added to the choice needs its name here under the same code.
 */
export const currencies: Translation<typeof english> = {
  choose_currency: {
    currencies: {
      AED: 'BAA dirhami',
      BDT: 'Bangladesh takasi',
      BRL: 'Braziliya reali',
      BYN: 'Belarus rubli',
      CAD: 'Kanada dollari',
      CHF: 'Shveytsariya franki',
      CNY: 'Xitoy yuani',
      EUR: 'Yevro',
      GBP: 'Britaniya funti',
      GEL: 'Gruziya larisi',
      IDR: 'Indoneziya rupiyasi',
      ILS: 'Isroil shekeli',
      INR: 'Hindiston rupiyasi',
      JPY: 'Yaponiya iyenasi',
      KRW: 'Janubiy Koreya voni',
      KZT: "Qozog'iston tengesi",
      NGN: 'Nigeriya nayrasi',
      RUB: 'Rossiya rubli',
      THB: 'Tailand bati',
      TON: 'Toncoin',
      TRY: 'Turk lirasi',
      UAH: 'Ukraina grivnasi',
      USD: 'AQSH dollari',
      UZS: "O'zbekiston so'mi",
      VND: 'Vyetnam dongi',
    },
    header_title: 'Asosiy valyuta',
  },
};
