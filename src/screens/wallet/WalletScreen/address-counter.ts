import * as v from 'valibot';
import { createPersistedStore } from '@/store/createPersistedStore';

interface AddressCounter {
  remainingCopies: number;
  actions: { decreaseRemainingCopies(): void };
}

/** The address has a label until the user has copied it a few times, and so knows what it is. */
export const useAddressCounterStore = createPersistedStore<AddressCounter>(
  { key: 'address-counter', schema: { remainingCopies: v.number() } },
  (set) => ({
    remainingCopies: 3,
    actions: {
      decreaseRemainingCopies: () => set(({ remainingCopies }) => ({ remainingCopies: remainingCopies - 1 })),
    },
  }),
);

export const shouldShowLabelSelector = ({ remainingCopies }: AddressCounter) => remainingCopies > 0;
