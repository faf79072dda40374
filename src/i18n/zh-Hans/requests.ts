/*
 * Supplies the Simplified Chinese texts for confirming an operation, signing a request, connecting
 * to a service, and the errors and balance shortages on the way. The strings are plain data typed
 * against the English set, with named tokens where run-time values go. Because the tokens are
 * named, a sentence can place them in whatever order Chinese grammar needs.
 */
import type { requests as english } from '../en/requests';
import type { Translation } from '../Translation';

export const requests: Translation<typeof english> = {
  about_risk_modal: {
    description: '这是最坏情况下可能从您钱包转出的总价值。仅在信任发起请求的应用时确认。',
    description_with_nft: '这是最坏情况下可能从您钱包转出的总价值，包括 NFT。仅在信任发起请求的应用时确认。',
  },
  confirmSendModal: {
    network_fee: '网络费用',
    refund: '退款',
    title: '确认操作',
    to_your_address: '到您的地址',
    total_risk: '总计：%{totalAmount}',
    transaction_type: {
      burn: '销毁',
      receive: '接收',
      send: '发送',
    },
    wallet: '钱包:',
    will_be_paid_with_battery: '将由电池支付',
  },
  sign_raw: {
    about_risk: '关于总计',
    attached: '可能不会退回',
    changes_domain: '续订或更改您的域名',
    comment: '备注：%{comment}',
    contradicted: '对于此请求中的一种代币，两个来源的说法不一致，因此金额可能有误。无法签名。',
    deploys: '部署合约',
    emulation_error: '模拟错误：%{reason}',
    expected: '预期结果',
    hide_addresses: '隐藏完整地址',
    invalid_request: '操作错误，请确认参数正确',
    may_move: '可以转走您的 %{asset}',
    partly_sent: '已发送 %{sent} 条消息（共 %{total} 条）后中断。请查看您的历史记录。',
    show_addresses: '显示完整地址',
    unknown_fee: '未知',
    unknown_recipient: '未知收件人',
    unknown_token_units: '代币单位',
  },
  ton_login_caption: '%{name} 请求访问您的钱包地址',
  ton_login_connect_button: '连接钱包',
  ton_login_notice: '连接钱包前，请务必核对服务的地址。',
  ton_login_success: '已连接',
  ton_login_title: '连接到 %domain 吗？',
  tonconnect_error: {
    bad_request: '错误的请求',
    wrong_from: "'from' 参数错误",
    wrong_network: '网络不匹配',
  },
  txActions: {
    amount: '金额',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: '取消',
          description: '切换到此钱包以继续。',
          switch: '切换钱包',
          title: '此操作属于您的钱包 %{value}',
        },
        wrongWallet: {
          close: '好的',
          description: '请登录另一个钱包 %{address} 后重试。',
          title: '此操作属于另一个钱包',
        },
      },
      insufficientFunds: {
        rechargeBattery: '为电池充电',
        rechargeWallet: '购买%{currency}',
        stakingDeposit: '参与所需的最低余额:\n%{amount}\u00a0%{currency}\n',
        stakingFee: '交易需要 %{count} TON。将扣除约 %{fee} TON 的费用，其余部分会退还。',
        title: '余额不足',
        title_multiwallet: '钱包余额不足：',
        toBePaid: '需支付: %{amount} %{currency}\n',
        withFees: '+ 区块链费用。\n',
        yourBalance: '您的余额：%{balance} %{currency}。',
      },
      recipient: '收件人',
    },
  },
};
