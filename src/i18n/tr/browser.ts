/*
 * Turkish wording for the in-app browser: connected apps, exploring, search and the actions on one
 * app. `tr` in index.ts spreads this object, so the texts sit under the inner `browser` key, and
 * the file name plays no part in the path.
 */
import type { browser as english } from '../en/browser';
import type { Translation } from '../Translation';

/**
 * Names inside %{…} are slots and stay untranslated. `remove_alert.title` puts the name in
 * quotation marks with no case ending, since a Turkish ending changes its vowels with the word
 * before it.
 */
export const browser: Translation<typeof english> = {
  browser: {
    about_dapps_caption: 'TON Connect ile cüzdanınızı uygulamalara ve hizmetlere bağlayın.',
    about_dapps_learn_more: 'Daha fazla bilgi',
    about_dapps_title: "TON'daki uygulamalar",
    actions: {
      copy_link: 'Bağlantıyı kopyala',
      disconnect: 'Bağlantıyı kes',
      mute: 'Bildirimleri sustur',
      refresh: 'Yenile',
      share: 'Paylaş',
    },
    apps_all: 'Tümü',
    category_missing: 'Bu kategori artık yok',
    connected: 'Bağlı',
    connected_empty_text: "Verdane'daki tarayıcıda uygulamaları ve hizmetleri keşfedin.",
    connected_empty_title: 'Uygulamalarınız burada görünecek',
    empty_search: 'Aramanız sonuç vermedi',
    explore: 'Keşfet',
    explore_all: 'Tümü',
    load_error: 'Sayfa yüklenmedi',
    open_link: 'Bağlantıyı aç',
    remove_alert: {
      approve_button: 'Kaldır',
      title: '“%{name}” kaldırmak istiyor musunuz?',
    },
    search_label: 'Arayın veya adres girin',
    start_typing: 'Bir ad veya adres yazmaya başlayın',
    title: 'Tarayıcı',
    try_again: 'Tekrar dene',
    web_search_title: '%{searchEngine} Arama',
  },
};
