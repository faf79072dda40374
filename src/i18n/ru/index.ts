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

// The user is "вы". One word for each thing:
//
// wallet: кошелёк · account: аккаунт · watch-only: для просмотра
// recovery phrase: секретный ключ (из 24 слов) · passcode: пин-код
// backup: резервная копия; to back up: записать секретный ключ · sign out: выйти
// token: токен · collectibles: коллекция · spam: спам · unverified: непроверенный
// to stake: внести · to unstake: вывести · to collect: забрать · pool: пул
// fee: комиссия · refund: возврат · battery: батарея · charge: заряд · swap: обмен
// comment: комментарий · memo: memo · address: адрес · domain: домен
export const ru: Translation<typeof en> = {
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
