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

// The user is "ви". One word for each thing:
//
// wallet: гаманець · account: акаунт · watch-only: для перегляду
// recovery phrase: фраза відновлення · passcode: пін-код
// backup: резервна копія · sign out: вийти
// token: токен · collectibles: колекція · spam: спам · unverified: неперевірений, on a tile сумнівний
// to stake: застейкати · to unstake: вивести · to collect: забрати · pool: пул
// fee: комісія · refund: повернення · battery: батарея · charge: заряд · swap: обмін
// comment: коментар · memo: примітка · address: адреса · domain: домен, to renew: продовжити · encrypted: зашифрований
export const uk: Translation<typeof en> = {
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
