/*
 * Reads a transaction's incoming message as a payment, first as a jetton notification and
 * otherwise as plain Toncoin. Both ways share one payload reader for recipient and promo code,
 * whose failure leaves the payment standing without them.
 */
import type { Address, Cell, Slice } from '@ton/core';
import type { ChainTransaction } from '../../chain/types';
import { attempt, readTail } from '../../indexer/ledger/bodies';
import { operations } from '../../indexer/ledger/operations';

const rechargePayload = 0xb7b2515f;

/** Money that reached the fund receiver. */
export interface Payment {
  from: Address;
  /** The token that it came in; Toncoin if absent. */
  jettonWallet?: Address;
  amount: bigint;
  /** Whose battery it charges; the sender's if absent. */
  recipient?: Address;
  promo?: string;
}

export function readPayment({ transaction }: ChainTransaction): Payment | undefined {
  const message = transaction.inMessage;
  // A bounced message is money returning from an earlier send, so it must not count as a payment.
  if (message?.info.type !== 'internal' || message.info.bounced) return undefined;
  const { src, value } = message.info;
  return (
    attempt(() => readJettonPayment(src, message.body)) ?? {
      from: src,
      amount: value.coins,
      ...attempt(() => readPayload(message.body.beginParse())),
    }
  );
}

/**
 * The message's sender is the jetton wallet, so the payer comes from the body. The payload sits in
 * a reference if its bit is set, else in the rest of the slice.
 */
function readJettonPayment(jettonWallet: Address, body: Cell): Payment | undefined {
  const slice = body.beginParse();
  if (slice.loadUint(32) !== operations.jettonNotification) return undefined;
  slice.skip(64);
  const amount = slice.loadCoins();
  const from = slice.loadAddress();
  const payload = slice.loadBit() ? slice.loadRef().beginParse() : slice;
  return { from, jettonWallet, amount, ...attempt(() => readPayload(payload)) };
}

function readPayload(slice: Slice): Pick<Payment, 'recipient' | 'promo'> | undefined {
  if (slice.loadUint(32) !== rechargePayload) return undefined;
  const recipient = slice.loadBit() ? slice.loadAddress() : undefined;
  const promo = slice.loadBit() ? readTail(slice).toString('utf8') : undefined;
  return { recipient, promo };
}
