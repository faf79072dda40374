/*
 * Turns failed deliveries of external messages into MessageRefused errors. checkExternal judges a
 * message by its cells alone, before any contract runs, while refusal words the outcome of a run
 * that has already failed. Neither touches chain state.
 */
import { type Cell, loadMessage } from '@ton/core';
import { MessageRefused } from './types';

const MAX_MESSAGE_SIZE = 65_535;
/** Half of what the main network takes: deeper cells overflow the stack of the virtual machine. */
const MAX_MESSAGE_DEPTH = 256;

/** What wallet contracts mean by the codes with which they end before they accept a message. */
const reasons: Readonly<Record<number, string>> = {
  [-14]: 'not enough money for gas',
  31: 'wrong signature',
  33: 'wrong seqno',
  34: 'wrong wallet id (lockup wallets: wrong seqno)',
  35: 'wrong signature or expired',
  36: 'expired',
  132: 'signatures are disabled',
  133: 'wrong seqno',
  134: 'wrong wallet id',
  135: 'wrong signature',
  136: 'expired',
};

interface FailedRun {
  error: string;
  vmResults?: { vmExitCode: number };
}

export function refusal({ error, vmResults }: FailedRun): MessageRefused {
  // Without vmResults there is no exit code to pass on, so the error's exitCode stays null.
  if (!vmResults) {
    const why = error.includes('before smart-contract execution')
      ? 'the account has no contract or no money to take it'
      : error;
    return new MessageRefused(`External message was not accepted: ${why}`);
  }
  const code = vmResults.vmExitCode;
  // Code 133 reads "exitcode=133, wrong seqno"; a code missing from the table shows only its
  // number.
  const reason = reasons[code];
  return new MessageRefused(
    `External message was not accepted: exitcode=${code}${reason ? `, ${reason}` : ''}`,
    code,
  );
}

export function checkExternal(message: Cell): void {
  // Depth 256 is already refused, whereas exactly 65,535 bytes pass. Depth comes first, so too
  // deep a message is never serialised.
  if (message.depth() >= MAX_MESSAGE_DEPTH || message.toBoc().length > MAX_MESSAGE_SIZE) {
    throw new MessageRefused('External message is too large');
  }
  let type: string;
  try {
    type = loadMessage(message.beginParse()).info.type;
  } catch {
    throw new MessageRefused('Failed to parse the external message');
  }
  if (type !== 'external-in') throw new MessageRefused('Not an external message');
}
