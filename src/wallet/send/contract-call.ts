/*
 * Sends one message with a ready-made body to a contract, and can foretell what it would do. Both
 * go through the same builder, once as an estimate for the emulation and once for the message that
 * is sent. A send first checks for an earlier unanswered one, then emulates, lets the caller
 * review the result and checks the funds; a throw at any of these checks ends it before the real
 * message is built.
 */
import { type Cell, internal } from '@ton/core';
import { tonAddress } from '../address/tonAddress';
import type { AuthType } from '../contracts/transfer';
import type { MessageConsequences } from '../indexer/replies/events';
import type { Wallet } from '../Wallet';
import {
  type Abortable,
  type BuildParams,
  buildLedgerBoc,
  buildSignerBoc,
  describeBody,
  loadTerms,
  MIN_LEDGER_APP_VERSION,
} from './build-boc';
import { emulateWithAmpleBalance } from './emulate-boc';
import { requireFunds } from './funds';
import { assertNoUnansweredSend } from './previous-send';
import { sendBoc } from './send-boc';

/** An order to a contract, such as a collectible's. */
export interface ContractCall {
  address: string;
  /** The nanotons that go along. */
  amount: bigint;
  body: Cell;
}

/** What the call would do, whatever the wallet holds. */
export async function emulateCall(wallet: Wallet, call: ContractCall): Promise<MessageConsequences> {
  const boc = await buildCallBoc(wallet, call, { ...(await loadTerms(wallet)), isEstimate: true });
  return (await emulateWithAmpleBalance(wallet, boc, call.amount)).emulateResult;
}

export interface CallOptions extends Abortable {
  /** Throws to stop what it wouldn't have signed. Gets null when nobody can tell what the call would do. */
  review?(foreseen: MessageConsequences | null): void;
}

export async function sendCall(wallet: Wallet, call: ContractCall, { signal, review }: CallOptions = {}) {
  await assertNoUnansweredSend(wallet);
  // A failed emulation doesn't stop the send. It becomes null, which the review gets to see, and
  // the funds check then covers the amount alone, without a fee.
  const emulation = await emulateCall(wallet, call).catch(() => null);
  // Not awaited, so only a synchronous throw stops the send.
  review?.(emulation);
  await requireFunds(wallet, { amount: call.amount, emulation, signal });
  // Loads the terms anew: those of the emulation may be outdated by now.
  const boc = await buildCallBoc(wallet, call, { ...(await loadTerms(wallet)), signal });
  await sendBoc(wallet, boc, false);
}

export async function buildCallBoc(
  wallet: Wallet,
  { address, amount, body }: ContractCall,
  params: BuildParams,
  authType?: AuthType,
): Promise<string> {
  // An estimate takes the signer's path for a Ledger wallet too.
  if (!wallet.isLedger || params.isEstimate) {
    const message = internal({ to: address, value: amount, bounce: true, body });
    return buildSignerBoc(wallet, { ...params, messages: [message] }, authType);
  }
  return buildLedgerBoc(wallet, {
    to: tonAddress(address),
    amount,
    bounce: true,
    payload: await describeBody(body),
    seqno: params.seqno,
    timeout: params.timeout,
    signal: params.signal,
    minRequiredVersion: MIN_LEDGER_APP_VERSION,
  });
}
