import * as v from 'valibot';
import { createPersistedStore } from './createPersistedStore';

interface AddressUpdate {
  dismissed: boolean;
  actions: { dismiss(): void };
}

/** The wallet screen's notice that addresses change from "EQ" to "UQ". */
export const useAddressUpdateStore = createPersistedStore<AddressUpdate>(
  { key: 'address-update', schema: { dismissed: v.boolean() } },
  (set) => ({ dismissed: false, actions: { dismiss: () => set({ dismissed: true }) } }),
);
