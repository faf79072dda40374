import type { Address } from '@ton/core';
import { formatUnits } from '../format';
import type { Note } from '../ledger/bodies';
import type { Sources } from '../sources';
import type { Action } from './action';

interface Movement {
  master: Address;
  amount: bigint;
  /** Nobody when the tokens are new. */
  sender: Address | null;
  sendersWallet: Address | null;
  /** Nobody when the tokens are destroyed. */
  recipient: Address | null;
  recipientsWallet: Address | null;
  note: Note;
  failed: boolean;
}

function nameOf({ sender, recipient }: Movement): string {
  if (!sender) return 'Jetton Mint';
  return recipient ? 'Jetton Transfer' : 'Jetton Burn';
}

export async function describeJettonMovement(
  movement: Movement,
  { jettons, refer }: Sources,
): Promise<Action> {
  const { master, amount, sendersWallet, recipientsWallet, note, failed } = movement;
  const jetton = await jettons.preview(master);
  const sender = movement.sender && (await refer(movement.sender));
  const recipient = movement.recipient && (await refer(movement.recipient));
  const value = `${formatUnits(amount, jetton.decimals)} ${jetton.symbol}`;
  return {
    type: 'JettonTransfer',
    failed,
    payload: {
      ...(sender && { sender }),
      ...(recipient && { recipient }),
      senders_wallet: sendersWallet?.toRawString() ?? '',
      recipients_wallet: recipientsWallet?.toRawString() ?? '',
      amount: amount.toString(),
      ...note,
      jetton,
    },
    preview: {
      name: nameOf(movement),
      description: `${nameOf(movement)} of ${value}`,
      value,
      ...(jetton.image && { value_image: jetton.image }),
      accounts: [sender ?? (await refer(master)), recipient].filter((account) => account !== null),
    },
    parties: [movement.sender, movement.recipient].filter((address) => address !== null),
  };
}
