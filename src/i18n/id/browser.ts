/*
 * Holds the Indonesian texts for the in-app browser: exploring apps, searching, and managing
 * connected ones. It is a typed constant, and the single browser group inside it gives paths such
 * as browser.actions.share.
 */
import type { browser as english } from '../en/browser';
import type { Translation } from '../Translation';

/**
 * remove_alert.title puts the name between curly quotes, so the caller passes it bare.
 * web_search_title places searchEngine after the noun, as Indonesian word order needs.
 */
export const browser: Translation<typeof english> = {
  browser: {
    about_dapps_caption: 'Hubungkan dompet Anda ke aplikasi dan layanan dengan TON Connect.',
    about_dapps_learn_more: 'Pelajari lebih lanjut',
    about_dapps_title: 'Aplikasi di TON',
    actions: {
      copy_link: 'Salin tautan',
      disconnect: 'Putuskan koneksi',
      mute: 'Senyapkan notifikasi',
      refresh: 'Muat ulang',
      share: 'Bagikan',
    },
    apps_all: 'Semua',
    category_missing: 'Kategori ini sudah tidak ada',
    connected: 'Terhubung',
    connected_empty_text: 'Jelajahi aplikasi dan layanan di peramban Verdane.',
    connected_empty_title: 'Aplikasi Anda akan muncul di sini',
    empty_search: 'Pencarian Anda tidak menemukan hasil',
    explore: 'Jelajahi',
    explore_all: 'Semua',
    load_error: 'Halaman tidak termuat',
    open_link: 'Buka tautan',
    remove_alert: {
      approve_button: 'Hapus',
      title: 'Hapus “%{name}”?',
    },
    search_label: 'Cari atau masukkan alamat',
    start_typing: 'Mulai ketik nama atau alamat',
    title: 'Peramban',
    try_again: 'Coba lagi',
    web_search_title: 'Pencarian %{searchEngine}',
  },
};
