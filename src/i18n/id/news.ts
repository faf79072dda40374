/*
 * Carries the Indonesian text of two announcements: the change of wallet addresses from the EQ to
 * the UQ form, and the W5 wallet with its stories. The address article is split into a top part, a
 * rest and a list of dates, with separate labels for the old and new address. Paragraph breaks are
 * written into the strings as double newlines, so they are part of the translation.
 */
import type { news as english } from '../en/news';
import type { Translation } from '../Translation';

/**
 * The address notice has two tenses: notification_desc_will_change announces 5 October, and
 * notification_desc_did_change reports the update as done. That date is plain text here and again
 * in post_dates, so the two must agree. The numeric keys of w5_stories become the strings "1" to
 * "4" and enumerate in ascending order whatever their order in the source. Story 4 has a button
 * label but no title or description, so code that walks the stories cannot count on those fields.
 */
export const news: Translation<typeof english> = {
  address_update: {
    first_option: 'UQ, untuk dompet. Koin tetap di alamat tersebut, meskipun dompet belum pernah dipakai.',
    learn_more: 'Pelajari lebih lanjut',
    new_style: 'Alamat baru',
    notification_desc_did_change:
      'Alamat dompet Anda telah diperbarui ke format UQ. Alamat lama juga tetap berfungsi.',
    notification_desc_will_change:
      'Pada 5 Oktober alamat dompet Anda akan diperbarui ke format UQ yang lebih baik. Alamat lama juga akan tetap berfungsi. Anda tidak perlu melakukan apa pun.',
    old_style: 'Alamat lama',
    post_dates:
      '\n5 Oktober 2023. Verdane menampilkan alamat Anda dalam format UQ.\n\n1 Januari 2024. Dompet dan layanan di TON mulai mematuhi tanda "bounceable" pada alamat tujuan pengiriman Anda.',
    post_published_date: 'Diterbitkan: 27 September 2023',
    post_rest:
      'Alamat TON diawali tanda yang memberi tahu jaringan apa yang harus dilakukan dengan koin yang tidak dapat diterima.\n\nAlamat yang diawali EQ meminta agar koin itu dikembalikan. Ini cocok untuk smart contract — tetapi transfer ke dompet baru juga akan kembali.\n\nAlamat yang diawali UQ menyimpan koinnya. Itulah yang Anda harapkan dari sebuah dompet.\n\nJadi, setiap format memiliki tujuannya:',
    post_top:
      'Dompet Anda mendapat alamat dengan format baru: diawali UQ, bukan EQ. Dompet, kunci, dan saldonya tetap sama, dan alamat lama tetap berfungsi.',
    second_option: 'EQ, untuk smart contract. Koin yang tidak diterima kontrak kembali ke pengirim.',
    title: 'Pembaruan Alamat',
    why_change: 'Mengapa berubah?',
    your_wallet: 'Dompet Anda',
  },
  upgrade_to_w5: {
    about_button: 'Tentang Dompet W5',
    description: 'Bayar biaya transfer USD₮ dengan USD₮ memakai dompet W5 yang baru.',
    downgrade: 'Dompet v4R2',
    hide_button: 'Sembunyikan',
    settings: 'Dompet W5',
    title: 'Transfer Tanpa Gas',
    try_button: 'Coba Dompet W5',
  },
  w5_stories: {
    1: {
      description: 'W5 menambah jumlah operasi serentak dari 4 menjadi 255, sehingga dapat menghemat biaya.',
      title: 'Hingga 255 Operasi dalam Satu Transaksi',
    },
    2: {
      description: 'Kirim USDT tanpa saldo TON – biayanya dibayar dengan USDT.',
      title: 'Transfer USDT Tanpa Gas',
    },
    3: {
      description: 'Dompet W5 Anda dibuka dengan 24 kata yang sama, jadi tidak ada yang perlu dicatat lagi.',
      title: 'Frase Pemulihan Tidak Berubah',
    },
    4: {
      button: 'Tambah Dompet W5',
    },
  },
};
