/*
 * Gives components the currency and the rates, and keeps the Toncoin price fresh. Loaded prices
 * reach the reading hooks through `vd.tonPrice.state`, so the updater and its readers need not
 * know each other.
 */
import { useEffect, useMemo } from 'react';
import { appState } from '@/platform/system/app-state';
import type { TokenRate } from '../price/token-rate';
import { vd } from '../vd';
import { useExternalState } from './useExternalState';
import { useJettons } from './wallet-state';

const PRICE_LIFETIME_MS = 30_000;

/** Toncoin's rate, and the jettons' by raw address. */
export type Rates = { ton: TokenRate } & Partial<Record<string, TokenRate>>;

export const useWalletCurrency = () => useExternalState(vd.tonPrice.state, ({ currency }) => currency);

export function useRates(): Rates {
  const ton = useExternalState(vd.tonPrice.state, (price) => price.ton);
  const jettonRates = useJettons((jettons) => jettons.jettonRates);
  // `ton` comes last, so no jetton key can replace it. The memo keeps the object identical while
  // both inputs are.
  return useMemo(() => ({ ...jettonRates, ton }), [ton, jettonRates]);
}

/** Keeps the TON price fresh while the app is in the foreground. Mount it once; it never causes a render. */
export function useTonPriceUpdater(): void {
  useEffect(() => {
    const { tonPrice } = vd;
    let previous = appState.current;
    let timer: ReturnType<typeof setInterval> | undefined;

    const follow = (state: typeof previous) => {
      // Without this, a second 'active' in a row would leave an earlier interval running that
      // nothing could stop.
      clearInterval(timer);
      if (state === 'active') {
        const isOld = Date.now() - tonPrice.state.data.updatedAt > PRICE_LIFETIME_MS;
        // After mere inactivity even an old price waits for the interval, up to 30 s.
        if (previous === 'background' && isOld) void tonPrice.load();
        timer = setInterval(() => tonPrice.load(), PRICE_LIFETIME_MS);
      }
      previous = state;
    };

    follow(previous);
    const unsubscribe = appState.subscribe(follow);
    return () => {
      unsubscribe();
      clearInterval(timer);
    };
  }, []);
}
