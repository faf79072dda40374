/*
 * Turns the stored privacy switch into one shared number that animated styles can follow.
 * `CoverProvider` mounts only after the store is read, then moves the number whenever the switch
 * changes.
 */
import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { useIsHydrated } from '@/store/createPersistedStore';
import { usePrivacyStore } from '@/store/privacy';

const FADE_MS = 300;

export const HideableAmountContext = createContext<SharedValue<number> | null>(null);

/** Draws nothing until the stored choice is read, so that hidden amounts never flash. */
export function HideableAmountProvider({ children }: { children: ReactNode }) {
  return useIsHydrated(usePrivacyStore) ? <CoverProvider>{children}</CoverProvider> : null;
}

function CoverProvider({ children }: { children: ReactNode }) {
  const target = usePrivacyStore(({ hiddenAmounts }) => (hiddenAmounts ? 1 : 0));
  const isAnimated = usePrivacyStore(({ animation }) => animation);
  // Starts at its target, so amounts that were hidden at launch are covered from the first frame
  // instead of fading out of view.
  const cover = useSharedValue<number>(target);

  useEffect(() => {
    cover.set(isAnimated ? withTiming(target, { duration: FADE_MS }) : target);
  }, [cover, isAnimated, target]);

  return <HideableAmountContext value={cover}>{children}</HideableAmountContext>;
}

/** For animated styles: 0 while amounts are shown, 1 while they are hidden. */
export function useHideableAmount() {
  const cover = useContext(HideableAmountContext);
  // Tests for the shared value itself, not its number: a cover of 0 passes, and a missing provider
  // throws.
  if (!cover) throw new Error('Need wrap HideableAmountContext');
  return cover;
}
