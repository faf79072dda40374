/*
 * Supplies the Russian wording for requests that ask the wallet to connect or to sign. It covers
 * the connection prompt, the confirmation sheet with its fee and total at risk, the details of a
 * raw signing request, and the reasons a request cannot go on. The risk texts describe an upper
 * bound on what may leave the wallet, not the expected cost, and a second version mentions NFTs.
 * Keep that meaning when rewording, since users decide on it.
 */
import type { requests as english } from '../en/requests';
import type { Translation } from '../Translation';

/**
 * In insufficientFunds, toBePaid and withFees end in \n so the next piece starts on its own line:
 * «Необходимо: 5 TON», «+ комиссия сети.», then the balance. stakingFee varies the verb with the
 * count, «необходим 1 TON» but «необходимо 5 TON»; `zero` and `many` are worded alike.
 * addressMismatch has two cases: switchWallet offers a switch button, wrongWallet just a close.
 * unknown_token_units is lower case and genitive plural to follow a number. %domain in
 * ton_login_title has no braces, unlike %{name}, so keep that form. «from» stays untranslated
 * because it names a request parameter.
 */
export const requests: Translation<typeof english> = {
  about_risk_modal: {
    description:
      'Это самое большее, что может уйти из\u00a0вашего кошелька. Подтверждайте, только если доверяете приложению, которое об\u00a0этом просит.',
    description_with_nft:
      'Это самое большее, что может уйти из\u00a0вашего кошелька, включая NFT. Подтверждайте, только если доверяете приложению, которое об\u00a0этом просит.',
  },
  confirmSendModal: {
    network_fee: 'Комиссия сети',
    refund: 'Возврат',
    title: 'Подтвердите действие',
    to_your_address: 'На ваш адрес',
    total_risk: 'Всего: %{totalAmount}',
    transaction_type: {
      burn: 'Сжигание',
      receive: 'Получение',
      send: 'Отправка',
    },
    wallet: 'Кошелёк:',
    will_be_paid_with_battery: 'Оплатит батарея',
  },
  sign_raw: {
    about_risk: 'Об общей сумме',
    attached: 'Может не вернуться',
    changes_domain: 'Продлевает или\u00a0меняет ваш домен',
    comment: 'Комментарий: %{comment}',
    contradicted:
      'Два источника по-разному описывают токен в\u00a0этом запросе, поэтому сумма может быть неверной. Подписать этот запрос нельзя.',
    deploys: 'Создаёт контракт',
    emulation_error: 'Ошибка эмуляции: %{reason}',
    expected: 'Ожидаемый результат',
    hide_addresses: 'Скрыть полные адреса',
    invalid_request: 'Ошибка операции, проверьте её параметры',
    may_move: 'Может распоряжаться вашими %{asset}',
    partly_sent: 'Отправка прервалась: ушло сообщений\u00a0— %{sent} из\u00a0%{total}. Проверьте историю.',
    show_addresses: 'Показать полные адреса',
    unknown_fee: 'Неизвестно',
    unknown_recipient: 'Неизвестный получатель',
    unknown_token_units: 'единиц токена',
  },
  ton_login_caption: '%{name} запрашивает доступ к\u00a0адресу вашего\u00a0кошелька',
  ton_login_connect_button: 'Подключить кошелёк',
  ton_login_notice: 'Прежде чем подключать кошелёк, проверьте адрес сервиса.',
  ton_login_success: 'Подключено',
  ton_login_title: 'Подключиться к\u00a0%domain?',
  tonconnect_error: {
    bad_request: 'Неверный запрос',
    wrong_from: 'Неверный параметр «from»',
    wrong_network: 'Неверная сеть',
  },
  txActions: {
    amount: 'Сумма',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: 'Отмена',
          description: 'Чтобы\u00a0продолжить, переключитесь на\u00a0этот кошелёк.',
          switch: 'Сменить кошелёк',
          title: 'Действие для\u00a0вашего кошелька %{value}',
        },
        wrongWallet: {
          close: 'OK',
          description: 'Войдите в\u00a0другой кошелёк %{address} и\u00a0попробуйте ещё раз.',
          title: 'Это действие для\u00a0другого кошелька',
        },
      },
      insufficientFunds: {
        rechargeBattery: 'Зарядить батарею',
        rechargeWallet: 'Пополнить кошелёк',
        stakingDeposit: 'Минимальный баланс для участия:\n%{amount}\u00a0%{currency}\n',
        stakingFee: {
          zero: 'Для совершения транзакции необходимо %{count} TON. Предполагаемая комиссия в\u00a0размере %{fee} TON будет удержана, остаток будет возвращён.',
          one: 'Для совершения транзакции необходим %{count} TON. Предполагаемая комиссия в\u00a0размере %{fee} TON будет удержана, остаток будет возвращён.',
          few: 'Для совершения транзакции необходимо %{count} TON. Предполагаемая комиссия в\u00a0размере %{fee} TON будет удержана, остаток будет возвращён.',
          many: 'Для совершения транзакции необходимо %{count} TON. Предполагаемая комиссия в\u00a0размере %{fee} TON будет удержана, остаток будет возвращён.',
          other:
            'Для совершения транзакции необходим %{count} TON. Предполагаемая комиссия в\u00a0размере %{fee} TON будет удержана, остаток будет возвращён.',
        },
        title: 'Недостаточно средств',
        title_multiwallet: 'Недостаточно средств в\u00a0кошельке',
        toBePaid: 'Необходимо: %{amount}\u00a0%{currency}\n',
        withFees: '+ комиссия сети.\n',
        yourBalance: 'Ваш баланс: %{balance} %{currency}.',
      },
      recipient: 'Получатель',
    },
  },
};
