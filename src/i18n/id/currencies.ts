/*
 * Supplies the Indonesian names shown in the currency picker, together with the heading above
 * them. The index spreads this object into the full Indonesian table.
 */
import type { currencies as english } from '../en/currencies';
import type { Translation } from '../Translation';

/**
 * Currencies are looked up by code, so the code stays as it is and just the name is translated.
 * TON sits among the national currencies although it is not an ISO 4217 code.
 */
export const currencies: Translation<typeof english> = {
  choose_currency: {
    currencies: {
      AED: 'Dirham Uni Emirat Arab',
      BDT: 'Taka Bangladesh',
      BRL: 'Real Brasil',
      BYN: 'Rubel Belarus',
      CAD: 'Dolar Kanada',
      CHF: 'Franc Swiss',
      CNY: 'Yuan Tiongkok',
      EUR: 'Euro',
      GBP: 'Pound Inggris',
      GEL: 'Lari Georgia',
      IDR: 'Rupiah Indonesia',
      ILS: 'Shekel Israel',
      INR: 'Rupee India',
      JPY: 'Yen Jepang',
      KRW: 'Won Korea Selatan',
      KZT: 'Tenge Kazakhstan',
      NGN: 'Naira Nigeria',
      RUB: 'Rubel Rusia',
      THB: 'Baht Thailand',
      TON: 'Toncoin',
      TRY: 'Lira Turki',
      UAH: 'Hryvnia Ukraina',
      USD: 'Dolar Amerika Serikat',
      UZS: 'Sum Uzbekistan',
      VND: 'Dong Vietnam',
    },
    header_title: 'Mata uang utama',
  },
};
