/*
 * Gives a component the actions that open, replace and close screens, worked out from where that
 * component sits. An opening call passes a throttle, then `dispatch` collects the navigators
 * around the caller, and a creator from `./actions` turns these levels into the action to send.
 * Without a screen around the caller the same creators go to `dispatchFromFocus`. The throttles
 * live in the state of the calling component, so each component that uses the hook has its own.
 */
import {
  type NavigationAction,
  NavigationContext,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import { useCloseModal } from '@verdane/uikit';
import { type ContextType, useContext, useMemo, useState } from 'react';
import { keyboard } from '@/platform/views/keyboard';
import { isAndroid } from '@/utils/appearance/scaling';
import type { OpenRoute } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { throttle } from '@/utils/timing/throttle';
import {
  findSheet,
  type Levels,
  navigateAction,
  pushAction,
  replaceAction,
  replaceSheetAction,
} from './actions';
import { dispatchFromFocus, isSheetArriving } from './container';
import { goBack } from './helpers';
import { isSheetPath } from './route-tree';

type ScreenNavigation = NonNullable<ContextType<typeof NavigationContext>>;

const TAP_WINDOW_MS = 1000;

/**
 * The task is an argument of the throttled function, so calls for different routes count against
 * the same limit. `push` and `openModal` share one, and so do `navigate` and `replaceModal`.
 */
function createLimits() {
  const limit = () => throttle((task: () => void) => task(), TAP_WINDOW_MS);
  return { push: limit(), navigate: limit(), go: limit() };
}

/**
 * Lists the navigators from the innermost outwards, ending where there is no parent. A screen in a
 * stack within a tab of the root stack gets three levels: its stack, the tabs, the root stack.
 */
function findLevelsAround(navigation: ScreenNavigation): Levels {
  const { routeNames, index } = navigation.getState();
  const parent: ScreenNavigation | undefined = navigation.getParent();
  return [{ routeNames, index }, ...(parent ? findLevelsAround(parent) : [])];
}

/** The navigation of the calling screen or sheet; beside the navigators, that of the focused screen. */
export function useNavigation() {
  const screen = useContext(NavigationContext);
  const closeModal = useCloseModal();
  // Kept outside the memo below: made in there, the throttles would start afresh whenever `screen`
  // or `closeModal` changes.
  const [limits] = useState(createLimits);

  return useMemo(() => {
    // The levels are read when the action is sent, not when the component renders, because `index`
    // changes as the user moves about.
    const dispatch = (createAction: (levels: Levels) => NavigationAction) => {
      if (screen) {
        screen.dispatch(createAction(findLevelsAround(screen)));
      } else {
        dispatchFromFocus(createAction);
      }
    };

    const throttled =
      (limit: typeof limits.push, createAction: typeof pushAction): OpenRoute =>
      (name, ...[params]) => {
        // Each row has throttles of its own, and two rows can be pressed at once.
        if (!closeModal && isSheetPath(name) && isSheetArriving()) return;
        // The check above comes before the limit, so a refused press doesn't use up the time
        // window.
        limit(() => dispatch((levels) => createAction(levels, name, params)));
      };

    const replace: OpenRoute = (name, ...[params]) =>
      dispatch((levels) => replaceAction(levels, name, params));

    // An unknown path ends here without an error. On Android the keyboard is dismissed first and
    // given 100 ms. The action is built from the sheet alone and needs no levels.
    const replaceModal: OpenRoute<Promise<void>> = async (path, ...[params]) => {
      const sheet = findSheet(path, params);
      if (!sheet) return;
      if (isAndroid) {
        keyboard.dismiss();
        await delay(100);
      }
      limits.navigate(() => dispatch(() => replaceSheetAction(sheet)));
    };

    /** Closes the calling screen, and never another. What lies above it goes first: iOS would close that with it. */
    const globalGoBack = () => {
      if (!screen) {
        goBack();
      } else if (!screen.isFocused()) {
        // The listener removes itself before trying again. Left in place, it would run at every
        // later focus and close the screen then too.
        const stop = screen.addListener('focus', () => {
          stop();
          globalGoBack();
        });
      } else if (screen.canGoBack()) {
        screen.goBack();
      }
    };

    return {
      navigate: throttled(limits.navigate, navigateAction),
      go: throttled(limits.go, navigateAction),
      push: throttled(limits.push, pushAction),
      openModal: throttled(limits.push, pushAction),
      replace,
      replaceModal,
      goBack: closeModal ?? globalGoBack,
      globalGoBack,
      /** Takes this very screen away at once, also from beneath what has opened above it. */
      leave: () => screen?.dispatch(({ key }) => ({ ...StackActions.pop(), target: key })),
      closeModal,
      // Without a count it pops one screen. Unlike `reset` and `setOptions`, which do nothing
      // without a screen around the caller, this falls back to the focused one.
      pop: (count?: number) => dispatch(() => StackActions.pop(count)),
      reset: (state: NavigationState | PartialState<NavigationState>) => screen?.reset(state),
      setOptions: (options: object) => screen?.setOptions(options),
    };
  }, [screen, closeModal, limits]);
}

export const useRouter = useNavigation;
