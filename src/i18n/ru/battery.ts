/*
 * Supplies the Russian text for the battery, a stock of charges that pays transaction fees. It
 * covers filling the battery by purchase, crypto or promo code, giving charges as a gift, and
 * choosing which kinds of transaction it pays for. Counted texts carry separate plural forms whose
 * keys match the results of pluralizeForRussian, so a count is never joined to a fixed noun.
 */
import type { battery as english } from '../en/battery';
import type { Translation } from '../Translation';

/**
 * Unlike Indonesian, the few and many forms differ here: 1 заряд, 3 заряда, 5 зарядов. Inside
 * description, the outer other is the text group for a battery that is not empty, and the inner
 * other is a plural form. The entries in transactions.type are in the accusative to fit after
 * "за", as in "≈ 3 заряда за отправку", while those in types are nominative plurals that suit the
 * list in will_be_paid. Swapping the two sets would break the grammar of both sentences.
 */
export const battery: Translation<typeof english> = {
  battery: {
    description: {
      empty: 'Обменивайте через\u00a0Verdane, отправляйте токены и\u00a0NFT.',
      other: {
        one: '%{count} заряд',
        few: '%{count} заряда',
        many: '%{count} зарядов',
        other: '%{count} зарядов',
      },
    },
    invalid_promocode: 'Такого промокода нет',
    max_input_amount: 'Не больше %{amount}',
    other_ways: {
      by_crypto: {
        title: 'Зарядить за %{symbol}',
      },
      gift: {
        subtitle: 'Поделитесь с друзьями',
        title: 'Заряд в подарок',
      },
    },
    packages: {
      disclaimer: 'Одного заряда хватает на\u00a0среднюю комиссию. Некоторые транзакции стоят дороже.',
      nothing_to_restore: 'Восстанавливать нечего',
      refused: 'Покупка не\u00a0принята. Запросите возврат в\u00a0магазине приложений.',
      restore: 'Восстановить покупки',
      subtitle: {
        one: '%{count} заряд',
        few: '%{count} заряда',
        many: '%{count} зарядов',
        other: '%{count} зарядов',
      },
      title: {
        large: 'Большой',
        medium: 'Средний',
        small: 'Малый',
      },
    },
    please_wait: 'Батарея зарядится через\u00a0несколько минут',
    promocode: {
      apply: 'Применить',
      placeholder: 'Промокод',
      success: 'Батарея заряжена',
      title: 'Промокод',
    },
    recharge_by_crypto: {
      continue: 'Продолжить',
      other: {
        subtitle: 'Указать сумму вручную',
        title: 'Другая сумма',
      },
      title: 'Зарядить',
      title_gift: 'Подарить',
      tokens: 'Токены',
    },
    refilled: 'Батарея заряжена',
    refund: {
      subtitle: 'Пополнения и возвраты',
      title: 'История зарядов',
    },
    send_widget: {
      battery: 'Батарея',
    },
    settings: 'Батарея',
    title: 'Батарея Verdane',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} заряд за %{transactionName}',
        few: '≈ %{count} заряда за %{transactionName}',
        many: '≈ %{count} зарядов за %{transactionName}',
        other: '≈ %{count} зарядов за %{transactionName}',
      },
      description: 'Комиссию за\u00a0выбранные транзакции оплатит батарея Verdane.',
      settings: 'Настройки батареи',
      supported: 'Какие транзакции оплачивать',
      title: 'Транзакции',
      type: {
        swap: 'обмен',
        transfer: 'отправку',
      },
      types: {
        jetton: 'переводы токенов',
        nft: 'переводы NFT',
        swap: 'обмены через Verdane',
      },
      will_be_paid: 'Оплачиваются: %{enabledTransactions}',
    },
  },
};
