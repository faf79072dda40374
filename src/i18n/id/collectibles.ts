/*
 * Contains the Indonesian texts for NFTs: viewing them, transferring them, linking a domain or
 * username to a wallet, and dealing with suspected spam. Most keys are flat and share the nft_
 * prefix, while alerts and spam handling use nested groups. Several texts warn of a loss of
 * privacy or money, so their sense has to survive rewording. The English module serves only as a
 * type, and its text is not loaded through this import.
 */
import type { collectibles as english } from '../en/collectibles';
import type { Translation } from '../Translation';

/**
 * Placeholders come in two forms, %{value} and double braces as in {{uri}}; keep each as written,
 * since the name inside is what ties it to its value. username_issued_by_telegram ends in a space
 * so that more text can follow it directly. The buttons in suspicious and suspiciousNFTDetails
 * repeat the same wording and should be edited together. In status_update, transaction exists
 * under spam but not under hidden. report_transaction.description tells the user that the comment
 * leaves in decrypted form, a fact the text must keep.
 */
export const collectibles: Translation<typeof english> = {
  nft_about_collection: 'Tentang koleksi',
  nft_actions: {
    hide: {
      collection: 'Sembunyikan Koleksi',
      nft: 'Sembunyikan NFT',
    },
    hide_and_report: 'Sembunyikan dan Laporkan Spam',
    view_on_explorer: 'Lihat di Chainlook',
  },
  nft_chain: 'Jaringan',
  nft_change_theme: 'Ubah tema aplikasi',
  nft_confirm_operation: 'Konfirmasi',
  nft_contract_address: 'Alamat kontrak',
  nft_details: 'Detail',
  nft_diamonds_description: 'Pemilik TON Diamonds dapat memberi aplikasi warna berlian mereka.',
  nft_features: 'Fitur',
  nft_fee: 'Biaya',
  nft_link_domain_button: 'Tautkan domain',
  nft_link_domain_caption: 'Tautkan domain ke dompet untuk menerima koin lewat namanya.',
  nft_link_domain_mismatch_warn: 'Domain ini tertaut ke alamat yang bukan milik dompet ini.',
  nft_link_username_button: 'Tautkan nama pengguna',
  nft_link_username_caption: 'Tautkan nama pengguna ke dompet untuk menerima koin lewat namanya.',
  nft_link_username_mismatch_warn: 'Nama pengguna ini tertaut ke alamat yang bukan milik dompet ini.',
  nft_more: 'Lainnya',
  nft_on_sale: 'Dijual',
  nft_on_sale_text: 'NFT ini sedang dijual. Untuk mentransfernya, tarik dahulu dari pasar.',
  nft_open_in_marketplace: 'Lihat di pasar',
  nft_operation_slide_to_confirm: 'Geser untuk konfirmasi',
  nft_operation_success: 'Selesai',
  nft_operations_expired: 'Waktu permintaan habis, silakan coba lagi',
  nft_owner_address: 'Pemilik',
  nft_properties: 'Properti',
  nft_single_nft: 'NFT tunggal',
  nft_standard: 'Standar',
  nft_token_id: 'ID Token',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: 'Biaya',
        refund_label: 'Pengembalian',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: 'NFT ini milik dompet lain.',
    title: 'Transfer NFT',
    would_fail: 'NFT ini tidak bisa ditransfer. Tidak ada yang dikirim.',
  },
  nft_transfer_dns: 'Transfer domain',
  nft_transfer_nft: 'Transfer NFT',
  nft_unlink_domain_button: 'Tertaut dengan {{address}}',
  nft_unnamed_collection: 'Koleksi tanpa nama',
  nft_view_in_explorer: 'Lihat di penjelajah',
  programmable_nfts: {
    alert: {
      cancel: 'Batal',
      description: 'Kunjungi tautan luar ini hanya jika Anda memercayai pembuat koleksi.\n\n{{uri}}',
      open: 'Tetap buka',
      title: 'Apakah Anda yakin ingin membuka tautan luar?',
    },
  },
  suspicious: {
    buttons: {
      not_spam: 'Bukan Spam',
      report: 'Laporkan Spam',
    },
    label: {
      full: 'NFT Belum Terverifikasi',
      short: 'Mencurigakan',
    },
    report_transaction: {
      button: 'Tetap Laporkan Spam',
      description: 'Komentar transaksi ini akan dikirim bersama laporan dalam bentuk terdekripsi.',
      title: 'Perhatian',
    },
    status_update: {
      hidden: {
        collection: 'Koleksi disembunyikan',
        nft: 'NFT disembunyikan',
      },
      spam: {
        collection: 'Koleksi ditandai sebagai Spam',
        nft: 'NFT ditandai sebagai Spam',
        transaction: 'Transaksi ditandai sebagai Spam',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: 'Bukan Spam',
      report: 'Laporkan Spam',
    },
    paragraphs: {
      p1: 'Mungkin digunakan untuk spam. NFT yang tidak diminta sering kali mengiklankan sesuatu.',
      p2: 'Mungkin digunakan untuk penipuan. Jangan buka tautannya dan jangan percaya janji hadiah.',
      p3: 'Pembuat dan riwayatnya hampir tidak diketahui.',
    },
    subtitle: 'NFT ini mungkin tidak aman karena salah satu alasan berikut:',
    title: 'NFT Belum Terverifikasi',
  },
  username_issued_by_telegram: 'Diterbitkan oleh Telegram. ',
  username_manage_name_button: 'Kelola nama',
};
