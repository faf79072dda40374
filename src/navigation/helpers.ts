import { StackActions } from '@react-navigation/native';
import { navigateAction, pushAction, replaceAction, resetAction } from './actions';
import { dispatchFromFocus, navigationRef } from './container';

export function navigate(name: string, params?: object): void {
  dispatchFromFocus((levels) => navigateAction(levels, name, params));
}

export function push(name: string, params?: object): void {
  dispatchFromFocus((levels) => pushAction(levels, name, params));
}

export function replace(name: string, params?: object): void {
  dispatchFromFocus((levels) => replaceAction(levels, name, params));
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) {
    navigationRef.goBack();
  }
}

export function popToTop(): void {
  dispatchFromFocus(() => StackActions.popToTop());
}

export function popTo(count: number): void {
  dispatchFromFocus(() => StackActions.pop(count));
}

/** Leaves `name` as the only route of the stack that it belongs to. */
export function reset(name: string): void {
  dispatchFromFocus((levels) => resetAction(levels, name));
}
