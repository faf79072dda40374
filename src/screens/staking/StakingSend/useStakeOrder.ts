import { useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { usePaymentSignal } from '@/navigation/usePaymentSignal';
import { NFTOperationError } from '@/shared/signing/ActionFooter/NFTOperationError';
import { Toast } from '@/store/toast';
import type { PlainAmount } from '@/utils/amounts/amount';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import type { Wallet } from '@/wallet/Wallet';
import { skipUnstakeStep } from '../restake';
import {
  createStakeOrder,
  estimateStakeFee,
  type StakeOrder,
  type StakeRequest,
  sendStake,
} from './stake-order';

interface StakeOrderOptions {
  /** The sheet opens on the confirm step, so there is nothing to wait for. */
  isComplete: boolean;
  onPrepared(): void;
  /** The pool would refuse the order. */
  onRefused(): void;
}

function describeFailure(error: unknown) {
  if (error instanceof NFTOperationError) return error.message;
  return t(error instanceof HttpError && error.status === undefined ? 'error_network' : 'error_occurred');
}

/** The message that the user's entries amount to, its fee, and its sending. */
export function useStakeOrder(
  wallet: Wallet,
  request: StakeRequest,
  { isComplete, onPrepared, onRefused }: StakeOrderOptions,
) {
  const [order, setOrder] = useState<StakeOrder>();
  const [totalFee, setTotalFee] = useState<PlainAmount>();
  const [isPreparing, setPreparing] = useState(isComplete);
  const [isSending, setSending] = useState(false);
  const untilClosed = usePaymentSignal();

  const prepare = async () => {
    setPreparing(true);
    try {
      const created = await createStakeOrder(wallet, request);
      setOrder(created);
      setTotalFee(undefined);
      setTotalFee(await estimateStakeFee(wallet, created));
      onPrepared();
    } catch (error) {
      if (untilClosed.current?.aborted) return;
      Toast.fail(describeFailure(error));
      if (error instanceof NFTOperationError) onRefused();
    } finally {
      setPreparing(false);
    }
  };

  const prepareFirst = useEffectEvent(prepare);
  useEffect(() => {
    if (isComplete) void prepareFirst();
  }, [isComplete]);

  /** After a success `isSending` stays set: the sheet is about to close, and nothing may be sent again. */
  const send = async () => {
    if (!order) {
      // The first try had no answer. The user hasn't seen yet what there is to confirm.
      await prepare();
      throw new CanceledActionError();
    }
    setSending(true);
    try {
      await sendStake(wallet, order, { totalFee, signal: untilClosed.current });
    } catch (error) {
      setSending(false);
      throw error;
    }
    if (!wallet.isLedger) skipUnstakeStep(wallet, order);
  };

  return { order, totalFee, isPreparing, isSending, prepare, send };
}
