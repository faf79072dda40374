/*
 * Holds the Ukrainian texts for staking TON: a banner for moving a stake to another pool, the pool
 * details, the deposit and withdrawal confirmations, and the warnings about too small a balance.
 * The restake_banner strings follow one sequence: withdraw from the current pool, wait for the
 * cycle and a short pause, collect, then stake again. The waiting and ready stages return under
 * staking.message, where they are told as amounts. Nothing is computed here: amounts, rates and
 * durations come in through slots, and the strings add the signs and most of the units around
 * them.
 */
import type { staking as english } from '../en/staking';
import type { Translation } from '../Translation';

export const staking: Translation<typeof english> = {
  restake_banner: {
    stake_into_step: 'Застейкайте TON у Tonstakers',
    stake_into_tonstakers_action: 'Застейкати',
    title: 'Заробляйте більше TON з %apy у ліквідному стейкінгу Tonstakers',
    unstake_action_all: 'Вивести %{amount}',
    unstake_action_manual: 'Ввести суму вручну',
    unstake_step: 'Виведіть TON з поточного пулу',
    wait_step: 'Дочекайтеся кінця циклу стейкінгу',
    wait_step_collect: 'Забрати',
    wait_step_cooldown: 'Цикл стейкінгу завершився. Ваші TON будуть доступні після короткої паузи.',
    wait_step_pending: 'Ваші TON будуть доступні через %duration. Після цього їх можна буде забрати.',
    wait_step_withdraw: 'Ваші TON готові. Заберіть їх, щоб продовжити.',
  },
  staking: {
    active: 'Активні',
    confirm: {
      amount: {
        label: 'Сума',
      },
      fee: {
        label: 'Комісія',
        value: '≈\u2009%{value} TON',
      },
      recipient: {
        label: 'Отримувач',
      },
      withdraw_amount: {
        label: 'Сума виведення',
      },
    },
    confirm_deposit: 'Підтвердити й застейкати',
    confirm_unstake: 'Підтвердити й вивести',
    deposit: 'Стейкінг',
    desc_large: 'Стейкайте TON, щоб допомагати мережі працювати, і отримуйте за це винагороду.',
    details: {
      apy: {
        highest_tag: 'МАКС',
        label: 'APY',
        value: '≈\u2009%{value}%',
      },
      cooldown: {
        active: 'Триває',
        desc: 'Дві години на початку кожного циклу стейкінгу, коли обробляються виведення та депозити',
        title: 'Пауза',
      },
      links_title: 'Посилання',
      min_deposit: {
        label: 'Мінімальний депозит',
        value: '%{value} TON',
      },
      next_cycle: {
        in: 'через',
        message: 'Запит на виведення буде оброблено після завершення циклу валідації, через %{value}',
      },
      note: 'Стейкінг працює на смарт-контрактах третіх сторін. Verdane не несе за них відповідальності.',
      pendingDeposit: 'Очікує стейкінгу',
      pendingWithdraw: 'Очікує виведення',
      pendingWithdrawDesc: 'Після завершення циклу',
      readyWithdraw: 'Готово до виведення',
      socials: {
        telegram: 'Спільнота',
        twitter: 'Twitter',
      },
      tap_to_collect: 'Торкніться, щоб забрати',
    },
    estimated_profit: '%{amount} TON – річний прибуток, якщо ви застейкаєте TON сьогодні',
    estimated_profit_compare: 'На %{amount} TON на рік вигідніше за ваш поточний стейкінг',
    get_withdrawal: 'Забрати',
    highest_apy: 'MAX APY',
    jetton_note:
      'Коли ви стейкаєте TON у пулі %{poolName}, ви отримуєте токен %{token}, що відповідає вашій частці в пулі. Що більше прибутку накопичує пул, то більше TON відповідає вашим %{token}.',
    learn_more: 'Докладніше',
    message: {
      pendingDeposit: '%{amount} TON буде зараховано\n',
      pendingWithdraw: '%{amount} TON буде виведено\n',
      pendingWithdrawLiquid: '%{amount} TON буде виведено після завершення циклу',
      readyWithdraw: '%{amount} TON готовий до зняття.\nНатисніть, щоб зібрати',
    },
    missing: 'Для\u00a0мінімального депозиту бракує щонайменше %{amount}\u00a0TON',
    no_funds: 'Немає чого виводити',
    not_exists: 'Неправильна адреса пулу',
    nothing_ready: 'Поки немає чого забирати',
    other: 'Інші',
    rewards: {
      after_top_up: 'Після поповнення',
      current: 'Зараз',
      title: 'Річний прибуток',
      value: '≈\u2009%{value} TON',
    },
    staked: 'У стейкінгу',
    staking_desc: 'Мінімальний депозит %{minStake}\u00a0TON.\nЗаробляйте до\u00a0%{maxApy}%.',
    staking_pool_desc: 'APY ≈\u2009%{apy}%',
    title: 'Стейкінг',
    title_large: 'Стейкінг TON',
    top_up: 'Застейкати',
    transaction: 'Підтвердження дії',
    withdraw: 'Вивести',
    withdrawal_fee_warning: {
      continue: 'Усе одно продовжити',
      message: 'Залиште щонайменше {{amount}}\u00a0TON\u00a0на вашому балансі.',
      title: 'Залишиться замало TON для\u00a0комісії за виведення',
    },
    withdrawal_request: 'Вивести',
  },
};
