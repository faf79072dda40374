/*
 * Supplies the Simplified Chinese texts for staking: the banner that leads from one pool to
 * another, the pool details, and the deposit and withdrawal flows. The banner's texts follow the
 * order of that move, which is to unstake, wait for the cycle to end, collect, and stake again.
 * Stakes waiting to go in, waiting to come out and ready to collect have separate texts, so the
 * keys under details and message must not be mixed up.
 */
import type { staking as english } from '../en/staking';
import type { Translation } from '../Translation';

export const staking: Translation<typeof english> = {
  restake_banner: {
    stake_into_step: '质押到 Tonstakers',
    stake_into_tonstakers_action: '质押',
    title: '通过Tonstakers流动性质押以%apy赚取更多TON',
    unstake_action_all: '解押 %{amount}',
    unstake_action_manual: '手动输入金额',
    unstake_step: '从当前质押池解押您的 TON',
    wait_step: '等待质押周期结束',
    wait_step_collect: '领取',
    wait_step_cooldown: '质押周期已结束。经过短暂的冷却期后，您的 TON 即可使用。',
    wait_step_pending: '您的 TON 将在 %duration 后可用。届时您可以领取。',
    wait_step_withdraw: '您的 TON 已准备好。请领取后继续。',
  },
  staking: {
    active: '进行中',
    confirm: {
      amount: {
        label: '金额',
      },
      fee: {
        label: '费用',
        value: '≈\u2009%{value} TON',
      },
      recipient: {
        label: '收件人',
      },
      withdraw_amount: {
        label: '解押金额',
      },
    },
    confirm_deposit: '确认并质押',
    confirm_unstake: '确认并解押',
    deposit: '质押',
    desc_large: '质押您的 TON，帮助网络运行，并获得奖励。',
    details: {
      apy: {
        highest_tag: '最高',
        label: 'APY',
        value: '≈\u2009%{value}%',
      },
      cooldown: {
        active: '进行中',
        desc: '每个质押周期开始时的两小时，用于改善周期之间的存入和解押流程',
        title: '冷却期',
      },
      links_title: '链接',
      min_deposit: {
        label: '最低存款',
        value: '%{value} TON',
      },
      next_cycle: {
        in: '在',
        message: '解押请求将在验证周期结束后处理，还有 %{value}',
      },
      note: 'staking 在第三方的智能合约上运行。Verdane 不对第三方 staking 负责。',
      pendingDeposit: '待处理的质押',
      pendingWithdraw: '待处理的解押',
      pendingWithdrawDesc: '周期结束后',
      readyWithdraw: '解押待领取',
      socials: {
        telegram: '社区',
        twitter: 'Twitter',
      },
      tap_to_collect: '点按领取',
    },
    estimated_profit: '%{amount} TON – 如果你今天质押 TON 的年利润',
    estimated_profit_compare: '每年比您当前的质押多赚 %{amount} TON',
    get_withdrawal: '领取',
    highest_apy: '最高 APY',
    jetton_note:
      '在 %{poolName} 质押池中质押 TON 时，您会收到名为 %{token} 的代币，代表您在池中的份额。随着质押池积累收益，您的 %{token} 将代表更多的 TON。',
    learn_more: '了解更多',
    message: {
      pendingDeposit: '%{amount} TON 待定',
      pendingWithdraw: '%{amount} TON 解押\n',
      pendingWithdrawLiquid: '周期结束后解押 %{amount} TON',
      readyWithdraw: '%{amount} TON 已准备好。\n点按领取',
    },
    missing: '至少还差 %{amount} TON 才能达到最低存款',
    no_funds: '没有可解押的金额',
    not_exists: '无效的质押池地址',
    nothing_ready: '目前没有可领取的金额',
    other: '其他',
    rewards: {
      after_top_up: '质押后',
      current: '当前',
      title: '年收益',
      value: '≈\u2009%{value} TON',
    },
    staked: '已质押',
    staking_desc: '最低存款 %{minStake} TON。\n最高可赚 %{maxApy}%。',
    staking_pool_desc: 'APY ≈\u2009%{apy}%',
    title: '质押',
    title_large: 'TON 质押',
    top_up: '质押',
    transaction: '确认操作',
    withdraw: '解押',
    withdrawal_fee_warning: {
      continue: '仍然继续',
      message: '请在余额中至少保留 {{amount}} TON。',
      title: '剩余的 TON 不足以支付解押费用',
    },
    withdrawal_request: '解押',
  },
};
