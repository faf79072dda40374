/*
 * Turns a draft into a fee estimate or into a signed transfer, by its token type. Both build their
 * requests with the same `describe` helpers, which convert the amount to smallest units and find
 * the token in the wallet's loaded state. A transfer is checked first, then gets its comment
 * payload, and only then goes to the sender of its token. The quote matters for jettons alone,
 * where it settles who pays and how.
 */
import { t } from '@/i18n/translator';
import { checkTransfer } from '@/shared/recipient/checkTransfer';
import type { RecipientAccountInfo, SendRecipient } from '@/shared/recipient/types';
import type { PlainAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { TokenType } from '@/wallet/model/TokenType';
import { createCommentPayload, createEstimatePayload } from '@/wallet/send/comment-payload';
import type { TransferFeeEstimate } from '@/wallet/send/estimate';
import type { ShortfallOptions } from '@/wallet/send/funds';
import { estimateInscriptionTransferFee, sendInscriptionBoc } from '@/wallet/send/inscription-transfer';
import { estimateJettonTransferFee } from '@/wallet/send/jetton-estimate';
import {
  getJettonTransferAmount,
  type JettonTransferRequest,
  sendGaslessJettonBoc,
  sendJettonBoc,
} from '@/wallet/send/jetton-transfer';
import { estimateTonTransferFee, sendTonBoc } from '@/wallet/send/ton-transfer';
import type { Wallet } from '@/wallet/Wallet';
import { getLeavingAmount, type Spending } from './amounts';
import type { FeeQuote } from './fee-quote';
import { findInscription, findJetton } from './useCurrencyToSend';

/** Everything that the user has entered, and the balance that they were shown with it. */
export interface TransferDraft extends Spending {
  /**
   * Null until one is chosen; `getRecipient` then throws, so neither an estimate nor a transfer
   * gets past it.
   */
  recipient: SendRecipient | null;
  /**
   * Null while nothing is known about the account, which is not the same as needing no memo.
   */
  recipientAccountInfo: RecipientAccountInfo | null;
  setRecipientAccountInfo?(info: RecipientAccountInfo): void;
  comment: string;
  isCommentEncrypted: boolean;
  /**
   * Used when sending an encrypted comment. Estimates do without it.
   */
  encryptedCommentPrivateKey?: Uint8Array | null;
  /** Of the link that asked for the transfer, in Unix seconds. */
  expiryTimestamp?: number;
}

/**
 * The decimals have to be the token's own: 1.5 is 1500000n with 6 of them.
 */
const toUnits = (amount: PlainAmount | '', decimals?: number) => BigInt(toNano(amount, decimals));

function getRecipient({ recipient }: TransferDraft) {
  if (!recipient) throw new Error(t('send_recipient_required'));
  return recipient.address;
}

/**
 * The base of all three requests, not just Toncoin's: jettons and inscriptions add their decimals
 * and the token itself.
 */
const describeTon = (draft: TransferDraft, decimals?: number) => ({
  recipient: getRecipient(draft),
  sendAmountNano: toUnits(getLeavingAmount(draft), decimals),
  isSendAll: draft.amount.all,
});

/**
 * Looks only at balances already loaded and loads none, so a jetton that is not among them throws.
 */
function describeJetton(wallet: Wallet, draft: TransferDraft) {
  const jetton = findJetton(wallet.jettons.state.data.jettonBalances, draft.currency);
  if (!jetton) throw new Error(t('transfer_deeplink_unknown_token'));
  return { ...describeTon(draft, jetton.metadata.decimals), jetton };
}

function describeInscription(wallet: Wallet, draft: TransferDraft) {
  const { items } = wallet.tonInscriptions.state.data;
  // The type is passed along with the ticker, since both identify an inscription.
  const inscription = findInscription(items, draft.currency, draft.currencyAdditionalParams?.type);
  if (!inscription) throw new Error(t('transfer_deeplink_unknown_token'));
  return { ...describeTon(draft, inscription.decimals), inscription };
}

/**
 * Returns `never`, so a `catch` with it leaves the type of the awaited value alone. The original
 * error stays on as the cause.
 */
function failWithNetworkError(cause: unknown): never {
  throw new Error(t('error_network'), { cause });
}

/** Needs no key. Rejects with `CanceledActionError` after opening the insufficient-funds sheet. */
export async function estimateTransfer(
  wallet: Wallet,
  draft: TransferDraft,
  canUseBattery = true,
  options?: ShortfallOptions,
): Promise<TransferFeeEstimate> {
  const payload = createEstimatePayload(wallet, {
    comment: draft.comment,
    isEncrypted: draft.isCommentEncrypted,
  });
  const { supportedTransactions, preferGasless } = wallet.battery.state.data;

  switch (draft.tokenType) {
    case TokenType.TON:
      // A send-all takes what is on the chain, and the confirm step shows the wallet's balance for it.
      if (draft.amount.all) await wallet.balances.load().catch(failWithNetworkError);
      return estimateTonTransferFee(wallet, { ...describeTon(draft), ...options, payload });
    case TokenType.Jetton:
      // The relayer is tried only if the caller allows it and the battery supports jettons. After
      // a battery has refused, the caller passes false for `canUseBattery`.
      return estimateJettonTransferFee(wallet, {
        ...describeJetton(wallet, draft),
        ...options,
        payload,
        shouldAttemptWithRelayer: canUseBattery && supportedTransactions[BatterySupportedTransaction.Jetton],
        preferGasless,
      });
    case TokenType.Inscription:
      return estimateInscriptionTransferFee(wallet, {
        ...describeInscription(wallet, draft),
        ...options,
        payload,
      });
    case TokenType.USDT:
      throw new Error(t('send_estimate_failed'));
  }
}

/** Signs and sends on the terms that the user confirmed. `signal` cancels it until it is signed. */
export async function sendTransfer(
  wallet: Wallet,
  draft: TransferDraft,
  quote: FeeQuote,
  signal?: AbortSignal,
): Promise<void> {
  // Has to pass before the comment is encrypted or anything is signed; a refusal rejects here.
  await checkTransfer(wallet, { ...draft, address: getRecipient(draft) });
  const payload = await createCommentPayload(wallet, {
    comment: draft.comment,
    isEncrypted: draft.isCommentEncrypted,
    recipient: getRecipient(draft),
    privateKey: draft.encryptedCommentPrivateKey,
  });

  switch (draft.tokenType) {
    case TokenType.TON:
      // Toncoin is sent without the relayer, whatever the quote says.
      return sendTonBoc(wallet, { ...describeTon(draft), payload, signal, shouldAttemptWithRelayer: false });
    case TokenType.Jetton:
      return sendJetton(wallet, { ...describeJetton(wallet, draft), payload, signal }, quote);
    case TokenType.Inscription:
      return sendInscriptionBoc(wallet, { ...describeInscription(wallet, draft), payload, signal });
    case TokenType.USDT:
      throw new Error(t('transfer_deeplink_unknown_token'));
  }
}

function sendJetton(wallet: Wallet, request: JettonTransferRequest, { fee, isGasless, isBattery }: FeeQuote) {
  if (!isGasless) {
    // Without gasless the fee is in Toncoin, and it decides how much is attached to the jetton
    // message.
    const jettonTransferAmount = getJettonTransferAmount(toUnits(fee));
    return sendJettonBoc(wallet, { ...request, jettonTransferAmount, shouldAttemptWithRelayer: isBattery });
  }
  // A gasless fee is paid in the jetton itself, so it needs the jetton's decimals: 0.3 with 6 of
  // them is 300000n.
  const commission = toUnits(fee, request.jetton.metadata.decimals);
  // A send-all leaves nothing over for the commission, so it comes out of the amount: 10000000n
  // less 300000n sends 9700000n. Otherwise the amount stays whole and the commission is paid on
  // top.
  const sendAmountNano = request.sendAmountNano - (request.isSendAll ? commission : 0n);
  return sendGaslessJettonBoc(wallet, { ...request, sendAmountNano, commission });
}
