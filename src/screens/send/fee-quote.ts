import { asPlainAmount, type PlainAmount } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import type { CustomFeeCurrency, TransferFeeEstimate } from '@/wallet/send/estimate';
import type { Shortfall } from '@/wallet/send/funds';
import type { RelayRequest } from '@/wallet/tron/TronAPI';

/** What a transfer costs and who pays. The route "Send" takes the same fields. */
export interface FeeQuote {
  /** In TON, or in `customFeeCurrency` when gasless. "0" is unknown. */
  fee: PlainAmount;
  customFeeCurrency?: CustomFeeCurrency;
  isBattery?: boolean;
  isGasless?: boolean;
  /** The TON doesn't cover the fee, so there is no choice. */
  isForcedGasless?: boolean;
  supportsGasless?: boolean;
  /** Nothing is deployed at the recipient's address, which the user is warned of. */
  isInactive?: boolean;
}

/** An estimate, with what only the older screen learns from it. */
export interface SendQuote extends FeeQuote {
  /** What the wallet lacks. Confirming then leads back to the amount. */
  shortfall?: Shortfall;
  /** What the Tron relay wants to have signed. */
  tronRequest?: RelayRequest;
}

export const unknownFee: FeeQuote = { fee: asPlainAmount('0') };

export function toFeeQuote(estimate: TransferFeeEstimate): FeeQuote {
  const { customFeeCurrency, battery, gasless, isForcedGasless, supportsGasless } = estimate;
  return {
    fee: fromNano(estimate.fee, gasless ? customFeeCurrency?.decimals : undefined),
    customFeeCurrency,
    isBattery: battery,
    isGasless: gasless,
    isForcedGasless,
    supportsGasless,
  };
}
