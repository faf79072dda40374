/*
 * Supplies Russian currency names and the heading for choosing the main currency.
 */
import type { currencies as english } from '../en/currencies';
import type { Translation } from '../Translation';

/**
 * The inner keys are ISO 4217 codes and act as identifiers: translate the value, never the code. A
 * name is found by code, so KZT gives «Казахстанский тенге». Names are nominative and capitalised
 * to stand alone as labels, not to follow an amount.
 */
export const currencies: Translation<typeof english> = {
  choose_currency: {
    currencies: {
      AED: 'Дирхам ОАЭ',
      BDT: 'Бангладешская така',
      BRL: 'Бразильский реал',
      BYN: 'Белорусский рубль',
      CAD: 'Канадский доллар',
      CHF: 'Швейцарский франк',
      CNY: 'Китайский юань',
      EUR: 'Евро',
      GBP: 'Фунт стерлингов',
      GEL: 'Грузинский лари',
      IDR: 'Индонезийская рупия',
      ILS: 'Израильский шекель',
      INR: 'Индийская рупия',
      JPY: 'Японская иена',
      KRW: 'Южнокорейская вона',
      KZT: 'Казахстанский тенге',
      NGN: 'Нигерийская найра',
      RUB: 'Российский рубль',
      THB: 'Тайский бат',
      TRY: 'Турецкая лира',
      UAH: 'Украинская гривна',
      USD: 'Доллар США',
      UZS: 'Узбекский сум',
      VND: 'Вьетнамский донг',
    },
    header_title: 'Основная валюта',
  },
};
