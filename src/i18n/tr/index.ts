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

// The user is "siz". One word for each thing, where no older text says otherwise:
//
// wallet: cüzdan · account: hesap · watch-only: izleme
// recovery phrase: kurtarma ifadesi · passcode: parola
// backup: yedek, yedekleme · sign out: oturumu kapatmak
// token: token · collectibles: koleksiyon · spam: spam · unverified: doğrulanmamış
// to stake: stake etmek · to unstake: unstake etmek · to collect: toplamak · pool: havuz
// fee: ücret · refund: iade · battery: pil · charge: şarj · swap: takas
// comment: yorum · memo: not · address: adres · domain: alan adı · encrypted: şifreli
export const tr: Translation<typeof en> = {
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
