/*
 * Mints numbered tokens and collectibles for one wallet and sends it numbered payments, all by
 * injecting messages one after another. Counts left out are 0 and skip their loop.
 */
import { type Address, internal, toNano } from '@ton/core';
import type { SandboxChain } from '../SandboxChain';
import { jettonMint, placeJetton } from './jettons';
import { pictureUrl } from './metadata';
import { nftMint, placeCollection } from './nfts';

const ITEMS_PER_COLLECTION = 50;

export interface BulkCounts {
  tokens?: number;
  collectibles?: number;
  /** Incoming transfers of TON. */
  events?: number;
}

/** Gives a wallet a great many things, to see how the app bears them. */
export async function seedInBulk(chain: SandboxChain, owner: Address, counts: BulkCounts): Promise<void> {
  const { tokens = 0, collectibles = 0, events = 0 } = counts;
  // Other owners get other contracts, so that seeding one resets nothing of another.
  const description = `Seeded for ${owner}`;

  for (let number = 1; number <= tokens; number++) {
    // Steps of 37 keep neighbours apart, and as 37 and 360 share no factor, no number repeats
    // within 360 tokens. Token 10 gets 370 % 360 = 10.
    const picture = `tile-coins-${(number * 37) % 360}`;
    const jetton = { name: `Token ${number}`, symbol: `TK${number}`, decimals: 9, description, picture };
    await chain.inject(jettonMint(await placeJetton(chain, jetton), owner, toNano(number)));
  }

  for (let first = 1; first <= collectibles; first += ITEMS_PER_COLLECTION) {
    const collection = await placeCollection(chain, { name: `Stamps from ${first}`, description });
    // The second condition cuts the last collection short: 120 collectibles make collections from
    // 1, 51 and 101, the last with 20 items.
    for (let number = first; number < first + ITEMS_PER_COLLECTION && number <= collectibles; number++) {
      const image = pictureUrl(`tile-stamp-${(number * 37) % 360}`);
      await chain.inject(nftMint(collection, owner, { name: `Stamp ${number}`, image }));
    }
  }

  for (let number = 1; number <= events; number++) {
    const body = number % 5 === 0 ? `Payment ${number}` : undefined;
    // Payment 250 is worth 0.25 TON. Without bouncing, the money stays even if the wallet isn't
    // deployed yet.
    await chain.inject(internal({ to: owner, value: BigInt(number) * 1_000_000n, bounce: false, body }));
  }
}
