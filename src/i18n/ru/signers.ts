/*
 * Supplies the Russian wording for signing with a key held outside the app. Keystone and Signer
 * texts follow a two-way QR exchange: the other device scans the request, then this one scans the
 * signed result. Ledger texts follow a Bluetooth connection instead, which is why missing
 * permission and switched-off Bluetooth have alerts of their own.
 */
import type { signers as english } from '../en/signers';
import type { Translation } from '../Translation';

/**
 * ledger.open_ton_app says «Разблокируйте его», where «его» points back to the device named in
 * ledger.connect, so the two lines depend on being shown in that order. «Blind signing» stays in
 * English because the user has to find that setting on the device. The another_key text mentions
 * the passphrase because a different passphrase yields different keys from the same recovery
 * words. %{value} in the step labels is the step number, giving «Шаг 2».
 */
export const signers: Translation<typeof english> = {
  bluetooth: {
    permissions_alert: {
      cancel: 'Отмена',
      message: 'Чтобы\u00a0продолжить, разрешите приложению доступ к\u00a0Bluetooth в\u00a0настройках',
      open_settings: 'Открыть настройки',
      title: 'Нет доступа к Bluetooth',
    },
    powered_off_alert: {
      cancel: 'Отмена',
      message: 'Чтобы\u00a0продолжить, включите Bluetooth',
      open_settings: 'Открыть настройки',
      title: 'Bluetooth выключен',
    },
  },
  keystone: {
    about: 'О Keystone',
    subtitle: 'Откройте Keystone » Подключите программный кошелёк\u00a0» Verdane',
  },
  keystoneConfirm: {
    confirm: 'Подтвердите транзакцию в\u00a0Keystone',
    scan_qr: 'Отсканируйте QR-код с\u00a0помощью Keystone',
    scan_signed_qr: 'Отсканируйте QR-код подписанной транзакции с\u00a0экрана Keystone',
    step: 'Шаг %{value}',
    title: 'Подтвердите действие',
  },
  ledger: {
    another_key:
      'Этот Ledger подписал другим ключом. Проверьте парольную фразу (passphrase) и\u00a0попробуйте ещё раз.',
    blind_signing_off:
      'Ledger не\u00a0может показать эту транзакцию. Чтобы подписать её, включите «Blind signing» в\u00a0настройках приложения TON на\u00a0Ledger.',
    confirm_title: 'Подтвердите действие',
    confirm_tx: 'Подтвердите транзакцию на\u00a0Ledger',
    confirm_verify_domain: 'Подтвердите домен на\u00a0Ledger',
    connect: 'Подключите Ledger к\u00a0устройству по\u00a0Bluetooth',
    connect_title: 'Подключить Ledger',
    install_ton_app: 'Установить приложение TON',
    min_required_version: {
      button: 'OK',
      subtitle: 'Установленная версия приложения не\u00a0поддерживает такие транзакции.',
      title: 'Обновите приложение TON в\u00a0Ledger до\u00a0версии\u00a0%{version}',
    },
    open_ton_app: 'Разблокируйте его и\u00a0откройте приложение TON',
    operation_not_supported:
      'Эта операция недоступна для\u00a0кошельков Ledger. Выберите другой кошелёк и\u00a0попробуйте ещё раз.',
  },
  pairSigner: {
    about: 'О Signer',
    open_signer: 'Открыть Signer на\u00a0этом устройстве',
    subtitle: 'Откройте Signer » Выберите ключ\u00a0» Отсканируйте QR-код',
    title: 'Отсканируйте QR-код',
  },
  signerConfirm: {
    confirm: 'Подтвердите транзакцию в\u00a0Signer',
    scan_qr: 'Отсканируйте QR-код с\u00a0помощью Signer',
    scan_signed_qr: 'Отсканируйте QR-код подписанной транзакции с\u00a0экрана Signer',
    step: 'Шаг %{value}',
    title: 'Подтвердите действие',
  },
  watch_only_cannot_sign:
    'Кошелёк для\u00a0просмотра не\u00a0может подписывать. Выберите другой и\u00a0попробуйте ещё раз.',
};
