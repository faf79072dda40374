import { type EffectCallback, useEffect } from 'react';
import { createPort } from '@/utils/createPort';
import type { OpenRoute, PlainRouteName } from '@/utils/routes';

/** What the kit asks of the app's navigation for the screen or sheet in which a component is drawn. */
export interface KitRouter {
  /** Opens the sheet registered under the path, else the screen of that name. */
  navigate: OpenRoute;
  goBack(): void;
  /** Closes the enclosing sheet; absent outside one. */
  closeModal?: () => void;
  setOptions(options: { gestureEnabled?: boolean }): void;
}

const noRouter: KitRouter = { navigate() {}, goBack() {}, setOptions() {} };

export const routerPort = createPort<() => KitRouter>('router', () => noRouter);

export function useRouter(): KitRouter {
  return routerPort.get()();
}

/** What a press does: opens the route or sheet if one is given, else runs the action. */
export function usePressAction(navigate?: PlainRouteName, onPress?: () => void) {
  const router = useRouter();
  return () => (navigate ? router.navigate(navigate) : onPress?.());
}

function useMountEffect(effect: EffectCallback) {
  useEffect(effect, [effect]);
}

export const screenFocusPort = createPort<(effect: EffectCallback) => void>('screenFocus', useMountEffect);

/** Runs the effect whenever the calling screen gains focus, and when the effect changes while it has focus. */
export function useFocusEffect(effect: EffectCallback) {
  screenFocusPort.get()(effect);
}
