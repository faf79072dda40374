/*
 * Exempts part of the tree from the privacy switch through two contexts. One makes
 * `useAreAmountsHidden` answer false, which settles texts; the other gives `useHideableAmount` a
 * cover that stays at 0, which settles animated styles.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { usePrivacyStore } from '@/store/privacy';
import { HideableAmountContext } from './HideableAmountProvider';

const AlwaysShownContext = createContext(false);

/** Hides nothing of what it contains: nobody should sign what they can't see. */
export function AlwaysShowAmounts({ children }: { children: ReactNode }) {
  const cover = useSharedValue(0);
  return (
    <AlwaysShownContext value={true}>
      <HideableAmountContext value={cover}>{children}</HideableAmountContext>
    </AlwaysShownContext>
  );
}

export function useAreAmountsHidden(): boolean {
  const areAlwaysShown = useContext(AlwaysShownContext);
  return usePrivacyStore(({ hiddenAmounts }) => hiddenAmounts) && !areAlwaysShown;
}
