/*
 * Plain functions that turn a route name or a count into a navigation action and send it through
 * `dispatchFromFocus`. Actions for a named route are built from the `levels` handed over at
 * dispatch; `goBack` asks the navigation ref itself instead.
 */
import { StackActions } from '@react-navigation/native';
import type { OpenRoute, PlainRouteName } from '@/utils/routes';
import { navigateAction, pushAction, replaceAction, resetAction } from './actions';
import { dispatchFromFocus, navigationRef } from './container';

export const navigate: OpenRoute = (name, ...[params]) => {
  dispatchFromFocus((levels) => navigateAction(levels, name, params));
};

export const push: OpenRoute = (name, ...[params]) => {
  dispatchFromFocus((levels) => pushAction(levels, name, params));
};

export const replace: OpenRoute = (name, ...[params]) => {
  dispatchFromFocus((levels) => replaceAction(levels, name, params));
};

export function goBack(): void {
  // Without a ready navigator, or with nothing to return to, the call does nothing.
  if (navigationRef.isReady() && navigationRef.canGoBack()) {
    navigationRef.goBack();
  }
}

export function popToTop(): void {
  dispatchFromFocus(() => StackActions.popToTop());
}

/**
 * `count` is how many routes come off the top: `popTo(2)` removes two.
 */
export function popTo(count: number): void {
  dispatchFromFocus(() => StackActions.pop(count));
}

/** Leaves `name` as the only route of the stack that it belongs to. */
export function reset(name: PlainRouteName): void {
  dispatchFromFocus((levels) => resetAction(levels, name));
}
