import { type Cell, SendMode } from '@ton/core';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import type { AuthType, Transfer } from '../contracts/transfer';
import { getTimeoutFromLiteserverSafely } from '../proof/chain-clock';
import { type LedgerTransaction, SignerType } from '../transactions/ledger-transaction';
import { TransactionService } from '../transactions/TransactionService';
import type { Wallet } from '../Wallet';
import { getWalletSeqno } from './seqno';

export const DEFAULT_SEND_MODE = SendMode.PAY_GAS_SEPARATELY | SendMode.IGNORE_ERRORS;

/** Cancels a payment. That of a page also tells whether something lies over it. */
export interface PaymentSignal extends AbortSignal {
  isCovered?(): boolean;
}

export interface Abortable {
  /** Cancels the transfer until it is signed. After that it is sent, and its outcome reported. */
  signal?: PaymentSignal;
}

export interface BuildParams extends Abortable {
  /** Signs without a key or a prompt: good for an emulation only. */
  isEstimate?: boolean;
  seqno: number;
  timeout?: number;
}

/** The seqno and the timeout of a transfer made now. */
export async function loadTerms(wallet: Wallet, ttl?: number) {
  const [seqno, timeout] = await Promise.all([
    getWalletSeqno(wallet),
    getTimeoutFromLiteserverSafely(wallet.skyvane, ttl),
  ]);
  return { seqno, timeout };
}

/**
 * Checks twice: no prompt opens after an abort, and one that was open by then yields nothing. Nor does a prompt open over
 * what covers the payment's page: it would seem to belong to that.
 */
export async function signUnlessAborted<Signed>(
  signal: PaymentSignal | undefined,
  sign: () => Promise<Signed>,
  isEstimate = false,
) {
  if (signal?.aborted || (!isEstimate && signal?.isCovered?.())) throw new CanceledActionError();
  const signed = await sign();
  if (signal?.aborted) throw new CanceledActionError();
  return signed;
}

export const getSignerType = (wallet: Wallet) => (wallet.isLedger ? SignerType.Ledger : SignerType.Signer);

/** The external message in Base64, signed by whoever holds the wallet's key. */
export async function buildSignerBoc(
  wallet: Wallet,
  { isEstimate, signal, ...transfer }: Transfer & BuildParams,
  authType?: AuthType,
): Promise<string> {
  const signer = await wallet.signer.getSigner(isEstimate);
  const sign = () => TransactionService.createTransfer(wallet.contract, signer, transfer, authType);
  return signUnlessAborted(signal, sign, isEstimate);
}

/** The same from a Ledger, which builds the order itself from a description. */
export async function buildLedgerBoc(
  wallet: Wallet,
  {
    signal,
    minRequiredVersion,
    ...transaction
  }: Omit<LedgerTransaction, 'timeout' | 'sendMode'> &
    Partial<LedgerTransaction> &
    Abortable & { minRequiredVersion?: string },
): Promise<string> {
  const { seqno, timeout = TransactionService.getTimeout(), sendMode = DEFAULT_SEND_MODE } = transaction;
  const order = await signUnlessAborted(signal, () =>
    wallet.signer.signLedgerTransaction({ ...transaction, timeout, sendMode }, minRequiredVersion),
  );
  return TransactionService.externalMessage(wallet.contract, seqno, order).toBoc().toString('base64');
}

/** Older versions of the device's app can't read all of our orders. */
export const MIN_LEDGER_APP_VERSION = '2.1.0';

/** A body as a Ledger takes it. What it can't display is "unsafe": it signs that only with blind signing switched on. */
export async function describeBody(body: Cell) {
  const { parseMessage } = await import('@ton-community/ton-ledger');
  return parseMessage(body, { disallowModification: true });
}
