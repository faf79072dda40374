/*
 * Carries the Uzbek texts for the battery, a store of charges that pays transaction fees: topping
 * it up by purchase, crypto or promo code, giving it as a gift, and choosing which transactions it
 * covers. Everything sits under the single key battery, because uz/index.ts spreads this object
 * into the language root; that key is then the first step of a path such as
 * battery.promocode.title.
 */
import type { battery as english } from '../en/battery';
import type { Translation } from '../Translation';

/**
 * packages.subtitle and charges_per_action are plural sets: the count selects a form and also
 * fills %{count}. With count 1 the subtitle reads '1 zaryad'; with count 5 it reads '5 zaryadlar',
 * and few, many and other share that wording. description pairs other with empty, a sentence
 * without a number for a battery that has no charge to count.
 */
export const battery: Translation<typeof english> = {
  battery: {
    description: {
      empty: 'Verdane orqali almashing, token va NFT yuboring.',
      other: '%{count} zaryad',
    },
    invalid_promocode: "Kiritilgan kod noto'g'ri",
    max_input_amount: "Eng ko'p miqdor: %{amount}",
    other_ways: {
      by_crypto: {
        title: '%{symbol} bilan zaryadlash',
      },
      gift: {
        subtitle: "Do'stlaringiz bilan ulashing",
        title: "Batareyani sovg'a qilish",
      },
    },
    packages: {
      disclaimer:
        "Bitta zaryad o'rtacha tranzaksiya komissiyasini qoplaydi. Ayrim tranzaksiyalar qimmatroq bo'lishi mumkin.",
      nothing_to_restore: "Tiklanadigan narsa yo'q",
      refused: "Xaridingiz qabul qilinmadi. Ilovalar do'konidan pulni qaytarishni so'rang.",
      restore: 'Xaridlarni tiklash',
      subtitle: {
        one: '%{count} zaryad',
        few: '%{count} zaryadlar',
        many: '%{count} zaryadlar',
        other: '%{count} zaryadlar',
      },
    },
    please_wait: 'Batareya bir necha daqiqada zaryadlanadi',
    promocode: {
      apply: "Qo'llash",
      placeholder: 'Promo-kod',
      success: 'Batareyangiz zaryadlandi',
      title: 'Promo-kod',
    },
    recharge_by_crypto: {
      continue: 'Davom etish',
      other: {
        subtitle: "Miqdorni o'zingiz kiriting",
        title: 'Boshqa',
      },
      title: 'Zaryadlash',
      title_gift: "Sovg'a",
      tokens: 'Tokenlar',
    },
    refilled: "Batareya to'ldirildi",
    refund: {
      subtitle: 'Zaryadlar va qaytarilgan pullar',
      title: 'Zaryadlar tarixi',
    },
    send_widget: {
      battery: 'Batareya',
    },
    settings: 'Batareya',
    title: 'Verdane batareyasi',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} zaryad per %{transactionName}',
        few: '≈ %{count} marta zaryad qilish har %{transactionName}',
        many: '≈ %{count} zaryad per %{transactionName}',
        other: '≈ %{count} marta zaryad qilish har %{transactionName}',
      },
      description: "Tanlangan tranzaksiyalar uchun Verdane batareyasi to'laydi.",
      settings: 'Batareya sozlamalari',
      supported: "Qo'llab-quvvatlanadigan tranzaksiyalar",
      title: 'Tranzaksiyalar',
      type: {
        swap: 'almashish',
        transfer: 'o‘tkazma',
      },
      types: {
        jetton: "token o'tkazmalari",
        nft: "NFT o'tkazmalari",
        swap: 'Verdane orqali almashish',
      },
      will_be_paid: "To'lanadi: %{enabledTransactions}",
    },
  },
};
