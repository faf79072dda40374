import type { Address, Cell } from '@ton/core';
import { attempt } from '../../indexer/ledger/bodies';
import { operations } from '../../indexer/ledger/operations';

/** What a wallet asks the contract of its tokens, or of a collectible, to do. */
export interface TokenTransfer {
  /** Nothing for a collectible. */
  amount?: bigint;
  to: Address;
  /** Who gets the money that the transfer doesn't use up. */
  excessTo: Address | null;
}

function read(body: Cell): TokenTransfer | undefined {
  const slice = body.beginParse();
  const operation = slice.loadUint(32);
  slice.skip(64);
  if (operation !== operations.jettonTransfer && operation !== operations.nftTransfer) return undefined;
  const amount = operation === operations.jettonTransfer ? slice.loadCoins() : undefined;
  const to = slice.loadAddress();
  const excessTo = slice.loadMaybeAddress();
  return { amount, to, excessTo };
}

export function readTokenTransfer(body: Cell): TokenTransfer | undefined {
  return attempt(() => read(body));
}
