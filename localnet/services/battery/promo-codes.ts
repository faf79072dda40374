import { toNano } from '@ton/core';

/** Codes for a purchase, with the percentage that it brings on top. */
const purchaseCodes: Readonly<Record<string, bigint>> = { PLUS10: 10n, PLUS50: 50n };

/** Codes that charge a battery at once, each battery one time. */
const creditCodes: Readonly<Record<string, bigint>> = { WELCOME: toNano('0.5'), FULL: toNano('1.5') };

const find = (codes: Readonly<Record<string, bigint>>, code: string) =>
  Object.hasOwn(codes, code.toUpperCase()) ? codes[code.toUpperCase()] : undefined;

export const isPurchaseCode = (code: string) => find(purchaseCodes, code) !== undefined;

export const creditOf = (code: string) => find(creditCodes, code);

export function withBonus(nano: bigint, code = ''): bigint {
  return (nano * (100n + (find(purchaseCodes, code) ?? 0n))) / 100n;
}
