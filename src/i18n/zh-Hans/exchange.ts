/*
 * Holds the Simplified Chinese wording for buying and selling TON through outside services,
 * including the choice of region.
 */
import type { exchange as english } from '../en/exchange';
import type { Translation } from '../Translation';

/**
 * Once spread into the index, the top-level exchange key is the small inner group of errors, not
 * this whole object.
 */
export const exchange: Translation<typeof english> = {
  all_regions: '所有地区',
  choose_country: {
    auto: '自动',
    cancel: '取消',
    empty_placeholder: '没有找到结果',
    search: '搜索',
    title: '选择您的国家或地区',
  },
  exchange: {
    not_exists: '无效的服务商 ID',
    not_on_testnet: 'Testnet 上无法购买 TON',
  },
  exchange_method_dont_show_again: '不再显示',
  exchange_method_open_warning: '您正在打开并非由 Verdane 运营的外部应用。',
  exchange_modal: {
    buy: '购买',
    hide: '收起',
    sell: '出售',
    show_all: '显示全部',
  },
  exchange_other_ways: '购买或出售 TON 的其他方式',
  exchange_telegram_bot: 'TELEGRAM 机器人',
  exchange_title: '购买 TON',
  nokyc: '无需 KYC',
  region_nokyc: '中立水域',
};
