/*
 * Holds the Simplified Chinese text of in-app announcements: the change of address format, and the
 * W5 wallet with its stories.
 */
import type { news as english } from '../en/news';
import type { Translation } from '../Translation';

/**
 * post_rest ends in a colon that leads into first_option and second_option, so they belong after
 * it in that order. Their meanings must not be swapped: UQ keeps funds at the address, EQ has them
 * returned when a contract does not accept them. The stories are keyed by number, and story 4 has
 * only a button.
 */
export const news: Translation<typeof english> = {
  address_update: {
    first_option: 'UQ，用于钱包。即使钱包从未使用过，资金也会留在该地址。',
    learn_more: '了解更多',
    new_style: '新地址',
    notification_desc_did_change: '您的钱包地址已更新为 UQ 格式。旧地址也继续有效。',
    notification_desc_will_change:
      '10月5日，您的钱包地址将更新为更好的 UQ 格式。旧地址仍然有效。您无需进行任何操作。',
    old_style: '旧地址',
    post_dates:
      '\n2023年10月5日。Verdane 以 UQ 格式显示您的地址。\n\n2024年1月1日。TON 上的钱包和服务开始遵循收款地址中的“bounceable”标志。',
    post_published_date: '发布于：2023年9月27日',
    post_rest:
      'TON 地址以一个标志开头，它告诉网络如何处理无法接收的资金。\n\n以 EQ 开头的地址要求退回这些资金。这适合智能合约——但转到新钱包的款项也会被退回。\n\n以 UQ 开头的地址会保留资金。这正是您对钱包的期望。\n\n因此，每种格式都有自己的用途：',
    post_top:
      '您的钱包将获得新格式的地址：它以 UQ 而不是 EQ 开头。钱包、密钥和余额保持不变，旧地址也继续有效。',
    second_option: 'EQ，用于智能合约。合约不接收的资金会退回给发件人。',
    title: '地址更新',
    why_change: '为什么要更改？',
    your_wallet: '您的钱包',
  },
  upgrade_to_w5: {
    about_button: '关于 W5 钱包',
    description: '使用新的 W5 钱包，用 USD₮ 支付 USD₮ 转账的费用。',
    downgrade: 'v4R2 钱包',
    hide_button: '隐藏',
    settings: 'W5 钱包',
    title: '免 Gas 转账',
    try_button: '试用 W5 钱包',
  },
  w5_stories: {
    1: {
      description: 'W5 将同时进行的操作数量从 4 个提高到 255 个，可以节省费用。',
      title: '一笔交易最多 255 个操作',
    },
    2: {
      description: '余额中没有 TON 也能发送 USDT——费用以 USDT 支付。',
      title: '免 Gas 的 USDT 转账',
    },
    3: {
      description: '您的 W5 钱包使用相同的 24 个单词——无需记下任何新内容。',
      title: '恢复短语保持不变',
    },
    4: {
      button: '添加 W5 钱包',
    },
  },
};
