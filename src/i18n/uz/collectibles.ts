/*
 * Holds the Uzbek texts for NFTs: their details, transfers, linking a domain or user name to a
 * wallet, hiding, reporting spam, and the warnings about unverified items. Single labels are flat
 * keys, mostly with an nft_ prefix, while dialogs with several parts are nested groups.
 * uz/index.ts spreads this object beside the others, so its top-level names share one namespace
 * with the whole language. A later fragment that used the name suspicious would replace that
 * entire group, since a spread does not merge nested objects.
 */
import type { collectibles as english } from '../en/collectibles';
import type { Translation } from '../Translation';

/**
 * status_update is read in two steps, first what was done (hidden or spam), then to what, and
 * transaction exists under spam alone. The two buttons groups repeat the same labels, so change
 * them together. would_fail says that nothing was sent, so it fits just a failure found before
 * sending. report_transaction.description tells the user that the comment leaves decrypted, which
 * must stay in step with what a report contains. username_issued_by_telegram ends in a space so
 * that more text can follow it directly. Slots in double braces, {{address}} and {{uri}}, keep
 * that spelling beside %{value}.
 */
export const collectibles: Translation<typeof english> = {
  nft_about_collection: 'Kolleksiya haqida',
  nft_actions: {
    hide: {
      collection: 'Kolleksiyani yashirish',
      nft: 'NFTni yashirish',
    },
    hide_and_report: 'Yashirish va spam deb xabar berish',
    view_on_explorer: "Chainlook'da ko'rish",
  },
  nft_chain: 'Tarmoq',
  nft_change_theme: "Ilova mavzusini o'zgartirish",
  nft_confirm_operation: 'Tasdiqlash',
  nft_contract_address: 'Kontrakt manzili',
  nft_details: 'Tafsilotlar',
  nft_diamonds_description: 'TON Diamonds egalari ilovaga toshining rangini berishi mumkin.',
  nft_features: 'Imkoniyatlar',
  nft_fee: 'Komissiya',
  nft_link_domain_button: "Domenni bog'lash",
  nft_link_domain_caption: "Tangalarni nomi orqali qabul qilish uchun domenni hamyonga bog'lang.",
  nft_link_domain_mismatch_warn: "Domen bu hamyonga tegishli bo'lmagan manzilga bog'langan.",
  nft_link_username_button: "Nomni bog'lash",
  nft_link_username_caption:
    "Tangalarni nomi orqali qabul qilish uchun foydalanuvchi nomini hamyonga bog'lang.",
  nft_link_username_mismatch_warn: "Foydalanuvchi nomi bu hamyonga tegishli bo'lmagan manzilga bog'langan.",
  nft_more: "Ko'proq",
  nft_on_sale: 'Sotuvda',
  nft_on_sale_text: "NFT sotuvda. Uni o'tkazish uchun avval savdo maydonidan oling.",
  nft_open_in_marketplace: "Savdo maydonida ko'rish",
  nft_operation_slide_to_confirm: 'Tasdiqlash uchun suring',
  nft_operation_success: 'Tayyor',
  nft_operations_expired: "So'rov muddati tugadi, qayta urinib ko'ring",
  nft_owner_address: 'Egasi',
  nft_properties: 'Xususiyatlar',
  nft_single_nft: 'Yakka NFT',
  nft_standard: 'Standart',
  nft_token_id: 'Token ID',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: 'Komissiya',
        refund_label: 'Qaytariladi',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: 'Bu NFT boshqa hamyonga tegishli.',
    title: "NFT o'tkazmasi",
    would_fail: "Bu NFTni o'tkazib bo'lmaydi. Hech narsa yuborilmadi.",
  },
  nft_transfer_dns: "Domenni o'tkazish",
  nft_transfer_nft: "NFTni o'tkazish",
  nft_unlink_domain_button: "{{address}} bilan bog'langan",
  nft_unnamed_collection: 'Nomsiz kolleksiya',
  nft_view_in_explorer: "Eksplorerda ko'rish",
  programmable_nfts: {
    alert: {
      cancel: 'Bekor qilish',
      description: 'Bu tashqi havolani faqat kolleksiya muallifiga ishonsangiz oching. {{uri}}',
      open: 'Baribir ochish',
      title: 'Tashqi havolani ochishga ishonchingiz komilmi?',
    },
  },
  suspicious: {
    buttons: {
      not_spam: 'Spam emas',
      report: 'Bu spam',
    },
    label: {
      full: 'Tasdiqlanmagan NFT',
      short: 'Shubhali',
    },
    report_transaction: {
      button: 'Baribir xabar berish',
      description: 'Bu tranzaksiya izohi xabar bilan birga shifrdan yechilgan holda yuboriladi.',
      title: 'Diqqat',
    },
    status_update: {
      hidden: {
        collection: 'Kolleksiya yashirildi',
        nft: 'NFT yashirildi',
      },
      spam: {
        collection: 'Kolleksiya spam deb belgilandi',
        nft: 'NFT spam deb belgilandi',
        transaction: 'Tranzaksiya spam deb belgilandi',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: 'Spam emas',
      report: 'Bu spam',
    },
    paragraphs: {
      p1: "Spam uchun ishlatilishi mumkin. So'ralmagan NFT ko'pincha biror narsani reklama qiladi.",
      p2: "Firibgarlik uchun ishlatilishi mumkin. Havolalarini ochmang va yutuq va'dalariga ishonmang.",
      p3: "Muallifi va tarixi haqida ma'lumot juda kam.",
    },
    subtitle: "Bu NFT quyidagi sabablardan biri tufayli xavfli bo'lishi mumkin:",
    title: 'Tasdiqlanmagan NFT',
  },
  username_issued_by_telegram: 'Telegram tomonidan berilgan. ',
  username_manage_name_button: 'Nomni boshqarish',
};
