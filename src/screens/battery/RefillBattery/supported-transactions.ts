import type { TranslationKey } from '@/i18n/TranslationKey';
import { BigNumber, toBN } from '@/utils/amounts/amount';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { config } from '@/wallet/config/config';

interface SupportedTransaction {
  kind: BatterySupportedTransaction;
  /** Plural, and for a single one. */
  name: TranslationKey;
  singleName: TranslationKey;
}

/** What the battery can pay for, in the order shown. */
export const supportedTransactions: SupportedTransaction[] = [
  {
    kind: BatterySupportedTransaction.Swap,
    name: 'battery.transactions.types.swap',
    singleName: 'battery.transactions.type.swap',
  },
  {
    kind: BatterySupportedTransaction.NFT,
    name: 'battery.transactions.types.nft',
    singleName: 'battery.transactions.type.transfer',
  },
  {
    kind: BatterySupportedTransaction.Jetton,
    name: 'battery.transactions.types.jetton',
    singleName: 'battery.transactions.type.transfer',
  },
];

/** How many charges an average transaction of the kind takes. */
export const countChargesPerAction = (kind: BatterySupportedTransaction) =>
  toBN(config.get(`batteryMeanPrice_${kind}`))
    .div(config.get('batteryMeanFees'))
    .integerValue(BigNumber.ROUND_HALF_UP)
    .toNumber();
