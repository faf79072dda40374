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

// The user is "tú". One word for each thing:
//
// wallet: billetera · account: cuenta · watch-only: de solo lectura
// recovery phrase: frase de recuperación · passcode: código
// backup: copia de seguridad · sign out: cerrar sesión
// token: token · collectibles: coleccionables, colección · spam: spam · unverified: no verificado
// to stake: hacer staking, depositar · to unstake: retirar · to collect: recoger · pool: pool
// fee: comisión · refund: reembolso · battery: batería · charge: carga · swap: intercambio
// comment: comentario · memo: nota · address: dirección · domain: dominio · encrypted: cifrado
export const es: Translation<typeof en> = {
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
