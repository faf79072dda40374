import * as v from 'valibot';
import { createPersistedStore } from '@/store/createPersistedStore';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';
import type { Wallet } from '@/wallet/Wallet';

/** By then the indexer shows what a collect has taken out. */
const TTL_SEC = 5 * 60;

const collect = v.object({ readyNano: v.pipe(v.string(), v.digits()), expiry: v.number() });
type Collect = v.InferOutput<typeof collect>;

interface Collects {
  /** What was ready at the last collect, by account and pool. */
  last: Partial<Record<string, Collect>>;
  setLast(key: string, collect?: Collect): Promise<boolean>;
}

/** Stored, since the app may be ended right after a collect. */
export const useCollectsStore = createPersistedStore<Collects>(
  { key: 'staking-collects', schema: { last: v.record(v.string(), collect) } },
  (set) => ({
    last: {},
    setLast: (key, collect) => set(({ last }) => ({ last: { ...last, [key]: collect } })),
  }),
);

const getKey = (wallet: Wallet, pool: PoolInfo) => `${wallet.address.ton.raw}/${pool.address}`;

/** While the indexer shows no less than at the last collect, that is on its way: what became ready since only adds. */
export async function isCollectOnItsWay(wallet: Wallet, pool: PoolInfo, readyNano: bigint) {
  await useCollectsStore.hydrated;
  const last = useCollectsStore.getState().last[getKey(wallet, pool)];
  return !!last && readyNano >= BigInt(last.readyNano) && getCorrectedTime() < last.expiry;
}

/** Resolves, once stored, with what takes it back. */
export async function rememberCollect(wallet: Wallet, pool: PoolInfo, readyNano: bigint) {
  const key = getKey(wallet, pool);
  const { last, setLast } = useCollectsStore.getState();
  await setLast(key, { readyNano: String(readyNano), expiry: getCorrectedTime() + TTL_SEC });
  return () => setLast(key, last[key]);
}
