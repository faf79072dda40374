import { createHash } from 'node:crypto';
import { perDollar } from './currencies';

const DAY_SECONDS = 86_400;

/** A token on the market: its name there and the price around which the market moves. */
export interface Listing {
  token: string;
  dollars: number;
  /** About the part of the price by which it moves within days. */
  swing: number;
}

export interface Quote {
  prices: Record<string, number>;
  diff_24h: Record<string, string>;
}

export const toncoin: Listing = { token: 'TON', dollars: 3.2, swing: 0.04 };

const periods = [0.21, 1.7, 9.3, 47, 211].map((days) => days * DAY_SECONDS);

/** The same moment always has the same price: waves whose phases come from the token's name. */
export function priceInDollars({ token, dollars, swing }: Listing, time: number): number {
  const phases = createHash('sha256').update(token).digest();
  const moved = periods.reduce((sum, period, index) => {
    const phase = phases.readUInt16BE(index * 2) / 0xffff;
    return sum + Math.sin(2 * Math.PI * (time / period + phase)) * Math.sqrt(index + 1);
  }, 0);
  return dollars * Math.exp((swing * moved) / 2);
}

/** Undefined for a currency that nobody trades here. */
export function price(listing: Listing, currency: string, time: number): number | undefined {
  const dollars = priceInDollars(listing, time);
  if (currency === toncoin.token) return dollars / priceInDollars(toncoin, time);
  const rate = Object.hasOwn(perDollar, currency) ? perDollar[currency] : undefined;
  return rate && dollars * rate;
}

/** As people read it: "+1.20%", "-0.35%", or "0" for no change. */
function change(now: number, before: number): string {
  const percent = ((now / before - 1) * 100).toFixed(2);
  if (Number(percent) === 0) return '0';
  return `${now > before ? '+' : ''}${percent}%`;
}

/** Empty for a token that nobody trades. */
export function quote(listing: Listing | null, currencies: readonly string[], time: number): Quote {
  const answer: Quote = { prices: {}, diff_24h: {} };
  if (!listing) return answer;
  for (const currency of currencies.map((name) => name.toUpperCase())) {
    const now = price(listing, currency, time);
    if (now === undefined) continue;
    answer.prices[currency] = now;
    answer.diff_24h[currency] = change(now, price(listing, currency, time - DAY_SECONDS) ?? now);
  }
  return answer;
}

const MAX_POINTS = 200;

/** Pairs of time and price from the newest back to the oldest. */
export function chart(listing: Listing, currency: string, start: number, end: number): [number, number][] {
  const step = Math.max(1, Math.ceil((end - start) / (MAX_POINTS - 1)));
  const points: [number, number][] = [];
  for (let time = end; time >= start; time -= step) {
    const value = price(listing, currency.toUpperCase(), time);
    if (value !== undefined) points.push([time, value]);
  }
  return points;
}
