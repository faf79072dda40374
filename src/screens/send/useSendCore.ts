import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createOpenHere } from '@/navigation/open-requests';
import { usePaymentSignal } from '@/navigation/usePaymentSignal';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { HttpError } from '@/utils/requests/http';
import { useExternalState } from '@/wallet/hooks/useExternalState';
import { BatteryRefusalError } from '@/wallet/send/errors';
import { openInsufficientFundsModal, type ShortfallOptions } from '@/wallet/send/funds';
import type { Wallet } from '@/wallet/Wallet';
import { type SendQuote, unknownFee } from './fee-quote';
import type { TransferDraft } from './transfer';

/** How a screen's transfers reach the chain. */
export interface SendRoad {
  /** A failure is told in a toast, unless it has no message. The battery is out once it has refused to pay. */
  estimate(
    wallet: Wallet,
    draft: TransferDraft,
    canUseBattery: boolean,
    options: ShortfallOptions,
  ): Promise<SendQuote>;
  /** Checks, signs and sends on the terms that the user confirmed. `signal` cancels it until it is signed. */
  send(wallet: Wallet, draft: TransferDraft, quote: SendQuote, signal?: AbortSignal): Promise<void>;
}

interface SendCoreOptions {
  road: SendRoad;
  initialQuote: SendQuote;
  onEstimated(): void;
}

/** The fee of a draft, and its sending. */
export function useSendCore(
  wallet: Wallet,
  draft: TransferDraft,
  { road, initialQuote, onEstimated }: SendCoreOptions,
) {
  const [quote, setQuote] = useState(initialQuote);
  const [isPreparing, setPreparing] = useState(false);
  const [isSending, setSending] = useState(false);
  const newestEstimate = useRef<symbol>(undefined);
  const canUseBattery = useRef(true);
  const untilClosed = usePaymentSignal();

  const estimateFee = async (open = createOpenHere()) => {
    const id = Symbol();
    newestEstimate.current = id;
    setPreparing(true);
    const options: ShortfallOptions = {
      signal: untilClosed.current,
      showShortfall: (params) =>
        newestEstimate.current === id && open(() => openInsufficientFundsModal(params)),
    };
    const outcome = await road.estimate(wallet, draft, canUseBattery.current, options).catch(toError);
    if (newestEstimate.current !== id) return;

    setPreparing(false);
    const hasFailed = outcome instanceof Error;
    setQuote(hasFailed ? unknownFee : outcome);
    if (!hasFailed) onEstimated();
    // A cancellation has no message.
    else if (outcome.message) Toast.fail(outcome.message);
  };

  // The token, MAX and a favourite's address can change while an estimate runs. It is then for another transfer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what an estimate is for
  useLayoutEffect(
    () => () => {
      newestEstimate.current = undefined;
      setPreparing(false);
    },
    [draft.recipient?.address, draft.currency, draft.currencyAdditionalParams, draft.amount],
  );

  const preferGasless = useExternalState(wallet.battery.state, (state) => state.preferGasless);
  const estimatedPreference = useRef(preferGasless);
  const estimateAgain = useEffectEvent(estimateFee);
  useEffect(() => {
    if (estimatedPreference.current !== preferGasless) void estimateAgain();
    estimatedPreference.current = preferGasless;
  }, [preferGasless]);

  /** The relay may ask for more by now. If it tells no commission, the old one stays, so that nobody pays TON instead. */
  const renewCommission = async () => {
    const options: ShortfallOptions = { signal: untilClosed.current, showShortfall: () => false };
    const renewed = await road.estimate(wallet, draft, canUseBattery.current, options).catch(() => null);
    if (renewed?.isGasless) setQuote(renewed);
  };

  /** After a success `isSending` stays set: the screen is about to close, and nothing may be sent again. */
  const sendBoc = async () => {
    const open = createOpenHere();
    setSending(true);
    try {
      await road.send(wallet, draft, quote, untilClosed.current);
    } catch (error) {
      if (error instanceof BatteryRefusalError) {
        canUseBattery.current = false;
        await estimateFee(open);
      } else if (quote.isGasless && error instanceof HttpError && error.status !== undefined) {
        await renewCommission();
      }
      setSending(false);
      throw error;
    }
  };

  return { quote, isPreparing, isSending, estimateFee, sendBoc };
}
