import { useEffect, useState } from 'react';
import * as v from 'valibot';
import { create } from 'zustand';
import { createPersistedStore } from '@/store/createPersistedStore';
import { useIsConnected } from '@/utils/hooks/useIsConnected';
import { vd } from '@/wallet/vd';

export enum ChartPeriod {
  ONE_YEAR = '1Y',
  SIX_MONTHS = '6M',
  ONE_MONTH = '1M',
  SEVEN_DAYS = '7D',
  ONE_DAY = '1D',
  ONE_HOUR = '1H',
}

const HOUR_SEC = 3600;
const DAY_SEC = 24 * HOUR_SEC;
const REFETCH_INTERVAL_MS = 60_000;
const STALE_AFTER_MS = 120_000;

const lookBackSec: Record<ChartPeriod, number> = {
  [ChartPeriod.ONE_YEAR]: 366 * DAY_SEC,
  [ChartPeriod.SIX_MONTHS]: 183 * DAY_SEC,
  [ChartPeriod.ONE_MONTH]: 31 * DAY_SEC,
  [ChartPeriod.SEVEN_DAYS]: 7 * DAY_SEC,
  [ChartPeriod.ONE_DAY]: DAY_SEC,
  [ChartPeriod.ONE_HOUR]: HOUR_SEC,
};

interface ChartStore {
  selectedPeriod: ChartPeriod;
  actions: { setChartPeriod(period: ChartPeriod): void };
}

/** All charts share one period. */
export const useChartStore = createPersistedStore<ChartStore>(
  { key: 'chart', schema: { selectedPeriod: v.fallback(v.enum(ChartPeriod), ChartPeriod.ONE_DAY) } },
  (set) => ({
    selectedPeriod: ChartPeriod.ONE_DAY,
    actions: { setChartPeriod: (selectedPeriod) => set({ selectedPeriod }) },
  }),
);

/** `token` is "ton" or a jetton master's address. */
export async function loadChartData(period: ChartPeriod, token: string, currency: string) {
  if (!vd.wallet) throw new Error('No wallet');
  const now = Math.round(Date.now() / 1000);
  const span = { start_date: now - lookBackSec[period], end_date: now };
  return vd.wallet.skyvane.rates.getChartRates({ token, currency, ...span });
}

interface ChartQuery {
  token: string;
  currency: string;
  period: ChartPeriod;
}

export interface ChartData extends ChartQuery {
  /** Unix seconds and the price then, the newest first. */
  points: [time: number, price: number][];
  loadedAt: number;
}

interface CacheEntry {
  data?: ChartData;
  isFetching?: boolean;
  isError?: boolean;
}

/** Every fetched chart, for as long as the app runs. */
const useChartCache = create<Partial<Record<string, CacheEntry>>>(() => ({}));

const getKey = ({ token, currency, period }: ChartQuery) => `${token}/${currency}/${period}`;

/** Does nothing while a request is under way or the data is younger than `maxAgeMs`. A failure keeps the data. */
async function refresh(query: ChartQuery, maxAgeMs: number) {
  const key = getKey(query);
  const { data, isFetching } = useChartCache.getState()[key] ?? {};
  if (isFetching || (data && Date.now() - data.loadedAt < maxAgeMs)) return;

  useChartCache.setState({ [key]: { data, isFetching: true } });
  try {
    const { points } = await loadChartData(query.period, query.token, query.currency);
    useChartCache.setState({ [key]: { data: { ...query, points, loadedAt: Date.now() } } });
  } catch {
    useChartCache.setState({ [key]: { data, isError: true } });
  }
}

/** Keeps a chart fresh. While another period loads, the previous one stays; another token or currency starts empty. */
export function useChartData(token: string, currency: string, period: ChartPeriod) {
  const entry = useChartCache((cache) => cache[getKey({ token, currency, period })]);
  const isOffline = useIsConnected() === false;

  // biome-ignore lint/correctness/useExhaustiveDependencies: tries again when the connection is back
  useEffect(() => {
    const query = { token, currency, period };
    void refresh(query, STALE_AFTER_MS);
    const timer = setInterval(() => refresh(query, 0), REFETCH_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [token, currency, period, isOffline]);

  const { data, isFetching = false, isError = false } = entry ?? { isFetching: true };
  const [previous, setPrevious] = useState(data);
  if (data && data !== previous) setPrevious(data);
  const canStandIn = isFetching && previous?.token === token && previous.currency === currency;

  const retry = () => refresh({ token, currency, period }, 0);

  return { data: data ?? (canStandIn ? previous : undefined), isFetching, isError, retry };
}

/** Lets the Toncoin screen open with its chart drawn. */
export function usePreloadChart() {
  useEffect(() => {
    void useChartStore.hydrated.then(() => {
      const { currency } = vd.tonPrice.state.data;
      const period = useChartStore.getState().selectedPeriod;
      return refresh({ token: 'ton', currency, period }, Number.POSITIVE_INFINITY);
    });
  }, []);
}
