/*
 * Estimates, sends and deploys on behalf of the wallet slice's actions. Each worker first opens
 * the wallet, then works through its `TonWallet`, and passes what it awaits through the workflow's
 * `wait`. The fee step and the sending both branch on the token type: a jetton, an inscription or
 * Toncoin. An estimate that fails is swallowed and becomes a fee of 0, whereas an error while
 * sending or deploying leaves the worker by being thrown.
 */
import { SendMode } from '@ton/core';
import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import { keyboard } from '@/platform/views/keyboard';
import { asNanoAmount, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano, toNano } from '@/utils/amounts/units';
import { toError } from '@/utils/errors/toError';
import { delay } from '@/utils/timing/delay';
import { createLegacyWallet } from '@/wallet/legacy/LegacyWallet';
import type { FeePair, Payload, TonWallet } from '@/wallet/legacy/TonWallet';
import { TokenType } from '@/wallet/model/TokenType';
import { BASE_FORWARD_AMOUNT } from '@/wallet/model/ton-constants';
import { createCommentPayload, createEstimatePayload } from '@/wallet/send/comment-payload';
import { findShortfall } from '@/wallet/send/funds';
import { INSCRIPTION_CARRIER_AMOUNT } from '@/wallet/send/inscription-transfer';
import { getJettonTransferAmount } from '@/wallet/send/jetton-transfer';
import { vd } from '@/wallet/vd';
import { debugLog } from '../debugLog';
import { walletWalletSelector } from '../selectors';
import { Toast } from '../toast';
import type { Workflow } from '../workflows';
import type { ConfirmSendCoinsRequest, Outcome, SendCoinsRequest } from './requests';
import { unlockVault } from './unlock';

const NO_FEE = fromNano(0n);

/** The current wallet if none is named. Read once: a switch of wallets while the workflow waits changes nothing. */
async function openWallet({ getState, wait }: Workflow, identifier?: string) {
  const current = walletWalletSelector(getState());
  const wallet = vd.wallets.get(identifier ?? current?.name ?? '');
  if (!wallet) throw new Error(t('send_get_wallet_info_error'));
  // The current wallet's own object is used again; for another wallet one is made just for this
  // run.
  const legacy = wallet.identifier === current?.name ? current : createLegacyWallet(wallet);
  return { wallet, ton: await wait(legacy.ton) };
}

/**
 * For a send-all the mode makes the message carry the whole remaining balance, whatever amount is
 * written in it.
 */
const sendModeOf = ({ isSendAll }: { isSendAll?: boolean }) =>
  isSendAll ? SendMode.CARRY_ALL_REMAINING_BALANCE : undefined;

/** The fee step. A failed estimate still leads to the confirm step, with a fee of 0 and a toast. */
export async function confirmSendCoinsWorker(request: ConfirmSendCoinsRequest, workflow: Workflow) {
  const {
    comment = '',
    isCommentEncrypted,
    tokenType = TokenType.TON,
    onEnd,
    onNext,
    onInsufficientFunds,
  } = request;
  const { wait } = workflow;
  // A caller with `onEnd` shows the wait in its own way, so the toast is raised, and later hidden,
  // just for the others.
  if (!onEnd) Toast.loading();
  const { wallet, ton } = await openWallet(workflow, request.walletIdentifier);

  const payload = createEstimatePayload(wallet, { comment, isEncrypted: isCommentEncrypted }) ?? '';
  const estimate = await wait(estimateTransfer(ton, request, payload));
  (onEnd ?? Toast.hide)();
  keyboard.dismiss();
  await wait(delay(100));

  // Sending all takes what is there, so comparing the balance with amount plus fee would always
  // find it short: with 10 in the wallet, 10 and a fee is more than 10.
  const isCovered = estimate.isBattery || (tokenType === TokenType.TON && request.isSendAll);
  if (onNext && onInsufficientFunds && !isCovered) {
    // For 1 Toncoin and a fee of 0.01 this is 10,000,000 + 1,000,000,000 = 1,010,000,000 nanotons.
    // After a failed estimate the fee counts as 0, and the amount alone is still checked.
    const amount = BigInt(toNano(estimate.fee)) + getTonSpent(request);
    const shortfall = await wait(findShortfall(wallet, { amount }));
    // Ends the step: neither `onNext` nor the toast about the fee follows a shortage.
    if (shortfall) return onInsufficientFunds(shortfall);
  }
  onNext?.(estimate);

  // Zero is the mark of a failed estimate, as `estimateTransfer` returns no error. The caller has
  // moved on by now, and the toast comes after that.
  if (toBN(estimate.fee).isZero()) {
    await wait(delay(300));
    Toast.fail(t('send_fee_estimation_error'));
  }
}

/** The nanotons that leave beside the fee. */
function getTonSpent({ tokenType, amount }: ConfirmSendCoinsRequest): bigint {
  // A jetton's amount is not in Toncoin and so doesn't count here. What the wallet needs is the
  // fixed Toncoin amount that travels with the transfer.
  if (tokenType === TokenType.Jetton) return BASE_FORWARD_AMOUNT;
  return tokenType === TokenType.Inscription ? INSCRIPTION_CARRIER_AMOUNT : BigInt(toNano(amount));
}

/**
 * Returns the starting values for whatever the calls below didn't get to set. If the fee is found
 * but the check of the address fails, the fee is kept and the address counts as active.
 */
async function estimateTransfer(ton: TonWallet, request: ConfirmSendCoinsRequest, payload: Payload) {
  const { address, currency, amount, decimals = 0, tokenType = TokenType.TON } = request;
  // In the token's smallest units: 1.5 with 6 decimals is 1,500,000. The Toncoin branch passes
  // `amount` itself, so the default of 0 decimals doesn't matter there.
  const units = toNano(amount, decimals);
  let [fee, isBattery]: FeePair = [NO_FEE, false];
  let isInactive = false;
  try {
    if (tokenType === TokenType.Jetton) {
      [fee, isBattery] = await ton.estimateJettonFee(
        request.jettonWalletAddress ?? '',
        address,
        units,
        payload,
      );
    } else if (tokenType === TokenType.Inscription) {
      [fee] = await ton.estimateInscriptionFee(currency, inscriptionTypeOf(request), address, units, payload);
    } else if (tokenType === TokenType.TON) {
      [fee] = await ton.estimateFee(address, amount, payload, sendModeOf(request));
      isInactive = await ton.isInactiveAddress(address);
    }
  } catch (error) {
    // Logged and not thrown, so that the user can still go on to confirm.
    debugLog(toError(error).message);
  }
  return { fee, isInactive, isBattery };
}

const inscriptionTypeOf = (request: Pick<SendCoinsRequest, 'currencyAdditionalParams'>) =>
  request.currencyAdditionalParams?.type ?? '';

/**
 * Builds the comment, signs and sends, then reports. `onFail` is called here just for a token that
 * can't be sent.
 */
export async function sendCoinsWorker(request: SendCoinsRequest, workflow: Workflow) {
  const {
    address,
    comment = '',
    isCommentEncrypted: isEncrypted,
    encryptedCommentPrivateKey: privateKey,
  } = request;
  const { wait } = workflow;
  const { wallet, ton } = await openWallet(workflow, request.walletIdentifier);

  // Must succeed before any sending starts: if a comment can't be encrypted, the error ends the
  // worker here and the transfer never goes out with a readable one.
  const payload = await wait(
    createCommentPayload(wallet, { comment, isEncrypted, recipient: address, privateKey }),
  );
  // Set before the sending starts, so that an abort can still stop it ahead of the signature. It
  // is assigned even when undefined, which replaces the signal of an earlier transfer on the same
  // object.
  ton.signal = request.signal;
  const sending = sendTransfer(ton, request, payload ?? '');
  // Tests for a missing promise, not for its result, so it has to come before the `wait`.
  if (!sending) {
    alerts.show('not supported');
    return request.onFail();
  }
  await wait(sending);
  // Not awaited: the transfer is done, and a slow list shouldn't hold up `onDone`.
  void wallet.activityList.reload();
  request.onDone();
}

/** Nothing for a token that this road doesn't carry. */
function sendTransfer(ton: TonWallet, request: SendCoinsRequest, payload: Payload) {
  const { address, currency, amount, decimals = 0, tokenType, sendWithBattery = false } = request;
  const units = toNano(amount, decimals);
  if (tokenType === TokenType.Jetton) {
    return ton.jettonTransfer(
      request.jettonWalletAddress ?? '',
      address,
      units,
      payload,
      sendWithBattery,
      getGas(request.fee),
    );
  }
  if (tokenType === TokenType.Inscription) {
    return ton.inscriptionTransfer(currency, inscriptionTypeOf(request), address, units, payload);
  }
  // Both must match, so another currency labelled as Toncoin isn't paid out in Toncoin. Unlike in
  // the estimate, a missing type doesn't default to Toncoin here and ends as unsupported.
  if (tokenType === TokenType.TON && currency === 'ton')
    return ton.transfer(address, amount, payload, sendModeOf(request));
  return undefined;
}

/**
 * The Toncoin to attach to a jetton transfer, worked out from the fee the user was shown: a fee of
 * 0.01 goes in as 10,000,000 nanotons.
 */
const getGas = (fee: PlainAmount) => asNanoAmount(getJettonTransferAmount(BigInt(toNano(fee))));

export async function deployWalletWorker({ onDone }: Outcome, workflow: Workflow) {
  const { wallet, ton } = await openWallet(workflow);
  // The deployment is signed with this vault, so a refused or failed unlock ends the worker before
  // anything is sent.
  const vault = await workflow.wait(unlockVault(wallet.identifier));
  await workflow.wait(ton.deploy(vault));
  onDone();
}
