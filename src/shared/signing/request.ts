import { toNano } from '@ton/core';
import { parseNanoAmount } from '@/utils/amounts/amount';
import { calculateMessageTransferAmount } from '@/utils/amounts/units';
import type { MessageConsequences } from '@/wallet/indexer/replies/events';
import type { Cost } from '@/wallet/send/funds';
import { parseSignRawMessages, type SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import type { RequestOptions } from './ActionFooter/useNFTOperationState';

/** Messages that a link, a connected app or one of our own screens asks the wallet to send. */
export interface SignRawParams {
  messages: readonly SignRawMessage[];
  /** In Unix time. The signed message expires no later. */
  valid_until?: number;
  /** The address that the request is meant for; the caller checks it. */
  source?: string;
}

export interface SignRawOptions extends RequestOptions {
  /** Tries to let the battery pay the fees. */
  experimentalWithBattery?: boolean;
  /** Asks the battery even when it is empty. */
  forceRelayerUse?: boolean;
}

export class InvalidRequestError extends Error {
  override name = 'InvalidRequestError';
}

/** As many as the newest wallets take in one transfer. A Ledger signs each message as a transfer of its own. */
const MAX_LEDGER_MESSAGES = 255;

/** Throws unless the wallet could sign them. A copy, so that the caller can't change what the user was shown. */
export function checkMessages(wallet: Wallet, messages: readonly SignRawMessage[]): SignRawMessage[] {
  if (messages.length > (wallet.isLedger ? MAX_LEDGER_MESSAGES : wallet.maxMessages)) {
    throw new InvalidRequestError(`Too many messages: ${messages.length}`);
  }
  const checked = messages.map(({ address, payload, stateInit, ...message }) => {
    const amount = parseNanoAmount(message.amount);
    if (!amount || BigInt(amount) === 0n) throw new InvalidRequestError(`Invalid amount: ${message.amount}`);
    return { address, amount, payload, stateInit };
  });
  parseSignRawMessages(checked);
  return checked;
}

/** More than any wallet's own transaction costs for one ordinary message. */
const ASSUMED_FEE_PER_MESSAGE = toNano('0.01');

/** What the balance must cover. Without an emulation the fee is unknown, but it isn't zero. */
export function getCost(messages: readonly SignRawMessage[], emulation?: MessageConsequences): Cost {
  const assumedFee = emulation ? 0n : ASSUMED_FEE_PER_MESSAGE * BigInt(messages.length);
  return { amount: BigInt(calculateMessageTransferAmount(messages)) + assumedFee, emulation };
}
