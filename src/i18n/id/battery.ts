/*
 * Provides the Indonesian texts for the battery, a prepaid balance of charges that covers
 * transaction fees. They take the user through filling it with a purchase, crypto or a promo code,
 * giving it away, and choosing which transactions it pays for. Counts and names come in through
 * placeholders, and the object has no logic of its own.
 */
import type { battery as english } from '../en/battery';
import type { Translation } from '../Translation';

/**
 * The key other has two meanings. In packages.subtitle and charges_per_action it is a plural form
 * beside one, few and many; in recharge_by_crypto it is a menu choice with its own title. Few,
 * many and other share one wording because Indonesian nouns do not change with number. With count
 * 3 and transactionName "tukar", charges_per_action gives "≈ 3 kali pengisian per tukar", which is
 * why the names under type are in lower case.
 */
export const battery: Translation<typeof english> = {
  battery: {
    description: {
      empty: 'Tukar lewat Verdane, kirim token dan NFT.',
      other: '%{count} pengisian',
    },
    invalid_promocode: 'Kode yang dimasukkan tidak valid',
    max_input_amount: 'Jumlah maksimum adalah %{amount}',
    other_ways: {
      by_crypto: {
        title: 'Isi daya dengan %{symbol}',
      },
      gift: {
        subtitle: 'Bagikan ke teman',
        title: 'Hadiah Baterai',
      },
    },
    packages: {
      disclaimer:
        'Satu pengisian menutupi rata-rata biaya transaksi. Beberapa transaksi mungkin lebih mahal.',
      nothing_to_restore: 'Tidak ada pembelian untuk dipulihkan',
      refused: 'Pembelian Anda tidak diterima. Mintalah pengembalian dana ke toko aplikasi.',
      restore: 'Pulihkan Pembelian',
      subtitle: {
        one: '%{count} isi daya',
        few: '%{count} pengisian',
        many: '%{count} pengisian',
        other: '%{count} pengisian',
      },
    },
    please_wait: 'Baterai akan terisi dalam beberapa menit',
    promocode: {
      apply: 'Terapkan',
      placeholder: 'Kode Promo',
      success: 'Baterai Anda telah terisi',
      title: 'Kode Promo',
    },
    recharge_by_crypto: {
      continue: 'Lanjutkan',
      other: {
        subtitle: 'Masukkan jumlah sendiri',
        title: 'Lainnya',
      },
      title: 'Isi Daya',
      title_gift: 'Hadiah',
      tokens: 'Token',
    },
    refilled: 'Baterai telah diisi',
    refund: {
      subtitle: 'Pengisian dan pengembalian dana',
      title: 'Riwayat Pengisian',
    },
    send_widget: {
      battery: 'Baterai',
    },
    settings: 'Baterai',
    title: 'Baterai Verdane',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} kali isi daya per %{transactionName}',
        few: '≈ %{count} kali pengisian per %{transactionName}',
        many: '≈ %{count} kali pengisian per %{transactionName}',
        other: '≈ %{count} kali pengisian per %{transactionName}',
      },
      description: 'Transaksi yang dipilih akan dibayar oleh Baterai Verdane.',
      settings: 'Pengaturan Baterai',
      supported: 'Transaksi yang didukung',
      title: 'Transaksi',
      type: {
        swap: 'tukar',
        transfer: 'transfer',
      },
      types: {
        jetton: 'transfer token',
        nft: 'transfer NFT',
        swap: 'penukaran lewat Verdane',
      },
      will_be_paid: 'Akan dibayar: %{enabledTransactions}',
    },
  },
};
