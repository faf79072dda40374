/*
 * Shows modal content as a bottom sheet and follows it from its presentation to its removal.
 * Nothing is drawn until `isPresented`; from then on the library moves `index`, from -1 when
 * closed to 0 or more when open. A finished closing goes through `handleClose`, which takes the
 * sheet off the stack and settles it. An unmount settles it as well, and `isSettled` keeps
 * `onClose` from running twice.
 */
import BottomSheet, { type BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedReaction,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { unscrollable } from '@/platform/views/clipping';
import { focusReader } from '@/platform/views/reader-focus';
import { isIOS } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { useSheetInternal } from '../../../ports/sheet';
import { useTheme } from '../../../theme/ThemeProvider';
import { useMergeRefs } from '../../../utils/merge-refs';
import type { ModalProps } from '../types';
import { createInteractionHold } from './createInteractionHold';
import { SheetModalBackdrop } from './SheetModalBackdrop';
import { sheetAnimation } from './sheet-animation';
import { useSheetKeyboard, useSheetTopInset } from './useSheetKeyboard';
import { useSnapPoints } from './useSnapPoints';

/** The package's own would introduce itself to screen readers, in English. */
function SheetBackground({ pointerEvents, style }: BottomSheetBackgroundProps) {
  return <View pointerEvents={pointerEvents} style={style} />;
}

export function SheetModal({ ref, alternateBackground, onClose, children, ...props }: ModalProps) {
  const { isPresented, delegateMethods, removeFromStack } = useSheetInternal();
  const snapPoints = useSnapPoints(isPresented);
  const { backgroundPage, backgroundPageAlternate } = useTheme();
  const backgroundColor = alternateBackground ? backgroundPageAlternate : backgroundPage;
  const topInset = useSheetTopInset();
  const keyboard = useSheetKeyboard();
  // With a lift of 300 the sheet moves up by 300, and a strip 300 high in the sheet's colour fills
  // the space that opens below it.
  const lift = useAnimatedStyle(() => ({ transform: [{ translateY: -keyboard.value.lift }] }));
  const gap = useAnimatedStyle(() => ({ height: keyboard.value.lift }));
  const isMotionReduced = useReducedMotion();
  const sheet = useRef<ComponentRef<typeof BottomSheet>>(null);
  const sheetRef = useMergeRefs(sheet, ref);
  const index = useSharedValue(-1);
  // What waits for running interactions starts only when the sheet is gone.
  const [{ begin: beginInteraction, end: endInteraction }] = useState(createInteractionHold);
  const isSettled = useRef(false);
  const [isLeaving, setLeaving] = useState(false);

  // After a normal closing the unmount comes here again: the hold is told to end both times, but
  // `onClose` runs only the first time.
  const settle = () => {
    endInteraction();
    if (!isSettled.current) {
      isSettled.current = true;
      onClose?.();
    }
  };

  const handleClose = () => {
    removeFromStack();
    settle();
  };

  // An opening sheet has an index between -1 and 0, so anything above -1 has an animation to wait
  // for. The hold must begin before that; `settle` ends it, or the reaction below if the sheet is
  // caught.
  const close = () => {
    if (index.value > -1) {
      beginInteraction();
      setLeaving(true);
      sheet.current?.close();
    } else {
      // Nothing is to be seen yet, and so no animation would end.
      handleClose();
    }
  };

  // Without a dependency list, each render hands over its own `close`, which sees the current
  // `onClose`.
  useEffect(() => delegateMethods({ close }));

  // The sheet's route may be left without its closing.
  const handleUnmount = useEffectEvent(settle);
  useEffect(() => () => handleUnmount(), []);

  // A finger can catch the sheet on its way down and lift it again.
  useAnimatedReaction(
    () => index.value >= 0,
    (isOpen, wasOpen) => {
      // Only the crossing into the open range counts, not every frame of a drag. The reaction runs
      // on the UI thread, so the calls must be scheduled on the JavaScript one.
      if (isOpen && !wasOpen) {
        scheduleOnRN(endInteraction);
        scheduleOnRN(setLeaving, false);
      }
    },
  );

  const dialog = useRef<View>(null);
  // The ref is empty until `isPresented` lets the dialog render, so the focus moves in an effect
  // after that.
  useEffect(() => {
    if (isPresented && dialog.current) focusReader(dialog.current);
  }, [isPresented]);

  // Must stay below the hooks, whose order may not differ between renders.
  if (!isPresented) {
    return null;
  }

  // The caller's props are spread in the middle: they can replace the backdrop, background and
  // inset set before them, but not the ref, index, snap points or closing set after them.
  return (
    <View ref={dialog} role="dialog" aria-modal style={StyleSheet.absoluteFill}>
      <Animated.View style={[styles.behindKeyboard, { backgroundColor }, gap]} />
      <Animated.View style={[StyleSheet.absoluteFill, lift]}>
        <BottomSheet
          backdropComponent={SheetModalBackdrop}
          backgroundComponent={SheetBackground}
          topInset={topInset}
          containerStyle={unscrollable}
          backgroundStyle={{ borderRadius: 18, backgroundColor }}
          {...props}
          ref={sheetRef}
          animatedIndex={index}
          snapPoints={snapPoints}
          enableDynamicSizing={false}
          enablePanDownToClose
          handleComponent={null}
          animateOnMount={isIOS || !isMotionReduced}
          animationConfigs={sheetAnimation}
          overrideReduceMotion={ReduceMotion.Never}
          accessible={false}
          accessibilityRole={null}
          accessibilityLabel={null}
          onClose={handleClose}
        >
          {children}
          {/* The second tap of a double tap would press whatever slides under the finger. */}
          {isLeaving && <View collapsable={false} style={styles.shield} />}
        </BottomSheet>
      </Animated.View>
    </View>
  );
}

/**
 * The shield's 4 puts it above a header that lies over the content, which has 3.
 */
const styles = StyleSheet.create({
  behindKeyboard: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  shield: { position: 'absolute', inset: 0, zIndex: 4 },
});
