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

// The user is "siz". New texts write oʻ and gʻ with a plain apostrophe. One word for each thing:
//
// wallet: hamyon · account: akkaunt · watch-only: kuzatuv
// recovery phrase: tiklash iborasi · passcode: parol
// backup: zaxira · sign out: chiqish
// token: token · collectibles: kolleksiya · spam: spam · unverified: tasdiqlanmagan, on a tile shubhali
// to stake: steyk qilish · to unstake: yechib olish · to collect: olish · pool: pool
// to erase: o'chirib tashlash, to burn: yo'q qilish (o'chirish and yoqish also switch off and on)
// fee: komissiya · refund: qaytarish · battery: batareya · charge: zaryad · swap: almashish
// comment: izoh · memo: eslatma · address: manzil · domain: domen, to renew: uzaytirish · encrypted: shifrlangan
export const uz: Translation<typeof en> = {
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
