/*
 * Serves an account's token balances, the description of one token, and what a transfer needs in
 * order to claim an airdrop along the way. The balance list merges wallets already held with
 * airdrops still unclaimed, and the payload route looks in the same unclaimed airdrops, so a
 * balance marked custom_payload has its payload there.
 */
import { beginCell } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import type { Indexer } from '../Indexer';
import { listingOf } from '../market/listings';
import { quote } from '../market/prices';
import { accountIn, list } from './input';

const balancesQuery = v.object({ currencies: v.optional(list) });
const payloadPath = v.object({ jetton: addressText, id: addressText });

/** Stands for the Merkle proof of a real compressed token; our contract asks only that there is one. */
const claimProof = beginCell().storeUint(0x0df602d6, 32).endCell();

export function registerJettons(app: FastifyInstance, { chain, contracts, jettons, refer }: Indexer): void {
  app.get('/v2/accounts/:id/jettons', async ({ params, query }) => {
    const { currencies } = read(balancesQuery, query);
    const owner = accountIn(params);
    const held = jettons.heldBy(owner);
    const airdrops = await jettons.unclaimed(owner);
    // An airdrop whose wallet isn't among those held gets an entry with balance 0, so that the
    // unclaimed amount still shows up. Comparing by wallet address keeps a token that is both held
    // and airdropped from being listed twice.
    const undeployed = airdrops
      .filter(({ wallet }) => !held.some(({ address }) => address.equals(wallet)))
      .map(({ wallet, master }) => ({ address: wallet, master, balance: 0n }));

    // The balance counts an unclaimed airdrop as owned and takes locked tokens off: with 5 in the
    // wallet, 10 unclaimed and 3 locked it is 12. Lock and price appear only if there is a lock or
    // the query names currencies.
    const balances = [...held, ...undeployed].map(async ({ address, master, balance }) => {
      const jetton = await jettons.preview(master);
      const airdrop = airdrops.find(({ wallet }) => wallet.equals(address));
      const lock = await jettons.lockOf(address, chain.now());
      return {
        balance: String(balance + (airdrop?.amount ?? 0n) - (lock?.amount ?? 0n)),
        wallet_address: await refer(address),
        jetton,
        extensions: [
          ...(airdrop ? ['custom_payload'] : []),
          ...(chain.directory.of(master).isNonTransferable ? ['non_transferable'] : []),
        ],
        ...(lock && { lock: { amount: String(lock.amount), till: lock.till } }),
        ...(currencies && {
          price: quote(await listingOf(jetton, contracts), currencies, chain.priceTime()),
        }),
      };
    });
    return { balances: await Promise.all(balances) };
  });

  app.get('/v2/jettons/:id', async ({ params }) => {
    const jetton = await jettons.jetton(accountIn(params));
    if (!jetton) throw new RequestError(404, 'No such token');
    const { preview, mintable, totalSupply, metadata } = jetton;
    // Decimals are taken out to be sent as text and verification to stand outside the metadata.
    // The remaining preview fields replace metadata fields of the same name.
    const { verification, decimals, ...texts } = preview;
    return {
      mintable,
      total_supply: totalSupply.toString(),
      metadata: { ...metadata, ...texts, decimals: String(decimals) },
      verification,
    };
  });

  app.get('/v2/jettons/:jetton/transfer/:id/payload', async ({ params }) => {
    const { jetton, id } = read(payloadPath, params);
    // An unknown token is an error, while a known one without an airdrop for this account gets an
    // empty object.
    if (!(await jettons.jetton(jetton))) throw new RequestError(404, 'No such token');
    const airdrop = (await jettons.unclaimed(id)).find(({ master }) => master.equals(jetton));
    if (!airdrop) return {};
    return {
      custom_payload: claimProof.toBoc().toString('hex'),
      state_init: airdrop.stateInit.toBoc().toString('hex'),
    };
  });
}
