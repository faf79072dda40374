/*
 * Holds the Simplified Chinese names of the currencies offered as the main currency.
 */
import type { currencies as english } from '../en/currencies';
import type { Translation } from '../Translation';

/**
 * The keys are ISO 4217 codes, apart from TON, which is a coin. They identify the currency, so
 * only the names on the right are translated.
 */
export const currencies: Translation<typeof english> = {
  choose_currency: {
    currencies: {
      AED: '阿联酋迪拉姆',
      BDT: '孟加拉塔卡',
      BRL: '巴西雷亚尔',
      BYN: '白俄罗斯卢布',
      CAD: '加拿大元',
      CHF: '瑞士法郎',
      CNY: '中国元',
      EUR: '欧元',
      GBP: '英镑',
      GEL: '格鲁吉亚拉里',
      IDR: '印度尼西亚盾',
      ILS: '以色列谢克尔',
      INR: '印度卢比',
      JPY: '日元',
      KRW: '韩元',
      KZT: '哈萨克斯坦坚戈',
      NGN: '尼日利亚奈拉',
      RUB: '俄罗斯卢布',
      THB: '泰铢',
      TON: 'Toncoin',
      TRY: '土耳其里拉',
      UAH: '乌克兰格里夫纳',
      USD: '美元',
      UZS: '乌兹别克斯坦苏姆',
      VND: '越南盾',
    },
    header_title: '主要货币',
  },
};
