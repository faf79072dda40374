import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { getParentRoute } from './routes/getParentRoute';
import { SheetActions, type SheetRouteParams, SheetsRouteName } from './sheets/types';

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
  if (name !== SheetsRouteName) {
    return reach(levels, name, params);
  }
  // A sheet is added above everything, or replaces the showing one; it never goes back to one further down.
  const isReplacement = (params as SheetRouteParams | undefined)?.$$action === SheetActions.REPLACE;
  return isReplacement ? CommonActions.navigate(name, params) : StackActions.push(name, params);
}

export function pushAction(levels: Levels, name: string, params?: object): NavigationAction {
  return findLevel(levels, name) ? StackActions.push(name, params) : reach(levels, name, params);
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
