/*
 * Plays stories one at a time and lets touches turn, hold or resume them. `index` is the one state
 * that says which story is shown; changing it restarts the clock, and the clock calls `showNext`
 * when it runs out. A touch layer lies at the bottom, and the stories and controls above let
 * touches through wherever they have no button. Pressing stops the clock at once, and the release
 * asks `answerTouch` what comes next. Gesture callbacks run as worklets and go through
 * `scheduleOnRN` to reach React state and timers.
 */
import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Gesture, GestureDetector, State } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { deviceHeight, deviceWidth, isAndroid } from '@/utils/appearance/scaling';
import { useRouter } from '../../ports/router';
import { Steezy } from '../../steezy/steezy';
import { Icon } from '../Icon/Icon';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';
import { View } from '../View/View';
import { Story, type StoryItem } from './Story';
import { StoryProgress } from './StoryProgress';
import { answerTouch, HOLD } from './touch';
import { useStoryClock } from './useStoryClock';

interface StoriesCardProps {
  items: StoryItem[];
  onEnd?: () => void;
}

export function StoriesCard({ items, onEnd }: StoriesCardProps) {
  const { closeModal } = useRouter();
  const [index, setIndex] = useState(0);
  const lastIndex = items.length - 1;
  // On the last story `index` stays as it is, so that story remains on screen while `onEnd` is
  // called.
  const showNext = () => (index < lastIndex ? setIndex(index + 1) : onEnd?.());
  const { timeline, stop, play } = useStoryClock(index, showNext);

  // While true it hides the controls and makes the touch layer claim the finger.
  const isHeld = useSharedValue(false);
  const touchedAt = useSharedValue(0);
  const holdTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(holdTimer.current), []);

  const handleTouch = () => {
    // Uses the same `HOLD` as `answerTouch`, so the controls vanish at about the moment from which
    // a release no longer turns the page.
    holdTimer.current = setTimeout(() => isHeld.set(true), HOLD);
  };
  const handleRelease = () => {
    // A tap ends before the timer fires, so the controls don't flicker.
    clearTimeout(holdTimer.current);
    isHeld.value = false;
  };

  const touch = Gesture.Manual()
    .onTouchesDown((event) => {
      // A second finger must not reset the time at which the first came down.
      if (event.numberOfTouches > 1) return;
      touchedAt.value = Date.now();
      stop();
      scheduleOnRN(handleTouch);
    })
    .onTouchesMove((_event, manager) => {
      // A held story keeps the finger to itself: the sheet must not follow it.
      if (isHeld.value) manager.activate();
    })
    .onTouchesCancelled(() => {
      scheduleOnRN(handleRelease);
    })
    .onTouchesUp((event, manager) => {
      // Answers when the last finger leaves, not before.
      if (event.numberOfTouches > 0) return;
      // A manual gesture doesn't finish by itself; it has to be ended before the next touch can
      // start afresh.
      manager.fail();
      scheduleOnRN(handleRelease);
      const answer = answerTouch({
        isOnLeftHalf: event.changedTouches[0].absoluteX < deviceWidth / 2,
        duration: Date.now() - touchedAt.value,
        index,
        lastIndex,
      });
      // No `play` here: the new index starts the clock from 0.
      if (answer === 'previous') scheduleOnRN(setIndex, index - 1);
      else if (answer === 'next') scheduleOnRN(setIndex, index + 1);
      else {
        if (answer === 'end' && onEnd) scheduleOnRN(onEnd);
        // `undefined` goes on from where the touch stopped the clock: at 0.4 there are 6 seconds
        // left.
        play(answer === 'restart' ? 0 : undefined);
      }
    });

  // A drag of the sheet takes the touch away; the story goes on when the sheet stays.
  const { animatedContentGestureState } = useBottomSheetInternal();
  useAnimatedReaction(
    () => animatedContentGestureState.value === State.END,
    (hasEnded, hadEnded) => {
      // The strict `false` leaves out the first run, which has no previous value, so mounting
      // doesn't count as the end of a drag.
      if (hasEnded && hadEnded === false) play();
    },
  );

  const controls = useAnimatedStyle(() => ({ opacity: withTiming(isHeld.value ? 0 : 1) }));

  return (
    <View style={[styles.card, cardPlace]}>
      <GestureDetector gesture={touch}>
        <Animated.View style={StyleSheet.absoluteFill} />
      </GestureDetector>
      {items.map((item, position) => (
        <Story
          key={position}
          item={item}
          isCurrent={position === index}
          onPressButton={() => {
            closeModal?.();
            item.onPressButton?.();
          }}
        />
      ))}
      <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, controls]}>
        <StoryProgress count={items.length} index={index} timeline={timeline} />
        <SpokenControls
          onPrevious={() => (index > 0 ? setIndex(index - 1) : play(0))}
          onNext={showNext}
          onPause={stop}
          onResume={() => play()}
        />
        <TouchableOpacity
          accessibilityLabel={t('accessibility.close')}
          style={styles.close}
          onPress={closeModal}
        >
          <Icon name="ic-close-16" color="constantBlack" />
        </TouchableOpacity>
      </Animated.View>
    </View>
  );
}

type SpokenControlsProps = Record<'onPrevious' | 'onNext' | 'onPause' | 'onResume', () => void>;

/** What taps and holding do, as buttons that only a screen reader or a keyboard finds. */
function SpokenControls({ onPrevious, onNext, onPause, onResume }: SpokenControlsProps) {
  const [isPaused, setPaused] = useState(false);
  const togglePause = () => {
    (isPaused ? onResume : onPause)();
    setPaused(!isPaused);
  };
  // Another story starts playing by itself, so the button must offer to pause again.
  const turn = (show: () => void) => () => {
    setPaused(false);
    show();
  };
  const button = (label: string, onPress: () => void) => (
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={unseen} />
  );
  return (
    <>
      {button(t(isPaused ? 'accessibility.resume' : 'accessibility.pause'), togglePause)}
      {button(t('accessibility.previous'), turn(onPrevious))}
      {button(t('accessibility.next'), turn(onNext))}
    </>
  );
}

/**
 * Draws nothing, but has a size, as assistive tools may pass over a view without one.
 */
const unseen = { width: 1, height: 1 };

const { top, bottom } = device.safeArea;
/**
 * Android keeps at least 8 below the card: an inset of 0 gives 8, one of 24 stays 24.
 */
const marginBottom = isAndroid ? Math.max(bottom, 8) : bottom;
/**
 * A window of 800 with insets of 40 and 24 leaves a card of 736.
 */
const cardPlace = { height: deviceHeight - top - marginBottom, marginBottom };

const styles = Steezy.create(({ colors, corners }) => ({
  card: {
    borderRadius: corners.large,
    overflow: 'hidden',
    backgroundColor: colors.constantBlack,
  },
  close: {
    position: 'absolute',
    top: 36,
    right: 16,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.constantWhite,
  },
}));
