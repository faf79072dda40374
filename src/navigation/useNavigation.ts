import {
  type NavigationAction,
  NavigationContext,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import { useCloseModal } from '@verdane/uikit';
import { type ContextType, useContext, useMemo, useState } from 'react';
import { keyboard } from '@/platform/keyboard';
import { delay } from '@/utils/delay';
import { isAndroid } from '@/utils/scaling';
import { throttle } from '@/utils/throttle';
import { type Levels, navigateAction, pushAction, replaceAction } from './actions';
import { dispatchFromFocus } from './container';
import { goBack } from './helpers';
import { SheetRoutesContext } from './sheets/SheetRoutesContext';
import { SheetActions, SheetsRouteName } from './sheets/types';

type ScreenNavigation = NonNullable<ContextType<typeof NavigationContext>>;

const TAP_WINDOW = 1000;

function createLimits() {
  const limit = () => throttle((task: () => void) => task(), TAP_WINDOW);
  return { push: limit(), navigate: limit(), go: limit() };
}

function findLevelsAround(navigation: ScreenNavigation): Levels {
  const { routeNames, index } = navigation.getState();
  const parent: ScreenNavigation | undefined = navigation.getParent();
  return [{ routeNames, index }, ...(parent ? findLevelsAround(parent) : [])];
}

/** The navigation of the calling screen or sheet; beside the navigators, that of the focused screen. */
export function useNavigation() {
  const screen = useContext(NavigationContext);
  const sheetRoutes = useContext(SheetRoutesContext);
  const closeModal = useCloseModal();
  const [limits] = useState(createLimits);

  return useMemo(() => {
    const dispatch = (createAction: (levels: Levels) => NavigationAction) =>
      screen ? screen.dispatch(createAction(findLevelsAround(screen))) : dispatchFromFocus(createAction);

    const sheetParams = (action: SheetActions, path: string, params?: object) => {
      const route = sheetRoutes.find((entry) => entry.path === path);
      return route && { $$action: action, component: route.component, params, path };
    };

    const push = (name: string, params?: object) =>
      limits.push(() => dispatch((levels) => pushAction(levels, name, params)));

    const openModal = (path: string, params?: object) => {
      const sheet = sheetParams(SheetActions.ADD, path, params);
      return sheet ? push(SheetsRouteName, sheet) : push(path, params);
    };

    const navigate = (path: string, params?: object) =>
      limits.navigate(() =>
        sheetParams(SheetActions.ADD, path, params)
          ? openModal(path, params)
          : dispatch((levels) => navigateAction(levels, path, params)),
      );

    const globalGoBack = () => {
      if (!screen) {
        goBack();
      } else if (screen.canGoBack()) {
        screen.goBack();
      }
    };

    return {
      openModal,
      navigate,
      go: (name: string, params?: object) =>
        limits.go(() => dispatch((levels) => navigateAction(levels, name, params))),
      push,
      replace: (name: string, params?: object) => dispatch((levels) => replaceAction(levels, name, params)),
      async replaceModal(path: string, params?: object) {
        const sheet = sheetParams(SheetActions.REPLACE, path, params);
        if (!sheet) {
          return;
        }
        if (isAndroid) {
          keyboard.dismiss();
          await delay(100);
        }
        navigate(SheetsRouteName, sheet);
      },
      goBack: closeModal ?? globalGoBack,
      globalGoBack,
      closeModal,
      pop: (count?: number) => dispatch(() => StackActions.pop(count)),
      reset: (state: NavigationState | PartialState<NavigationState>) => screen?.reset(state),
      setOptions: (options: object) => screen?.setOptions(options),
    };
  }, [screen, sheetRoutes, closeModal, limits]);
}

export const useRouter = useNavigation;
