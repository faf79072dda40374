/*
 * Draws the Paste button and fades it in on mount. It does nothing with the clipboard itself: the
 * parent does that in `onPress` and removes the button by no longer rendering it, so there is no
 * fade out.
 */
import { Button, Steezy } from '@verdane/uikit';
import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { AnimatedView } from '@/legacy-uikit/primitives';

const FADE_MS = 200;

/** Floats over the bottom of the form. */
export function PasteButton({ onPress }: { onPress(): void }) {
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  // The shared value keeps its identity between renders, so the fade runs once per mount.
  useEffect(() => opacity.set(withTiming(1, { duration: FADE_MS })), [opacity]);

  return (
    <AnimatedView style={[styles.floating, fade]}>
      <Button size="medium" color="tertiary" title={t('paste')} onPress={onPress} />
    </AnimatedView>
  );
}

const styles = Steezy.create(({ colors, safeArea }) => ({
  floating: {
    position: 'absolute',
    bottom: safeArea.bottom,
    marginBottom: 16,
    alignSelf: 'center',
    borderRadius: 24,
    // The light theme's button is translucent.
    backgroundColor: colors.backgroundPageAlternate,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
  },
}));
