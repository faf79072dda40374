import * as v from 'valibot';
import { createPersistedStore } from '@/store/createPersistedStore';
import { vd } from '@/wallet/vd';

interface Promo {
  /** The code that purchases and recharges bring, of whichever wallet. */
  appliedPromo?: string;
  actions: {
    /** Rejects when the battery service doesn't know the code; the one applied before then stays. */
    applyPromo(code?: string): Promise<void>;
  };
}

/** Of codes that are checked at the same time, the last one entered counts. */
let latestCheck = 0;

export const usePromoStore = createPersistedStore<Promo>(
  { key: 'battery-promo', schema: { appliedPromo: v.fallback(v.optional(v.string()), undefined) } },
  (set, get) => ({
    appliedPromo: undefined,
    actions: {
      async applyPromo(code) {
        const check = ++latestCheck;
        const isKnown = !code || code === get().appliedPromo;
        if (!isKnown && !(await vd.wallet?.battery.verifyPurchasePromo(code)))
          throw new Error('Invalid promo');
        if (check === latestCheck) void set({ appliedPromo: code || undefined });
      },
    },
  }),
);
