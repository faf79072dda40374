import { type Dispatch, type SetStateAction, useEffect, useState } from 'react';
import { asPlainAmount, type PlainAmount, type TypedAmount } from '@/utils/amounts/amount';
import { cryptoToFiat, fiatToCrypto, trimZeroDecimals } from '@/utils/amounts/currency';
import { toTypedAmount } from '@/utils/amounts/input';
import { getNumberFormat } from '@/utils/amounts/number-format';
import { formatAmount } from '@/utils/amounts/shorten';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';

/** The amount that a flow holds while the user enters it. */
export interface AmountValue {
  /** In token units. */
  value: TypedAmount;
  /** The whole balance is chosen. */
  all: boolean;
}

/** A preset amount, with every digit that it has. */
export const toAmountValue = (amount: PlainAmount): AmountValue => ({
  value: toTypedAmount(amount, Infinity, true),
  all: false,
});

export const zeroAmount = toAmountValue(asPlainAmount('0'));

export interface AmountFieldOptions {
  amount: AmountValue;
  setAmount: Dispatch<SetStateAction<AmountValue>>;
  balance: PlainAmount;
  decimals: number;
  /** The token's symbol. */
  currencyTitle: string;
  /** The price of one token in the second currency, which is offered only above 0. */
  fiatRate?: number;
  fiatDecimals?: number;
  /** A fee in token units that the second currency leaves out. */
  calculateFiatFrom?: PlainAmount;
}

/** What the user typed, and the token amount that it was handed over as. */
interface Draft {
  text: TypedAmount;
  value: TypedAmount;
}

/** "2.500000000" reads "2.50"; no digit that counts is dropped. */
function writeSecondary(text: TypedAmount, fiatDecimals: number) {
  if (fiatDecimals > 0 && (text === '0' || text === '')) return `0${getNumberFormat().decimalSeparator}00`;
  const [integer, fraction] = text.split(getNumberFormat().decimalSeparator);
  if (!fraction) return integer || '0';
  return text.slice(0, integer.length + 1) + fraction.replace(/(\d\d\d*?)0*$/, '$1');
}

/**
 * The two texts of an amount field. Both follow the caller's amount, so what is read is what is sent; typed text stays
 * as typed only while it stands for that amount. While `isSettled`, no new rate changes the amount.
 */
export function useAmountField(options: AmountFieldOptions, isSettled: boolean) {
  const { amount, setAmount, balance, decimals, currencyTitle } = options;
  const { fiatRate = 0, fiatDecimals = 2, calculateFiatFrom: fee } = options;
  /** The token whose amount is entered in the second currency; a change of token thus ends that. */
  const [fiatFor, setFiatFor] = useState<string | null>(null);
  const [draft, setDraft] = useState<Draft | null>(null);

  const hasFiat = fiatRate > 0;
  const isFiat = hasFiat && fiatFor === currencyTitle;
  const toValue = (text: TypedAmount) => (isFiat ? fiatToCrypto(text, fiatRate, decimals, fee) : text);
  const switchTo = (token: string | null) => {
    setFiatFor(token);
    setDraft(null);
  };

  const isRateNew = draft !== null && toValue(draft.text) !== draft.value;
  if (fiatFor !== null && !isFiat) switchTo(null);
  else if (draft && (draft.value !== amount.value || (isRateNew && isSettled))) setDraft(null);

  const balanceText = toTypedAmount(formatAmount(balance, decimals), decimals, true);
  const enter = (text: TypedAmount) => {
    const value = toValue(text);
    setDraft({ text, value });
    setAmount({ value, all: value === balanceText });
  };

  const convertAgain = useEffectEvent(() => draft && enter(draft.text));
  useEffect(() => {
    if (isRateNew) convertAgain();
  }, [isRateNew]);

  const fiat = cryptoToFiat(amount.value, fiatRate, fiatDecimals, fee);
  return {
    hasFiat,
    isFiat,
    text: draft?.text ?? trimZeroDecimals(isFiat ? fiat : amount.value),
    secondaryText: writeSecondary(isFiat ? amount.value : fiat, fiatDecimals),
    enter,
    swap: () => switchTo(isFiat ? null : currencyTitle),
    toggleMax: () => setAmount(({ all }) => (all ? zeroAmount : { value: balanceText, all: true })),
  };
}
