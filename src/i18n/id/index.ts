import type { en } from '../en';
import type { Translation } from '../Translation';
import { appearance } from './appearance';
import { battery } from './battery';
import { browser } from './browser';
import { collectibles } from './collectibles';
import { currencies } from './currencies';
import { domains } from './domains';
import { exchange } from './exchange';
import { general } from './general';
import { history } from './history';
import { news } from './news';
import { notcoin } from './notcoin';
import { notifications } from './notifications';
import { requests } from './requests';
import { security } from './security';
import { sending } from './sending';
import { settings } from './settings';
import { signers } from './signers';
import { staking } from './staking';
import { start } from './start';
import { subscriptions } from './subscriptions';
import { wallet } from './wallet';

// The user is "Anda". One word for each thing:
//
// wallet: dompet · account: akun · watch-only: pantau
// recovery phrase: frase pemulihan · passcode: kode sandi
// backup: cadangan · sign out: keluar
// token: token · collectibles: koleksi · spam: spam · unverified: belum terverifikasi, on a tile mencurigakan
// to stake: staking · to unstake: unstake · to collect: mengambil · pool: pool
// fee: biaya · refund: pengembalian · battery: baterai · charge: pengisian · swap: tukar
// comment: komentar · memo: catatan · address: alamat · domain: domain · encrypted: terenkripsi
export const id: Translation<typeof en> = {
  ...appearance,
  ...battery,
  ...browser,
  ...collectibles,
  ...currencies,
  ...domains,
  ...exchange,
  ...general,
  ...history,
  ...news,
  ...notcoin,
  ...notifications,
  ...requests,
  ...security,
  ...sending,
  ...settings,
  ...signers,
  ...staking,
  ...start,
  ...subscriptions,
  ...wallet,
};
