import { device } from '@/platform/system/device';
import type { PlainAmount } from './amount';

export interface NumberFormat {
  decimalSeparator: string;
  groupingSeparator: string;
}

export const THIN_SPACE = '\u2009';
/** Stands for nothing else, whatever the device's format. */
export const ARABIC_DECIMAL_SIGN = '٫';

/**
 * How this device writes numbers. The app knows "," and "." as decimal signs and writes "." for any other; a sign can't
 * stand for both, fraction and groups.
 */
export function getNumberFormat(): NumberFormat {
  const decimalSeparator = device.decimalSeparator === ',' ? ',' : '.';
  const { groupingSeparator } = device;
  return {
    decimalSeparator,
    groupingSeparator: groupingSeparator === decimalSeparator ? THIN_SPACE : groupingSeparator,
  };
}

/** Sets a whole number's digits in threes. */
export const groupDigits = (digits: string, separator: string) =>
  digits.replace(/\B(?=(?:\d{3})+$)/g, separator);

/** Undoes the writing of a number; an empty text stays empty. */
export function readNumber(text: string, { decimalSeparator, groupingSeparator }: NumberFormat) {
  const plain = text
    .replaceAll(groupingSeparator, '')
    .replaceAll(THIN_SPACE, '')
    .replace(decimalSeparator, '.')
    .replace(/\.$/, '');
  return plain as PlainAmount | '';
}

/** Any text that holds a plain number, written with the device's decimal sign. */
export const toLocaleNumber = (value: string | number) =>
  String(value).replace('.', getNumberFormat().decimalSeparator);
