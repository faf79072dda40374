/*
 * Turns one movement of tokens into an action with payload and preview, for the rules on minting,
 * transferring and burning alike. Which of the three it is follows from the missing party: no
 * sender means a mint, no recipient a burn.
 */
import type { Address } from '@ton/core';
import { formatUnits } from '../format';
import type { Note } from '../ledger/bodies';
import type { Sources } from '../sources';
import type { Action } from './action';

interface Movement {
  /**
   * The jetton's master contract, which also stands in for a missing party in the preview.
   */
  master: Address;
  amount: bigint;
  /** Nobody when the tokens are minted. */
  sender: Address | null;
  sendersWallet: Address | null;
  /** Nobody when the tokens are burnt. */
  recipient: Address | null;
  recipientsWallet: Address | null;
  note: Note;
  failed: boolean;
}

const names = { JettonTransfer: 'Jetton Transfer', JettonMint: 'Jetton Mint', JettonBurn: 'Jetton Burn' };

export async function describeJettonMovement(
  movement: Movement,
  { jettons, refer }: Sources,
): Promise<Action> {
  const { master, amount, sendersWallet, recipientsWallet, note, failed } = movement;
  const jetton = await jettons.preview(master);
  const sender = await refer(movement.sender ?? master);
  const recipient = await refer(movement.recipient ?? master);
  const from = { sender, senders_wallet: sendersWallet?.toRawString() ?? '' };
  const to = { recipient, recipients_wallet: recipientsWallet?.toRawString() ?? '' };
  const tokens = { amount: amount.toString(), jetton };

  // The sender is checked first, so a movement without one is a mint whatever the recipient. The
  // note is told for transfers only.
  const told = !movement.sender
    ? ({ type: 'JettonMint', payload: { ...to, ...tokens } } as const)
    : !movement.recipient
      ? ({ type: 'JettonBurn', payload: { ...from, ...tokens } } as const)
      : ({ type: 'JettonTransfer', payload: { ...from, ...to, ...note, ...tokens } } as const);
  // The amount is in the smallest units: with 6 decimals, 2000000 units are 2 tokens.
  const value = `${formatUnits(amount, jetton.decimals)} ${jetton.symbol}`;
  return {
    ...told,
    failed,
    preview: {
      name: names[told.type],
      description: `${names[told.type]} of ${value}`,
      value,
      ...(jetton.image && { value_image: jetton.image }),
      accounts: [sender, recipient],
    },
    parties: [movement.sender, movement.recipient].filter((address) => address !== null),
  };
}
