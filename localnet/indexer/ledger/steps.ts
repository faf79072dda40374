import type { Address, Cell, Message, StateInit } from '@ton/core';
import type { ChainTransaction, Trace } from '../../chain/types';
import { attempt } from './bodies';
import { readRequestedMessages } from './requests';

/** A message with the transaction that handled it and the messages that came of that. */
export interface Step {
  /** Null for the message from outside that started the trace. */
  source: Address | null;
  destination: Address;
  value: bigint;
  body: Cell;
  init: StateInit | null;
  bounced: boolean;
  /** Null while the message waits, and for ever when the wallet couldn't send it. */
  transaction: ChainTransaction | null;
  unsent: boolean;
  children: Step[];
}

function stepOf(message: Message, transaction: ChainTransaction | null): Step | null {
  const { info } = message;
  if (info.type === 'external-out') return null;
  const inside = info.type === 'internal';
  return {
    source: inside ? info.src : null,
    destination: info.dest,
    value: inside ? info.value.coins : 0n,
    body: message.body,
    init: message.init ?? null,
    bounced: inside && info.bounced,
    transaction,
    unsent: false,
    children: [],
  };
}

/** What a wallet was asked to send and didn't, mostly for want of money. */
function unsentSteps(root: Step): Step[] {
  if (root.source || !root.transaction) return [];
  const sent = root.children.map(
    (child) => child.body.hash().toString('hex') + child.destination.toRawString(),
  );
  const unsent: Step[] = [];
  for (const { info, body, init } of attempt(() => readRequestedMessages(root.body)) ?? []) {
    if (info.type !== 'internal') continue;
    const position = sent.indexOf(body.hash().toString('hex') + info.dest.toRawString());
    if (position >= 0) sent.splice(position, 1);
    else {
      unsent.push({
        source: root.destination,
        destination: info.dest,
        value: info.value.coins,
        body,
        init: init ?? null,
        bounced: false,
        transaction: null,
        unsent: true,
        children: [],
      });
    }
  }
  return unsent;
}

/** The trace as a tree of messages, or null for one that no message started. */
export function readSteps(trace: Trace): Step | null {
  const handledBy = new Map<bigint, ChainTransaction>();
  for (const transaction of trace.transactions) {
    const info = transaction.transaction.inMessage?.info;
    if (info?.type === 'internal') handledBy.set(info.createdLt, transaction);
  }
  const grow = (step: Step): Step => {
    for (const message of step.transaction?.transaction.outMessages.values() ?? []) {
      const { info } = message;
      const handled = info.type === 'internal' ? handledBy.get(info.createdLt) : undefined;
      const child = stepOf(message, handled ?? null);
      if (child) step.children.push(grow(child));
    }
    return step;
  };
  const [first] = trace.transactions;
  const root = first?.transaction.inMessage ? stepOf(first.transaction.inMessage, first) : null;
  if (!root) return null;
  grow(root);
  root.children.push(...unsentSteps(root));
  return root;
}
