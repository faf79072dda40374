import { t } from '@/i18n/translator';
import type { NanoAmount } from '@/utils/amounts/amount';
import { Logger } from '@/utils/errors/logger';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { toastPort } from '../ports';
import type { Wallet } from '../Wallet';
import type { Abortable } from './build-boc';
import { MismatchError } from './errors';

export interface CustomFeeCurrency {
  jetton_master: string;
  decimals: number;
  symbol: string;
}

export interface TransferFeeEstimate {
  /** In nanotons, or in the jetton's smallest units when gasless. Absent when the estimate failed. */
  fee?: NanoAmount;
  /** The battery pays. */
  battery: boolean;
  /** The fee is a commission in the jetton. */
  gasless?: boolean;
  supportsGasless?: boolean;
  /** The TON doesn't suffice, so there is no choice. */
  isForcedGasless?: boolean;
  customFeeCurrency?: CustomFeeCurrency;
}

/** A failed estimate is a toast and an unknown fee: the user may still send. What must not be sent passes through. */
export function reportFailedEstimate(
  wallet: Wallet,
  error: unknown,
  { signal }: Abortable,
): TransferFeeEstimate {
  if (error instanceof CanceledActionError || error instanceof MismatchError) throw error;
  if (signal?.aborted) throw new CanceledActionError();
  wallet.logger.error('Failed to estimate fee', Logger.getErrorMessage(error));
  toastPort.get().fail(t('send_estimate_failed'));
  return { battery: false };
}
