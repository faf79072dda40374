/*
 * Recognises a plain transfer of TON and describes it. tonTransfer decides by the operation in the
 * body and, if that is some other one, by whether the receiver is a wallet; describeTonTransfer
 * builds the action and leaves that decision to its caller.
 */
import type { Address } from '@ton/core';
import { formatTon } from '../format';
import { operationOf, readNote } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Step } from '../ledger/steps';
import type { Sources } from '../sources';
import type { Action, Recogniser } from './action';
import { cameBack, spent } from './covering';

const commentsOnly: readonly (number | null)[] = [null, operations.comment, operations.encryptedComment];

/**
 * The source is passed apart from the step because step.source may be null, which the caller has
 * to rule out. The transfer counts as failed when its money came back, and then nothing has moved.
 */
export async function describeTonTransfer(step: Step, source: Address, { refer }: Sources): Promise<Action> {
  const { destination, value, body } = step;
  const [sender, recipient] = [await refer(source), await refer(destination)];
  const failed = cameBack(step);
  const amount = formatTon(value);
  return {
    type: 'TonTransfer',
    failed,
    payload: { sender, recipient, amount: value, ...readNote(body.beginParse(true)) },
    preview: {
      name: 'Ton Transfer',
      description: `Transferring ${amount}`,
      value: amount,
      accounts: [sender, recipient],
    },
    parties: [source, destination],
    moved: failed ? [] : spent(step),
  };
}

export const tonTransfer: Recogniser = async (step, sources) => {
  const { source, destination, body } = step;
  // A bounced message is money on its way back, not a new transfer.
  if (!source || step.bounced) return null;
  // A wallet ignores what a message asks for, so nothing but the money arrives.
  if (!commentsOnly.includes(operationOf(body)) && !(await sources.refer(destination)).is_wallet) return null;
  return { covers: [step], action: await describeTonTransfer(step, source, sources) };
};
