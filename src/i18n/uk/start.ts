/*
 * Provides the Ukrainian texts for getting a wallet into the app: the first screen, the choice of
 * ways to add a wallet, entry of the recovery phrase, watching an address, migration to a new
 * version, and the closing steps for backup, biometrics and notifications. The strings carry no
 * behaviour, so which one appears and when is decided by the code that reads them. The alias
 * english leaves the name start free for the export.
 */
import type { start as english } from '../en/start';
import type { Translation } from '../Translation';

/**
 * The phrase length is written into the prose: 24 stands in import.subtitle, testnet.subtitle and
 * import_wallet_caption, so a change to it must touch all three. The name of the biometric method
 * goes by three slot names, name in finish_setup, type in migration and biometryType in the
 * setup_biometry strings, and has to be passed under the one the string uses. With type
 * 'біометрією', with_biometry reads 'Продовжити з біометрією'. A \n in a title or caption is a
 * deliberate line break.
 */
export const start: Translation<typeof english> = {
  add_wallet_modal: {
    create: {
      subtitle: 'Створіть новий гаманець',
      title: 'Новий гаманець',
    },
    import: {
      subtitle: 'Імпортуйте гаманець за 24 секретними словами',
      title: 'Наявний гаманець',
    },
    import_subtitle: 'Виберіть один із варіантів нижче.',
    import_title: 'Імпорт гаманця',
    keystone: {
      subtitle: 'Високий рівень безпеки з апаратним гаманцем AIR-GAP',
      title: "З'єднати з Keystone",
    },
    ledger: {
      subtitle: 'Апаратний модуль, Bluetooth, обмежені функції TON',
      title: "З'єднати з Ledger",
    },
    other_options: 'Інші варіанти',
    signer: {
      subtitle: 'Повністю офлайн, ізольовано, усі функції TON',
      title: "З'єднати із Signer",
    },
    subtitle: 'Створіть новий гаманець або додайте наявний.',
    testnet: {
      subtitle: 'Імпортуйте гаманець у Testnet за 24 секретними словами',
      title: 'Акаунт Testnet',
    },
    title: 'Додати гаманець',
    watch_only: {
      subtitle: 'Щоб стежити за гаманцем без фрази відновлення',
      title: 'Акаунт для перегляду',
    },
  },
  add_watch_only: {
    subtitle:
      'Стежте за гаманцем без фрази відновлення. Ви отримуватимете сповіщення про кожну його транзакцію.',
    title: 'Акаунт для перегляду',
    wallet_not_found: 'Адресу гаманця не знайдено',
  },
  finish_setup: {
    backup: 'Запишіть фразу відновлення гаманця',
    done_button: 'Готово',
    enable_notifications: 'Увімкніть сповіщення про транзакції',
    header_title: 'Завершіть налаштування',
    join_tg: 'Приєднайтеся до каналу Verdane',
    join_tg_button: 'Відкрити',
    use_biometry: 'Використовуйте %{name}, щоб підтверджувати транзакції',
  },
  import_wallet_caption:
    'Щоб відновити доступ до гаманця, введіть 24 секретні слова, які ви отримали під час його створення.',
  import_wallet_title: 'Введіть свою\nфразу відновлення',
  import_wallet_wrong_words_err: 'Неправильна фраза',
  import_wallet_wrong_words_err_vd_pro: 'Скористайтеся Verdane Desktop для мультигаманця',
  migration: {
    no_phrase: 'Не вдалося розблокувати сховище ключів',
    subtitle: 'Розблокуйте гаманець, щоб продовжити.',
    title: 'Перенесіть свій гаманець у нову версію Verdane',
    with_biometry: 'Продовжити з %{type}',
    with_passcode: 'Ввести пін-код',
  },
  old_wallet_error: 'Використовуйте гаманець версії v4R2',
  setup_biometry_caption: '%{biometryType} дає змогу швидше відкривати гаманець, не вводячи пін-код.',
  setup_biometry_enable_button: 'Увімкнути %{biometryType}',
  setup_biometry_title: 'Швидкий вхід за допомогою %{biometryType}',
  setup_notifications_caption: 'Отримуйте сповіщення, коли надходять\nTON, токени та NFT',
  setup_notifications_enable_button: 'Увімкнути сповіщення',
  setup_notifications_title: 'Миттєві\nсповіщення',
  start_screen: {
    caption: 'Створіть новий гаманець або додайте \nнаявний',
    create_wallet_button: 'Створити новий гаманець',
    import_wallet_button: 'Імпортувати гаманець',
  },
};
