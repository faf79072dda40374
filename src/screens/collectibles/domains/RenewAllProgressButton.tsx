import { Steezy, Text, View } from '@verdane/uikit';
import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { AnimatedView } from '@/legacy-uikit/primitives';

const STEP_MS = 600;

/** Tells how many domains the chain shows as renewed. */
export function RenewAllProgressButton({ renewed, total }: { renewed: number; total: number }) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(renewed / total, { duration: STEP_MS }));
  }, [progress, renewed, total]);
  const fill = useAnimatedStyle(() => ({ width: `${progress.get() * 100}%` }));

  return (
    <View style={styles.bar}>
      <AnimatedView style={[styles.fill, fill]} />
      <Text type="label1">{t('renew_in_progress')}</Text>
      <Text type="label1" color="textSecondary">
        {t('renew_progress_of', { current: Math.min(renewed + 1, total), count: total })}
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
