/*
 * Holds the Uzbek instructions for signing with something other than the phone's own keys: Ledger
 * over Bluetooth, or Keystone and Signer through QR codes. The Bluetooth alerts cover what must be
 * in place before a Ledger can connect, namely the permission and the radio being on. The texts
 * for connecting a device are kept apart from those for confirming a transaction on it. A
 * watch-only wallet cannot sign at all, so its message stands outside the device groups.
 */
import type { signers as english } from '../en/signers';
import type { Translation } from '../Translation';

export const signers: Translation<typeof english> = {
  bluetooth: {
    permissions_alert: {
      cancel: 'Bekor qilish',
      message: 'Bu imkoniyatdan foydalanish uchun sozlamalarda Bluetooth ruxsatlarini yoqing',
      open_settings: 'Sozlamalarni ochish',
      title: 'Bluetooth ruxsatlari',
    },
    powered_off_alert: {
      cancel: 'Bekor qilish',
      message: 'Bu imkoniyatdan foydalanish uchun Bluetoothni yoqing',
      open_settings: 'Sozlamalarni ochish',
      title: "Bluetooth o'chiq",
    },
  },
  keystone: {
    about: 'Keystone haqida',
    subtitle: "Keystone'ni oching » Dasturiy hamyonni ulang\u00a0» Verdane",
  },
  keystoneConfirm: {
    confirm: "Tranzaksiyani Keystone'da tasdiqlang",
    scan_qr: 'QR-kodni Keystone bilan skanerlang',
    scan_signed_qr: "Keystone'dagi imzolangan tranzaksiya QR-kodini skanerlang",
    step: '%{value}-qadam',
    title: 'Amalni tasdiqlang',
  },
  ledger: {
    another_key:
      "Bu Ledger boshqa kalit bilan imzoladi. Undagi qo'shimcha parolni (passphrase) tekshirib, qayta urinib ko'ring.",
    blind_signing_off:
      "Ledger bu tranzaksiyani ko'rsata olmaydi. Uni imzolash uchun Ledger'dagi TON ilovasi sozlamalarida «Blind signing»ni yoqing.",
    confirm_title: 'Amalni tasdiqlang',
    confirm_tx: "Tranzaksiyani Ledger'da tasdiqlang",
    confirm_verify_domain: "Domenni Ledger'da tekshiring",
    connect: 'Ledger’ni Bluetooth orqali qurilmangizga ulang',
    connect_title: 'Ledger-ni ulang',
    install_ton_app: "TON ilovasini o'rnatish",
    min_required_version: {
      button: 'OK',
      subtitle: "Ilovangizning joriy versiyasi bu turdagi tranzaksiyani qo'llab-quvvatlamaydi.",
      title: "Ledger'dagi TON ilovasini %{version} versiyasiga yangilang",
    },
    open_ton_app: 'Uni qulfdan chiqaring va TON ilovasini oching',
    operation_not_supported:
      "Bu amal Ledger hamyonlarida mavjud emas. Boshqa hamyonni tanlab, qayta urinib ko'ring.",
  },
  pairSigner: {
    about: 'Signer haqida',
    open_signer: "Signer'ni shu qurilmada ochish",
    subtitle: "Signer'ni oching » Kerakli kalitni tanlang\u00a0» QR-kodni skanerlang",
    title: 'QR-kodni skanerlang',
  },
  signerConfirm: {
    confirm: "Tranzaksiyani Signer'da tasdiqlang",
    scan_qr: 'QR-kodni Signer bilan skanerlang',
    scan_signed_qr: "Signer'dagi imzolangan tranzaksiya QR-kodini skanerlang",
    step: '%{value}-qadam',
    title: 'Amalni tasdiqlang',
  },
  watch_only_cannot_sign: "Kuzatuv hamyoni imzolay olmaydi. Boshqa hamyonni tanlab, qayta urinib ko'ring.",
};
