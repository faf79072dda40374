import type { AmountValue } from '@/shared/components/AmountInput/useAmountField';
import { asPlainAmount, BigNumber, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { parseLocaleNumber } from '@/utils/amounts/input';
import { THIN_SPACE } from '@/utils/amounts/number-format';
import { compareAddresses } from '@/wallet/address/helpers';
import { type SendAsset, TokenType } from '@/wallet/model/TokenType';
import type { FeeQuote } from './fee-quote';

const FEE_DECIMALS = 3;

/** An amount of a token, with what the wallet holds of it. */
export interface Spending extends SendAsset {
  amount: AmountValue;
  balance: PlainAmount;
}

const readAmount = ({ value }: AmountValue) => toBN(parseLocaleNumber(value));

export const isSendingAllTon = ({ tokenType, amount }: Spending) => tokenType === TokenType.TON && amount.all;

/** What leaves. The chain sends what is there by then, so a send-all follows the balance and not what MAX once entered. */
export const getLeavingAmount = (spending: Spending) =>
  isSendingAllTon(spending) ? spending.balance : parseLocaleNumber(spending.amount.value);

export const approximately = (text: string) => `≈${THIN_SPACE}${text}`;

/**
 * The fee isn't known yet, and not counted. A lockup wallet may spend more than its liquid balance, and nobody tells
 * what a wallet holds on Tron.
 */
export function isAmountReady({ amount, balance, tokenType }: Spending, isLockup: boolean) {
  const entered = readAmount(amount);
  const isUnlimited = isLockup || tokenType === TokenType.USDT;
  return entered.isGreaterThan(0) && (isUnlimited || entered.isLessThanOrEqualTo(balance));
}

/** What arrives. Whoever sends all of the token that pays the fee sends that much less. */
export function getArrivingAmount(spending: Spending, { fee, customFeeCurrency }: FeeQuote): PlainAmount {
  const { amount, currency } = spending;
  const leaving = toBN(getLeavingAmount(spending));
  const paysOwnFee =
    isSendingAllTon(spending) || (amount.all && compareAddresses(currency, customFeeCurrency?.jetton_master));
  return asPlainAmount(paysOwnFee ? BigNumber.max(leaving.minus(fee), 0) : leaving);
}

export function exceedsLiquidBalance({ tokenType, amount, balance }: Spending, { fee }: FeeQuote) {
  return tokenType === TokenType.TON && !amount.all && readAmount(amount).plus(fee).isGreaterThan(balance);
}

/** With every digit, however large the amount. */
export const formatExactly = (amount: PlainAmount, decimals: number, symbol?: string) =>
  formatter.format(amount, { decimals, forceRespectDecimalPlaces: true, postfix: symbol });

export function formatFee({ fee, customFeeCurrency }: FeeQuote, chainCurrency = 'TON') {
  if (fee === '0') return `? ${chainCurrency}`;
  return approximately(formatExactly(fee, FEE_DECIMALS, customFeeCurrency?.symbol ?? chainCurrency));
}
