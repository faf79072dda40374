/*
 * Turkish wording for staking TON: choosing a pool, depositing, unstaking, collecting, and moving
 * a stake to Tonstakers. The texts follow a stake through its states: pending deposit, staked,
 * pending withdrawal, then ready to collect. The same states appear under `details` as short
 * labels and under `message` as sentences with an amount, so a term changed in one place should
 * change in the other. The words "stake etmek", "unstake etmek" and "toplamak" come from the word
 * list in index.ts, which holds for the other Turkish sections too.
 */
import type { staking as english } from '../en/staking';
import type { Translation } from '../Translation';

export const staking: Translation<typeof english> = {
  restake_banner: {
    stake_into_step: "TON'u Tonstakers'ta stake edin",
    stake_into_tonstakers_action: 'Stake Et',
    title: 'Tonstakers likit stakinginde %apy ile daha fazla TON kazanın',
    unstake_action_all: '%{amount} unstake et',
    unstake_action_manual: 'Tutarı kendiniz girin',
    unstake_step: "TON'unuzu şu anki havuzdan unstake edin",
    wait_step: 'Staking döngüsünün bitmesini bekleyin',
    wait_step_collect: 'Topla',
    wait_step_cooldown:
      "Staking döngüsü bitti. TON'unuz kısa bir bekleme süresinden sonra kullanılabilir olacak.",
    wait_step_pending:
      "TON'unuz %duration içinde kullanılabilir olacaktır. Bu süreden sonra onları toplayabilirsiniz.",
    wait_step_withdraw: "TON'unuz hazır. Devam etmek için toplayın.",
  },
  staking: {
    active: 'Etkin',
    confirm: {
      amount: {
        label: 'Tutar',
      },
      fee: {
        label: 'Ücret',
        value: '≈\u2009%{value} TON',
      },
      recipient: {
        label: 'Alıcı',
      },
      withdraw_amount: {
        label: 'Unstake tutarı',
      },
    },
    confirm_deposit: 'Onayla ve stake et',
    confirm_unstake: 'Onayla ve unstake et',
    deposit: 'Stake',
    desc_large: "Ağın çalışmasına yardım etmek için TON'unuzu stake edin ve karşılığında ödül kazanın.",
    details: {
      apy: {
        highest_tag: 'MAKS',
        label: 'APY',
        value: '≈\u2009%{value}%',
      },
      cooldown: {
        active: 'Etkin',
        desc: 'Döngüler arasındaki çekme ve yatırma sürecini iyileştirmek için her staking döngüsünün başında uygulanan iki saatlik süre',
        title: 'Bekleme süresi',
      },
      links_title: 'Bağlantılar',
      min_deposit: {
        label: 'Minimum depozit',
        value: '%{value} TON',
      },
      next_cycle: {
        in: 'içinde',
        message: 'Unstake talebi, %{value} sonra doğrulama döngüsü bitince işlenecek',
      },
      note: 'Staking, üçüncü tarafların akıllı sözleşmelerinde çalışır. Verdane bunlardan sorumlu değildir.',
      pendingDeposit: 'Bekleyen stake',
      pendingWithdraw: 'Bekleyen unstake',
      pendingWithdrawDesc: 'Döngü bittikten sonra',
      readyWithdraw: 'Unstake hazır',
      socials: {
        telegram: 'Topluluk',
        twitter: 'Twitter',
      },
      tap_to_collect: 'Toplamak için dokunun',
    },
    estimated_profit: "%{amount} TON –\u00a0eğer TON'u bugün stake ederseniz yıllık kâr",
    estimated_profit_compare: 'Şu anki stakinginize göre yılda %{amount} TON daha kârlı',
    get_withdrawal: 'Topla',
    highest_apy: 'EN YÜKSEK APY',
    jetton_note:
      "%{poolName} havuzunda TON stake ettiğinizde, havuzdaki payınızı temsil eden %{token} adlı bir token alırsınız. Havuz kâr biriktirdikçe %{token} tokenlarınız daha fazla TON'u temsil eder.",
    learn_more: 'Daha fazla bilgi',
    message: {
      pendingDeposit: '%{amount} TON beklemede\n',
      pendingWithdraw: '%{amount} TON çekilecek\n',
      pendingWithdrawLiquid: 'Döngü bittikten sonra %{amount} TON çekilecek',
      readyWithdraw: '%{amount} TON çekilmeye hazır.\nÇekmek için dokunun',
    },
    missing: 'Minimum depozit için en az %{amount} TON daha gerekiyor',
    no_funds: 'Unstake edilecek bir şey yok',
    not_exists: 'Geçersiz pool adresi',
    nothing_ready: 'Henüz toplanacak bir şey yok',
    other: 'Diğer',
    rewards: {
      after_top_up: 'Stake ettikten sonra',
      current: 'Şu an',
      title: 'Yıllık kâr',
      value: '≈\u2009%{value} TON',
    },
    staked: 'Stake edildi',
    staking_desc: 'Minimum depozit %{minStake} TON.\n%{maxApy}% oranında kazanç.',
    staking_pool_desc: 'APY ≈\u2009%{apy}%',
    title: 'Staking',
    title_large: 'Stakinge katılın',
    top_up: 'Stake Et',
    transaction: 'İşlemi onaylayın',
    withdraw: 'Unstake',
    withdrawal_fee_warning: {
      continue: 'Yine de devam et',
      message: 'Lütfen bakiyenizde en az {{amount}} TON bırakın.',
      title: 'Unstake ücreti için yeterli TON kalmıyor',
    },
    withdrawal_request: 'Unstake',
  },
};
