import {
  type Address,
  beginCell,
  type Cell,
  contractAddress,
  internal,
  TupleReader,
  toNano,
} from '@ton/core';
import { contractCode } from '../../contracts/compile';
import type { SandboxChain } from '../SandboxChain';

export const CYCLE_SECONDS = 36 * 3600;
/** 4.2 %. */
const APY = 420;
const GAS_LIMIT = 100_000n;

/** Puts a nominator pool on the chain. Its cycles end when the clock is moved past them. */
export async function placePool(chain: SandboxChain): Promise<Address> {
  const data = beginCell()
    .storeCoins(toNano(10))
    .storeUint(APY, 16)
    .storeUint(CYCLE_SECONDS, 32)
    .storeUint(chain.now() + CYCLE_SECONDS, 32)
    .storeDict(null)
    .endCell();
  const contract = { code: await contractCode('staking-pool'), data };
  const pool = contractAddress(0, contract);
  // Rewards come out of this.
  chain.place(pool, contract, toNano(1_000_000));
  chain.directory.enter(pool, { name: 'Verdane Queue #1' });
  chain.onAdvance(() => endCycleIfDue(chain, pool));
  return pool;
}

async function endCycleIfDue(chain: SandboxChain, pool: Address): Promise<void> {
  const { stack } = await chain.runGetMethod(pool, 'get_pool_data');
  if (readPool(new TupleReader(stack)).cycleEnd <= chain.now()) await endCycle(chain, pool);
}

export function readPool(answer: TupleReader) {
  return {
    minStake: answer.readBigNumber(),
    apy: answer.readNumber() / 100,
    cycleStart: answer.readNumber(),
    cycleEnd: answer.readNumber(),
  };
}

/** Settles deposits and withdrawals, also before the cycle's time is up. */
export async function endCycle(chain: SandboxChain, pool: Address): Promise<void> {
  const body = beginCell().storeUint(0x6379636c, 32).endCell();
  await chain.pay([internal({ to: pool, value: toNano(1), body })]);
}

export function stakeDeposit(): Cell {
  return beginCell().storeUint(0x7bcd1fef, 32).storeUint(0, 64).storeCoins(GAS_LIMIT).endCell();
}

/** Collects what is ready, else asks for the amount; 0 asks for everything. */
export function stakeWithdrawal(amount: bigint): Cell {
  return beginCell()
    .storeUint(0xda803efd, 32)
    .storeUint(0, 64)
    .storeCoins(GAS_LIMIT)
    .storeCoins(amount)
    .endCell();
}
