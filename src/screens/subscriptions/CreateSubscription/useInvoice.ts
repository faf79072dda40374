/*
 * Loads the two things a subscribing sheet has to wait for, the invoice and the fee. Both hooks
 * start again when the wallet changes and return undefined until they have a result. They differ
 * on failure: a missing invoice ends in a toast and a closed sheet, a missing fee is passed over
 * in silence.
 */
import { useCloseModal } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { Toast } from '@/store/toast';
import type { PlainAmount } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { HttpError } from '@/utils/requests/http';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { createLegacyWallet } from '@/wallet/legacy/LegacyWallet';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';

/** Undefined while it loads. If there is none, the sheet closes. The id comes as it stands in a link. */
export function useInvoice(encodedId: string) {
  const wallet = useWallet();
  const close = useCloseModal();
  const [invoice, setInvoice] = useState<SubscriptionInvoice>();

  const giveUp = useEffectEvent((error: unknown) => {
    // An `HttpError` without a status means that no response came, so the toast blames the
    // network.
    const isOffline = error instanceof HttpError && error.status === undefined;
    Toast.fail(t(isOffline ? 'error_network' : 'error_occurred'));
    close?.();
  });

  useEffect(() => {
    let isOpen = true;
    // Decoding inside the async function turns a malformed escape such as "%zz" into a rejection,
    // which ends in `giveUp` instead of throwing out of the effect.
    const load = async () => wallet?.subscriptions.api.getInvoice(decodeURIComponent(encodedId));
    load().then(
      (loaded) => isOpen && setInvoice(loaded),
      (error) => isOpen && giveUp(error),
    );
    // An answer that comes after closing, or for an earlier id or wallet, must neither set the
    // state nor close the sheet.
    return () => {
      isOpen = false;
    };
  }, [wallet, encodedId]);

  return invoice;
}

/** What subscribing costs beside the price, in TON. Undefined while nobody can tell. */
export function useFeeEstimate() {
  const wallet = useWallet();
  const [fee, setFee] = useState<PlainAmount>();
  useEffect(() => {
    if (!wallet) return;
    // The estimate comes in nano and is converted once, here. If it fails, the fee stays
    // undefined.
    createLegacyWallet(wallet)
      .ton.then((ton) => ton.estimateSubscriptionFee())
      .then(
        (estimate) => setFee(fromNano(estimate)),
        () => {},
      );
  }, [wallet]);
  return fee;
}
