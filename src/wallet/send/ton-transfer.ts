/*
 * Estimates and sends plain TON transfers. Both paths turn a request into build parameters with
 * `prepare`, emulate an estimate message and check the funds; the estimate then reads the fee from
 * that emulation, while a send goes on to sign and post. Signing splits by signer: a Ledger gets
 * the separate fields, other signers a finished message. A send-all skips the funds check, and
 * when sent has its balance compared with the shown one instead.
 */
import { type Cell, internal, SendMode } from '@ton/core';
import { asNanoAmount } from '@/utils/amounts/amount';
import { Address } from '../address/Address';
import { tonAddress } from '../address/tonAddress';
import { isActiveAccount } from '../indexer/replies/accounts';
import { SignerType } from '../transactions/ledger-transaction';
import type { Wallet } from '../Wallet';
import {
  type BuildParams,
  buildLedgerBoc,
  buildSignerBoc,
  describeBody,
  getSignerType,
  loadTerms,
  MIN_LEDGER_APP_VERSION,
} from './build-boc';
import { emulateBoc, emulateWithAmpleBalance, getFee, getWholeFee } from './emulate-boc';
import { reportFailedEstimate, type TransferFeeEstimate } from './estimate';
import { type Cost, requireFunds, requireShownBalance, type ShortfallOptions } from './funds';
import { assertNoUnansweredSend } from './previous-send';
import { sendBoc } from './send-boc';

/**
 * 128 + 2 = 130: the message carries the whole balance whatever its value says, and an action that
 * fails is skipped.
 */
const SEND_ALL_MODE = SendMode.CARRY_ALL_REMAINING_BALANCE | SendMode.IGNORE_ERRORS;

export interface TonTransferRequest extends ShortfallOptions {
  recipient: string;
  /** For a send-all, the balance that was shown. */
  sendAmountNano: bigint;
  isSendAll?: boolean;
  /** A text comment or an encrypted one. */
  payload?: Cell;
  /** True if absent. */
  shouldAttemptWithRelayer?: boolean;
  /** The TON only carries an order. Nobody is shown it as sent, so it counts as a fee. */
  isCarrier?: boolean;
}

export interface TonTransferParams extends BuildParams {
  recipient: string;
  sendAmount: bigint;
  bounce: boolean;
  payload?: Cell;
  /**
   * Set only for a send-all; otherwise undefined, which leaves the choice to the builders.
   */
  sendMode?: SendMode;
}

/** Rejects only with a `CanceledActionError`: after opening the insufficient-funds sheet, or once `signal` has aborted. */
export async function estimateTonTransferFee(
  wallet: Wallet,
  request: TonTransferRequest,
): Promise<TransferFeeEstimate> {
  try {
    const emulation = emulate(wallet, request, await prepare(wallet, request));
    // The funds are checked even if the emulation failed, so that a shortfall is told before the
    // emulation's own error, which the next line throws.
    await checkFunds(wallet, request, await emulation.catch(() => null));
    const fee = (request.isCarrier ? getWholeFee : getFee)(await emulation);
    return { fee: asNanoAmount(fee), battery: false };
  } catch (error) {
    return reportFailedEstimate(wallet, error, request);
  }
}

export async function sendTonBoc(wallet: Wallet, request: TonTransferRequest): Promise<void> {
  await assertNoUnansweredSend(wallet);
  const params = await prepare(wallet, request);
  // A failed emulation doesn't stop the send; the funds are then checked without its result.
  await checkFunds(wallet, request, await emulate(wallet, request, params).catch(() => null));
  const { isSendAll, sendAmountNano } = request;
  // The amount in the message doesn't limit a send-all, so a balance that has changed since it was
  // shown would change what leaves.
  if (isSendAll) await requireShownBalance(wallet, sendAmountNano, request);
  const boc = await buildTonTransferBoc(wallet, getSignerType(wallet), params);
  // Signing takes its time.
  const check = isSendAll ? () => requireShownBalance(wallet, sendAmountNano) : undefined;
  // Unlike the look before signing, `check` passes on no request, so neither `showShortfall` nor
  // `signal` reaches it.
  await sendBoc(wallet, boc, request.shouldAttemptWithRelayer, { check });
}

export async function buildTonTransferBoc(wallet: Wallet, signerType: SignerType, params: TonTransferParams) {
  if (signerType === SignerType.Ledger) return buildTonLedgerTransferBoc(wallet, params);
  // What remains in `transfer`, such as the seqno, timeout, signal and send mode, concerns the
  // signed order and not the message inside it.
  const { recipient, sendAmount, bounce, payload, ...transfer } = params;
  const message = internal({ to: recipient, value: sendAmount, bounce, body: payload });
  return buildSignerBoc(wallet, { ...transfer, messages: [message] });
}

export async function buildTonLedgerTransferBoc(wallet: Wallet, params: TonTransferParams) {
  const { recipient, sendAmount, bounce, sendMode, seqno, timeout, signal } = params;
  const payload = params.payload && (await describeBody(params.payload));
  return buildLedgerBoc(wallet, {
    to: tonAddress(recipient),
    amount: sendAmount,
    payload,
    bounce,
    sendMode,
    seqno,
    timeout,
    signal,
    minRequiredVersion: payload?.type === 'unsafe' ? MIN_LEDGER_APP_VERSION : undefined,
  });
}

async function prepare(wallet: Wallet, request: TonTransferRequest): Promise<TonTransferParams> {
  const { recipient, sendAmountNano: sendAmount, payload, isSendAll, signal } = request;
  const [terms, bounce] = await Promise.all([loadTerms(wallet), getBounce(wallet, recipient)]);
  return {
    ...terms,
    recipient,
    sendAmount,
    payload,
    bounce,
    sendMode: isSendAll ? SEND_ALL_MODE : undefined,
    signal,
  };
}

/** What the address asks for, unless the account isn't deployed: it would bounce everything. */
async function getBounce({ skyvane }: Wallet, recipient: string): Promise<boolean> {
  const isBounceable = Address.isBounceable(recipient);
  // A failed lookup gives null, and the address decides: bounceable stays true. Only an account
  // that was read and isn't active turns it to false. A non-bounceable address is false without a
  // request.
  const account = isBounceable ? await skyvane.accounts.getAccount(recipient).catch(() => null) : null;
  return account ? isActiveAccount(account.status) : isBounceable;
}

async function emulate(wallet: Wallet, { isSendAll }: TonTransferRequest, params: TonTransferParams) {
  // Built as for `SignerType.Signer` even if the wallet is on a Ledger, so an estimate doesn't
  // take the device's path.
  const boc = await buildTonTransferBoc(wallet, SignerType.Signer, { ...params, isEstimate: true });
  // A send-all moves whatever the balance is, so another balance would change the emulated amount.
  // A fixed amount doesn't depend on it.
  const emulation = isSendAll
    ? emulateBoc(wallet, boc)
    : emulateWithAmpleBalance(wallet, boc, params.sendAmount);
  return (await emulation).emulateResult;
}

/** A send-all takes its fee out of the amount. */
async function checkFunds(wallet: Wallet, request: TonTransferRequest, emulation: Cost['emulation']) {
  const { isSendAll, sendAmountNano: amount, showShortfall, signal } = request;
  if (!isSendAll)
    await requireFunds(wallet, { amount, emulation, withRestricted: true, showShortfall, signal });
}
