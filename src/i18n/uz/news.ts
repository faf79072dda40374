/*
 * Holds the Uzbek texts for announcements: the move to a new address format, the offer of a W5
 * wallet, and the short stories that present it. The address article is cut into pieces, so that
 * headings and sample addresses can stand between its paragraphs.
 */
import type { news as english } from '../en/news';
import type { Translation } from '../Translation';

/**
 * post_rest ends in a colon because it leads into first_option and second_option, which explain UQ
 * and EQ. The will_change and did_change notices tell the same event before and after it happens,
 * so just one fits at a time. w5_stories has numbers as keys: JavaScript stores them as the
 * strings '1' to '4' and lists them in ascending order, however they are written. Story 4 has a
 * button but no title or description, so code that walks the stories must allow for that.
 */
export const news: Translation<typeof english> = {
  address_update: {
    first_option: "UQ, hamyonlar uchun. Hamyon hali ishlatilmagan bo'lsa ham, tangalar manzilda qoladi.",
    learn_more: 'Batafsil',
    new_style: 'Yangi manzil',
    notification_desc_did_change:
      'Hamyoningiz manzili UQ formatiga yangilandi. Eski manzil ham ishlayveradi.',
    notification_desc_will_change:
      "5-oktabrda hamyoningiz manzili yaxshiroq bo'lgan UQ formatiga yangilanadi. Eski manzil ham ishlaydi. Sizdan hech narsa talab qilinmaydi.",
    old_style: 'Eski manzil',
    post_dates:
      "\n2023-yil 5-oktabr. Verdane manzilingizni UQ formatida ko'rsatadi.\n\n2024-yil 1-yanvar. TON hamyonlari va xizmatlari siz yuborayotgan manzildagi “bounceable” belgisiga amal qila boshlaydi.",
    post_published_date: 'Nashr etilgan: 27 sentyabr 2023',
    post_rest:
      "TON manzili qabul qilib bo'lmaydigan tangalarni nima qilish kerakligini tarmoqqa aytadigan belgi bilan boshlanadi. Bu belgi hamyonning o'ziga taʼsir qilmaydi.\n\nEQ bilan boshlangan manzil bunday tangalarni qaytarishni so'raydi. Bu smart-kontraktlar uchun qulay, lekin yangi hamyonga yuborilgan o'tkazma ham qaytib keladi.\n\nUQ bilan boshlangan manzil tangalarni saqlab qoladi. Hamyondan aynan shuni kutasiz.\n\nShunday qilib, har bir formatning o'z vazifasi bor:",
    post_top:
      "Hamyoningiz yangi formatdagi manzil oladi: u EQ emas, UQ bilan boshlanadi. Hamyon, uning kalitlari va balansi o'zgarmaydi, eski manzil ham ishlayveradi.",
    second_option: 'EQ, smart-kontraktlar uchun. Kontrakt qabul qilmagan tangalar yuboruvchiga qaytadi.',
    title: 'Manzil yangilanishi',
    why_change: "Nega o'zgaradi?",
    your_wallet: 'Hamyoningiz',
  },
  upgrade_to_w5: {
    about_button: 'W5 hamyon haqida',
    description: "Yangi W5 hamyon bilan USD₮ o'tkazmalari komissiyasini USD₮ da to'lang.",
    downgrade: 'v4R2 hamyon',
    hide_button: 'Yashirish',
    settings: 'W5 hamyon',
    title: "Gazsiz o'tkazmalar",
    try_button: "W5 hamyonni sinab ko'rish",
  },
  w5_stories: {
    1: {
      description:
        'W5 bir vaqtda bajariladigan amallar sonini 4 tadan 255 taga oshiradi, bu komissiyani tejashi mumkin.',
      title: 'Bitta tranzaksiyada 255 tagacha amal',
    },
    2: {
      description: "Balansingizda TON bo'lmasa ham USDT yuboring – komissiya USDT da to'lanadi.",
      title: "Gazsiz USDT o'tkazmalari",
    },
    3: {
      description: "W5 hamyoningiz o'sha 24 so'z bilan ochiladi – yangi narsa yozib olish shart emas.",
      title: "Tiklash iborasi o'zgarmaydi",
    },
    4: {
      button: "W5 hamyon qo'shish",
    },
  },
};
