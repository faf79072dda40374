/*
 * Draws placeholders in two styles: bars with a band of light sweeping over them, and bars whose
 * opacity pulses. Both read their progress from `useSkeletonAnimation`, which also keeps the
 * shared loops running while a bar is mounted, so they must be rendered inside a
 * `SkeletonProvider`. `SkeletonList` builds a whole card of rows from the pulsing ones.
 */
import { Steezy, type StyleProp, useTheme, View } from '@verdane/uikit';
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, Fragment, useRef } from 'react';
import { type View as PlatformView, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { ns } from '@/utils/appearance/scaling';
import { useSkeletonAnimation } from './SkeletonProvider';

const BAND_WIDTH = ns(96);
/**
 * Each band starts and ends with its own colour at zero alpha, so its edges melt into the ground.
 */
const shimmers = {
  dark: { ground: 'rgba(46, 56, 71, 0.44)', band: ['#2e384700', '#2e38478e', '#2e384700'] },
  light: { ground: 'rgba(129, 140, 153, 0.16)', band: ['#ffffff00', '#ffffff8e', '#ffffff00'] },
} as const;

/**
 * `height` goes through `ns` but `width` is used as given, so a round bar needs `ns` on its width,
 * as in `SkeletonList`.
 */
interface BarProps {
  width?: number;
  height?: number;
  style?: StyleProp;
}

/** Stands in for a value. The band is placed in window coordinates, so all bars shimmer as one sweep. */
export function SkeletonLine({
  width = 80,
  height = 20,
  style,
  onLayout,
  ...props
}: BarProps & ComponentProps<typeof View>) {
  const { gradientAnimation } = useSkeletonAnimation();
  const windowWidth = useWindowDimensions().width;
  const { ground, band } = shimmers[useTheme().isDark ? 'dark' : 'light'];
  const bar = useRef<PlatformView>(null);
  // Until the first measurement the bar shimmers as if it stood at the window's left edge.
  const x = useSharedValue(-1);

  const shift = useAnimatedStyle(() => {
    // In a window of 400 with a band of 96, progress 0 puts the band at -96, 0.5 at 152 and 1 at
    // 400, so it starts and ends just out of sight. Subtracting `x` turns this into the bar's own
    // coordinates: a bar at 100 shifts its band by 52 at half way.
    const bandLeft = gradientAnimation.get() * (windowWidth + BAND_WIDTH) - BAND_WIDTH;
    return { transform: [{ translateX: bandLeft - x.get() }] };
  });

  // The second modulo brings negative positions into the window too: at a width of 400, bars
  // measured at 420 and at -380 both get 20.
  return (
    <View
      {...props}
      ref={bar}
      style={[styles.line, { width, height: ns(height), backgroundColor: ground }, style]}
      onLayout={(event) => {
        // A bar in a step beside the window is measured as if that step were shown.
        bar.current?.measureInWindow((left) => x.set(((left % windowWidth) + windowWidth) % windowWidth));
        // Taken out of `props` so that measuring does not replace the caller's handler.
        onLayout?.(event);
      }}
    >
      <Animated.View style={[animated.band, shift]}>
        <LinearGradient
          colors={band}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

export function SkeletonLineOpacityAnimation({ width = 80, height = 20, style }: BarProps) {
  const { opacityAnimation } = useSkeletonAnimation();
  // Runs from 0.32 to 0.4; the low end equals the fixed opacity of the `ground` blocks.
  const pulse = useAnimatedStyle(() => ({ opacity: 0.32 + 0.08 * opacityAnimation.get() }));
  const look = Steezy.useStyle([styles.pulsing, { width, height: ns(height) }, style]);
  return <Animated.View style={[look, pulse]} />;
}

/**
 * The position serves as the key, since the width 40 occurs twice, and leaves out the separator
 * above the first row.
 */
const rows = [40, 76, 40].map((titleWidth, position) => ({ titleWidth, position }));

export function SkeletonList() {
  return (
    <View style={styles.list} role="progressbar" aria-label={t('loading')}>
      <View style={[styles.ground, styles.header]} />
      <View style={[styles.ground, styles.card]}>
        {rows.map(({ titleWidth, position }) => (
          <Fragment key={position}>
            {position > 0 && <View style={styles.separator} />}
            <View style={styles.row}>
              <SkeletonLineOpacityAnimation width={ns(44)} height={44} style={styles.circle} />
              <View>
                <SkeletonLineOpacityAnimation width={titleWidth} height={18} style={styles.title} />
                <SkeletonLineOpacityAnimation width={86} height={16} style={styles.subtitle} />
              </View>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

export const Skeleton = { Line: SkeletonLine, LineOpacity: SkeletonLineOpacityAnimation, List: SkeletonList };

/**
 * The card's 228 is three rows of 76, each a circle of 44 with 16 above and below, so it has to
 * change along with `rows`.
 */
const styles = Steezy.create(({ colors }) => ({
  line: { borderRadius: 6, overflow: 'hidden' },
  list: { margin: 16 },
  header: { width: 64, height: 28, borderRadius: ns(14), marginTop: 10, marginBottom: 18 },
  card: { height: 228, borderRadius: ns(16), paddingLeft: 16 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
  circle: { borderRadius: 22, marginRight: 16 },
  title: { borderRadius: ns(9), marginBottom: 4 },
  subtitle: { borderRadius: ns(9) },
  separator: { borderTopWidth: 1, borderColor: colors.separatorCommon },
  pulsing: { backgroundColor: colors.backgroundContentTint, borderRadius: 6 },
  ground: { backgroundColor: colors.backgroundContent, opacity: 0.32 },
}));

/**
 * The width must be the one `shift` counts with, or the sweep would no longer begin and end
 * outside the window.
 */
const animated = StyleSheet.create({
  band: { width: BAND_WIDTH, height: '100%', borderRadius: 6, overflow: 'hidden' },
});
