/*
 * Supplies the Ukrainian wording for approving a transaction outside the main wallet: Bluetooth
 * prompts, hardware devices, scanning QR codes with a separate signing app, and the refusal shown
 * for a view-only wallet. It is plain data, found by key path. Both imports are type-only, so they
 * vanish when compiled and load no English text at run time.
 */
import type { signers as english } from '../en/signers';
import type { Translation } from '../Translation';

export const signers: Translation<typeof english> = {
  bluetooth: {
    permissions_alert: {
      cancel: 'Скасувати',
      message: 'Надайте дозволи Bluetooth у налаштуваннях, щоб скористатися цією функцією',
      open_settings: 'Відкрити налаштування',
      title: 'Дозволи Bluetooth',
    },
    powered_off_alert: {
      cancel: 'Скасувати',
      message: 'Увімкніть Bluetooth, щоб скористатися цією функцією',
      open_settings: 'Відкрити налаштування',
      title: 'Bluetooth вимкнено',
    },
  },
  keystone: {
    about: 'Про Keystone',
    subtitle: 'Відкрийте Keystone » Підключіть програмний гаманець\u00a0» Verdane',
  },
  keystoneConfirm: {
    confirm: 'Підтвердьте транзакцію в Keystone',
    scan_qr: 'Відскануйте QR-код за допомогою Keystone',
    scan_signed_qr: 'Відскануйте QR-код підписаної транзакції з Keystone',
    step: 'Крок %{value}',
    title: 'Підтвердження дії',
  },
  ledger: {
    another_key:
      'Цей Ledger підписав іншим ключем. Перевірте парольну фразу (passphrase) та спробуйте ще раз.',
    blind_signing_off:
      'Ledger не може показати цю транзакцію. Щоб підписати її, увімкніть «Blind signing» у налаштуваннях застосунку TON на Ledger.',
    confirm_title: 'Підтвердження дії',
    confirm_tx: 'Підтвердьте транзакцію на Ledger',
    confirm_verify_domain: 'Підтвердьте домен на Ledger',
    connect: 'Підключіть Ledger до пристрою через Bluetooth',
    connect_title: 'Підключення Ledger',
    install_ton_app: 'Установити застосунок TON',
    min_required_version: {
      button: 'OK',
      subtitle: 'Ваша поточна версія застосунку не підтримує такі транзакції.',
      title: 'Оновіть застосунок TON у Ledger до версії %{version}',
    },
    open_ton_app: 'Розблокуйте його та відкрийте застосунок TON',
    operation_not_supported:
      'Операція недоступна для гаманців Ledger. Виберіть інший гаманець і спробуйте ще раз.',
  },
  pairSigner: {
    about: 'Про Signer',
    open_signer: 'Відкрити Signer на цьому пристрої',
    subtitle: 'Відкрийте Signer » Виберіть ключ\u00a0» Відскануйте QR-код',
    title: 'Відскануйте QR-код',
  },
  signerConfirm: {
    confirm: 'Підтвердьте транзакцію в Signer',
    scan_qr: 'Відскануйте QR-код за допомогою Signer',
    scan_signed_qr: 'Відскануйте QR-код підписаної транзакції із Signer',
    step: 'Крок %{value}',
    title: 'Підтвердження дії',
  },
  watch_only_cannot_sign: 'Гаманець для перегляду не може підписувати. Виберіть інший і спробуйте ще раз.',
};
