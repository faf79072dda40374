/*
 * Slides a shimmer picture over its children from left to right by a keyframe animation. The band
 * rests one width to the left of the box, where the overlay clips it, and stays hidden there until
 * the animation is attached.
 */
import { type ComponentProps, memo, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { deviceWidth } from '@/utils/appearance/scaling';
import { View } from '../View/View';

/** Width of the band of light in points. */
const BAND_WIDTH = 168;

interface FlashProps extends ComponentProps<typeof View> {
  disabled?: boolean;
  /** Milliseconds until the light passes. */
  delay?: number;
}

/** Draws the eye to its content: a band of light passes over it, once. */
export const Flash = memo(function Flash({ children, disabled, delay = 600, ...props }: FlashProps) {
  // Only ever goes from false to true, so disabling later does not take the animation away
  // halfway.
  const [isArmed, setArmed] = useState(!disabled);
  // Set during rendering, so React renders again at once; the check of `isArmed` keeps this from
  // looping.
  if (!disabled && !isArmed) setArmed(true);

  return (
    <View {...props}>
      {children}
      <View style={[StyleSheet.absoluteFill, styles.overlay]} pointerEvents="none" aria-hidden>
        <Animated.View style={[styles.band, isArmed && { ...sweep, animationDelay: delay }]}>
          <Image
            source={require('../../../assets/shimmer.png')}
            resizeMode="stretch"
            style={styles.picture}
          />
        </Animated.View>
      </View>
    </View>
  );
});

/**
 * With the default delay the band is past after 600 + 850 = 1450 ms.
 */
const sweep = {
  animationName: {
    from: { transform: [{ translateX: -BAND_WIDTH }] },
    to: { transform: [{ translateX: deviceWidth }] },
  },
  animationDuration: 850,
  animationFillMode: 'forwards',
} as const;

const styles = StyleSheet.create({
  overlay: { overflow: 'hidden' },
  band: { width: BAND_WIDTH, height: '100%', opacity: 0.16, transform: [{ translateX: -BAND_WIDTH }] },
  picture: { width: '100%', height: '100%' },
});
