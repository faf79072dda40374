/*
 * Estimates and sends a draft in two calls that belong together: the quote from the first carries
 * the shortfall or the relay's request that the second acts on. The recipient's blockchain picks
 * the branch. On TON, the callbacks of a store action become a promise, and the send then
 * describes the same transfer again. On Tron, the relay's request is kept in the quote and signed
 * later. Failures are sorted on the way out into those to keep and those that allow another try.
 */
import { t } from '@/i18n/translator';
import { checkTransfer } from '@/shared/recipient/checkTransfer';
import type { SendRecipient } from '@/shared/recipient/types';
import { favoritesActions } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { walletActions } from '@/store/wallet/slice';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { parseLocaleNumber } from '@/utils/amounts/input';
import { fromNano } from '@/utils/amounts/units';
import { CanceledActionError, DismissedActionError } from '@/utils/requests/cancellation-errors';
import { config } from '@/wallet/config/config';
import { TokenType } from '@/wallet/model/TokenType';
import { signUnlessAborted } from '@/wallet/send/build-boc';
import { SendError } from '@/wallet/send/errors';
import { cancelForShortfall } from '@/wallet/send/funds';
import { SignerError } from '@/wallet/signer/SignerError';
import type { Wallet } from '@/wallet/Wallet';
import { type SendQuote, unknownFee } from './fee-quote';
import { sendCoins } from './sendCoins';
import type { TransferDraft } from './transfer';
import { findInscription, findJetton } from './useCurrencyToSend';

// The older screen's road: Toncoin, jettons and inscriptions by the store's workflows, USDT by the Tron relay.

const USDT_DECIMALS = 6;

const ZERO = asPlainAmount('0');

/**
 * A field that parses to nothing counts as zero, so neither branch has to deal with an empty
 * amount.
 */
const readAmount = ({ amount }: TransferDraft) => parseLocaleNumber(amount.value) || ZERO;

/**
 * Shared by the estimate and the send, so that both speak of the same transfer. It reads the token
 * lists as the wallet holds them now and loads nothing: a token missing there leaves `decimals`
 * undefined, as for Toncoin.
 */
function describe(wallet: Wallet, draft: TransferDraft, { address }: SendRecipient) {
  const { currency, tokenType, currencyAdditionalParams, comment, isCommentEncrypted, amount } = draft;
  const jetton =
    tokenType === TokenType.Jetton
      ? findJetton(wallet.jettons.state.data.jettonBalances, currency)
      : undefined;
  const inscription = findInscription(
    wallet.tonInscriptions.state.data.items,
    currency,
    currencyAdditionalParams?.type,
  );
  return {
    walletIdentifier: wallet.identifier,
    address,
    currency,
    tokenType,
    currencyAdditionalParams,
    amount: readAmount(draft),
    isSendAll: amount.all,
    comment,
    isCommentEncrypted,
    jettonWalletAddress: jetton?.walletAddress,
    decimals: jetton?.metadata.decimals ?? inscription?.decimals,
  };
}

export async function estimateLegacy(
  wallet: Wallet,
  draft: TransferDraft,
  canUseBattery = true,
): Promise<SendQuote> {
  const { recipient } = draft;
  // The steps before have made sure of one.
  if (!recipient) throw new CanceledActionError();
  if (recipient.blockchain === 'tron') return estimateOnTron(wallet, draft, recipient);

  // Settled by whichever callback comes first. A shortfall resolves too, with an unknown fee, so
  // that the confirm step can open and the lack is told on confirming.
  return new Promise((resolve, reject) => {
    store.dispatch(
      walletActions.confirmSendCoins({
        ...describe(wallet, draft, recipient),
        // The button shows that it runs, so no toast has to.
        onEnd() {},
        // A caller that rules out the battery gets false here, whatever the estimate offers, and
        // the send later takes its choice from this field.
        onNext: (estimate) => resolve({ ...estimate, isBattery: canUseBattery && estimate.isBattery }),
        onInsufficientFunds: (shortfall) => resolve({ ...unknownFee, shortfall }),
        // The workflow has told the reason.
        onFail: () => reject(new CanceledActionError()),
      }),
    );
  });
}

async function estimateOnTron(wallet: Wallet, draft: TransferDraft, { address: to }: SendRecipient) {
  const { address, signer, tronService } = wallet;
  // Deriving the owner's address takes the private key. The result stays on the wallet's address,
  // so later estimates don't ask the signer for it again.
  if (!address.tron.owner) {
    const { createTronOwnerAddress } = await import('@/wallet/tron/keys');
    address.tron.owner = createTronOwnerAddress(await signer.getPrivateKey());
  }
  const transfer = { to, amount: readAmount(draft), tokenAddress: config.get('usdt_trc20_contract') };
  const { request: tronRequest } = await tronService.estimate(transfer).catch((cause) => {
    // A `SendError` has its own words and passes through. Anything else gets the general message
    // and keeps the original as its cause.
    throw cause instanceof SendError ? cause : new Error(t('send_fee_estimation_error'), { cause });
  });
  // The relay counts the fee in millionths of a USDT: 1500000 becomes "1.5". The request goes
  // along because the send signs this very one.
  return { fee: fromNano(asNanoAmount(BigInt(tronRequest.fee)), USDT_DECIMALS), tronRequest };
}

/** As the newer screen, it checks the memo and the expiry here, since a link skips the steps before. */
export async function sendLegacy(
  wallet: Wallet,
  draft: TransferDraft,
  quote: SendQuote,
  signal?: AbortSignal,
): Promise<void> {
  const { recipient } = draft;
  if (!recipient) throw new DismissedActionError();
  const { address, blockchain } = recipient;
  const isOnTron = blockchain === 'tron';
  // The indexer knows nothing of Tron's accounts.
  const recipientAccountInfo = isOnTron ? { address } : draft.recipientAccountInfo;
  await checkTransfer(wallet, { ...draft, address, recipientAccountInfo });
  // Throws, so a transfer known to lack funds reaches neither branch below and no key is asked
  // for.
  if (quote.shortfall) cancelForShortfall(wallet, quote.shortfall, { signal });
  if (isOnTron) return sendOnTron(wallet, quote, signal);

  await sendCoins({
    ...describe(wallet, draft, recipient),
    fee: quote.fee,
    sendWithBattery: quote.isBattery,
    encryptedCommentPrivateKey: draft.encryptedCommentPrivateKey,
    signal,
  }).catch(simplifyFailure);
  // Reached only after a successful send on TON, since `simplifyFailure` always throws and the
  // Tron branch has returned.
  store.dispatch(favoritesActions.restoreHiddenAddress(address));
}

/** A failure without words of its own lets the user try again. After those with words, that may be wrong. */
function simplifyFailure(error: unknown): never {
  const isKept =
    error instanceof SendError || error instanceof CanceledActionError || error instanceof SignerError;
  throw isKept ? error : new DismissedActionError();
}

async function sendOnTron(
  { signer, tronService }: Wallet,
  { tronRequest }: SendQuote,
  signal: AbortSignal | undefined,
) {
  if (!tronRequest) throw new Error('Error Tron Estimate');
  // The signal guards the step that asks for the key. The relay call after it doesn't get the
  // signal, so an abort no longer reaches it there.
  const privateKey = await signUnlessAborted(signal, () => signer.getPrivateKey());
  await tronService.send(privateKey, tronRequest);
}
