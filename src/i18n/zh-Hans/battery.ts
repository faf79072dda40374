/*
 * Holds the Simplified Chinese wording for the battery, a prepaid balance of charges that covers
 * transaction fees. It covers topping up by store package, crypto, gift or promo code, and
 * choosing which kinds of transaction the battery pays for.
 */
import type { battery as english } from '../en/battery';
import type { Translation } from '../Translation';

/**
 * The index spreads this object into one flat table, so the inner battery key becomes a top-level
 * key there; a later section with the same key would replace the whole group, not merge with it.
 * Chinese words do not change with number, hence the equal few, many and other forms: a count of
 * 30 in packages.subtitle gives "30 充电".
 */
export const battery: Translation<typeof english> = {
  battery: {
    description: {
      empty: '通过 Verdane 兑换，发送代币和 NFT。',
      other: '%{count} 次充电',
    },
    invalid_promocode: '输入的优惠码无效',
    max_input_amount: '最大金额为 %{amount}',
    other_ways: {
      by_crypto: {
        title: '用 %{symbol} 充电',
      },
      gift: {
        subtitle: '与朋友分享',
        title: '赠送电池',
      },
    },
    packages: {
      disclaimer: '一次充电可支付平均交易费用。部分交易的费用可能更高。',
      nothing_to_restore: '没有可恢复的购买',
      refused: '您的购买未被接受。请向应用商店申请退款。',
      restore: '恢复购买',
      subtitle: {
        one: '%{count} 次充电',
        few: '%{count} 充电',
        many: '%{count} 充电',
        other: '%{count} 充电',
      },
    },
    please_wait: '电池将在几分钟内充好',
    promocode: {
      apply: '应用',
      placeholder: '优惠码',
      success: '您的电池已充电',
      title: '优惠码',
    },
    recharge_by_crypto: {
      continue: '继续',
      other: {
        subtitle: '手动输入金额',
        title: '其他',
      },
      title: '充电',
      title_gift: '赠送',
      tokens: '代币',
    },
    refilled: '电池已充电',
    refund: {
      subtitle: '充电和退款',
      title: '充电记录',
    },
    send_widget: {
      battery: '电池',
    },
    settings: '电池',
    title: 'Verdane 电池',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} 次充电/%{transactionName}',
        few: '≈ %{count} 次充电每 %{transactionName}',
        many: '≈ %{count} 次充电每 %{transactionName}',
        other: '≈ %{count} 次充电每 %{transactionName}',
      },
      description: '所选交易的费用将由 Verdane 电池支付。',
      settings: '电池设置',
      supported: '支持的交易',
      title: '交易',
      type: {
        swap: '兑换',
        transfer: '转账',
      },
      types: {
        jetton: '代币转账',
        nft: 'NFT 转移',
        swap: '通过 Verdane 兑换',
      },
      will_be_paid: '将被支付: %{enabledTransactions}',
    },
  },
};
