import type { RootRoute } from './MainStack';

/** Which screen lies at the bottom of the main stack. */
export function useRootRoute(): RootRoute {
  return 'Tabs';
}
