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

/** What every other language falls back to. Its keys are the only ones that the translator takes. */
export const en = {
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
