/*
 * Fills the route tree port with the features' real names and nesting, but with components chosen
 * by the test. It has to run before anything that reads the port is rendered.
 */
import type { ComponentType } from 'react';
import type { Sheet } from '@/navigation/actions';
import { createRouteTree, routeTreePort } from '@/navigation/route-tree';
import { features } from '../../features';

const Empty = () => null;

/** The app's own routes without tasks; every sheet is `component`, and every other screen `Screen`. */
export function provideBlankRoutes(component: Sheet['component'] = Empty, Screen: ComponentType = Empty) {
  // Copies each entry, so the features' own stay untouched. The changes are spread last, which
  // lets a sheet's component win over Screen.
  const blank = <Entry extends object>(table: ReadonlyMap<string, Entry>, changes: object = {}) =>
    new Map([...table].map(([name, entry]) => [name, { ...entry, component: Screen, ...changes }]));
  const tree = createRouteTree(features);
  routeTreePort.provide({
    ...tree,
    stacks: new Map([...tree.stacks].map(([name, screens]) => [name, blank(screens)])),
    tabs: blank(tree.tabs, { useIsShown: undefined, useHasBadge: undefined, onPress: undefined }),
    pages: blank(tree.pages),
    sheets: blank(tree.sheets, { component }),
    getTasks: () => [],
  });
}
