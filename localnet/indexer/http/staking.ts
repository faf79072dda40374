/*
 * Describes the staking pools it is given and finds an account's stakes in them. The data comes
 * from the pools' own contracts through get-methods at the time of each request, so nothing is
 * kept here between requests. The pools are asked in parallel and the answers keep the order of
 * the given list.
 */
import { type Address, beginCell, type TupleReader } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import { readPool } from '../../chain/assets/staking';
import { originOf, siteOrigin } from '../../http/origin';
import type { Indexer } from '../Indexer';
import { accountIn } from './input';

/**
 * The keys are the implementation names sent to clients. An entry may leave out socials, since the
 * pools route puts an empty list before these texts are spread over it.
 */
const implementations = {
  whales: { name: 'Queue pools', description: 'Collect what you unstake when the cycle is over.' },
  tf: { name: 'Nominator pools', description: 'Unstake everything, and it comes back by itself.' },
  liquidTF: {
    name: 'Tonstakers',
    description: 'Your stake is a token that you can use.',
    socials: ['https://t.me/localnet_staking', 'https://twitter.com/localnet_staking'],
  },
};

/**
 * Each read takes the next number off the answer, so the order of these properties is the order in
 * which the contract returns them. Moving a line would swap amounts without an error.
 */
function readMember(answer: TupleReader) {
  return {
    amount: answer.readBigNumber(),
    pending_deposit: answer.readBigNumber(),
    pending_withdraw: answer.readBigNumber(),
    ready_withdraw: answer.readBigNumber(),
  };
}

export function registerStaking(
  app: FastifyInstance,
  { chain, contracts }: Indexer,
  pools: readonly Address[],
): void {
  const describe = async (pool: Address) => {
    const data = await contracts.ask(pool, 'get_pool_data', readPool);
    // One silent pool fails the whole list, because Promise.all rejects as soon as one description
    // does.
    if (!data) throw new Error('The pool gives no answer');
    return {
      address: pool.toRawString(),
      name: chain.directory.of(pool).name,
      implementation: data.implementation,
      apy: data.apy,
      min_stake: data.minStake,
      cycle_start: data.cycleStart,
      cycle_end: data.cycleEnd,
      liquid_jetton_master: await contracts.ask(pool, 'get_master', (answer) =>
        answer.readAddress().toRawString(),
      ),
      verified: true,
    };
  };

  app.get('/v2/staking/pools', async (request) => {
    // The page is addressed through the origin of the request, so it has to be worked out anew for
    // each one.
    const url = `${siteOrigin('pages', originOf(request))}/pages/staking`;
    return {
      pools: await Promise.all(pools.map(describe)),
      implementations: Object.fromEntries(
        Object.entries(implementations).map(([id, texts]) => [id, { url, socials: [], ...texts }]),
      ),
    };
  });

  app.get('/v2/staking/nominator/:id/pools', async ({ params }) => {
    const cell = beginCell().storeAddress(accountIn(params)).endCell();
    const positions = await Promise.all(
      pools.map(async (pool) => {
        const member = await contracts.ask(pool, 'get_member', readMember, [{ type: 'slice', cell }]);
        // A single amount above zero is enough: someone with nothing staked but 5 nano ready to
        // withdraw still has a position here.
        const hasStake = member && Object.values(member).some((nano) => nano > 0n);
        // The empty array stands for no position and disappears in flat() below, which leaves only
        // real entries.
        return hasStake ? { pool: pool.toRawString(), ...member } : [];
      }),
    );
    return { pools: positions.flat() };
  });
}
