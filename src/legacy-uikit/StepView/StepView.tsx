/*
 * Shows one step of a flow at a time by sliding a row of window-wide steps. The chosen id is the
 * state, and the index, the neighbours and the limits on moving are derived from it on each
 * render. The ref, the back button and swipes all end in `go`, after which an effect reports the
 * new step and `useStepSlide` moves the row. All steps stay mounted, and those that aren't current
 * are made inert.
 */
import { useFocusEffect } from '@verdane/uikit';
import {
  Children,
  createContext,
  isValidElement,
  memo,
  type ReactNode,
  type Ref,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useState,
} from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { backButton } from '@/platform/system/back-button';
import { unscrollable } from '@/platform/views/clipping';
import { inert } from '@/platform/views/inert';
import { deviceHeight } from '@/utils/appearance/scaling';
import { useStepSlide } from './useStepSlide';

export type StepId = string | number;

export interface StepViewItemProps {
  id: StepId;
  children?: ReactNode | ((state: { active: boolean }) => ReactNode);
}

/** Declares a step; `StepView` reads its props and draws it. */
export function StepViewItem(_: StepViewItemProps) {
  return null;
}

export interface StepViewRef<Id extends StepId = StepId> {
  goNext(): void;
  /** False if it stays where it is. */
  goBack(): boolean;
  go(id: Id): void;
  currentStepId: Id;
  currentStepIndex: number;
}

interface StepViewProps<Id extends StepId> {
  children: ReactNode;
  initialStepId?: Id;
  onChangeStep?: (id: Id, index: number) => void;
  backDisabled?: boolean;
  /** The hardware back button goes back a step. */
  useBackHandler?: boolean;
  swipeEnabled?: boolean;
  /** Only swipes back take effect. */
  swipeBackEnabled?: boolean;
  /** Takes the height of the current step instead of filling the parent. */
  autoHeight?: boolean;
  ref?: Ref<StepViewRef<Id>>;
}

/**
 * Defaults to true, so a component used outside a `StepView` counts as active.
 */
const StepActiveContext = createContext(true);

/** False inside a step that isn't the current one. */
export const useIsStepActive = () => useContext(StepActiveContext);

function StepViewComponent<Id extends StepId>(props: StepViewProps<Id>) {
  const { children, initialStepId, onChangeStep, backDisabled, useBackHandler, autoHeight, ref } = props;
  const { swipeEnabled = false, swipeBackEnabled = false } = props;
  const { width } = useWindowDimensions();
  const [chosenId, go] = useState(initialStepId);
  // Measured heights by step id, filled in by `onLayout` with `autoHeight` alone. Until the
  // current step has been measured, the window has no maximum height.
  const [heights, setHeights] = useState<Partial<Record<StepId, number>>>({});

  // `toArray` drops `false` and `null`, and the filter drops bare text, so conditional steps leave
  // no gap in the indexes. Fragments aren't opened: steps have to be direct children.
  const steps = Children.toArray(children)
    .filter(isValidElement<StepViewItemProps & { id: Id }>)
    .map((item) => item.props);
  const ids = steps.map((step) => step.id);
  // An id that isn't among the steps gives -1, which becomes 0, the first step. This also covers a
  // current step that is taken out of the children.
  const index = chosenId === undefined ? 0 : Math.max(ids.indexOf(chosenId), 0);
  const id = ids[index];
  const canGoBack = index > 0 && !backDisabled;
  const canGoNext = index < ids.length - 1;

  // On the last step this chooses the current id again, so the index stays and nothing is
  // reported.
  const goNext = () => go(canGoNext ? ids[index + 1] : id);
  const goBack = () => {
    if (canGoBack) go(ids[index - 1]);
    return canGoBack;
  };
  // Without a dependency list the handle is rebuilt on each render, which keeps `currentStepId`
  // and the closures up to date.
  useImperativeHandle(ref, () => ({ goNext, goBack, go, currentStepId: id, currentStepIndex: index }));

  // Runs after mounting too, so the initial step is reported. A new `onChangeStep` function also
  // sets it off, so callers should pass a stable one.
  useEffect(() => {
    onChangeStep?.(id, index);
  }, [id, index, onChangeStep]);

  // A sheet or screen that covers the steps gets the button. So does a pop-up, which subscribes later.
  const backId = useBackHandler && canGoBack ? ids[index - 1] : undefined;
  useFocusEffect(
    useCallback(() => {
      // Compared with `undefined` because `0` and an empty string are valid ids. With no step to
      // go back to there is no subscription, and the press passes to other listeners.
      if (backId === undefined) return;
      return backButton.subscribe(() => {
        go(backId);
        return true;
      });
    }, [backId]),
  );

  const { swipe, rowStyle } = useStepSlide({
    index,
    width,
    canGoBack,
    canGoNext,
    isBackOnly: swipeBackEnabled,
    isSwipeEnabled: swipeEnabled || swipeBackEnabled,
    // The slide works with indexes and the state with ids. `releaseSwipe` respects `canGoBack` and
    // `canGoNext`, so the index stays within the list.
    onSwipe: (step) => go(ids[step]),
  });

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y" userSelect="auto">
      <View
        collapsable={false}
        style={[styles.window, autoHeight ? { maxHeight: heights[id] || undefined } : styles.fill]}
      >
        <Animated.View
          style={[styles.row, !autoHeight && styles.fill, { width: width * steps.length }, rowStyle]}
        >
          {steps.map(({ id: stepId, children: content }) => (
            <View
              key={stepId}
              {...(stepId !== id && inert)}
              hitSlop={{ bottom: deviceHeight }}
              style={[{ width }, !autoHeight && styles.fullHeight]}
              onLayout={
                autoHeight
                  ? ({ nativeEvent: { layout } }) =>
                      setHeights((known) => ({ ...known, [stepId]: layout.height }))
                  : undefined
              }
            >
              <StepActiveContext value={stepId === id}>
                {typeof content === 'function' ? content({ active: stepId === id }) : content}
              </StepActiveContext>
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/** The steps of a flow side by side, each a window wide. Only the current one takes focus. */
// `memo` forgets the type parameter.
export const StepView = memo(StepViewComponent) as typeof StepViewComponent;

const styles = StyleSheet.create({
  window: { overflow: 'hidden', ...unscrollable },
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  fullHeight: { height: '100%' },
});
