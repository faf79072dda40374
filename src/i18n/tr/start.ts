/*
 * Turkish wording for the first steps: creating, importing, pairing or watching a wallet, then
 * biometry, notifications and backup, and the move of a wallet into the new app version. Titles
 * and subtitles come in pairs that describe one choice, so edit them together. A watch-only
 * account is described as needing no recovery phrase, which is what sets it apart from the import
 * options.
 */
import type { start as english } from '../en/start';
import type { Translation } from '../Translation';

/**
 * The name of the biometry fills a different slot in different places: %{name} in `finish_setup`,
 * %{type} in `migration` and %{biometryType} in the `setup_biometry_…` texts. Renaming one to
 * match the others would leave it unfilled unless its caller changes too.
 * `setup_biometry_enable_button` puts the case ending on "özellik", so any name fits before it.
 * The 24 words are written out in three texts here: both import subtitles, mainnet and Testnet,
 * and `import_wallet_caption`. `import` is a reserved word, but it is allowed as a property name.
 */
export const start: Translation<typeof english> = {
  add_wallet_modal: {
    create: {
      subtitle: 'Yeni bir cüzdan oluşturun',
      title: 'Yeni Cüzdan',
    },
    import: {
      subtitle: '24 gizli kurtarma kelimesiyle cüzdanı içe aktarın',
      title: 'Mevcut Cüzdan',
    },
    import_subtitle: 'Aşağıdaki seçeneklerden birini seçin.',
    import_title: 'Cüzdanı İçe Aktar',
    keystone: {
      subtitle: 'AIR-GAP donanım cüzdanıyla yüksek düzeyde güvenlik',
      title: 'Keystone ile Eşleştir',
    },
    ledger: {
      subtitle: 'Donanım modülü, Bluetooth, sınırlı TON özellikleri',
      title: 'Ledger ile Eşleştir',
    },
    other_options: 'Diğer seçenekler',
    signer: {
      subtitle: 'Tamamen çevrimdışı, ağdan yalıtılmış, tüm TON özellikleri',
      title: 'Signer ile Eşleştir',
    },
    subtitle: 'Yeni bir cüzdan oluşturun veya mevcut olanı ekleyin.',
    testnet: {
      subtitle: "24 gizli kurtarma kelimesiyle cüzdanı Testnet'e aktarın",
      title: 'Testnet Hesabı',
    },
    title: 'Cüzdan Ekle',
    watch_only: {
      subtitle: 'Kurtarma ifadesi olmadan cüzdan hareketlerini izlemek için',
      title: 'İzleme Hesabı',
    },
  },
  add_watch_only: {
    subtitle:
      'Kurtarma ifadesi olmadan cüzdan hareketlerini izleyin. Bu cüzdanın her işlemi için bildirim alırsınız.',
    title: 'İzleme Hesabı',
    wallet_not_found: 'Cüzdan adresi bulunamadı',
  },
  finish_setup: {
    backup: 'Cüzdanın kurtarma ifadesini yedekleyin',
    done_button: 'Tamam',
    enable_notifications: 'İşlem bildirimlerini etkinleştirin',
    header_title: 'Kurulumu tamamlayın',
    join_tg: 'Verdane kanalına katılın',
    join_tg_button: 'Aç',
    use_biometry: 'Onayı tamamlamak için %{name} kullanın',
  },
  import_wallet_caption:
    'Cüzdanınıza yeniden erişmek için, onu oluştururken size verilen 24 gizli kurtarma kelimesini girin.',
  import_wallet_title: 'Kurtarma ifadenizi girin',
  import_wallet_wrong_words_err: 'Kurtarma ifadesi yanlış',
  import_wallet_wrong_words_err_vd_pro: "Çok cüzdanlı hesap için lütfen Verdane Desktop'ı kullanın",
  migration: {
    no_phrase: 'Anahtar kasasının kilidi açılamadı',
    subtitle: 'Devam etmek için cüzdanın kilidini açın.',
    title: "Cüzdanınızı Verdane'ın yeni sürümüne taşıyın",
    with_biometry: '%{type} ile devam edin',
    with_passcode: 'Parolayı girin',
  },
  old_wallet_error: 'v4R2 sürümlü bir cüzdan kullanın',
  setup_biometry_caption:
    '%{biometryType}, parolanızı girmeden cüzdanınızı daha hızlı açmanıza olanak tanır.',
  setup_biometry_enable_button: '%{biometryType} özelliğini etkinleştirin',
  setup_biometry_title: '%{biometryType} ile hızlı giriş',
  setup_notifications_caption: 'TON, token ve NFT aldığınızda bildirim alın',
  setup_notifications_enable_button: 'Bildirimleri etkinleştirin',
  setup_notifications_title: 'Anında bildirim alın',
  start_screen: {
    caption: 'Yeni bir cüzdan oluşturun veya mevcut olanı ekleyin',
    create_wallet_button: 'Yeni Cüzdan Oluştur',
    import_wallet_button: 'Mevcut cüzdanı içe aktar',
  },
};
