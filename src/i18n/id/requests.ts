/*
 * Holds the Indonesian wording a user reads before approving a request from an app: connecting a
 * wallet, confirming a transaction, and judging what may leave the wallet. The total in
 * confirmSendModal is explained by about_risk_modal, which has a second description for requests
 * that include NFTs. The remaining groups cover what sign_raw found in the request and the reasons
 * it cannot go ahead, such as a wrong wallet or too little balance.
 */
import type { requests as english } from '../en/requests';
import type { Translation } from '../Translation';

/**
 * Several insufficientFunds entries end in a newline because they are pieces to be placed one
 * after another: toBePaid, then withFees, then yourBalance, which closes without one. Under
 * addressMismatch, switchWallet is for a request meant for another of the user's wallets, and
 * wrongWallet for one the user must first sign in to. With sent 2 and total 4, partly_sent says
 * sending stopped after 2 of 4 messages, so some have already gone out. In ton_login_title the
 * variable is written %domain, without the braces used elsewhere in this section.
 */
export const requests: Translation<typeof english> = {
  about_risk_modal: {
    description:
      'Ini nilai total yang mungkin keluar dari dompet Anda dalam skenario terburuk. Konfirmasikan hanya jika Anda memercayai aplikasi yang memintanya.',
    description_with_nft:
      'Ini nilai total yang mungkin keluar dari dompet Anda dalam skenario terburuk, termasuk NFT. Konfirmasikan hanya jika Anda memercayai aplikasi yang memintanya.',
  },
  confirmSendModal: {
    network_fee: 'Biaya jaringan',
    refund: 'Pengembalian',
    title: 'Konfirmasi Tindakan',
    to_your_address: 'Ke alamat Anda',
    total_risk: 'Total: %{totalAmount}',
    transaction_type: {
      burn: 'Bakar',
      receive: 'Terima',
      send: 'Kirim',
    },
    wallet: 'Dompet:',
    will_be_paid_with_battery: 'Akan dibayar dengan Baterai',
  },
  sign_raw: {
    about_risk: 'Tentang total',
    attached: 'Mungkin tidak kembali',
    changes_domain: 'Memperpanjang atau mengubah domain Anda',
    comment: 'Komentar: %{comment}',
    contradicted:
      'Dua sumber tidak sepakat mengenai sebuah token dalam permintaan ini, jadi jumlahnya mungkin salah. Permintaan ini tidak dapat ditandatangani.',
    deploys: 'Membuat kontrak baru',
    emulation_error: 'Kesalahan emulasi: %{reason}',
    expected: 'Hasil yang diharapkan',
    hide_addresses: 'Sembunyikan alamat lengkap',
    invalid_request: 'Kesalahan operasi, pastikan parameternya benar',
    may_move: 'Dapat memindahkan %{asset} Anda',
    partly_sent: 'Pengiriman berhenti setelah %{sent} dari %{total} pesan. Periksa riwayat Anda.',
    show_addresses: 'Tampilkan alamat lengkap',
    unknown_fee: 'Tidak diketahui',
    unknown_recipient: 'Penerima tidak dikenal',
    unknown_token_units: 'unit token',
  },
  ton_login_caption: '%{name} meminta akses ke alamat dompet Anda',
  ton_login_connect_button: 'Hubungkan dompet',
  ton_login_notice: 'Pastikan Anda memeriksa alamat layanan sebelum menghubungkan dompet.',
  ton_login_success: 'Terhubung',
  ton_login_title: 'Hubungkan ke %domain?',
  tonconnect_error: {
    bad_request: 'Permintaan salah',
    wrong_from: "Parameter 'from' salah",
    wrong_network: 'Jaringan salah',
  },
  txActions: {
    amount: 'Jumlah',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: 'Batal',
          description: 'Beralihlah ke dompet ini untuk melanjutkan.',
          switch: 'Ganti dompet',
          title: 'Tindakan untuk dompet Anda %{value}',
        },
        wrongWallet: {
          close: 'OK',
          description: 'Masuk ke dompet lain %{address}, lalu coba lagi.',
          title: 'Tindakan ini untuk dompet lain',
        },
      },
      insufficientFunds: {
        rechargeBattery: 'Isi Daya Baterai',
        rechargeWallet: 'Isi ulang dompet',
        stakingDeposit: 'Saldo minimum untuk ikut serta:\n%{amount} %{currency}\n',
        stakingFee:
          'Transaksi ini membutuhkan %{count} TON. Perkiraan biaya %{fee} TON akan dipotong, sisanya dikembalikan.',
        title: 'Saldo tidak cukup',
        title_multiwallet: 'Saldo tidak cukup di dompet',
        toBePaid: 'Perlu dibayar: %{amount} %{currency}\n',
        withFees: '+ biaya blockchain.\n',
        yourBalance: 'Saldo Anda: %{balance} %{currency}.',
      },
      recipient: 'Penerima',
    },
  },
};
