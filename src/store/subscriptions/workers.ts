import { t } from '@/i18n/translator';
import { fromNano } from '@/utils/amounts/units';
import { fuzzifyNumber } from '@/utils/numbers';
import { HttpError } from '@/utils/requests/http';
import { createLegacyWallet } from '@/wallet/legacy/LegacyWallet';
import type { TonWallet } from '@/wallet/legacy/TonWallet';
import { SendError } from '@/wallet/send/errors';
import { sendBocThrough } from '@/wallet/send/send-boc';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { trackEvent } from '../analytics';
import type { SubscriptionRequest } from './slice';

/** The service has refused the message. Nothing was sent, so the user may try again. */
class SubscriptionRefusalError extends SendError {
  override name = 'SubscriptionRefusalError';
}

export async function subscribeWorker(request: SubscriptionRequest): Promise<void> {
  const { id, address, amountNano, intervalSec, subscriptionId } = request.subscription;
  await perform(request, async (wallet, ton) => {
    const signed = await ton.createSubscription(address, amountNano, intervalSec, subscriptionId);
    await send(wallet, signed.signedTx, () => wallet.subscriptions.api.confirm(id, signed));
  });
  trackEvent('subscription', { currency: 'ton', amount: fuzzifyNumber(fromNano(amountNano)) });
}

export async function unsubscribeWorker(request: SubscriptionRequest): Promise<void> {
  const { id } = request.subscription;
  await perform(request, async (wallet, ton) => {
    const plugin = await findPlugin(wallet, request.subscription);
    const boc = plugin && (await ton.getCancelSubscriptionBoc(plugin));
    if (!boc) throw new Error(t('subscription_inactive'));
    await send(wallet, boc, () => wallet.subscriptions.api.cancel(id, boc));
  });
}

/** An invoice doesn't name the plugin that came of it, but the wallet's list does. */
async function findPlugin(wallet: Wallet, { id, subscriptionAddress }: SubscriptionInvoice) {
  if (subscriptionAddress) return subscriptionAddress;
  // Not the manager's `load`, which hides a failure: whoever is told that nothing is active pays on.
  const own = await wallet.subscriptions.api.getSubscriptions(wallet.address.ton.raw).catch((cause) => {
    throw new Error(t('error_network'), { cause });
  });
  return Object.entries(own).find(([, subscription]) => subscription.id === id && subscription.isActive)?.[0];
}

async function perform(
  { walletIdentifier, onDone }: SubscriptionRequest,
  act: (wallet: Wallet, ton: TonWallet) => Promise<void>,
) {
  const wallet = vd.wallets.get(walletIdentifier);
  if (!wallet) throw new Error(t('send_get_wallet_info_error'));
  try {
    await act(wallet, await createLegacyWallet(wallet).ton);
  } finally {
    void wallet.subscriptions.reload();
  }
  await wallet.activityList.reload();
  onDone();
}

/** Resolves once the service has taken the message to the chain. */
const send = (wallet: Wallet, boc: string, post: () => Promise<unknown>) =>
  sendBocThrough(wallet, boc, post).catch((error) => {
    if (!(error instanceof HttpError)) throw error;
    throw new SubscriptionRefusalError(t('send_publish_tx_error'), { cause: error });
  });
