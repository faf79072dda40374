/*
 * Holds the Indonesian text for getting a wallet into the app: creating one, importing a recovery
 * phrase, pairing an outside signer or adding a watch-only account. It also covers what follows,
 * namely biometric unlocking, notifications and the list of setup tasks left to finish. The
 * migration group serves people who already have a wallet and must unlock it before moving to the
 * new version of the app.
 */
import type { start as english } from '../en/start';
import type { Translation } from '../Translation';

/**
 * The kind of biometry goes by three placeholder names: %{name} in finish_setup, %{type} in
 * migration and %{biometryType} in the setup_biometry texts. They are not interchangeable, because
 * each must match the name its caller passes. The caption begins with %{biometryType}, so the
 * inserted word has to work at the start of a sentence as well as in the middle. The phrase length
 * of 24 words is written out in import.subtitle, testnet.subtitle and import_wallet_caption, so
 * those change together. Newlines in import_wallet_title and start_screen.caption fix where the
 * line breaks.
 */
export const start: Translation<typeof english> = {
  add_wallet_modal: {
    create: {
      subtitle: 'Buat dompet baru',
      title: 'Dompet Baru',
    },
    import: {
      subtitle: 'Impor dompet dengan 24 kata pemulihan rahasia',
      title: 'Dompet yang Ada',
    },
    import_subtitle: 'Pilih dari opsi di bawah ini.',
    import_title: 'Impor Dompet',
    keystone: {
      subtitle: 'Tingkat keamanan tinggi dengan dompet perangkat keras AIR-GAP',
      title: 'Pasangkan dengan Keystone',
    },
    ledger: {
      subtitle: 'Modul perangkat keras, Bluetooth, fitur TON terbatas',
      title: 'Pasangkan dengan Ledger',
    },
    other_options: 'Opsi lainnya',
    signer: {
      subtitle: 'Sepenuhnya luring, terisolasi, semua fitur TON',
      title: 'Pasangkan dengan Signer',
    },
    subtitle: 'Buat dompet baru atau tambahkan yang sudah ada.',
    testnet: {
      subtitle: 'Impor dompet dengan 24 kata pemulihan rahasia ke Testnet',
      title: 'Akun Testnet',
    },
    title: 'Tambah Dompet',
    watch_only: {
      subtitle: 'Untuk memantau aktivitas dompet tanpa frase pemulihan',
      title: 'Akun Pantau',
    },
  },
  add_watch_only: {
    subtitle:
      'Pantau aktivitas dompet tanpa frase pemulihan. Anda akan diberi tahu tentang setiap transaksi dompet ini.',
    title: 'Akun Pantau',
    wallet_not_found: 'Alamat dompet tidak ditemukan',
  },
  finish_setup: {
    backup: 'Cadangkan frase pemulihan dompet',
    done_button: 'Selesai',
    enable_notifications: 'Aktifkan notifikasi transaksi',
    header_title: 'Selesaikan penyiapan',
    join_tg: 'Ikuti saluran Verdane',
    join_tg_button: 'Buka',
    use_biometry: 'Gunakan %{name} untuk\u00a0menyetujui transaksi',
  },
  import_wallet_caption:
    'Untuk memulihkan akses ke dompet, masukkan 24 kata pemulihan rahasia yang Anda terima saat membuat dompet.',
  import_wallet_title: 'Masukkan frase pemulihan\nAnda',
  import_wallet_wrong_words_err: 'Frase salah',
  import_wallet_wrong_words_err_vd_pro: 'Gunakan Verdane Desktop untuk Akun Multi-Dompet',
  migration: {
    no_phrase: 'Brankas kunci tidak dapat dibuka',
    subtitle: 'Buka kunci dompet untuk melanjutkan.',
    title: 'Pindahkan dompet Anda ke versi baru Verdane',
    with_biometry: 'Lanjutkan dengan %{type}',
    with_passcode: 'Masukkan Kode Sandi',
  },
  old_wallet_error: 'Gunakan dompet dengan versi v4R2',
  setup_biometry_caption:
    '%{biometryType} memungkinkan Anda membuka dompet lebih cepat tanpa memasukkan kode sandi.',
  setup_biometry_enable_button: 'Aktifkan %{biometryType}',
  setup_biometry_title: 'Masuk cepat dengan %{biometryType}',
  setup_notifications_caption: 'Dapatkan notifikasi saat Anda menerima TON, token, dan NFT',
  setup_notifications_enable_button: 'Aktifkan notifikasi',
  setup_notifications_title: 'Dapatkan notifikasi instan',
  start_screen: {
    caption: 'Buat dompet baru atau tambahkan \nyang sudah ada',
    create_wallet_button: 'Buat Dompet Baru',
    import_wallet_button: 'Impor Dompet yang Ada',
  },
};
