import { formatTon } from '../format';
import { operationOf, readNote } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Recogniser } from './action';
import { cameBack } from './covering';

const wordsOnly: readonly (number | null)[] = [null, operations.comment, operations.encryptedComment];

export const tonTransfer: Recogniser = async (step, { refer }) => {
  const { source, destination, value, body } = step;
  if (!source || step.bounced) return null;
  const recipient = await refer(destination);
  // A wallet ignores what a message asks for, so nothing but the money arrives.
  if (!wordsOnly.includes(operationOf(body)) && !recipient.is_wallet) return null;
  const sender = await refer(source);
  const failed = cameBack(step);
  const amount = formatTon(value);
  return {
    covers: [step, ...step.children.filter((child) => child.bounced)],
    action: {
      type: 'TonTransfer',
      failed,
      payload: { sender, recipient, amount: Number(value), ...readNote(body.beginParse(true)) },
      preview: {
        name: 'Ton Transfer',
        description: `Transferring ${amount}`,
        value: amount,
        accounts: [sender, recipient],
      },
      parties: [source, destination],
      ...(!failed && { moved: { from: source, to: destination, nano: value } }),
    },
  };
};
