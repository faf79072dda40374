/*
 * Supplies the Russian wording for staking TON: choosing a pool, depositing, requesting a
 * withdrawal and collecting the result. Withdrawal has two stages, and the verbs keep them apart:
 * «вывести» asks the pool to release funds, «забрать» takes them once they are ready. no_funds and
 * nothing_ready are the matching empty states. The restake banner walks through a move between
 * pools in order: withdraw from the current pool, wait for the cycle to end, collect, then stake
 * again. Its waiting step has separate texts for pending, the short cooldown and ready to
 * withdraw.
 */
import type { staking as english } from '../en/staking';
import type { Translation } from '../Translation';

export const staking: Translation<typeof english> = {
  restake_banner: {
    stake_into_step: 'Внесите TON в Tonstakers',
    stake_into_tonstakers_action: 'Внести',
    title: 'Зарабатывайте больше TON с\u00a0%apy в\u00a0ликвидном стейкинге Tonstakers',
    unstake_action_all: 'Вывести %{amount}',
    unstake_action_manual: 'Указать сумму вручную',
    unstake_step: 'Выведите TON из текущего пула',
    wait_step: 'Дождитесь конца цикла стейкинга',
    wait_step_collect: 'Забрать',
    wait_step_cooldown: 'Цикл стейкинга закончился. TON станут доступны после короткой паузы.',
    wait_step_pending: 'Ваши TON будут доступны через\u00a0%duration. После этого их можно будет забрать.',
    wait_step_withdraw: 'Ваши TON готовы. Заберите их, чтобы\u00a0продолжить.',
  },
  staking: {
    active: 'Активные',
    confirm: {
      amount: {
        label: 'Сумма',
      },
      fee: {
        label: 'Комиссия',
        value: '≈\u2009%{value} TON',
      },
      recipient: {
        label: 'Получатель',
      },
      withdraw_amount: {
        label: 'Сумма вывода',
      },
    },
    confirm_deposit: 'Подтвердить и внести',
    confirm_unstake: 'Подтвердить и вывести',
    deposit: 'Внести в стейкинг',
    desc_large:
      'Вносите TON, чтобы\u00a0поддерживать работу сети, и\u00a0получайте за\u00a0это вознаграждение.',
    details: {
      apy: {
        highest_tag: 'MAX',
        label: 'APY',
        value: '≈\u2009%{value}%',
      },
      cooldown: {
        active: 'Идёт сейчас',
        desc: 'Два часа в\u00a0начале каждого цикла стейкинга, когда обрабатываются выводы и\u00a0депозиты',
        title: 'Пауза',
      },
      links_title: 'Ссылки',
      min_deposit: {
        label: 'Минимальный депозит',
        value: '%{value} TON',
      },
      next_cycle: {
        in: 'через',
        message: 'Запрос на\u00a0вывод будет обработан после окончания цикла валидации, через\u00a0%{value}',
      },
      note: 'Стейкинг работает на\u00a0смарт-контрактах третьих лиц. Verdane не\u00a0несёт за\u00a0них ответственности.',
      pendingDeposit: 'Ожидает внесения',
      pendingWithdraw: 'Ожидает вывода',
      pendingWithdrawDesc: 'После окончания цикла',
      readyWithdraw: 'Готово к выводу',
      socials: {
        telegram: 'Сообщество',
        twitter: 'Twitter',
      },
      tap_to_collect: 'Нажмите, чтобы\u00a0забрать',
    },
    estimated_profit: '%{amount} TON –\u00a0доход за год, если внесёте TON сегодня.',
    estimated_profit_compare: 'На\u00a0%{amount} TON в\u00a0год выгоднее, чем ваш текущий стейкинг',
    get_withdrawal: 'Забрать из стейкинга',
    highest_apy: 'MAX APY',
    jetton_note:
      'Когда вы вносите TON в\u00a0этот пул, вы получаете токен %{token}\u00a0— вашу долю в\u00a0пуле. Пул накапливает доход, и\u00a0ваши %{token} стоят всё больше TON.',
    learn_more: 'Подробнее',
    message: {
      pendingDeposit: {
        zero: '%{amount} TON будет\nзачислено ',
        one: '%{amount} TON будет\nзачислен ',
        few: '%{amount} TON будет\nзачислено ',
        many: '%{amount} TON будет\nзачислено ',
        other: '%{amount} TON будет\nзачислено ',
      },
      pendingWithdraw: {
        zero: '%{amount} TON будет выведено\n',
        one: '%{amount} TON будет выведен\n',
        few: '%{amount} TON будет выведено\n',
        many: '%{amount} TON будет выведено\n',
        other: '%{amount} TON будет выведено\n',
      },
      pendingWithdrawLiquid: {
        zero: '%{amount} TON будет выведено\nпосле окончания цикла',
        one: '%{amount} TON будет выведен\nпосле окончания цикла',
        few: '%{amount} TON будет выведено\nпосле окончания цикла',
        many: '%{amount} TON будет выведено\nпосле окончания цикла',
        other: '%{amount} TON будет выведено\nпосле окончания цикла',
      },
      readyWithdraw: {
        zero: '%{amount} TON готовы к выводу.\nНажмите, чтобы вывести',
        one: '%{amount} TON готов к выводу.\nНажмите, чтобы вывести',
        few: '%{amount} TON готовы к выводу.\nНажмите, чтобы вывести',
        many: '%{amount} TON готовы к выводу.\nНажмите, чтобы вывести',
      },
    },
    missing: 'Для\u00a0минимального депозита не\u00a0хватает как минимум %{amount}\u00a0TON',
    no_funds: 'Выводить пока нечего',
    not_exists: 'Неверный адрес пула',
    nothing_ready: 'Забирать пока нечего',
    other: 'Другие',
    rewards: {
      after_top_up: 'После внесения',
      current: 'Сейчас',
      title: 'Доход за год',
      value: '≈\u2009%{value} TON',
    },
    staked: 'В стейкинге',
    staking_desc: 'Мин. депозит\u00a0%{minStake}\u00a0TON.\nЗарабатывайте до\u00a0%{maxApy}%.',
    staking_pool_desc: 'APY ≈\u2009%{apy}%',
    title: 'Стейкинг',
    title_large: 'Стейкинг TON',
    top_up: 'Внести',
    transaction: 'Подтвердите действие',
    withdraw: 'Вывести',
    withdrawal_fee_warning: {
      continue: 'Всё равно продолжить',
      message: 'Оставьте на балансе не меньше {{amount}}\u00a0TON.',
      title: 'Не\u00a0останется TON на\u00a0комиссию за\u00a0вывод',
    },
    withdrawal_request: 'Вывести из стейкинга',
  },
};
