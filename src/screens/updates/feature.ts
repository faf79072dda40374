/*
 * Plugs updates into the navigation: a check that runs as a task of the tabs, and a sheet behind a
 * dynamic import.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { useCheckForUpdates } from './useCheckForUpdates';

declare module '@/utils/routes' {
  interface Routes {
    UpdateApp: undefined;
  }
}

export const updatesFeature: Feature = {
  tasks: { Tabs: [useCheckForUpdates] },
  sheets: { UpdateApp: { component: late(() => import('./UpdateAppModal'), 'UpdateAppModal') } },
};
