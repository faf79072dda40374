import type { ComponentType } from 'react';
import type { OpenRoute, RouteArgs, RouteName } from '@/utils/routes';
import { throttle } from '@/utils/timing/throttle';
import { addSheetAction, findSheet, type Sheet } from './actions';
import { dispatchFromFocus, isPromptShowing, isSheetArriving } from './container';
import { goBack, navigate, popTo, popToTop, push, replace, reset } from './helpers';

// One throttle for all: a double tap may run through any of them.
const limit = throttle((open: () => void) => open(), 700);

const throttled =
  (open: OpenRoute): OpenRoute =>
  (name, ...params) =>
    limit(() => open(name, ...params));

/** Navigation for code outside screens; a second `navigate` or `push` right after the first is dropped. */
export const navigation = {
  navigate: throttled(navigate),
  push: throttled(push),
  replace,
  popToTop,
  popTo,
  goBack,
  reset,
};

/** Opens a listed sheet and says whether it did. Not throttled: it is for what no tap opens, like the engine's. */
export const openListedSheet: OpenRoute<boolean> = (path, ...[params]) => {
  const sheet = findSheet(path, params);
  return sheet ? addSheet(sheet) : false;
};

type UnlistedSheet<Props> = { path: string; component: ComponentType<Props> } & (object extends Props
  ? { params?: NoInfer<Props> }
  : { params: NoInfer<Props> });

/**
 * Opens a sheet above everything but a passcode prompt: a listed one by its path, or any component. False when it
 * didn't open, as for the second tap of a double tap; none of its callbacks is called then.
 */
export function openSheet<Name extends RouteName>(path: Name, ...params: RouteArgs<Name>): boolean;
export function openSheet<Props extends object>(sheet: UnlistedSheet<Props>): boolean;
export function openSheet(target: string | Sheet, params?: object): boolean {
  const sheet = typeof target === 'string' ? findSheet(target, params) : target;
  let hasOpened = false;
  if (sheet && !isSheetArriving()) {
    limit(() => {
      hasOpened = addSheet(sheet);
    });
  }
  return hasOpened;
}

/** A passcode prompt closes when something rises over it, and cancels the payment that it is for. */
const addSheet = (sheet: Sheet) => !isPromptShowing() && dispatchFromFocus(() => addSheetAction(sheet));
