/*
 * Turkish wording for announcements: the change of address format from EQ to UQ, and the W5 wallet
 * with its gasless transfers. The address article is cut into pieces (`post_top`, `post_dates`,
 * `post_rest` and the two options) that have to read as one text, so reword them together.
 */
import type { news as english } from '../en/news';
import type { Translation } from '../Translation';

/**
 * The day of the switch is written out in both `notification_desc_will_change` and `post_dates`;
 * the two must agree. `post_rest` ends in a colon because the two options complete it: UQ for
 * wallets, where coins stay, and EQ for contracts, which send back what they don't accept. The
 * \n\n pairs inside the texts make the paragraphs. In `w5_stories` the keys are numbers, which
 * JavaScript lists in ascending order wherever they are written, and story 4 has only a button.
 */
export const news: Translation<typeof english> = {
  address_update: {
    first_option: 'UQ, cüzdanlar için. Cüzdan hiç kullanılmamış olsa bile coinler adreste kalır.',
    learn_more: 'Daha fazla bilgi',
    new_style: 'Yeni adres',
    notification_desc_did_change:
      'Cüzdan adresiniz UQ biçimine güncellendi. Eski adres de çalışmaya devam ediyor.',
    notification_desc_will_change:
      "5 Ekim'de cüzdan adresiniz daha iyi olan UQ biçimine güncellenecek. Eski adres de çalışacak. Sizin bir şey yapmanız gerekmiyor.",
    old_style: 'Eski adres',
    post_dates:
      "\n5 Ekim 2023. Verdane adresinizi UQ biçiminde gösterir.\n\n1 Ocak 2024. TON'daki cüzdanlar ve hizmetler, gönderdiğiniz adresin “bounceable” işaretine uymaya başlar.",
    post_published_date: 'Yayınlandı: 27 Eylül 2023',
    post_rest:
      'Bir TON adresi, kabul edilemeyen coinlerle ne yapılacağını ağa söyleyen bir işaretle başlar.\n\nEQ ile başlayan bir adres bu coinlerin geri gönderilmesini ister. Bu, akıllı sözleşmelere uygundur - ama yeni bir cüzdana yapılan transfer de geri döner.\n\nUQ ile başlayan bir adres coinleri tutar. Bir cüzdandan beklediğiniz de budur.\n\nYani her biçimin kendi amacı var:',
    post_top:
      'Cüzdanınız yeni biçimde bir adres alıyor: EQ yerine UQ ile başlıyor. Cüzdan, anahtarları ve bakiyesi aynı kalıyor, eski adres de çalışmaya devam ediyor.',
    second_option: 'EQ, akıllı sözleşmeler için. Sözleşmenin kabul etmediği coinler gönderene döner.',
    title: 'Adres güncellemesi',
    why_change: 'Neden değişiyor?',
    your_wallet: 'Cüzdanınız',
  },
  upgrade_to_w5: {
    about_button: 'W5 cüzdan hakkında',
    description: 'Yeni W5 cüzdan ile USD₮ transferlerinin ücretini USD₮ olarak ödeyin.',
    downgrade: 'v4R2 cüzdan',
    hide_button: 'Gizle',
    settings: 'W5 cüzdan',
    title: 'Gazsız transferler',
    try_button: 'W5 cüzdanı dene',
  },
  w5_stories: {
    1: {
      description:
        "W5, aynı anda yapılabilen işlem sayısını 4'ten 255'e çıkarır. Bu, ücretlerden tasarruf sağlayabilir.",
      title: 'Tek işlemde 255 operasyona kadar',
    },
    2: {
      description: 'Bakiyenizde TON olmadan USDT gönderin – ücret USDT ile ödenir.',
      title: 'Gazsız USDT transferleri',
    },
    3: {
      description: 'W5 cüzdanınız aynı 24 kelimeyle açılır - yazmanız gereken yeni bir şey yok.',
      title: 'Kurtarma ifadesi değişmez',
    },
    4: {
      button: 'W5 cüzdan ekle',
    },
  },
};
