/*
 * Checks that prices are repeatable, that daily changes agree with them and that charts keep their
 * order and size. The moments are fixed and the noise comes from hashes, so each run sees the same
 * numbers.
 */
import { perDollar } from './currencies';
import { chart, type Listing, quote, toncoin } from './prices';

const day = 86_400;
const now = 1_800_000_000;
const stone: Listing = { token: 'stone', dollars: 5, swing: 0.1 };

test('a moment has one price in every currency, and the market moves', () => {
  const currencies = [...Object.keys(perDollar), 'TON'];
  const answer = quote(stone, currencies, now);
  expect(answer).toEqual(quote(stone, currencies, now));
  expect(Object.keys(answer.prices)).toEqual(currencies);
  expect(answer.prices.TON * quote(toncoin, ['USD'], now).prices.USD).toBeCloseTo(answer.prices.USD, 9);
  expect(quote(stone, ['USD'], now + day).prices).not.toEqual(quote(stone, ['USD'], now).prices);
});

test('a change is what the prices of the two days say', () => {
  for (let time = now; time < now + 20 * day; time += day) {
    const [before, after] = [time - day, time].map((moment) => quote(stone, ['USD'], moment).prices.USD);
    const { USD: change } = quote(stone, ['USD'], time).diff_24h;
    expect(change).toMatch(after > before ? /^\+\d+\.\d\d%$/ : /^-\d+\.\d\d%$/);
    expect(Number.parseFloat(change)).toBeCloseTo((after / before - 1) * 100, 1);
  }
  // Toncoin in TON is a price divided by itself, 1 on both days.
  expect(quote(toncoin, ['TON'], now).diff_24h.TON).toBe('0');
});

test.each([3600, day, 366 * day])('a chart over %i seconds runs from its end back to its start', (span) => {
  const points = chart(stone, 'usd', now - span, now);
  const times = points.map(([time]) => time);
  expect(times).toEqual([...times].sort((one, other) => other - one));
  expect(times[0]).toBe(now);
  // For 3600 seconds the step is ceil(3600 / 199) = 19, which gives 190 points; the last lies 9
  // seconds after the start, within the 72 allowed.
  expect(times[times.length - 1] - (now - span)).toBeLessThan(span / 50);
  expect(points.length).toBeGreaterThan(100);
  expect(points.length).toBeLessThanOrEqual(200);
});
