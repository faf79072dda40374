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

/** From trends over a year down to the noise of minutes, each a quarter as long as the one before. */
const periods = Array.from({ length: 10 }, (_, index) => (400 * DAY_SECONDS) / 4 ** index);

/** From -1 to 1. */
function noise(seed: string): number {
  return createHash('sha256').update(seed).digest().readUInt32BE() / 0x7fffffff - 1;
}

/** The same moment always has the same price: in each period it goes from one random point to the next. */
export function priceInDollars({ token, dollars, swing }: Listing, time: number): number {
  const moved = periods.reduce((sum, period, index) => {
    const step = Math.floor(time / period);
    const [start, end] = [step, step + 1].map((point) => noise(`${token} ${index} ${point}`));
    return sum + (start + (end - start) * (time / period - step)) * (3 / 1.5 ** index);
  }, 0);
  return dollars * Math.exp(swing * moved);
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
