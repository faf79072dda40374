import { BigNumber } from '@/utils/amounts/amount';
import { config } from '@/wallet/config/config';

export enum BatteryState {
  Full = 'FULL',
  Medium = 'MEDIUM',
  AlmostEmpty = 'ALMOST_EMPTY',
  Empty = 'EMPTY',
}

/** In TON; 0 for a balance that is absent or no number. */
function readBalance(balance: string | BigNumber | undefined) {
  const text = String(balance);
  return new BigNumber(/^-?\d*\.?\d+$/.test(text) ? text : 0);
}

export function getBatteryState(balance: string | undefined): BatteryState {
  const tons = readBalance(balance);
  if (tons.gte(1)) return BatteryState.Full;
  if (tons.gte('0.4')) return BatteryState.Medium;
  return tons.gt(0) ? BatteryState.AlmostEmpty : BatteryState.Empty;
}

/** The charges in a balance: one pays for an average transaction, and a started one counts. */
export const calculateAvailableNumOfTransactions = (balance: string | BigNumber | undefined) =>
  readBalance(balance).div(config.get('batteryMeanFees')).integerValue(BigNumber.ROUND_CEIL);
