import { BigNumber, toBN } from '@/utils/amounts/amount';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { config } from '@/wallet/config/config';

/** What the battery can pay for, in the order shown, with the type that a single one is called by. */
export const supportedTransactions = [
  { kind: BatterySupportedTransaction.Swap, type: 'swap' },
  { kind: BatterySupportedTransaction.NFT, type: 'transfer' },
  { kind: BatterySupportedTransaction.Jetton, type: 'transfer' },
] as const;

/** How many charges an average transaction of the kind takes. */
export const countChargesPerAction = (kind: BatterySupportedTransaction) =>
  toBN(config.get(`batteryMeanPrice_${kind}`))
    .div(config.get('batteryMeanFees'))
    .integerValue(BigNumber.ROUND_HALF_UP)
    .toNumber();
