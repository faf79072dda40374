/*
 * Ukrainian texts about the battery that pays transaction fees: buying, giving and restoring
 * charges, promo codes, and which transactions it covers. The English table is imported as a type
 * only, so nothing of it is loaded from here at run time.
 */
import type { battery as english } from '../en/battery';
import type { Translation } from '../Translation';

/**
 * `packages.subtitle` and `transactions.charges_per_action` need all four forms, as the
 * translation test compares the categories exactly. `packages` has no `title` group; the test
 * lists its three sizes as missing. The two keys named `other` outside those forms are no plurals:
 * `description.other` is a plain text beside `empty`, and `recharge_by_crypto.other` is a group.
 * Renaming their neighbours to plural categories would change how the test reads them.
 */
export const battery: Translation<typeof english> = {
  battery: {
    description: {
      empty: 'Обмінюйте через Verdane, надсилайте токени та NFT.',
      other: '%{count} зарядів',
    },
    invalid_promocode: 'Введений код недійсний',
    max_input_amount: 'Найбільша сума — %{amount}',
    other_ways: {
      by_crypto: {
        title: 'Зарядити за %{symbol}',
      },
      gift: {
        subtitle: 'Поділіться з друзями',
        title: 'Подарувати батарею',
      },
    },
    packages: {
      disclaimer:
        'Один заряд покриває середню комісію за транзакцію. Деякі транзакції можуть коштувати більше.',
      nothing_to_restore: 'Немає чого відновлювати',
      refused: 'Покупку не прийнято. Попросіть повернення коштів у магазині застосунків.',
      restore: 'Відновити покупки',
      subtitle: {
        one: '%{count} заряд',
        few: '%{count} заряди',
        many: '%{count} зарядів',
        other: '%{count} зарядів',
      },
    },
    please_wait: 'Батарея зарядиться за кілька хвилин',
    promocode: {
      apply: 'Застосувати',
      placeholder: 'Промокод',
      success: 'Вашу батарею заряджено',
      title: 'Промокод',
    },
    recharge_by_crypto: {
      continue: 'Продовжити',
      other: {
        subtitle: 'Ввести суму вручну',
        title: 'Інше',
      },
      title: 'Зарядити',
      title_gift: 'Подарувати',
      tokens: 'Токени',
    },
    refilled: 'Батарею заряджено',
    refund: {
      subtitle: 'Поповнення та повернення',
      title: 'Історія Поповнень',
    },
    send_widget: {
      battery: 'Батарея',
    },
    settings: 'Батарея',
    title: 'Батарея Verdane',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} заряд за %{transactionName}',
        few: '≈ %{count} заряди за %{transactionName}',
        many: '≈ %{count} зарядів за %{transactionName}',
        other: '≈ %{count} зарядок за %{transactionName}',
      },
      description: 'Вибрані транзакції оплачуватиме батарея Verdane.',
      settings: 'Налаштування батареї',
      supported: 'Підтримувані транзакції',
      title: 'Транзакції',
      type: {
        swap: 'обмін',
        transfer: 'трансфер',
      },
      types: {
        jetton: 'перекази токенів',
        nft: 'перекази NFT',
        swap: 'обміни через Verdane',
      },
      will_be_paid: 'Оплачуються: %{enabledTransactions}',
    },
  },
};
