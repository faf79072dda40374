/*
 * Shows the store's current toast and slides it in and out. The store decides when a toast should
 * go; this host animates that, and clears the store only once the toast is out of sight. Until
 * then the toast stays in the store, so its text remains drawn during the slide. A tap takes the
 * same way out as a toast whose time is over.
 */
import { deviceWidth, Loader, ns, Text, useTheme } from '@verdane/uikit';
import { useEffect } from 'react';
import { AccessibilityInfo, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { TopLayer } from '@/platform/views/top-layer';
import { Toast, ToastSize, useToastStore } from '@/store/toast';

const SLIDE = { duration: 200 };
const HIDDEN_SHIFT = -75;

/**
 * Runs on the JS thread a moment after the animation ended on the UI thread, so it reads the store
 * anew.
 */
function clearHiddenToast() {
  // A toast raised in the last moment is not the one that slid out.
  if (useToastStore.getState().shouldHide) {
    Toast.clear();
  }
}

/** 0: out of sight, 1: in place. */
function useSlide() {
  const progress = useSharedValue(0);

  useEffect(() => {
    // Start-up may raise a toast before this is mounted.
    const sinceStart = { fireImmediately: true };
    const followToast = useToastStore.subscribe(
      (state) => state.currentToast,
      (toast) => {
        // A cleared toast needs no animation, as it has slid out already. A new one during a slide
        // out turns the movement round from where it is.
        if (toast) {
          progress.value = withTiming(1, SLIDE);
        }
      },
      sinceStart,
    );
    const followHiding = useToastStore.subscribe(
      (state) => state.shouldHide,
      (shouldHide) => {
        // Without a toast there is nothing to slide out, and nothing to clear afterwards.
        if (shouldHide && useToastStore.getState().currentToast) {
          progress.value = withTiming(0, SLIDE, (isFinished) => {
            // False if another animation took over, as when a new toast slides in; clearing then
            // would remove that new toast.
            if (isFinished) {
              scheduleOnRN(clearHiddenToast);
            }
          });
        }
      },
      sinceStart,
    );
    return () => {
      followToast();
      followHiding();
    };
  }, [progress]);

  return progress;
}

/** Draws the app's toasts above every screen. */
export function ToastComponent() {
  const toast = useToastStore((state) => state.currentToast);
  const { accentOrange, backgroundContentTint } = useTheme();
  const { top } = useSafeAreaInsets();
  const progress = useSlide();
  // Progress 0 shifts the toast up by 75, 0.5 by 37.5, and 1 leaves it in place.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.value) * HIDDEN_SHIFT }],
  }));

  // While a sheet is open, a phone's screen reader doesn't look beside it.
  useEffect(() => {
    if (toast) {
      AccessibilityInfo.announceForAccessibility(toast.message);
    }
  }, [toast]);

  // Must stay below the hooks: the subscriptions in useSlide have to live on while no toast is
  // drawn, or the next one would not slide in.
  if (!toast) {
    return null;
  }

  const { message, size, warning, isLoading } = toast;
  // The layers around the toast let touches through to the screen below; only the toast itself
  // takes a tap.
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <TopLayer>
        <Animated.View pointerEvents="box-none" style={[styles.area, { top }, slide]}>
          <Pressable
            accessibilityRole="alert"
            onPress={Toast.hide}
            style={[
              styles.toast,
              size === ToastSize.Small ? styles.small : styles.large,
              { backgroundColor: warning ? accentOrange : backgroundContentTint },
            ]}
          >
            {isLoading && (
              <View style={styles.loader}>
                <Loader size="small" color="textPrimary" />
              </View>
            )}
            <Text type="label2" style={styles.message}>
              {message}
            </Text>
          </Pressable>
        </Animated.View>
      </TopLayer>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0, paddingTop: ns(5), alignItems: 'center' },
  toast: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0px 4px 16px rgba(0, 0, 0, 0.16)',
  },
  large: {
    borderRadius: ns(24),
    paddingHorizontal: ns(24),
    paddingTop: ns(13.5),
    paddingBottom: ns(14.5),
    maxWidth: deviceWidth - ns(16) * 2,
  },
  small: {
    borderRadius: ns(14),
    paddingHorizontal: ns(16),
    paddingVertical: ns(12),
    maxWidth: deviceWidth - ns(32) * 2,
  },
  // An address or a hash has no place to break at, and would widen the text beyond the toast.
  message: { maxWidth: '100%' },
  loader: { marginRight: 8, marginLeft: -8 },
});
