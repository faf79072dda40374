/*
 * Draws a spinning icon that a screen reader meets as one progress bar with a translated label.
 * Reanimated runs the rotation from the style alone, so the component keeps no state and has no
 * animation to start or stop.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import type { ThemeColor } from '../../theme/themes';
import { Icon } from '../Icon/Icon';

const pictures = {
  xsmall: 'ic-loader-xsmall-12',
  small: 'ic-loader-small-16',
  medium: 'ic-loader-medium-24',
  large: 'ic-loader-large-32',
  xlarge: 'ic-loader-xlarge-64',
} as const;

export interface LoaderProps {
  size?: keyof typeof pictures;
  color?: ThemeColor;
  /** Wins over `color`. */
  colorHex?: string;
}

export const Loader = memo(function Loader({
  size = 'medium',
  color = 'iconSecondary',
  colorHex,
}: LoaderProps) {
  return (
    <View
      style={styles.container}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('loading')}
    >
      <Animated.View style={turning}>
        <Icon name={pictures[size]} color={color} colorHex={colorHex} />
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
});

/**
 * One turn takes 1000 ms. 0 and 360 degrees look the same and the speed is constant, so the
 * repeats join without a jump or a pause.
 */
const turning = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;
