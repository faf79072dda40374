/*
 * Draws a track with a knob that is dragged to the right, and confirms when the drag is released
 * beyond the way. The pan gesture writes the finger's raw distance into `translation`; the
 * animated style turns it into a place on the track, and the label hides as soon as it leaves 0.
 * The track's width comes from layout and sets how far is far enough. Screen readers and keys skip
 * the drag and call `confirm` directly.
 */
import { memo } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { onKeyActivation } from '@/platform/views/key-activation';
import { triggerImpactLight, triggerImpactMedium, triggerNotificationSuccess } from '@/utils/phone/haptics';
import { Steezy } from '../../steezy/steezy';
import { Icon } from '../Icon/Icon';
import { View } from '../View/View';
import { SlideLabel } from './SlideLabel';
import { isSlideComplete, KNOB_WIDTH, placeKnob } from './slide';

/**
 * With these numbers the damping of 90 is above the critical 2·√(1.5·300) ≈ 42, so the knob glides
 * back without swinging past its start.
 */
const spring = { mass: 1.5, damping: 90, stiffness: 300, reduceMotion: ReduceMotion.Never };
/** How long the knob stays at the end of a completed slide. */
const HOLD = 500;

export interface SlideButtonProps {
  text?: string;
  disabled?: boolean;
  /** Called once for each completed slide. */
  onSuccessSlide: () => void;
}

/** Confirms what must not happen by a tap: the knob has to be drawn from one end to the other. */
export const SlideButton = memo(function SlideButton(props: SlideButtonProps) {
  const { text, disabled = false, onSuccessSlide } = props;
  // Unclamped: it can be negative or beyond the track, and `placeKnob` limits only what is drawn.
  // `isSlideComplete` needs the excess, as it asks for more than the whole way.
  const translation = useSharedValue(0);
  // Stays 0 until the first layout, and with 0 no slide can complete.
  const trackWidth = useSharedValue(0);
  const isLabelVisible = useDerivedValue(() => !disabled && translation.value === 0, [disabled]);

  // Doesn't look at `disabled` itself; the gesture, the accessibility action and the key handler
  // are each switched off where they are attached.
  const confirm = () => {
    triggerNotificationSuccess();
    onSuccessSlide();
  };

  const slide = Gesture.Pan()
    .enabled(!disabled)
    .onStart(() => {
      scheduleOnRN(triggerImpactMedium);
    })
    .onUpdate((event) => {
      translation.value = event.translationX;
    })
    .onEnd((event, isReleased) => {
      // A drag that the system breaks off is no consent.
      if (isReleased && isSlideComplete(event.translationX, trackWidth.value)) {
        // The delay takes its own reduced-motion setting besides the spring's. `confirm` is
        // scheduled right at the release and doesn't wait for `HOLD`.
        translation.value = withDelay(HOLD, withSpring(0, spring), ReduceMotion.Never);
        scheduleOnRN(confirm);
      } else {
        translation.value = withSpring(0, spring);
        scheduleOnRN(triggerImpactLight);
      }
    });

  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: placeKnob(translation.value, trackWidth.value) }],
  }));

  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={text}
      aria-disabled={disabled}
      // A screen reader takes the finger's movements for itself and has its own sign of consent.
      accessibilityActions={disabled ? [] : [{ name: 'activate' }]}
      onAccessibilityAction={confirm}
      {...(!disabled && onKeyActivation(confirm))}
      onLayout={({ nativeEvent }) => trackWidth.set(nativeEvent.layout.width)}
      style={styles.track}
    >
      <SlideLabel text={text} isVisible={isLabelVisible} />
      <GestureDetector gesture={slide}>
        <Animated.View style={[Steezy.useStyle([styles.knob, disabled && styles.disabled]), width, place]}>
          <Icon name="ic-arrow-right-outline-28" color="buttonPrimaryForeground" style={disabled && dimmed} />
        </Animated.View>
      </GestureDetector>
    </View>
  );
});

/**
 * The same `KNOB_WIDTH` is subtracted from the track in `slide.ts`, so the knob's right edge meets
 * the track's end exactly.
 */
const width = { width: KNOB_WIDTH };
const dimmed = { opacity: 0.48 };

const styles = Steezy.create(({ colors, corners }) => ({
  track: { height: 56, borderRadius: corners.medium, backgroundColor: colors.backgroundContent },
  knob: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: corners.medium,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentBlue,
  },
  disabled: { backgroundColor: colors.buttonPrimaryBackgroundDisabled },
}));
