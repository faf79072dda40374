import { operationOf } from '../ledger/bodies';
import type { Step } from '../ledger/steps';
import type { Movement } from './action';

/** The step and what came of it through the given operations and through messages that bounced. */
export function follow(step: Step, operations: readonly number[]): Step[] {
  const belongs = (child: Step) => child.bounced || operations.includes(operationOf(child.body) ?? -1);
  return [step, ...step.children.filter(belongs).flatMap((child) => follow(child, operations))];
}

/** The money of the message never left or came back. */
export function cameBack({ unsent, children }: Step): boolean {
  return unsent || children.some((child) => child.bounced);
}

/** The contract didn't do what the message asked for. */
export function hasFailed(step: Step): boolean {
  const description = step.transaction?.transaction.description;
  return cameBack(step) || (description?.type === 'generic' && description.aborted);
}

/** The step and everything that came of it. */
export function descendants(step: Step): Step[] {
  return [step, ...step.children.flatMap(descendants)];
}

/** The value that left with the message, whether or not it bounced later. */
export function spent({ source, destination, value, unsent }: Step): Movement[] {
  return source && !unsent ? [{ from: source, to: destination, nano: value }] : [];
}
