import { createPort } from '@/utils/createPort';
import type { BackgroundTask, Feature, PageEntry, ScreenEntry, SheetEntry, TabEntry } from './feature';
import type { LinkHandler } from './links';
import { AppStackRouteNames, MainStackRouteNames } from './routes/names';

declare module '@/utils/routes' {
  interface Routes {
    MainStack: undefined;
    Tabs: undefined;
  }
}

// biome-ignore lint/suspicious/noExplicitAny: each feature's list has checked its components against their routes.
export type CheckedProps = any;

type Table<Entry> = ReadonlyMap<string, Entry>;

/** The features' lists, joined. Navigators draw it, and every helper finds its way by it. */
export interface RouteTree {
  stacks: Table<Table<ScreenEntry<CheckedProps>>>;
  tabs: Table<TabEntry<CheckedProps>>;
  pages: Table<PageEntry<CheckedProps>>;
  sheets: Table<SheetEntry<CheckedProps>>;
  links: Table<LinkHandler>;
  /** The navigator that holds a route. Of several, the one nearest to the main stack. */
  parents: Table<string>;
  getTasks(navigator: string): BackgroundTask[];
}

function join<Entry>(lists: (Record<string, Entry> | undefined)[]): Table<Entry> {
  const table = new Map<string, Entry>();
  for (const [name, entry] of lists.flatMap((list) => Object.entries(list ?? {}))) {
    if (table.has(name)) throw new Error(`Two features list "${name}".`);
    table.set(name, entry);
  }
  return table;
}

/** Breadth first, so that the nearest navigator wins. */
function findParents(stacks: RouteTree['stacks'], tabs: RouteTree['tabs']): Table<string> {
  const parents = new Map<string, string>([[MainStackRouteNames.Tabs, AppStackRouteNames.MainStack]]);
  const queue: string[] = [AppStackRouteNames.MainStack, MainStackRouteNames.Tabs];
  for (const navigator of queue) {
    const routes = navigator === MainStackRouteNames.Tabs ? tabs : stacks.get(navigator);
    for (const [name, entry] of routes ?? []) {
      if (parents.has(name)) continue;
      parents.set(name, navigator);
      if ('stack' in entry) queue.push(name);
    }
  }
  const stray = [...stacks.keys()].find((name) => !queue.includes(name));
  if (stray) throw new Error(`Screens are listed in "${stray}", which is no stack.`);
  return parents;
}

export function createRouteTree(features: readonly Feature[]): RouteTree {
  type Screens = Record<string, Record<string, ScreenEntry<CheckedProps>>>;
  const screens = features.map((feature): Screens => feature.screens ?? {});
  const tasks = features.map((feature): Record<string, BackgroundTask[]> => feature.tasks ?? {});
  const stackNames = screens.flatMap(Object.keys);
  const stacks = new Map(stackNames.map((name) => [name, join(screens.map((list) => list[name]))]));
  const tabs = join<TabEntry<CheckedProps>>(features.map((feature) => feature.tabs));
  return {
    stacks,
    tabs,
    pages: join<PageEntry<CheckedProps>>(features.map((feature) => feature.pages)),
    sheets: join<SheetEntry<CheckedProps>>(features.map((feature) => feature.sheets)),
    links: join(features.map((feature) => feature.links)),
    parents: findParents(stacks, tabs),
    getTasks: (navigator) => tasks.flatMap((list) => list[navigator] ?? []),
  };
}

export const routeTreePort = createPort<RouteTree>('routeTree');

/** The route under which a nested route is reached from outside; absent for pages and sheets. */
export function getParentRoute(name: string): string | undefined {
  return routeTreePort.get().parents.get(name);
}

export function isSheetPath(name: string): boolean {
  return routeTreePort.get().sheets.has(name);
}
