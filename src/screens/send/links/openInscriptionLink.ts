import { t } from '@/i18n/translator';
import type { DeeplinkRequest } from '@/navigation/links';
import { openSend } from '@/navigation/routes/open';
import { Toast, useToastStore } from '@/store/toast';
import { asPlainAmount, type NanoAmount } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import type { Inscription } from '@/wallet/indexer/replies/jettons';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { TokenType } from '@/wallet/model/TokenType';
import { createEstimatePayload } from '@/wallet/send/comment-payload';
import { cancelForShortfall } from '@/wallet/send/funds';
import { estimateInscriptionTransferFee } from '@/wallet/send/inscription-transfer';
import type { Wallet } from '@/wallet/Wallet';
import type { SendRouteParams } from '../feature';
import { toFeeQuote } from '../fee-quote';
import { findInscription } from '../useCurrencyToSend';
import { cancelIfSwitched, handleTransferLink } from './handleTransferLink';
import { LinkError, readAmount, readRecipient } from './link-fields';

/** "/inscription-transfer/:address" */
export const openInscriptionLink = handleTransferLink(async (wallet, request) => {
  Toast.loading();
  try {
    const transfer = await prepareTransfer(wallet, request);
    cancelIfSwitched(wallet);
    openSend(transfer);
  } finally {
    // A failed estimate has put its own toast in that place.
    if (useToastStore.getState().currentToast?.isLoading) Toast.hide();
  }
});

async function prepareTransfer(wallet: Wallet, request: DeeplinkRequest): Promise<SendRouteParams> {
  const { params, query, resolveParams } = request;
  const { ticker, type, text: comment = '' } = query;
  const address = await readRecipient(wallet, params.address);
  if (!ticker || !type) throw new LinkError(t('transfer_deeplink_wrong_params'));
  const amount = readAmount(query.amount);

  await wallet.tonInscriptions.loadOrThrow();
  const inscription = findInscription(wallet.tonInscriptions.state.data.items, ticker, type);
  if (!inscription) throw new LinkError(t('transfer_deeplink_unknown_token'));

  const transfer = {
    currency: ticker,
    currencyAdditionalParams: { type },
    tokenType: TokenType.Inscription,
    address,
    comment,
    redirectToActivity: resolveParams.redirectToActivity,
  };
  if (!amount) return { ...transfer, amount: asPlainAmount('0') };

  requireInscriptions(wallet, inscription, amount);
  const estimate = await estimateInscriptionTransferFee(wallet, {
    recipient: address,
    sendAmountNano: BigInt(amount),
    inscription,
    payload: createEstimatePayload(wallet, { comment }),
  });
  return { ...transfer, amount: fromNano(amount, inscription.decimals), ...toFeeQuote(estimate) };
}

/** The link skips the amount step, and the chain takes the carrier's TON whatever the balance. */
function requireInscriptions(wallet: Wallet, { balance, decimals, ticker }: Inscription, amount: NanoAmount) {
  if (BigInt(amount) > BigInt(balance)) {
    const isUnverified = isMarkedUnverified({ ticker });
    cancelForShortfall(wallet, { totalAmount: amount, balance, decimals, currency: ticker, isUnverified });
  }
}
