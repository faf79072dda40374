import type { Address, Cell, Slice, Transaction } from '@ton/core';
import { attempt, readForwarded } from '../indexer/ledger/bodies';
import { operations } from '../indexer/ledger/operations';

/** Money or tokens that reached a service's wallet. */
export interface IncomingPayment {
  from: Address;
  /** The contract that says it holds the tokens, to be checked; Toncoin came if absent. */
  jettonWallet?: Address;
  amount: bigint;
  payload: Slice;
}

export function readIncomingPayment({ inMessage: message }: Transaction): IncomingPayment | undefined {
  if (message?.info.type !== 'internal' || message.info.bounced) return undefined;
  const { src, value } = message.info;
  return (
    attempt(() => readTokens(src, message.body)) ?? {
      from: src,
      amount: value.coins,
      payload: message.body.beginParse(true),
    }
  );
}

function readTokens(jettonWallet: Address, body: Cell): IncomingPayment | undefined {
  const slice = body.beginParse();
  if (slice.loadUint(32) !== operations.jettonNotification) return undefined;
  slice.skip(64);
  const amount = slice.loadCoins();
  const from = slice.loadAddress();
  return { from, jettonWallet, amount, payload: readForwarded(slice) };
}
