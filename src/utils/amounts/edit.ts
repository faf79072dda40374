import type { TypedAmount } from './amount';
import { formatInputAmount } from './input';
import { ARABIC_DECIMAL_SIGN, getNumberFormat } from './number-format';

export interface Selection {
  start: number;
  end: number;
}

export interface Edit {
  previous: string;
  next: string;
  /** What was selected in `previous`, if the field has told. */
  selection?: Selection;
  /** The text that the field reported before `next`. */
  reported?: string;
}

const toDigits = (text: string) => text.replace(/\D/g, '');

/** A text field reports its new text only; what was put in, and where, has to be worked out. */
function findInsertion({ previous, next, selection, reported }: Edit) {
  const split = (head: number, tail: number) => ({
    before: next.slice(0, head),
    inserted: next.slice(head, next.length - tail),
    after: next.slice(next.length - tail),
  });

  if (selection) {
    const [head, tail] = [previous.slice(0, selection.start), previous.slice(selection.end)];
    if (next.startsWith(head) && next.slice(head.length).endsWith(tail))
      return split(head.length, tail.length);
  }

  const shorter = Math.min(previous.length, next.length);
  let head = 0;
  while (head < shorter && previous[head] === next[head]) head++;
  let tail = 0;
  while (head + tail < shorter && previous.at(-1 - tail) === next.at(-1 - tail)) tail++;
  if (head + tail === shorter) return split(head, tail);
  // Keys can come before `previous` is back in the field. Read as pasted, a quick "1.500" could be 1500.
  if (reported && next.startsWith(reported) && toDigits(reported) === toDigits(previous))
    return { before: previous, inserted: next.slice(reported.length), after: '' };
  return split(0, 0);
}

/** The last four bits of an Arabic or a Persian digit are its value. */
const toWesternDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) & 0b1111));

/** Groups count only in threes and never after a leading zero, so "0.250" is never 250. */
function readAs(text: string, decimalSign: string, groupSign: string) {
  const [integer, fraction = '', ...rest] = text.split(decimalSign);
  const digits = integer.replaceAll(groupSign, ' ');
  const isNumber = /^(?:\d*|[1-9]\d{0,2}(?: \d{3})+)$/.test(digits) && /^\d*$/.test(fraction);
  if (!isNumber || rest.length > 0 || digits + fraction === '') return null;
  return { integer: digits.replaceAll(' ', ''), fraction };
}

/** The device's own way of writing numbers is tried first: it decides what "1,234" means. */
function readPasted(pasted: string, unit: string) {
  const { decimalSeparator, groupingSeparator } = getNumberFormat();
  const otherSign = decimalSeparator === '.' ? ',' : '.';
  const trimmed = pasted.trim();
  const number = unit && trimmed.endsWith(unit) ? trimmed.slice(0, -unit.length).trim() : trimmed;
  const text = number.replace(/[\s'’٬]/g, ' ');
  return (
    readAs(text, ARABIC_DECIMAL_SIGN, ' ') ??
    readAs(text, decimalSeparator, groupingSeparator || ' ') ??
    readAs(text, otherSign, decimalSeparator) ??
    readAs(text, decimalSeparator, otherSign)
  );
}

/**
 * What an amount field shows after a keystroke or a paste; null for a paste that is no amount. A pasted amount may
 * end in `unit`, the field's own currency.
 */
export function applyEdit(edit: Edit, decimals: number, unit = ''): TypedAmount | null {
  const { decimalSeparator } = getNumberFormat();
  const { before, inserted, after } = findInsertion({
    ...edit,
    next: toWesternDigits(edit.next),
    reported: edit.reported && toWesternDigits(edit.reported),
  });

  if (inserted.length <= 1) {
    // Where a keyboard lacks ٫, Arabic writers type their comma and Persian ones a slash.
    return formatInputAmount(before + inserted.replace(/[.,،/]/, decimalSeparator) + after, decimals);
  }

  const pasted = readPasted(inserted, unit);
  if (!pasted || (pasted.fraction && (before + after).includes(decimalSeparator))) return null;
  // Quick keystrokes arrive as one change. Without its sign, "1." and then "5" would be 15.
  const isFractionBegun = !(before + after).includes(decimalSeparator) && /[.,٫]$/.test(inserted);
  const fraction = pasted.fraction || isFractionBegun ? decimalSeparator + pasted.fraction : '';
  return formatInputAmount(before + pasted.integer + fraction + after, decimals, true, !isFractionBegun);
}
