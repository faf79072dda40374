import type { Address, Slice } from '@ton/core';
import { attempt, readTail } from '../../indexer/ledger/bodies';

const OP_RECHARGE = 0xb7b2515f;

/** What a payment to the battery service says beside its amount. */
export interface RechargeOrder {
  /** Whose battery it charges; the sender's if absent. */
  recipient?: Address;
  promo?: string;
}

function read(payload: Slice): RechargeOrder {
  if (payload.loadUint(32) !== OP_RECHARGE) return {};
  const recipient = payload.loadBit() ? payload.loadAddress() : undefined;
  const promo = payload.loadBit() ? readTail(payload).toString('utf8') : undefined;
  return { recipient, promo };
}

export function readRechargeOrder(payload: Slice): RechargeOrder {
  return attempt(() => read(payload)) ?? {};
}
