import {
  asNanoAmount,
  asPlainAmount,
  BigNumber,
  type NanoAmount,
  type NanoValue,
  type PlainValue,
  toBN,
} from './amount';

/** Digits smaller than the token's smallest unit are cut off, never rounded up. */
export const toNano = (amount: PlainValue, decimals = 9) => asNanoAmount(toBN(amount).shiftedBy(decimals));

export const fromNano = (amount: NanoValue, decimals = 9) =>
  asPlainAmount(toBN(amount).shiftedBy(-decimals).dp(decimals, BigNumber.ROUND_DOWN));

/** What all messages of a request send together. */
export const calculateMessageTransferAmount = (messages: readonly { amount: NanoAmount }[] = []) =>
  asNanoAmount(messages.reduce((sum, { amount }) => sum.plus(amount), toBN(0)));
