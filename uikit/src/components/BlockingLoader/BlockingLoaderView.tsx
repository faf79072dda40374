/*
 * Dims the app and shows a turning gear for as long as the app is blocked. The one flag from
 * `useIsBlocked` drives it all: the effect that starts the gear and takes the back button, the two
 * animated styles, and the props that let the layer take touches and be read out. The tree stays
 * mounted while hidden, so the fade out still has something to draw.
 */
import { memo, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withSpring, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { backButton } from '@/platform/system/back-button';
import { AnimationPlayer } from '@/platform/views/animation';
import type { AnimationPlayerHandle } from '@/platform/views/animation/types';
import { TopLayer } from '@/platform/views/top-layer';
import gear from '../../../assets/lottie/gear.lottie.json';
import { Steezy } from '../../steezy/steezy';
import { useAccent } from '../Lottie/useAccent';
import { View } from '../View/View';
import { useIsBlocked } from './BlockingLoader';

/** The frames in which the gear rests, turns by one tooth and rests again. */
const TURN = [9, 50] as const;
/**
 * Milliseconds, shared by the dim and the gear so that both fades end together.
 */
const FADE = 200;

/** Lies over the whole app and, while it is shown, keeps every touch from what is below. */
export const BlockingLoaderView = memo(function BlockingLoaderView() {
  const isShown = useIsBlocked();
  const source = useAccent(gear);
  const player = useRef<AnimationPlayerHandle>(null);

  useEffect(() => {
    if (!isShown) return;
    // Taken once, so that the cleanup resets the same player that was started, even if an unmount
    // has emptied the ref by then.
    const { current: animation } = player;
    animation?.play(...TURN);
    const releaseBackButton = backButton.subscribe(() => true);
    // Runs when the flag drops and also on unmount, so the back button is given up in both cases.
    return () => {
      animation?.reset();
      releaseBackButton();
    };
  }, [isShown]);

  const dim = useAnimatedStyle(
    () => ({
      opacity: withTiming(isShown ? 0.64 : 0, { duration: FADE, easing: Easing.inOut(Easing.ease) }),
    }),
    [isShown],
  );
  // The opacity ends with the dim, while the scale springs between 0.5 and 1 at its own pace.
  const appear = useAnimatedStyle(
    () => ({
      opacity: withTiming(isShown ? 1 : 0, { duration: FADE }),
      transform: [{ scale: withSpring(isShown ? 1 : 0.5) }],
    }),
    [isShown],
  );

  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <TopLayer isModal={isShown}>
        <View
          pointerEvents={isShown ? 'auto' : 'none'}
          accessible={isShown}
          aria-hidden={!isShown}
          aria-modal={isShown}
          accessibilityRole="progressbar"
          accessibilityLabel={t('loading')}
          style={styles.layer}
        >
          <Animated.View style={[StyleSheet.absoluteFill, dim]}>
            <View style={styles.dim} />
          </Animated.View>
          <Animated.View style={appear}>
            <AnimationPlayer ref={player} source={source} loop style={Steezy.useStyle(styles.gear)} />
          </Animated.View>
        </View>
      </TopLayer>
    </View>
  );
});

const styles = Steezy.create(({ colors }) => ({
  layer: { flex: 1, position: 'relative', alignItems: 'center', justifyContent: 'center' },
  dim: { flex: 1, backgroundColor: colors.backgroundPage },
  gear: { width: 69, height: 69 },
}));
