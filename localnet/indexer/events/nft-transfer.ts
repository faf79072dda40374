/*
 * Turns a step that moves an NFT item into an action. Two recognisers share one shape, Handover,
 * and one builder, describe: nftTransfer starts from the request sent to the item, nftArrival from
 * the notice that the item sends out. Both return null for a step that isn't theirs, and both ask
 * sources.nfts about the item's address before they describe anything.
 */
import type { Address, Cell } from '@ton/core';
import { readNftTransfer } from '../assets/nft-messages';
import { attempt, type Note, operationOf, readForwardedNote } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Sources } from '../sources';
import type { Action, Recogniser } from './action';
import { follow, hasFailed } from './covering';

interface Handover {
  item: Address;
  /** Nobody when the item is new. */
  sender: Address | null;
  recipient: Address;
  note: Note;
  failed: boolean;
}

const carriers = [operations.nftOwnershipAssigned, operations.excesses];

/**
 * The rest pattern keeps the addresses in `people`, which frees `sender` and `recipient` to name
 * their references, while `parties` needs the bare addresses. A null sender drops out of payload,
 * accounts and parties alike.
 */
async function describe({ item, note, failed, ...people }: Handover, { refer }: Sources): Promise<Action> {
  const sender = people.sender && (await refer(people.sender));
  const recipient = await refer(people.recipient);
  return {
    type: 'NftItemTransfer',
    failed,
    payload: { ...(sender && { sender }), recipient, nft: item.toRawString(), ...note },
    preview: {
      name: 'NFT Transfer',
      description: 'Transferring 1 NFT',
      value: '1 NFT',
      accounts: sender ? [sender, recipient] : [recipient],
    },
    parties: people.sender ? [people.sender, people.recipient] : [people.recipient],
  };
}

/** An owner hands an item on. */
export const nftTransfer: Recogniser = async (step, sources) => {
  const transfer = step.source && readNftTransfer(step.body);
  if (!transfer || !(await sources.nfts.item(step.destination))) return null;
  const handover = { ...transfer, item: step.destination, sender: step.source, failed: hasFailed(step) };
  return { action: await describe(handover, sources), covers: follow(step, carriers) };
};

function readNotice(body: Cell): { sender: Address | null; note: Note } {
  // Steps over the 32-bit operation and the 64-bit query id. The sender has to be loaded before
  // the note, since both take from the same slice. A body too short for this throws, so the caller
  // wraps it in attempt.
  const slice = body.beginParse().skip(32 + 64);
  return { sender: slice.loadMaybeAddress(), note: readForwardedNote(slice) };
}

/** An item tells its owner of itself although nobody sent it, as new ones do. */
export const nftArrival: Recogniser = async (step, sources) => {
  if (!step.source || operationOf(step.body) !== operations.nftOwnershipAssigned) return null;
  const notice = attempt(() => readNotice(step.body));
  if (!notice || !(await sources.nfts.item(step.source))) return null;
  // Here the item is the one that speaks: the source is the item and the destination its owner.
  const handover = { ...notice, item: step.source, recipient: step.destination, failed: false };
  return { action: await describe(handover, sources), covers: [step] };
};
