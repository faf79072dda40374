import type { Address, Cell, Message, StateInit } from '@ton/core';
import type { ChainTransaction, Trace } from '../../chain/types';
import { attempt, operationOf } from './bodies';
import { operations } from './operations';
import { readRequestedMessages } from './requests';

/** A message with the transaction that handled it and the messages that came of that. */
export interface Step {
  /** Null for the external message that started the trace. */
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

function actionPhase({ transaction }: Step) {
  const description = transaction?.transaction.description;
  return description?.type === 'generic' ? description.actionPhase : null;
}

/** The message had a wallet send others: it came from outside, or somebody carried it there. */
export function isRequest(step: Step): boolean {
  if (step.source === null) return true;
  // A wallet ignores a request that its owner hasn't signed: then only money arrived.
  return operationOf(step.body) === operations.carriedRequest && (actionPhase(step)?.totalActions ?? 0) > 0;
}

/** What a wallet was asked to send and didn't, mostly for want of money. */
function unsentSteps(request: Step): Step[] {
  const phase = actionPhase(request);
  if (!phase || phase.messagesCreated >= phase.totalActions) return [];
  const nameOf = (to: Address, body: Cell) => to.toRawString() + body.hash().toString('hex');
  const sent = request.children.map((child) => nameOf(child.destination, child.body));
  const unsent: Step[] = [];
  for (const { info, body, init } of attempt(() => readRequestedMessages(request.body)) ?? []) {
    if (info.type !== 'internal') continue;
    const position = sent.indexOf(nameOf(info.dest, body));
    if (position >= 0) {
      sent.splice(position, 1);
      continue;
    }
    unsent.push({
      source: request.destination,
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
  return unsent;
}

/** The trace as a tree of messages, or null for one that no message started. */
export function readSteps(trace: Trace): Step | null {
  const handledBy = new Map<bigint, ChainTransaction>();
  for (const transaction of trace.transactions) {
    const info = transaction.transaction.inMessage?.info;
    if (info?.type === 'internal') handledBy.set(info.createdLt, transaction);
  }
  const grow = (message: Message, transaction: ChainTransaction | null): Step | null => {
    const step = stepOf(message, transaction);
    if (!step || !transaction) return step;
    for (const sent of transaction.transaction.outMessages.values()) {
      const handled = sent.info.type === 'internal' ? handledBy.get(sent.info.createdLt) : undefined;
      const child = grow(sent, handled ?? null);
      if (child) step.children.push(child);
    }
    if (isRequest(step)) step.children.push(...unsentSteps(step));
    return step;
  };
  const [first] = trace.transactions;
  return first?.transaction.inMessage ? grow(first.transaction.inMessage, first) : null;
}
