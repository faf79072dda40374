/*
 * Writes inscription orders as JSON comments and adds up the balances that such comments lead to.
 * `inscriptionComment` builds the text, while `take` parses the same format out of an incoming
 * message and changes the holdings in memory that `heldBy` lists. A transfer counts only against
 * what its sender holds at that moment, so transactions must be taken in chain order, each of them
 * once.
 */
import type { Address, Transaction } from '@ton/core';
import * as v from 'valibot';
import { addressText } from '../../http/input';
import { readNote } from '../ledger/bodies';

const PREFIX = 'data:application/json,';
const protocols = { ton20: 'ton-20', gram20: 'gram-20' } as const;

export type InscriptionType = keyof typeof protocols;

interface Holding {
  type: InscriptionType;
  ticker: string;
  balance: bigint;
}

export interface InscriptionOrder {
  type: InscriptionType;
  ticker: string;
  amount: bigint;
  /** Without a recipient the sender mints. */
  to?: Address;
  memo?: string;
}

/**
 * Digits alone pass, so "-5" is refused before it becomes a bigint; a negative transfer would pass
 * the balance check and take from the recipient.
 */
const orderSchema = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({
    p: v.picklist(Object.values(protocols)),
    op: v.picklist(['mint', 'transfer']),
    tick: v.string(),
    amt: v.pipe(v.string(), v.digits(), v.toBigint()),
    to: v.optional(addressText),
  }),
);

/** The comment of a TON transfer that mints or moves an inscription. */
export function inscriptionComment({ type, ticker, amount, to, memo }: InscriptionOrder): string {
  // `JSON.stringify` drops undefined fields, so a mint carries no `to`, and it throws on a bigint,
  // hence the amount as text.
  const order = {
    p: protocols[type],
    op: to ? 'transfer' : 'mint',
    tick: ticker,
    to: to?.toString({ bounceable: false }),
    amt: String(amount),
    memo: memo || undefined,
  };
  return PREFIX + JSON.stringify(order);
}

/** Inscriptions live in the comments of transfers: only the indexer keeps their balances. */
export class Inscriptions {
  private readonly held = new Map<string, Map<string, Holding>>();

  heldBy(owner: Address): Holding[] {
    return [...(this.held.get(owner.toRawString())?.values() ?? [])];
  }

  /** Carries out the order in the transaction's comment, if it has one that the sender can cover. */
  take({ inMessage }: Transaction): void {
    if (inMessage?.info.type !== 'internal') return;
    const { comment } = readNote(inMessage.body.beginParse(true));
    if (!comment?.startsWith(PREFIX)) return;
    const order = v.safeParse(orderSchema, comment.slice(PREFIX.length));
    if (!order.success) return;
    const { p, op, tick, amt, to } = order.output;
    const type = p === protocols.ton20 ? 'ton20' : 'gram20';
    const own = this.holding(inMessage.info.src, type, tick);
    if (op === 'mint') own.balance += amt;
    else if (to && own.balance >= amt) {
      // Both sides may be one object: sending 4 of 10 to oneself goes to 6 and back to 10.
      own.balance -= amt;
      this.holding(to, type, tick).balance += amt;
    }
  }

  /**
   * Returns the stored object itself, so callers just change its balance; a first mention stores a
   * zero holding.
   */
  private holding(owner: Address, type: InscriptionType, ticker: string): Holding {
    const held = this.held.get(owner.toRawString()) ?? new Map<string, Holding>();
    const holding = held.get(`${type} ${ticker}`) ?? { type, ticker, balance: 0n };
    this.held.set(owner.toRawString(), held.set(`${type} ${ticker}`, holding));
    return holding;
  }
}
