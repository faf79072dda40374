/*
 * Ukrainian names of the currencies in which amounts can be shown, and the title of the list to
 * choose from.
 */
import type { currencies as english } from '../en/currencies';
import type { Translation } from '../Translation';

/**
 * The codes are the last part of a key, as in `choose_currency.currencies.UAH`. The test lists no
 * currency as missing for Ukrainian, so each code in the English table needs a name here.
 */
export const currencies: Translation<typeof english> = {
  choose_currency: {
    currencies: {
      AED: 'Дирхам ОАЕ',
      BDT: 'Бангладеська така',
      BRL: 'Бразильський реал',
      BYN: 'Білоруський рубль',
      CAD: 'Канадський долар',
      CHF: 'Швейцарський франк',
      CNY: 'Китайський юань',
      EUR: 'Євро',
      GBP: 'Британський фунт',
      GEL: 'Грузинський ларі',
      IDR: 'Індонезійська рупія',
      ILS: 'Ізраїльський шекель',
      INR: 'Індійська рупія',
      JPY: 'Японська єна',
      KRW: 'Південнокорейська вона',
      KZT: 'Казахстанський тенге',
      NGN: 'Нігерійська найра',
      RUB: 'Російський рубль',
      THB: 'Тайський бат',
      TON: 'Toncoin',
      TRY: 'Турецька ліра',
      UAH: 'Українська гривня',
      USD: 'Долар США',
      UZS: 'Узбецький сум',
      VND: 'В’єтнамський донг',
    },
    header_title: 'Основна валюта',
  },
};
