/*
 * Holds the Uzbek wording for a user's first steps: creating, importing or connecting a wallet,
 * then finishing its setup. Importing takes the recovery words, whereas a watch-only account is
 * added by address and its texts say that no phrase is needed. The setup texts offer biometrics,
 * notifications and a backup of the phrase. A separate group leads an existing user through moving
 * a wallet to the new version of the app, unlocked by biometrics or passcode.
 */
import type { start as english } from '../en/start';
import type { Translation } from '../Translation';

/**
 * Uzbek case endings are written straight after the tokens, so no space may be put between them: a
 * biometryType of Face ID makes setup_biometry_enable_button read "Face IDni yoqish". The number
 * 24 is plain text, not a token, and appears in the import, Testnet and import_wallet_caption
 * texts, which have to change together. v4R2 names a wallet contract version and is not
 * translated.
 */
export const start: Translation<typeof english> = {
  add_wallet_modal: {
    create: {
      subtitle: 'Yangi hamyon yarating',
      title: 'Yangi Hamyon',
    },
    import: {
      subtitle: "Hamyonni 24 ta maxfiy tiklash so'zi bilan import qiling",
      title: 'Mavjud Hamyon',
    },
    import_subtitle: 'Quyidagi variantlardan birini tanlang.',
    import_title: 'Hamyonni import qilish',
    keystone: {
      subtitle: 'AIR-GAP apparat hamyoni bilan yuqori darajadagi xavfsizlik',
      title: 'Keystone bilan ulash',
    },
    ledger: {
      subtitle: 'Apparat moduli, Bluetooth, cheklangan TON imkoniyatlari',
      title: 'Ledger bilan ulash',
    },
    other_options: 'Boshqa variantlar',
    signer: {
      subtitle: "To'liq oflayn, tarmoqdan ajratilgan, barcha TON imkoniyatlari",
      title: 'Signer bilan ulash',
    },
    subtitle: "Yangi hamyon yarating yoki mavjudini qo'shing.",
    testnet: {
      subtitle: "Hamyonni 24 ta maxfiy tiklash so'zi bilan Testnetga import qiling",
      title: 'Testnet akkaunti',
    },
    title: "Hamyon qo'shish",
    watch_only: {
      subtitle: 'Hamyon faoliyatini tiklash iborasisiz kuzatish uchun',
      title: 'Kuzatuv akkaunti',
    },
  },
  add_watch_only: {
    subtitle:
      'Hamyon faoliyatini tiklash iborasisiz kuzating. Bu hamyonning har bir tranzaksiyasi haqida xabar olasiz.',
    title: 'Kuzatuv akkaunti',
    wallet_not_found: 'Hamyon manzili topilmadi',
  },
  finish_setup: {
    backup: 'Hamyonning tiklash iborasini zaxiralang',
    done_button: 'Tayyor',
    enable_notifications: 'Tranzaksiya bildirishnomalarini yoqing',
    header_title: 'Sozlashni yakunlang',
    join_tg: "Verdane kanaliga qo'shiling",
    use_biometry: 'Tranzaksiyani tasdiqlash uchun %{name}dan foydalaning',
  },
  import_wallet_caption:
    "Hamyoningizga kirishni tiklash uchun uni yaratganingizda berilgan 24 ta maxfiy tiklash so'zini kiriting.",
  import_wallet_title: 'Tiklash iborangizni kiriting',
  import_wallet_wrong_words_err: "Ibora noto'g'ri",
  migration: {
    no_phrase: "Kalitlar omborini ochib bo'lmadi",
    subtitle: 'Davom etish uchun hamyonni oching.',
    title: "Hamyoningizni Verdanening yangi versiyasiga ko'chiring",
    with_biometry: '%{type} bilan davom etish',
    with_passcode: 'Parolni kiritish',
  },
  old_wallet_error: 'v4R2 versiyali hamyondan foydalaning',
  setup_biometry_caption: '%{biometryType} hamyoningizni parol kiritmasdan tezroq ochish imkonini beradi.',
  setup_biometry_enable_button: '%{biometryType}ni yoqish',
  setup_biometry_title: '%{biometryType} bilan tez kirish',
  setup_notifications_caption: 'TON, token va NFT qabul qilganingizda xabar oling',
  setup_notifications_enable_button: 'Bildirishnomalarni yoqish',
  setup_notifications_title: 'Tezkor bildirishnomalar oling',
  start_screen: {
    caption: "Yangi hamyon yarating yoki mavjudini qo'shing",
    create_wallet_button: 'Yangi hamyon yaratish',
    import_wallet_button: 'Mavjud hamyonni import qilish',
  },
};
