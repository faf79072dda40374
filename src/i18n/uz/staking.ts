/*
 * Holds the Uzbek wording for staking TON: choosing a pool, depositing, withdrawing, collecting,
 * and moving a stake to Tonstakers. The texts follow a stake through its states: a pending
 * deposit, an active stake, a withdrawal waiting for the cycle to end, and funds ready to collect.
 * Within staking, details has short labels for the pending and ready states, while message has
 * sentences with the amount for the same states, so the two must agree. The restake banner tells
 * the same story as steps: withdraw from the current pool, wait, then stake again.
 */
import type { staking as english } from '../en/staking';
import type { Translation } from '../Translation';

export const staking: Translation<typeof english> = {
  restake_banner: {
    stake_into_step: "TONni Tonstakers'da steyk qiling",
    stake_into_tonstakers_action: 'Steyk qilish',
    title: 'Ko‘proq TON ishlab oling %apy bilan Tonstakers suyuq steykingida',
    unstake_action_all: '%{amount} yechib olish',
    unstake_action_manual: "Miqdorni o'zingiz kiriting",
    unstake_step: "TONingizni joriy pool'dan yechib oling",
    wait_step: 'Steyking davri tugashini kuting',
    wait_step_collect: 'Olish',
    wait_step_cooldown: "Steyking davri tugadi. TONingiz qisqa tanaffusdan keyin mavjud bo'ladi.",
    wait_step_pending:
      "TONingiz %duration dan so'ng mavjud bo'ladi. Shundan so'ng siz ularni olishingiz mumkin.",
    wait_step_withdraw: 'TONingiz tayyor. Davom etish uchun uni oling.',
  },
  staking: {
    active: 'Faol',
    confirm: {
      amount: {
        label: 'Miqdor',
      },
      fee: {
        label: 'Komissiya',
        value: '≈\u2009%{value} TON',
      },
      recipient: {
        label: 'Qabul qiluvchi',
      },
      withdraw_amount: {
        label: 'Yechib olinadigan miqdor',
      },
    },
    confirm_deposit: 'Tasdiqlash va steyk qilish',
    confirm_unstake: 'Tasdiqlash va yechib olish',
    deposit: 'Steyk qilish',
    desc_large:
      'Tarmoq ishlashiga yordam berish uchun TONingizni steyk qiling va buning uchun mukofot oling.',
    details: {
      apy: {
        highest_tag: 'MAKS',
        label: 'APY',
        value: '≈\u2009%{value}%',
      },
      cooldown: {
        active: 'Hozir',
        desc: 'Davrlar orasida yechib olish va kiritishni yaxshilash uchun har bir steyking davri boshidagi ikki soatlik muddat',
        title: 'Tanaffus',
      },
      links_title: 'Havolalar',
      min_deposit: {
        label: 'Eng kam depozit',
        value: '%{value} TON',
      },
      next_cycle: {
        in: 'ichida',
        message: "Unstaking so'rovi tekshiruv davri tugagach, %{value} dan keyin bajariladi",
      },
      note: 'Steyking uchinchi tomonlarning smart-kontraktlarida ishlaydi. Verdane ular uchun javobgar emas.',
      pendingDeposit: 'Kutilayotgan steyk',
      pendingWithdraw: 'Kutilayotgan yechish',
      pendingWithdrawDesc: 'Davr tugagach',
      readyWithdraw: 'Yechish tayyor',
      socials: {
        telegram: 'Hamjamiyat',
        twitter: 'Twitter',
      },
      tap_to_collect: 'Olish uchun bosing',
    },
    estimated_profit: '%{amount} TON – TONni bugun steyk qilsangiz, yillik foyda',
    estimated_profit_compare: "Joriy steykingingizdan yiliga %{amount} TON ko'proq foyda",
    get_withdrawal: 'Olish',
    highest_apy: "ENG KO'P APY",
    jetton_note:
      "%{poolName} pool'ida TONni steyk qilganingizda, pool'dagi ulushingizni bildiruvchi %{token} nomli token olasiz. Pool foyda yig'gani sari, %{token} tokeningiz ko'proq TONni bildiradi.",
    learn_more: 'Batafsil',
    message: {
      pendingDeposit: '%{amount} TON steyk qilinadi\n',
      pendingWithdraw: '%{amount} TON yechib olinadi\n',
      pendingWithdrawLiquid: 'Davr tugagach %{amount} TON yechib olinadi',
      readyWithdraw: '%{amount} TON tayyor.\nOlish uchun bosing',
    },
    missing: 'Eng kam depozit uchun yana kamida %{amount} TON kerak',
    no_funds: "Yechib oladigan narsa yo'q",
    not_exists: "pool manzili noto'g'ri",
    nothing_ready: "Hali oladigan narsa yo'q",
    other: 'Boshqalar',
    rewards: {
      after_top_up: 'Top up dan keyin',
      current: 'Hozir',
      title: 'Yillik foyda',
      value: '≈\u2009%{value} TON',
    },
    staked: 'Steykda',
    staking_desc: 'Eng kam depozit %{minStake} TON.\n%{maxApy}% gacha daromad oling.',
    staking_pool_desc: 'APY ≈\u2009%{apy}%',
    title: 'Staking',
    title_large: 'TONni steyk qiling',
    top_up: 'Steyk qilish',
    transaction: 'Amalni tasdiqlang',
    withdraw: 'Yechib olish',
    withdrawal_fee_warning: {
      continue: 'Baribir davom etish',
      message: 'Balansingizda kamida {{amount}} TON qoldiring.',
      title: 'Yechib olish komissiyasi uchun TON yetmay qoladi',
    },
    withdrawal_request: 'Yechib olish',
  },
};
