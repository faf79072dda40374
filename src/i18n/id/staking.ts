/*
 * Supplies the Indonesian text for staking TON: choosing a pool, depositing, unstaking and
 * collecting. The restake_banner group guides a move to another pool in three stages, unstake,
 * wait and stake again, with its own wording for each phase of the wait. The staking group covers
 * the ordinary screens, from pool details to confirmation and to the status of pending amounts.
 * The wording separates unstaking, which asks for the money back, from collecting, which takes it
 * once the cycle has ended, and a translator has to keep those two acts distinct.
 */
import type { staking as english } from '../en/staking';
import type { Translation } from '../Translation';

export const staking: Translation<typeof english> = {
  restake_banner: {
    stake_into_step: 'Staking di Tonstakers',
    stake_into_tonstakers_action: 'Staking',
    title: 'Dapatkan lebih banyak TON dengan %apy di staking likuid Tonstakers',
    unstake_action_all: 'Unstake %{amount}',
    unstake_action_manual: 'Masukkan jumlah sendiri',
    unstake_step: 'Unstake TON Anda dari pool saat ini',
    wait_step: 'Tunggu sampai siklus staking berakhir',
    wait_step_collect: 'Ambil',
    wait_step_cooldown: 'Siklus staking telah berakhir. TON Anda akan tersedia setelah jeda singkat.',
    wait_step_pending: 'TON Anda akan tersedia dalam %duration. Setelah itu Anda dapat mengambilnya.',
    wait_step_withdraw: 'TON Anda sudah siap. Ambil untuk melanjutkan.',
  },
  staking: {
    active: 'Aktif',
    confirm: {
      amount: {
        label: 'Jumlah',
      },
      fee: {
        label: 'Biaya',
        value: '≈\u2009%{value} TON',
      },
      recipient: {
        label: 'Penerima',
      },
      withdraw_amount: {
        label: 'Jumlah unstake',
      },
    },
    confirm_deposit: 'Konfirmasi dan staking',
    confirm_unstake: 'Konfirmasi dan unstake',
    deposit: 'Staking',
    desc_large: 'Staking TON Anda untuk membantu jaringan berjalan, dan dapatkan imbalannya.',
    details: {
      apy: {
        highest_tag: 'MAKS',
        label: 'APY',
        value: '≈\u2009%{value}%',
      },
      cooldown: {
        active: 'Berlangsung',
        desc: 'Periode dua jam di awal setiap siklus staking untuk memperlancar penarikan dan setoran antarsiklus',
        title: 'Masa jeda',
      },
      links_title: 'Tautan',
      min_deposit: {
        label: 'Deposito minimum',
        value: '%{value} TON',
      },
      next_cycle: {
        in: 'dalam',
        message: 'Permintaan unstake akan diproses setelah siklus validasi berakhir dalam %{value}',
      },
      note: 'Staking berjalan di smart contract milik pihak ketiga. Verdane tidak bertanggung jawab atasnya.',
      pendingDeposit: 'Staking menunggu',
      pendingWithdraw: 'Unstake menunggu',
      pendingWithdrawDesc: 'Setelah siklus berakhir',
      readyWithdraw: 'Unstake siap',
      socials: {
        telegram: 'Komunitas',
        twitter: 'Twitter',
      },
      tap_to_collect: 'Ketuk untuk mengambil',
    },
    estimated_profit: '%{amount} TON – keuntungan tahunan jika kamu staking TON hari ini',
    estimated_profit_compare: 'Lebih untung %{amount} TON per tahun daripada staking Anda saat ini',
    get_withdrawal: 'Ambil',
    highest_apy: 'MAX APY',
    jetton_note:
      'Saat Anda staking TON di pool %{poolName}, Anda menerima token bernama %{token} yang mewakili bagian Anda di pool. Seiring pool mengumpulkan keuntungan, %{token} Anda mewakili jumlah TON yang lebih besar.',
    learn_more: 'Pelajari lebih lanjut',
    message: {
      pendingDeposit: '%{amount} TON menunggu\n',
      pendingWithdraw: '%{amount} TON di-unstake\n',
      pendingWithdrawLiquid: '%{amount} TON di-unstake setelah siklus berakhir',
      readyWithdraw: '%{amount} TON siap.\nKetuk untuk mengambil',
    },
    missing: 'Anda perlu setidaknya %{amount} TON lagi untuk deposito minimum',
    no_funds: 'Tidak ada yang bisa di-unstake',
    not_exists: 'Alamat pool tidak valid',
    nothing_ready: 'Belum ada yang bisa diambil',
    other: 'Lainnya',
    rewards: {
      after_top_up: 'Setelah top up',
      current: 'Saat ini',
      title: 'Keuntungan tahunan',
      value: '≈\u2009%{value} TON',
    },
    staked: 'Di-staking',
    staking_desc: 'Deposito minimum %{minStake}\u00a0TON.\nDapatkan hingga %{maxApy}%.',
    staking_pool_desc: 'APY ≈\u2009%{apy}%',
    title: 'Staking',
    title_large: 'Staking TON',
    top_up: 'Top up',
    transaction: 'Konfirmasi tindakan',
    withdraw: 'Unstake',
    withdrawal_fee_warning: {
      continue: 'Tetap lanjutkan',
      message: 'Sisakan setidaknya {{amount}} TON di saldo Anda.',
      title: 'Sisa TON tidak cukup untuk biaya unstake',
    },
    withdrawal_request: 'Unstake',
  },
};
