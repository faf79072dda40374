/*
 * Supplies the Russian wording for getting a wallet into the app: creating one, importing it by
 * its 24 words, pairing a signing device, or following an address without its key. Further groups
 * cover what comes next, such as backup, biometrics and notifications, and moving an existing
 * wallet to the new app version. The choices in add_wallet_modal pair a title with a subtitle that
 * says what the user needs or gets.
 */
import type { start as english } from '../en/start';
import type { Translation } from '../Translation';

/**
 * %{biometryType} is inserted unchanged into different grammatical slots: subject in the caption,
 * object in the button, and after «с помощью» in the title. It therefore suits names that do not
 * decline, such as Face ID. Other texts call the same kind of value %{name} or %{type}, and those
 * tokens are not interchangeable. The \n in the start screen and notification texts sets a fixed
 * line break, so a longer translation has to be split again by hand. Wrong words have two
 * messages, the second sending multi-wallet users to the desktop app.
 */
export const start: Translation<typeof english> = {
  add_wallet_modal: {
    create: {
      subtitle: 'Создать новый кошелёк',
      title: 'Новый кошелёк',
    },
    import: {
      subtitle: 'По секретному ключу из 24 слов',
      title: 'Существующий кошелёк',
    },
    import_subtitle: 'Выберите один из вариантов.',
    import_title: 'Импорт кошелька',
    keystone: {
      subtitle: 'Высокая защита с\u00a0аппаратным кошельком AIR-GAP',
      title: 'Подключить Keystone',
    },
    ledger: {
      subtitle: 'Аппаратный модуль, Bluetooth, часть возможностей TON',
      title: 'Подключить Ledger',
    },
    other_options: 'Другие варианты',
    signer: {
      subtitle: 'Полностью офлайн, все возможности TON',
      title: 'Подключить Signer',
    },
    subtitle: 'Создайте новый кошелёк или\u00a0добавьте существующий.',
    testnet: {
      subtitle: 'В\u00a0сети Testnet, по\u00a0секретному ключу из\u00a024 слов',
      title: 'Аккаунт в Testnet',
    },
    title: 'Добавить кошелёк',
    watch_only: {
      subtitle: 'Следить за\u00a0кошельком без\u00a0секретного ключа',
      title: 'Аккаунт для просмотра',
    },
  },
  add_watch_only: {
    subtitle:
      'Следите за\u00a0кошельком без\u00a0секретного ключа. Вы будете получать уведомления обо всех его транзакциях.',
    title: 'Аккаунт для просмотра',
    wallet_not_found: 'Кошелёк с\u00a0таким адресом не\u00a0найден',
  },
  finish_setup: {
    backup: 'Запишите секретный ключ от\u00a0кошелька',
    done_button: 'Готово',
    enable_notifications: 'Включите уведомления о\u00a0транзакциях',
    header_title: 'Завершите настройку',
    join_tg: 'Подпишитесь на канал Verdane',
    join_tg_button: 'Открыть',
    use_biometry: 'Подтверждайте транзакции, используя %{name}',
  },
  import_wallet_caption:
    'Чтобы восстановить доступ к\u00a0кошельку, введите 24\u00a0секретных слова, которые вы\u00a0получили при\u00a0его\u00a0создании.',
  import_wallet_title: 'Введите секретный\u00a0ключ',
  import_wallet_wrong_words_err: 'Неверный секретный ключ',
  import_wallet_wrong_words_err_vd_pro: 'Для\u00a0мультикошелька используйте Verdane Desktop',
  migration: {
    no_phrase: 'Не\u00a0удалось разблокировать кошелёк',
    subtitle: 'Разблокируйте кошелёк, чтобы\u00a0продолжить.',
    title: 'Перенесите кошелёк в\u00a0новую версию Verdane',
    with_biometry: 'Продолжить с %{type}',
    with_passcode: 'Ввести пин-код',
  },
  old_wallet_error: 'Используйте кошелёк версии v4R2',
  setup_biometry_caption: '%{biometryType} позволяет быстрее открывать кошелёк, не\u00a0вводя пин-код.',
  setup_biometry_enable_button: 'Включить %{biometryType}',
  setup_biometry_title: 'Быстрый вход с\u00a0помощью %{biometryType}',
  setup_notifications_caption: 'Узнавайте сразу, когда приходят\nTON, токены и\u00a0NFT',
  setup_notifications_enable_button: 'Включить уведомления',
  setup_notifications_title: 'Мгновенные\nуведомления',
  start_screen: {
    caption: 'Создайте новый кошелёк\nили\u00a0добавьте существующий',
    create_wallet_button: 'Создать новый кошелёк',
    import_wallet_button: 'Добавить существующий',
  },
};
