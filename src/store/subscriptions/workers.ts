import { t } from '@/i18n/translator';
import { fromNano } from '@/utils/amounts/units';
import { fuzzifyNumber } from '@/utils/numbers';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { createLegacyWallet } from '@/wallet/legacy/LegacyWallet';
import type { TonWallet } from '@/wallet/legacy/TonWallet';
import { SendError } from '@/wallet/send/errors';
import { sendBocThrough } from '@/wallet/send/send-boc';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { trackEvent } from '../analytics';
import { describeFailure } from '../wallet/describeFailure';
import { UnlockVaultError } from '../wallet/unlock';
import type { SubscriptionRequest } from './slice';

/** Nothing was sent, so the user may try again. */
class UnsentRequestError extends SendError {
  override name = 'UnsentRequestError';
}

interface SignedRequest {
  boc: string;
  /** Has the service take the message to the chain. */
  post(): Promise<unknown>;
}

export async function subscribeWorker(request: SubscriptionRequest): Promise<void> {
  const { id, address, amountNano, intervalSec, subscriptionId } = request.subscription;
  await perform(request, async (wallet, ton) => {
    const signed = await ton.createSubscription(address, amountNano, intervalSec, subscriptionId);
    return { boc: signed.signedTx, post: () => wallet.subscriptions.api.confirm(id, signed) };
  });
  trackEvent('subscription', { currency: 'ton', amount: fuzzifyNumber(fromNano(amountNano)) });
}

export async function unsubscribeWorker(request: SubscriptionRequest): Promise<void> {
  const { id } = request.subscription;
  await perform(request, async (wallet, ton) => {
    const plugin = await findPlugin(wallet, request.subscription);
    const boc = plugin && (await ton.getCancelSubscriptionBoc(plugin));
    if (!boc) throw new Error(t('subscription_inactive'));
    return { boc, post: () => wallet.subscriptions.api.cancel(id, boc) };
  });
}

/** An invoice doesn't name the plugin that came of it, but the wallet's list does. */
async function findPlugin(wallet: Wallet, { id, subscriptionAddress }: SubscriptionInvoice) {
  if (subscriptionAddress) return subscriptionAddress;
  // Not the manager's `load`, which hides a failure: whoever is told that nothing is active pays on.
  const own = await wallet.subscriptions.api.getSubscriptions(wallet.address.ton.raw);
  return Object.entries(own).find(([, subscription]) => subscription.id === id && subscription.isActive)?.[0];
}

async function perform(
  { walletIdentifier, signal, onDone }: SubscriptionRequest,
  sign: (wallet: Wallet, ton: TonWallet) => Promise<SignedRequest>,
) {
  const wallet = vd.wallets.get(walletIdentifier);
  if (!wallet) throw new UnsentRequestError(t('send_get_wallet_info_error'));
  try {
    const ton = await createLegacyWallet(wallet).ton;
    ton.signal = signal;
    const { boc, post } = await sign(wallet, ton).catch((cause) => {
      // Whoever has closed the sheet has given it up, and may be busy with the next payment.
      throw signal?.aborted ? new CanceledActionError() : toUnsent(cause);
    });
    await sendBocThrough(wallet, boc, post).catch((error) => {
      // These words are for the sheet: elsewhere they would seem to be about the next payment.
      if (!(error instanceof HttpError) || signal?.aborted) throw error;
      throw new UnsentRequestError(t('send_publish_tx_error'), { cause: error });
    });
  } finally {
    void wallet.subscriptions.reload();
  }
  await wallet.activityList.reload();
  onDone();
}

/** The footer has an own way for some errors. Any other gets words for the user. */
function toUnsent(cause: Error): Error {
  if ([SendError, CanceledActionError, UnlockVaultError].some((kind) => cause instanceof kind)) return cause;
  const text = cause instanceof HttpError ? t('error_network') : describeFailure(cause);
  return new UnsentRequestError(text, { cause });
}
