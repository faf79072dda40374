/*
 * Holds the Uzbek wording for moving funds: choosing a recipient, entering an amount, confirming,
 * and the messages shown when a transfer is stopped or its outcome is unclear. The whole is one
 * constant object with no functions and no changing state, so its only contract is its keys, its
 * tokens and what each sentence promises. The English object is imported as a type only and leaves
 * nothing in the running program. The compiler checks the keys here against the type that
 * Translation derives from it, so a key is renamed together with its English counterpart.
 */
import type { sending as english } from '../en/sending';
import type { Translation } from '../Translation';

/**
 * Failure texts promise different things, and the user decides from them whether to send again.
 * send_mismatch says nothing was signed and send_message_expired that nothing was sent, while
 * send_outcome_unknown reports no answer and asks for a look at the history first; mixing them up
 * could lead to a double payment. The info_about_inactive_desc3 parts form one sentence in the
 * order 1, bold, 2, and the bold part carries its own outer spaces, so trimming it would join the
 * words. Token names stay English: minAmount 5 and symbol TON turn less_than_min_with_symbol into
 * "Kamida 5 TON".
 */
export const sending: Translation<typeof english> = {
  add_edit_favorite: {
    add_title: 'Yangi sevimli',
    address_label: 'Manzil',
    delete: "O'chirish",
    edit_title: 'Sevimlini tahrirlash',
    name_placeholder: 'Nomi',
    save: 'Saqlash',
  },
  confirm_sending_amount: 'Miqdor',
  confirm_sending_fee: 'Komissiya',
  confirm_sending_inactive_warn_about: 'Batafsil',
  confirm_sending_inactive_warn_description:
    "Bu manzilda hali hamyon ham, kontrakt ham yo'q. Manzil to'g'riligini tekshiring.",
  confirm_sending_inactive_warn_title: 'Nofaol manzil',
  confirm_sending_message: 'Izoh',
  confirm_sending_method_title: "Mablag'ingizni %{name}'ga yuborasizmi?",
  confirm_sending_recipient: 'Qabul qiluvchi',
  confirm_sending_recipient_address: 'Qabul qiluvchi manzili',
  confirm_sending_sent_caption_ton: "TONingiz yo'lda.",
  confirm_sending_submit: 'Tasdiqlash va Yuborish',
  gasless: {
    switch_label: "%{currency} da to'lash uchun bosing",
  },
  indexer_latency_error: "Yuborishda xato, keyinroq qayta urinib ko'ring",
  info_about_inactive_back: 'Tushunarli',
  info_about_inactive_desc1:
    'Bu manzildan hali hech narsa yuborilmagan, shuning uchun Verdane u hamyonga yoki smart-kontraktga tegishli ekanini bila olmaydi.',
  info_about_inactive_desc2:
    "Kimningdir yangi hamyoniga tanga yuborayotgan bo'lsangiz, davom eting: ular yetib boradi.",
  info_about_inactive_desc3_1: "Smart-kontraktdan avtomatik amal kutayotgan bo'lsangiz,",
  info_about_inactive_desc3_2: "— o'tkazmangiz o'sha manzilda qolib ketishi mumkin.",
  info_about_inactive_desc3_bold: ' DAVOM ETMANG ',
  info_about_inactive_title: 'Nofaol manzil',
  send_address_placeholder: 'Manzil yoki nom',
  send_all_warning_title: 'Butun balansingizni yubormoqchimisiz?',
  send_battery_refused:
    "Batareya buning uchun to'lay olmaydi. Yangi komissiyani tekshirib, qayta urinib ko'ring.",
  send_comment_encryption_dropped: "Izohni hozir shifrlab bo'lmaydi. U hammaga ko'rinadi.",
  send_comment_encryption_error: "Izohni shifrlab bo'lmadi. Hech narsa yuborilmadi.",
  send_estimate_failed: "Komissiyani baholab bo'lmadi",
  send_fee_estimation_error: "Komissiyani hisoblab bo'lmadi",
  send_get_wallet_info_error: "Hamyon ma'lumotini olib bo'lmadi",
  send_insufficient_funds: "Mablag' yetarli emas",
  send_gasless_amount_too_small: 'Miqdor komissiyani qoplamaydi',
  send_gasless_unavailable:
    "Komissiyani hozir bu token bilan to'lab bo'lmaydi. Keyinroq qayta urinib ko'ring.",
  send_message_expired: "Hech narsa yuborilmadi. Qayta urinib ko'ring.",
  send_mismatch: "Bu o'tkazma ko'rsatilganidan boshqa narsani ko'chirar edi. Hech narsa imzolanmadi.",
  send_outcome_unknown: "Tarmoqdan javob yo'q. Qayta yuborishdan oldin tarixingizni tekshiring.",
  send_previous_accepted:
    "Oxirgi o'tkazmangiz amalga oshdi. Qayta yuborishdan oldin tarixingizni tekshiring.",
  send_previous_on_its_way: "Oxirgi o'tkazmangiz yo'lda. Birozdan keyin qayta urinib ko'ring.",
  send_previous_unanswered:
    "Oxirgi o'tkazmangiz hali tekshirilmoqda. Bir necha daqiqadan keyin qayta urinib ko'ring.",
  send_unanswered: "Hali javob yo'q. Yuborilgani tekshirilmoqda…",
  send_lockup_warning_caption:
    "Bloklangan tangalarni faqat ruxsat etilgan manzilga yuborish mumkin.\n\nO'tkazma amalga oshmasa ham komissiya olinadi.",
  send_lockup_warning_submit_button: 'Yuborish',
  send_lockup_warning_title: 'Miqdor erkin balansdan oshib ketdi',
  send_publish_tx_error: "Tranzaksiyani yuborib bo'lmadi",
  send_recipient_required: 'Qabul qiluvchini kiriting',
  send_screen_steps: {
    address: {
      delete_alert_text: "«%{name}»ni sevimlilardan o'chirishga ishonchingiz komilmi?",
      more_actions: '%{name} uchun amallar',
      recent_label: "So'nggilar",
      suggest_actions: {
        add: "Sevimlilarga qo'shish",
        delete: "O'chirish",
        edit: 'Sevimlini tahrirlash',
        hide: 'Yashirish',
      },
      suggests_label: "Sevimlilar va so'nggilar",
      title: 'Qabul qiluvchi',
    },
    amount: {
      change_token: 'Tokenni almashtirish',
      insufficient_balance: 'Balans yetarli emas',
      less_than_min_with_symbol: 'Kamida %{minAmount} %{symbol}',
      max: 'MAKS',
      recipient_label: 'Kimga:',
      remaining: 'Mavjud: %{amount}',
      title: 'Miqdor',
    },
    comfirm: {
      action: "%{coin} o'tkazmasi",
      action_trc20: "USDT TRC20 o'tkazmasi",
      comment_ascii_text:
        'Faqat ASCII belgilaridan foydalaning: raqamlar, lotin harflari va tinish belgilari.',
      comment_decrypt: 'Shifrlamaslik',
      comment_description: "Hammaga ko'rinadi.",
      comment_description_encrypted: "Faqat sizga va qabul qiluvchiga ko'rinadi.",
      comment_encrypt: 'Izohni shifrlash',
      comment_label: 'Izoh',
      comment_label_encrypted: 'Shifrlangan izoh',
      comment_label_required: 'Majburiy izoh',
      comment_required_text:
        "O'tkazmaga birja bergan eslatmani albatta qo'shing. Usiz mablag'ingiz yo'qoladi. ",
      title: 'Amalni tasdiqlang',
      wallet: 'Hamyon',
      will_be_paid_with_battery: "Batareya orqali to'lanadi",
    },
  },
  send_sending_wrong_time_description:
    "Qurilma sozlamalarida avtomatik sana va vaqtni yoqing. So'ng o'tkazmani takrorlang.",
  send_sending_wrong_time_title: 'Xatolik yuz berdi',
  transfer_deeplink_address_error: "Qabul qiluvchi manzili noto'g'ri",
  transfer_deeplink_amount_error: "So'ralgan miqdor noto'g'ri",
  transfer_deeplink_expired_error: 'Havola muddati tugagan',
  transfer_deeplink_nft_address_error: "NFT manzili noto'g'ri",
  transfer_deeplink_unknown_jetton_error: "Noma'lum token",
  transfer_deeplink_unknown_token: "Noma'lum token",
  transfer_deeplink_wrong_params: "Noto'g'ri parametrlar",
  transfer_pending_by_battery_error: 'Batareya boshqa tranzaksiyani bajarmoqda',
};
