/*
 * Holds the Uzbek texts for requests from connected apps: sharing the wallet address, previewing a
 * transaction before it is signed, stating the most that could be lost, and explaining why a
 * request cannot go ahead. The user decides on the strength of these words, so a softer
 * translation changes what is being agreed to. about_risk_modal has a second description for
 * requests that include NFTs, because the total then counts them too.
 */
import type { requests as english } from '../en/requests';
import type { Translation } from '../Translation';

/**
 * partly_sent names the total first: with total 10 and sent 4 it reads '10 ta xabardan 4 tasidan
 * keyin'. contradicted is a refusal and says the request cannot be signed, while may_move is a
 * warning. In addressMismatch, switchWallet offers a change of wallet and wrongWallet, which asks
 * the user to sign in to another one, can just be closed. Several insufficientFunds strings end in
 * \n so that they stack as lines. %domain has no braces, and the ending -ga follows it directly.
 */
export const requests: Translation<typeof english> = {
  about_risk_modal: {
    description:
      "Bu eng yomon holatda hamyoningizdan chiqib ketishi mumkin bo'lgan umumiy qiymat. So'rov yuborgan ilovaga ishonsangizgina tasdiqlang.",
    description_with_nft:
      "Bu eng yomon holatda hamyoningizdan chiqib ketishi mumkin bo'lgan umumiy qiymat, NFT ham shu hisobda. So'rov yuborgan ilovaga ishonsangizgina tasdiqlang.",
  },
  confirmSendModal: {
    network_fee: 'Tarmoq komissiyasi',
    refund: 'Qaytariladi',
    title: 'Amalni tasdiqlang',
    to_your_address: 'Sizning manzilingizga',
    total_risk: 'Jami: %{totalAmount}',
    transaction_type: {
      burn: "Yo'q qilish",
      receive: 'Qabul qilish',
      send: 'Yuborish',
    },
    wallet: 'Hamyon:',
    will_be_paid_with_battery: "Batareya orqali to'lanadi",
  },
  sign_raw: {
    about_risk: 'Jami haqida',
    attached: 'Qaytmasligi mumkin',
    changes_domain: "Domeningizni uzaytiradi yoki o'zgartiradi",
    comment: 'Izoh: %{comment}',
    contradicted:
      "Bu so'rovdagi token haqida ikki manba bir-biriga zid, shuning uchun miqdor noto'g'ri bo'lishi mumkin. Bu so'rovni imzolab bo'lmaydi.",
    deploys: 'Kontrakt joylashtiradi',
    emulation_error: 'Emulyatsiya xatosi: %{reason}',
    expected: 'Kutilayotgan natija',
    hide_addresses: "To'liq manzillarni yashirish",
    invalid_request: "Amal xatosi, parametrlar to'g'riligini tekshiring",
    may_move: "Mablag'ingizni boshqaga o'tkazishi mumkin: %{asset}",
    partly_sent: "Yuborish %{total} ta xabardan %{sent} tasidan keyin to'xtadi. Tarixingizni tekshiring.",
    show_addresses: "To'liq manzillarni ko'rsatish",
    unknown_fee: "Noma'lum",
    unknown_recipient: "Noma'lum qabul qiluvchi",
    unknown_token_units: 'token birligi',
  },
  ton_login_caption: "%{name} hamyoningiz manziliga ruxsat so'ramoqda",
  ton_login_connect_button: 'Hamyonni ulash',
  ton_login_notice: 'Hamyonni ulashdan oldin xizmat manzilini albatta tekshiring.',
  ton_login_success: 'Ulandi',
  ton_login_title: '%domain-ga ulanilsinmi?',
  tonconnect_error: {
    bad_request: "Noto'g'ri so'rov",
    wrong_from: "'from' parametri noto'g'ri",
    wrong_network: "Noto'g'ri tarmoq",
  },
  txActions: {
    amount: 'Miqdor',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: 'Bekor qilish',
          description: "Davom etish uchun shu hamyonga o'ting.",
          switch: 'Hamyonni almashtirish',
          title: 'Amal %{value} hamyoningiz uchun',
        },
        wrongWallet: {
          close: 'OK',
          description: "Boshqa %{address} hamyoniga kiring va qayta urinib ko'ring.",
          title: 'Bu amal boshqa hamyon uchun',
        },
      },
      insufficientFunds: {
        rechargeBattery: 'Batareyani zaryadlash',
        rechargeWallet: "Hamyonni to'ldiring",
        stakingDeposit: 'Qatnashish uchun eng kam balans:\n%{amount}\u00a0%{currency}\n',
        stakingFee:
          'Tranzaksiya uchun %{count} TON kerak. Taxminiy %{fee} TON komissiya ushlab qolinadi, qolgani qaytariladi.',
        title: "Mablag' yetarli emas",
        title_multiwallet: "Hamyonda mablag' yetarli emas:",
        toBePaid: "To'lanadi: %{amount} %{currency}\n",
        withFees: '+ blokcheyn komissiyasi.\n',
        yourBalance: 'Balansingiz: %{balance} %{currency}.',
      },
      recipient: 'Qabul qiluvchi',
    },
  },
};
