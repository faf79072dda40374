import { type Address, beginCell, type TupleReader } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import { readPool } from '../../chain/assets/staking';
import { originOf } from '../../http/origin';
import type { Indexer } from '../Indexer';
import { accountIn } from './input';

function readMember(answer: TupleReader) {
  return {
    amount: answer.readBigNumber(),
    pending_deposit: answer.readBigNumber(),
    pending_withdraw: answer.readBigNumber(),
    ready_withdraw: answer.readBigNumber(),
  };
}

export function registerStaking(app: FastifyInstance, { chain, contracts }: Indexer, pool: Address): void {
  const address = pool.toRawString();

  app.get('/v2/staking/pools', async (request) => {
    const data = await contracts.ask(pool, 'get_pool_data', readPool);
    if (!data) throw new Error('The pool gives no answer');
    const { minStake, apy, cycleStart, cycleEnd } = data;
    const { name } = chain.directory.of(pool);
    const url = `${originOf(request)}/pages/staking`;
    return {
      pools: [
        {
          address,
          name,
          implementation: 'whales',
          apy,
          min_stake: minStake,
          cycle_start: cycleStart,
          cycle_end: cycleEnd,
          verified: true,
        },
      ],
      implementations: {
        whales: { name: 'Queue pools', description: 'Stake from 10 TON.', url, socials: [] },
      },
    };
  });

  app.get('/v2/staking/nominator/:id/pools', async ({ params }) => {
    const cell = beginCell().storeAddress(accountIn(params)).endCell();
    const member = await contracts.ask(pool, 'get_member', readMember, [{ type: 'slice', cell }]);
    const hasStake = member && Object.values(member).some((nano) => nano > 0n);
    return { pools: hasStake ? [{ pool: address, ...member }] : [] };
  });
}
