/*
 * Turkish names for the currencies a user can pick as the main one, with the title of that list.
 * The English section is imported as a type, which is erased on compiling, so this import loads no
 * English text at run time.
 */
import type { currencies as english } from '../en/currencies';
import type { Translation } from '../Translation';

/**
 * The keys are ISO 4217 codes, apart from TON, and are never translated: TRY leads to "Türk
 * Lirası". A new currency needs its code here spelled exactly as in the English section.
 */
export const currencies: Translation<typeof english> = {
  choose_currency: {
    currencies: {
      AED: 'Birleşik Arap Emirlikleri Dirhemi',
      BDT: 'Bangladeş Takası',
      BRL: 'Brezilya Reali',
      BYN: 'Belarus Rublesi',
      CAD: 'Kanada Doları',
      CHF: 'İsviçre frangı',
      CNY: 'Çin Yuanı',
      EUR: 'Euro',
      GBP: 'İngiliz Sterlini',
      GEL: 'Gürcistan Larisi',
      IDR: 'Endonezya Rupisi',
      ILS: 'İsrail Şekeli',
      INR: 'Hindistan Rupisi',
      JPY: 'Japon Yeni',
      KRW: 'Güney Kore Wonu',
      KZT: 'Kazakistan Tengesi',
      NGN: 'Nijerya Nairası',
      RUB: 'Rus Rublesi',
      THB: 'Tayland Bahtı',
      TON: 'Toncoin',
      TRY: 'Türk Lirası',
      UAH: 'Ukrayna Grivnası',
      USD: 'ABD Doları',
      UZS: 'Özbekistan Somu',
      VND: 'Vietnam Dongu',
    },
    header_title: 'Ana para birimi',
  },
};
