import { sha512 } from '@noble/hashes/sha2.js';
import type { FiatMethod } from '@/shared/exchange/fiat-methods';
import { toFiatCurrency, type WalletCurrency } from '@/utils/amounts/currencies';

interface Order {
  address: string;
  /** Codes of the two currencies. */
  crypto: string;
  fiat: WalletCurrency;
  /** Shared with the provider that wants its links signed. */
  secret?: string;
}

const SELLING = 'mercuryo_sell';
const signedMethods = ['mercuryo', SELLING];

/** Fills the provider's address in for one wallet. */
export function createProviderUrl({ id, action_button }: FiatMethod, order: Order): string {
  const { address, secret = '' } = order;
  const [crypto, fiat] = [order.crypto.toUpperCase(), toFiatCurrency(order.fiat).toUpperCase()];
  const [from, to] = id === SELLING ? [crypto, fiat] : [fiat, crypto];
  const url = action_button.url
    .replaceAll('{ADDRESS}', address)
    .replaceAll('{CUR_FROM}', from)
    .replaceAll('{CUR_TO}', to);
  if (!signedMethods.includes(id)) return url;

  const signature = Buffer.from(sha512(Buffer.from(address + secret))).toString('hex');
  const purchase = `mercuryo_${globalThis.crypto.randomUUID()}`;
  return `${url.replaceAll('{TX_ID}', purchase).replace(/=TON&/gi, '=TONCOIN&')}&signature=${signature}`;
}

/** The purchase's id, if the address is that of a finished purchase. */
export function findPurchase({ successUrlPattern }: FiatMethod, url: string): string | undefined {
  if (!successUrlPattern) return undefined;
  try {
    return new RegExp(successUrlPattern.pattern, 'i').exec(url)?.[successUrlPattern.purchaseIdIndex];
  } catch {
    // The catalogue's pattern is none.
    return undefined;
  }
}
