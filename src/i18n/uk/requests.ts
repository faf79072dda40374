/*
 * Ukrainian texts for requests that the user approves: signing in to a service with the wallet,
 * and signing transactions with their fees, risks and errors. The groups `sign_raw` and
 * `txActions.signRaw` are different keys despite their like names. The first describes the content
 * and outcome of a request, the second mostly covers a wrong wallet or too little money.
 */
import type { requests as english } from '../en/requests';
import type { Translation } from '../Translation';

/**
 * `ton_login_title` has a bare `%domain` without braces, which the test recognises by that exact
 * word; the no-break space before it keeps the name off a line of its own. Several texts under
 * `insufficientFunds` end in a line break, which starts a new line for whatever follows, so it
 * must survive editing. `rechargeWallet` leaves out the currency that English names, an exception
 * the test lists. `stakingFee` is one string here but has plural forms in Russian.
 */
export const requests: Translation<typeof english> = {
  about_risk_modal: {
    description:
      'Це загальна вартість, яка в найгіршому разі може піти з вашого гаманця. Підтверджуйте, лише якщо довіряєте застосунку, який надіслав запит.',
    description_with_nft:
      'Це загальна вартість, яка в найгіршому разі може піти з вашого гаманця, разом із NFT. Підтверджуйте, лише якщо довіряєте застосунку, який надіслав запит.',
  },
  confirmSendModal: {
    network_fee: 'Комісія мережі',
    refund: 'Повернення',
    title: 'Підтвердження дії',
    to_your_address: 'На вашу адресу',
    total_risk: 'Разом: %{totalAmount}',
    transaction_type: {
      burn: 'Спалити',
      receive: 'Отримати',
      send: 'Надіслати',
    },
    wallet: 'Гаманець:',
    will_be_paid_with_battery: 'Сплатить батарея',
  },
  sign_raw: {
    about_risk: 'Про загальну суму',
    attached: 'Може не повернутися',
    changes_domain: 'Продовжує або змінює ваш домен',
    comment: 'Коментар: %{comment}',
    contradicted:
      'Два джерела розходяться щодо токена в цьому запиті, тому його сума може бути неправильною. Цей запит не можна підписати.',
    deploys: 'Розгортає контракт',
    emulation_error: 'Помилка емуляції: %{reason}',
    expected: 'Очікуваний результат',
    hide_addresses: 'Приховати повні адреси',
    invalid_request: 'Помилка операції, переконайтеся, що параметри правильні',
    may_move: 'Може перемістити ваші %{asset}',
    partly_sent: 'Надсилання зупинилося після %{sent} з %{total} повідомлень. Перевірте історію.',
    show_addresses: 'Показати повні адреси',
    unknown_fee: 'Невідомо',
    unknown_recipient: 'Невідомий отримувач',
    unknown_token_units: 'одиниць токена',
  },
  ton_login_caption: '%{name} просить доступ до адреси вашого гаманця',
  ton_login_connect_button: 'Підключити гаманець',
  ton_login_notice: "Обов'язково перевірте адресу сервісу, перш ніж підключати гаманець.",
  ton_login_success: 'Підключено',
  ton_login_title: 'Підключитися до\u00a0%domain?',
  tonconnect_error: {
    bad_request: 'Неправильний запит',
    wrong_from: 'Неправильний параметр "from"',
    wrong_network: 'Неправильна мережа',
  },
  txActions: {
    amount: 'Сума',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: 'Скасувати',
          description: 'Перейдіть до цього гаманця, щоб продовжити.',
          switch: 'Змінити гаманець',
          title: 'Дія для вашого гаманця %{value}',
        },
        wrongWallet: {
          close: 'OK',
          description: 'Увійдіть в інший гаманець %{address} і спробуйте ще раз.',
          title: 'Ця дія для іншого гаманця',
        },
      },
      insufficientFunds: {
        rechargeBattery: 'Зарядити батарею',
        rechargeWallet: 'Поповнити гаманець',
        stakingDeposit: 'Мінімальний баланс для участі:\n%{amount}\u00a0%{currency}\n',
        stakingFee:
          'Для транзакції потрібно %{count} TON. Орієнтовна комісія %{fee} TON буде утримана, залишок буде повернуто.',
        title: 'Недостатньо коштів',
        title_multiwallet: 'Недостатньо коштів у гаманці',
        toBePaid: 'До сплати: %{amount} %{currency}\n',
        withFees: '+ комісія блокчейну.\n',
        yourBalance: 'Ваш баланс: %{balance} %{currency}.',
      },
      recipient: 'Отримувач',
    },
  },
};
