/*
 * Holds the Simplified Chinese wording for exchanging Notcoin vouchers for NOT.
 */
import type { notcoin as english } from '../en/notcoin';
import type { Translation } from '../Translation';

/**
 * The waiting texts differ by unit, so the count must be in that unit: 3 under hours reads "3
 * 小时后可以兑换". The limit of 4 in count_max is fixed text.
 */
export const notcoin: Translation<typeof english> = {
  notcoin: {
    all: '在 Verdane Pro 中全部兑换',
    burn_not_available: {
      hours: '%{count} 小时后可以兑换',
      minutes: '%{count} 分钟后可以兑换',
      seconds: '%{count} 秒后可以兑换',
    },
    count: '代金券',
    count_max: '每次兑换最多 4 张',
    exchange: '兑换\n代金券为 NOT',
    exchange_all: '交换所有至\nVerdane Pro',
    exchange_subtitle: '代金券将被销毁，您会获得相应的 Notcoin。',
    exchange_title: '将代金券兑换为 NOT',
    exchange_to_not: '兑换为 NOT',
    name: 'Notcoin',
    not_vouchers: 'NOT 代金券',
    open: '打开',
    slogan: '在 Telegram 中点击硬币',
    total_amount: '您将获得',
  },
};
