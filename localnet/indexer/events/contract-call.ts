/*
 * Describes a call by its operation, its attached value and its raw body when nothing more
 * specific fits. It is tried last, and only for messages that a request sends directly. It covers
 * no steps, so the messages that follow are still examined one by one.
 */
import { formatTon } from '../format';
import { operationOf } from '../ledger/bodies';
import { operationName } from '../ledger/operations';
import type { Recogniser } from './action';
import { hasFailed, spent } from './covering';
import { describeTonTransfer } from './ton-transfer';

/** A contract is asked for something that no other rule knows. What bounces of it is an action of its own. */
export const contractCall: Recogniser = async (step, sources) => {
  const { source, destination, value, body, children } = step;
  // A message from outside has no sender and so no executor.
  if (!source) return null;
  const [executor, contract] = [await sources.refer(source), await sources.refer(destination)];
  const operation = operationName(operationOf(body));
  // Bounced steps get no explanation of their own in findActions, so the returned money has to be
  // handed over here as the refund.
  const bounce = children.find((child) => child.bounced);
  return {
    covers: [],
    action: {
      type: 'SmartContractExec',
      failed: hasFailed(step),
      payload: { executor, contract, ton_attached: value, operation, payload: body.toBoc().toString('hex') },
      preview: {
        name: 'Smart Contract Execution',
        description: `Calling ${operation}`,
        value: formatTon(value),
        accounts: [executor, contract],
      },
      parties: [source, destination],
      moved: spent(step),
    },
    refund: bounce && (await describeTonTransfer(bounce, destination, sources)),
  };
};
