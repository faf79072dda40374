/*
 * Supplies the Turkish wording for the battery, a prepaid stock of charges that covers transaction
 * fees. The texts follow it from topping up, by store purchase, crypto, promo code or gift, to
 * choosing which kinds of transaction it pays for.
 */
import type { battery as english } from '../en/battery';
import type { Translation } from '../Translation';

/**
 * Turkish nouns stay singular after a number, so the forms in packages.subtitle are alike: «1
 * şarj», «5 şarj». In by_crypto, «ile» is a separate word, which lets any %{symbol} fit without a
 * suffix: «TON ile şarj et». recharge_by_crypto.other is the option for typing an amount, not a
 * plural form. The no-break spaces in packages.restore keep that label on one line.
 * description.empty is in double quotes because it contains the apostrophe Turkish puts before a
 * suffix on a proper name.
 */
export const battery: Translation<typeof english> = {
  battery: {
    description: {
      empty: "Verdane'da takas yapın, token ve NFT gönderin.",
      other: '%{count} şarj',
    },
    invalid_promocode: 'Girilen kod geçerli değil',
    max_input_amount: 'En fazla %{amount} girilebilir',
    other_ways: {
      by_crypto: {
        title: '%{symbol} ile şarj et',
      },
      gift: {
        subtitle: 'Arkadaşlarınızla paylaşın',
        title: 'Pil hediye et',
      },
    },
    packages: {
      disclaimer: 'Bir şarj, ortalama işlem ücretini karşılar. Bazı işlemler daha pahalı olabilir.',
      nothing_to_restore: 'Geri yüklenecek bir şey yok',
      refused: 'Satın alımınız kabul edilmedi. Uygulama mağazasından iade isteyin.',
      restore: 'Satın\u00a0alımları\u00a0geri\u00a0yükle',
      subtitle: {
        one: '%{count} şarj',
        few: '%{count} şarj',
        many: '%{count} şarj',
        other: '%{count} şarj',
      },
    },
    please_wait: 'Pil birkaç dakika içinde şarj olacak',
    promocode: {
      apply: 'Uygula',
      placeholder: 'Promosyon kodu',
      success: 'Piliniz şarj edildi',
      title: 'Promosyon kodu',
    },
    recharge_by_crypto: {
      continue: 'Devam et',
      other: {
        subtitle: 'Tutarı kendiniz girin',
        title: 'Diğer',
      },
      title: 'Şarj et',
      title_gift: 'Hediye',
      tokens: 'Tokenlar',
    },
    refilled: 'Pil dolduruldu',
    refund: {
      subtitle: 'Şarjlar ve iadeler',
      title: 'Şarj geçmişi',
    },
    send_widget: {
      battery: 'Pil',
    },
    settings: 'Pil',
    title: 'Verdane Pili',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} şarj başına %{transactionName}',
        few: '≈ %{count} şarj per %{transactionName}',
        many: '≈ %{count} şarj per %{transactionName}',
        other: '≈ %{count} şarj per %{transactionName}',
      },
      description: 'Seçilen işlemlerin ücretini Verdane Pili öder.',
      settings: 'Pil ayarları',
      supported: 'Desteklenen işlemler',
      title: 'İşlemler',
      type: {
        swap: 'swap',
        transfer: 'transfer',
      },
      types: {
        jetton: 'jeton transferleri',
        nft: 'NFT transferleri',
        swap: 'Verdane aracılığıyla takas',
      },
      will_be_paid: 'Ödenecek: %{enabledTransactions}',
    },
  },
};
