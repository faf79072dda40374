import {
  type Address,
  beginCell,
  type Cell,
  comment,
  contractAddress,
  internal,
  TupleReader,
  toNano,
} from '@ton/core';
import { contractCode } from '../../contracts/compile';
import type { SandboxChain } from '../SandboxChain';
import { placeJetton } from './jettons';

export const CYCLE_SECONDS = 36 * 3600;
const GAS_LIMIT = 100_000n;

/** In the order of the numbers that the contracts give themselves. */
const implementations = ['whales', 'tf', 'liquidTF'] as const;
export type Implementation = (typeof implementations)[number];

export type Pools = Record<'queue' | 'secondQueue' | 'nominators' | 'liquid', Address>;

interface PoolDescription {
  name: string;
  minStake: string;
  /** In hundredths of a percent. */
  apy: number;
}

const storeTerms = (chain: SandboxChain, { minStake, apy }: PoolDescription) =>
  beginCell()
    .storeCoins(toNano(minStake))
    .storeUint(apy, 16)
    .storeUint(CYCLE_SECONDS, 32)
    .storeUint(chain.now() + CYCLE_SECONDS, 32);

function place(chain: SandboxChain, pool: Address, contract: { code: Cell; data: Cell }, name: string) {
  // Rewards come out of this.
  chain.place(pool, contract, toNano(1_000_000));
  chain.directory.enter(pool, { name });
  chain.onAdvance(() => endCycleIfDue(chain, pool));
  return pool;
}

async function placeNominatorPool(
  chain: SandboxChain,
  code: 'whales-pool' | 'tf-pool',
  description: PoolDescription,
): Promise<Address> {
  const data = storeTerms(chain, description).storeDict(null).endCell();
  const contract = { code: await contractCode(code), data };
  return place(chain, contractAddress(0, contract), contract, description.name);
}

async function placeLiquidPool(chain: SandboxChain, description: PoolDescription) {
  const terms = storeTerms(chain, description);
  const code = await contractCode('liquid-pool');
  // The pool knows its token and the token its pool, so one of the addresses can't come from the whole data.
  const pool = contractAddress(0, { code, data: terms.endCell() });
  const liquidJetton = await placeJetton(chain, {
    name: 'Staked TON',
    symbol: 'stTON',
    decimals: 9,
    description: 'A share in a liquid staking pool',
    picture: 'tile-droplets-205',
    redeemer: pool,
  });
  const data = terms.storeAddress(liquidJetton).storeCoins(toNano('1.05')).storeDict(null).endCell();
  return { liquid: place(chain, pool, { code, data }, description.name), liquidJetton };
}

/** Puts pools of every kind on the chain. Their cycles end when the clock is moved past them. */
export async function placePools(chain: SandboxChain): Promise<{ pools: Pools; liquidJetton: Address }> {
  const queue = { name: 'Verdane Queue #1', minStake: '10', apy: 420 };
  const secondQueue = { name: 'Verdane Queue #2', minStake: '50', apy: 410 };
  const nominators = { name: 'Harbour Nominators', minStake: '100', apy: 385 };
  const { liquid, liquidJetton } = await placeLiquidPool(chain, {
    name: 'Tonstakers',
    minStake: '1',
    apy: 465,
  });
  const pools = {
    queue: await placeNominatorPool(chain, 'whales-pool', queue),
    secondQueue: await placeNominatorPool(chain, 'whales-pool', secondQueue),
    nominators: await placeNominatorPool(chain, 'tf-pool', nominators),
    liquid,
  };
  return { pools, liquidJetton };
}

export function readPool(answer: TupleReader) {
  const implementation = implementations[answer.readNumber()];
  const minStake = answer.readBigNumber();
  const apy = answer.readNumber() / 100;
  const cycleLength = answer.readNumber();
  const cycleEnd = answer.readNumber();
  return { implementation, minStake, apy, cycleStart: cycleEnd - cycleLength, cycleEnd };
}

async function endCycleIfDue(chain: SandboxChain, pool: Address): Promise<void> {
  const { stack } = await chain.runGetMethod(pool, 'get_pool_data');
  if (readPool(new TupleReader(stack)).cycleEnd <= chain.now()) await endCycle(chain, pool);
}

/** Settles deposits and withdrawals, also before the cycle's time is up. */
export async function endCycle(chain: SandboxChain, pool: Address): Promise<void> {
  const body = beginCell().storeUint(0x6379636c, 32).endCell();
  await chain.pay([internal({ to: pool, value: toNano(1), body })]);
}

/** The cycles under way end after this many seconds, and all later ones last as long. */
export async function setCycles(chain: SandboxChain, pools: Pools, seconds: number): Promise<void> {
  const body = beginCell().storeUint(0x6379636d, 32).storeUint(seconds, 32).endCell();
  await chain.pay(Object.values(pools).map((pool) => internal({ to: pool, value: toNano('0.1'), body })));
}

/** A deposit into a Whales pool. */
export function stakeDeposit(): Cell {
  return beginCell().storeUint(0x7bcd1fef, 32).storeUint(0, 64).storeCoins(GAS_LIMIT).endCell();
}

/** Collects from a Whales pool what is ready, and asks for the rest of the amount; 0 asks for everything. */
export function stakeWithdrawal(amount: bigint): Cell {
  return beginCell()
    .storeUint(0xda803efd, 32)
    .storeUint(0, 64)
    .storeCoins(GAS_LIMIT)
    .storeCoins(amount)
    .endCell();
}

/** The orders of a TF pool. It only pays out whole stakes. */
export const nominatorDeposit = comment('d');
export const nominatorWithdrawal = comment('w');

export function liquidDeposit(): Cell {
  return beginCell().storeUint(0x47d54391, 32).storeUint(0, 64).storeUint(0, 64).endCell();
}
