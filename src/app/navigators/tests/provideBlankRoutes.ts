import type { Sheet } from '@/navigation/actions';
import { createRouteTree, routeTreePort } from '@/navigation/route-tree';
import { features } from '../../features';

const Empty = () => null;

function blank<Entry extends object>(table: ReadonlyMap<string, Entry>, changes: object = {}) {
  return new Map([...table].map(([name, entry]) => [name, { ...entry, component: Empty, ...changes }]));
}

/** The app's own routes with empty screens and no tasks; every sheet is `component`. */
export function provideBlankRoutes(component: Sheet['component'] = Empty) {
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
