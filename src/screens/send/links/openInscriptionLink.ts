/*
 * Turns an inscription link into presets for the send screen. The fields are read and checked
 * first, then the token is looked up among the wallet's inscriptions, and only a link with an
 * amount goes on to the balance check and the fee estimate. A failure on the way is thrown and
 * left to `handleTransferLink` to tell.
 */
import { t } from '@/i18n/translator';
import type { DeeplinkRequest } from '@/navigation/links';
import { openSend } from '@/navigation/routes/open';
import { asPlainAmount, type NanoAmount } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import type { Inscription } from '@/wallet/indexer/replies/jettons';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { TokenType } from '@/wallet/model/TokenType';
import { createEstimatePayload } from '@/wallet/send/comment-payload';
import { cancelForShortfall, type ShortfallOptions } from '@/wallet/send/funds';
import { estimateInscriptionTransferFee } from '@/wallet/send/inscription-transfer';
import type { Wallet } from '@/wallet/Wallet';
import type { SendRouteParams } from '../feature';
import { toFeeQuote } from '../fee-quote';
import { findInscription } from '../useCurrencyToSend';
import { byLink, handleTransferLink } from './handleTransferLink';
import { LinkError, readAmount, readRecipient } from './link-fields';

/** "/inscription-transfer/:address" */
export const openInscriptionLink = handleTransferLink(async (wallet, request) => {
  const transfer = await prepareTransfer(wallet, request);
  return request.open(() => openSend(transfer));
});

async function prepareTransfer(wallet: Wallet, request: DeeplinkRequest): Promise<SendRouteParams> {
  const { params, query, resolveParams, open } = request;
  const { ticker, type, text: comment = '' } = query;
  const address = await readRecipient(wallet, params.address);
  if (!ticker || !type) throw new LinkError(t('transfer_deeplink_wrong_params'));
  const amount = readAmount(query.amount);

  // Has to succeed before the look-up. Otherwise a failed request would leave the list without the
  // token, and the user would read that it is unknown.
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
  // Without an amount there is nothing to estimate. The presets then carry no fee, so the screen
  // doesn't open on its confirm step.
  if (!amount) return { ...transfer, amount: asPlainAmount('0') };

  requireInscriptions(wallet, inscription, amount, byLink(open));
  // The estimate can find a lack of TON as well. With the link's options, its sheet also opens
  // through the request and stays shut if the user has gone on.
  const estimate = await estimateInscriptionTransferFee(wallet, {
    recipient: address,
    sendAmountNano: BigInt(amount),
    inscription,
    payload: createEstimatePayload(wallet, { comment }),
    ...byLink(open),
  });
  return { ...transfer, amount: fromNano(amount, inscription.decimals), ...toFeeQuote(estimate) };
}

/** The link skips the amount step, and the chain takes the carrier's TON whatever the balance. */
function requireInscriptions(
  wallet: Wallet,
  { balance, decimals, ticker }: Inscription,
  amount: NanoAmount,
  options: ShortfallOptions,
) {
  // Both sides are whole numbers of the smallest unit, compared before any decimals apply. With a
  // balance of 1000, an amount of 1000 passes and 1001 cancels.
  if (BigInt(amount) > BigInt(balance)) {
    const isUnverified = isMarkedUnverified({ ticker });
    const shortfall = { totalAmount: amount, balance, decimals, currency: ticker, isUnverified };
    cancelForShortfall(wallet, shortfall, options);
  }
}
