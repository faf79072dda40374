/*
 * Checks the arithmetic behind the packs: conversion from TON, the count of charges and whether a
 * pack can be afforded. The expected numbers rest on the configured mean fee, at which 400 charges
 * cost 2.2 TON, or 0.0055 each.
 */
import { asPlainAmount } from '@/utils/amounts/amount';
import { canAffordPack, convertFromTon, countCharges, getRechargePacks } from './recharge';

const amount = asPlainAmount;
const ton = { rate: amount('1'), decimals: 9 };
const usdt = { rate: amount('0.3'), decimals: 6 };

test('the packs, in TON and in a token', () => {
  const packs = getRechargePacks().map(({ tonAmount }) => tonAmount);
  expect(packs).toEqual(['2.2', '1.375', '0.825']);
  expect(packs.map((pack) => convertFromTon(pack, usdt))).toEqual(['7.333333', '4.583333', '2.75']);
});

// 0.825 less 0.3 leaves 0.525 TON, which at 0.0055 makes 95.45, so 95. In the token, 2.75 less 1
// leaves 1.75, worth the same 0.525 TON.
test('a first payment and a gift buy less, since they fill the reserve', () => {
  expect(countCharges(amount('0.825'), 0, ton)).toBe(150);
  expect(countCharges(amount('0.825'), amount('0.3'), ton)).toBe(95);
  expect(countCharges(amount('2.75'), convertFromTon(amount('0.3'), usdt), usdt)).toBe(95);
});

test.each([
  ['the fee can be paid', '2.75', '3', true, true],
  ['the pack takes everything', '2.75', '2.75', true, false],
  ['the payment is enough to start with', '2.75', '3', false, true],
  ['it is not', '0.9', '3', false, false],
])('%s', (_, cost, balance, canPayFee, expected) => {
  const means = { balance: amount(balance), min_bootstrap_value: amount('1') };
  expect(canAffordPack(amount(cost), means, canPayFee)).toBe(expected);
});
