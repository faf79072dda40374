/*
 * Converts amounts between TON and nanotons, formats them and opens base64 cells, through one
 * object of loosely typed functions over stricter helpers.
 */
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { toLocaleNumber } from '@/utils/amounts/number-format';
import { fromNano, toNano } from '@/utils/amounts/units';
import { cellFromBase64 } from '../contracts/cellFromBase64';
import { generateMnemonic, mnemonicToKeyPair, validateMnemonic } from '../vault/mnemonic';

type Nanotons = number | string | bigint;

/** Toncoin amounts and cells in the forms that the TON library uses. */
export const Ton = {
  // Numbers pass through `String` first, so 1.5 and '1.5' both give 1500000000n.
  toNano: (amount: number | string) => BigInt(toNano(asPlainAmount(String(amount)))),
  fromNano: (nanotons: Nanotons) => fromNano(asNanoAmount(nanotons)),
  formatAmount: (nanotons: Nanotons, symbol = 'TON'): string =>
    `${toLocaleNumber(Ton.fromNano(nanotons))} ${symbol}`,
  // An absent or empty string skips the parser and gives undefined.
  base64ToCell: (base64?: string) => (base64 ? cellFromBase64(base64) : undefined),
  mnemonic: { generateMnemonic, validateMnemonic, mnemonicToKeyPair },
};
