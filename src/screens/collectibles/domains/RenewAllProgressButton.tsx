/*
 * Shows a bar with the number of the domain being renewed, out of the total. The number is driven
 * both by the count of renewals passed in and by a timer, whichever is further, and each change of
 * it restarts the animation and the timer.
 */
import { Steezy, Text, View } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { AnimatedView } from '@/legacy-uikit/primitives';

/** About a domain's share of the time that a transfer of four takes. */
const STEP_MS = 3750;

/** Goes from domain to domain with time, since one transfer renews several at once, and never behind the chain. */
export function RenewAllProgressButton({ renewed, total }: { renewed: number; total: number }) {
  const [paced, setPaced] = useState(1);
  // With a total of 5, no renewals and a pace of 1 give 1. Four renewals give 5 at once, whatever
  // the pace, and a fifth is capped from 6 to 5.
  const current = Math.min(Math.max(renewed + 1, paced), total);
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(current / total, { duration: STEP_MS }));
    // At the last domain the pace still goes one beyond the total, but the capped number stays the
    // same, so the effect doesn't run again and the timers end.
    const timer = setTimeout(() => setPaced(current + 1), STEP_MS);
    return () => clearTimeout(timer);
  }, [progress, current, total]);
  const fill = useAnimatedStyle(() => ({ width: `${progress.get() * 100}%` }));

  return (
    <View style={styles.bar}>
      <AnimatedView style={[styles.fill, fill]} />
      <Text type="label1">{t('renew_in_progress')}</Text>
      <Text type="label1" color="textSecondary">
        {t('renew_progress_of', { current, count: total })}
      </Text>
    </View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    alignSelf: 'stretch',
    overflow: 'hidden',
    borderRadius: corners.medium,
    backgroundColor: colors.buttonSecondaryBackground,
  },
  fill: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    backgroundColor: colors.backgroundHighlighted,
  },
}));
