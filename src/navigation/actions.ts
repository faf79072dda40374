import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { type CheckedProps, getParentRoute, routeTreePort } from './route-tree';

/** The route in whose entries all bottom sheets live. */
export const SheetsRouteName = 'SheetsProvider';

export enum SheetActions {
  /** Opens the sheet above everything. */
  ADD = 'ADD',
  /** Opens the sheet in the place of the showing one, once that has closed. */
  REPLACE = 'REPLACE',
}

export interface Sheet {
  path: string;
  component: ComponentType<CheckedProps>;
  /** Handed to the component as its properties. */
  params?: object;
}

export interface SheetRouteParams extends Sheet {
  $$action: SheetActions;
  /** By `performance.now()`. */
  openedAt: number;
}

export function findSheet(path: string, params?: object): Sheet | undefined {
  const entry = routeTreePort.get().sheets.get(path);
  return entry && { path, component: entry.component, params };
}

const toRouteParams = ($$action: SheetActions, sheet: Sheet): SheetRouteParams => ({
  ...sheet,
  $$action,
  openedAt: performance.now(),
});

export function addSheetAction(sheet: Sheet): NavigationAction {
  return StackActions.push(SheetsRouteName, toRouteParams(SheetActions.ADD, sheet));
}

/** Hands the sheet to the focused entry of the sheets' route; without one, adds an entry. */
export function replaceSheetAction(sheet: Sheet): NavigationAction {
  return CommonActions.navigate(SheetsRouteName, toRouteParams(SheetActions.REPLACE, sheet));
}

/** A navigator around the place from which something navigates. */
export interface Level {
  routeNames: readonly string[];
  index: number;
}

/** The navigators around that place, innermost first: where the framework itself looks for a route's name. */
export type Levels = readonly Level[];

const findLevel = (levels: Levels, name: string) => levels.find((level) => level.routeNames.includes(name));

/**
 * A route of any other navigator is reached through the routes that hold it, whether or not that navigator has
 * been drawn yet. `pop` goes back to an entry that is there already instead of adding a second one.
 */
function reach(levels: Levels, name: string, params?: object): NavigationAction {
  const parent = findLevel(levels, name) ? undefined : getParentRoute(name);
  return parent
    ? reach(levels, parent, { screen: name, params, initial: false, pop: true })
    : CommonActions.navigate(name, params, { pop: true });
}

export function navigateAction(levels: Levels, name: string, params?: object): NavigationAction {
  const sheet = findSheet(name, params);
  return sheet ? addSheetAction(sheet) : reach(levels, name, params);
}

export function pushAction(levels: Levels, name: string, params?: object): NavigationAction {
  return findLevel(levels, name) ? StackActions.push(name, params) : navigateAction(levels, name, params);
}

export function replaceAction(levels: Levels, name: string, params?: object): NavigationAction {
  const level = findLevel(levels, name);
  // The lowest layer of the outermost navigator holds the whole main stack: nothing may take its place.
  const isLowestLayer = level === levels.at(-1) && level?.index === 0;
  return level && !isLowestLayer ? StackActions.replace(name, params) : pushAction(levels, name, params);
}

export function resetAction(levels: Levels, name: string): NavigationAction {
  const state = { index: 0, routes: [{ name }] };
  const parent = findLevel(levels, name) ? undefined : getParentRoute(name);
  return parent ? reach(levels, parent, { state }) : CommonActions.reset(state);
}
