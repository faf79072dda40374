/*
 * Provides the Indonesian text for signing with a key kept outside the app, whether on a hardware
 * device or in a separate signer. Two of the routes work by QR code and share the same set of
 * labels, while the ledger group works over Bluetooth and so relies on the bluetooth alerts for
 * missing permission or a radio that is off. Accounts that can only watch have no key, and a
 * single top-level message tells them so.
 */
import type { signers as english } from '../en/signers';
import type { Translation } from '../Translation';

/**
 * The QR labels describe two directions: scan_qr asks the signing device to read the unsigned
 * transaction, and scan_signed_qr asks the user to scan the signed result back. The step label
 * numbers these stages, so value 2 gives "Langkah 2". In the ledger group, another_key concerns a
 * device that answers with a different key, which the text links to its passphrase, and
 * blind_signing_off a transaction the device cannot display.
 */
export const signers: Translation<typeof english> = {
  bluetooth: {
    permissions_alert: {
      cancel: 'Batal',
      message: 'Aktifkan izin Bluetooth di pengaturan untuk menggunakan fitur ini',
      open_settings: 'Buka Pengaturan',
      title: 'Izin Bluetooth',
    },
    powered_off_alert: {
      cancel: 'Batal',
      message: 'Nyalakan Bluetooth untuk menggunakan fitur ini',
      open_settings: 'Buka Pengaturan',
      title: 'Bluetooth mati',
    },
  },
  keystone: {
    about: 'Tentang Keystone',
    subtitle: 'Buka Keystone » Hubungkan Dompet\u00a0Perangkat Lunak » Verdane',
  },
  keystoneConfirm: {
    confirm: 'Konfirmasikan transaksi Anda di\u00a0Keystone',
    scan_qr: 'Pindai kode QR dengan Keystone',
    scan_signed_qr: 'Pindai kode QR transaksi yang ditandatangani dari Keystone',
    step: 'Langkah %{value}',
    title: 'Konfirmasi Tindakan',
  },
  ledger: {
    another_key:
      'Ledger ini menandatangani dengan kunci lain. Periksa frase sandinya (passphrase), lalu coba lagi.',
    blind_signing_off:
      'Ledger tidak dapat menampilkan transaksi ini. Untuk menandatanganinya, aktifkan "Blind signing" di pengaturan aplikasi TON-nya.',
    confirm_title: 'Konfirmasi Tindakan',
    confirm_tx: 'Konfirmasikan transaksi Anda di Ledger',
    confirm_verify_domain: 'Verifikasi domain di\u00a0Ledger',
    connect: 'Hubungkan Ledger ke perangkat Anda lewat Bluetooth',
    connect_title: 'Hubungkan Ledger',
    install_ton_app: 'Pasang Aplikasi TON',
    min_required_version: {
      button: 'OK',
      subtitle: 'Jenis transaksi ini tidak didukung oleh versi aplikasi Anda saat ini.',
      title: 'Perbarui aplikasi TON di Ledger ke versi %{version}',
    },
    open_ton_app: 'Buka kuncinya, lalu buka Aplikasi TON',
    operation_not_supported:
      'Operasi ini tidak tersedia untuk dompet Ledger. Pilih dompet lain, lalu coba lagi.',
  },
  pairSigner: {
    about: 'Tentang Signer',
    open_signer: 'Buka Signer di perangkat ini',
    subtitle: 'Buka Signer » Pilih kunci yang diperlukan » Pindai kode QR',
    title: 'Pindai kode QR',
  },
  signerConfirm: {
    confirm: 'Konfirmasikan transaksi Anda di Signer',
    scan_qr: 'Pindai kode QR dengan Signer',
    scan_signed_qr: 'Pindai kode QR transaksi yang ditandatangani dari Signer',
    step: 'Langkah %{value}',
    title: 'Konfirmasi Tindakan',
  },
  watch_only_cannot_sign: 'Akun pantau tidak dapat menandatangani. Pilih dompet lain, lalu coba lagi.',
};
