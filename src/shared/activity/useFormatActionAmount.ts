import type { NanoFormatOptions } from '@/utils/amounts/AmountFormatter';
import type { ActionAmount } from '@/wallet/activity/types';
import { useHideableFormatter } from '../privacy/useHideableFormatter';

type TokenAmount = Pick<ActionAmount, 'value' | 'symbol' | 'decimals'>;

/** Prints "+ 1.5 TON", with the sign as `prefix`, or stars while amounts are hidden. */
export function useFormatActionAmount() {
  const { formatNano } = useHideableFormatter();
  return ({ value, symbol, decimals }: TokenAmount, options?: NanoFormatOptions) =>
    formatNano(value, { decimals, postfix: symbol, ...options });
}
