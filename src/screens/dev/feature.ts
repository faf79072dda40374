/*
 * Registers the developer screens, pages and sheets with navigation. The declaration gives each
 * route the type of its params, and the object below ties the same names to components. Every
 * component is imported inside a function, so registering a route does not load its module.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { DevComponents } from '@/navigation/routes/names';
import type { StackParams } from '@/utils/routes';
import type { EditableKey } from './Config/EditAppConfigModal';

/**
 * Merges into the Routes interface of that module. It affects types only, so a route added here
 * also needs its entry in devFeature.
 */
declare module '@/utils/routes' {
  interface Routes {
    /**
     * Takes the union of all values of DevComponents, so the nested stack accepts any of those
     * names.
     */
    DevStack: StackParams<(typeof DevComponents)[keyof typeof DevComponents]>;
    DevMenu: undefined;
    Logs: undefined;
    '/dev/config': undefined;
    /**
     * The first route of DevStack, so it has to work without params.
     */
    DevComponentList: undefined;
    DevDeeplinking: undefined;
    DevText: undefined;
    DevToast: undefined;
    DevSignRawExamples: undefined;
    DevWalletStore: undefined;
    DevListComponent: undefined;
    DevSheets: undefined;
    /**
     * The route and the component differ in name here: the module exports Gallery.
     */
    DevGallery: undefined;
    DevSignRequest: undefined;
    '/dev/sheets/page': { title: string };
    '/dev/config/edit': { configKey: EditableKey; title: string; onSave(): void };
    '/dev/sheets/short': { title: string };
    '/dev/sheets/long': undefined;
    '/dev/sheets/form': { fieldCount: number };
    '/dev/sheets/stories': undefined;
  }
}

/**
 * The outer keys under screens name the stack that a route belongs to; DevStack is itself a route
 * of MainStack, and its initialRouteName must be one of the routes listed under DevStack. The
 * second argument of late has to match an export of the imported module. The sheet paths repeat
 * the strings of DevSheetPaths, so both must change together. The short sheet and the page share
 * one component, which is why both take a title.
 */
export const devFeature: Feature = {
  screens: {
    MainStack: {
      DevStack: { stack: { initialRouteName: 'DevComponentList' } },
    },
    SettingsStack: {
      DevMenu: { component: late(() => import('./DevMenu/DevMenu'), 'DevMenu') },
      Logs: { component: late(() => import('./Logs/Logs'), 'Logs') },
      '/dev/config': { component: late(() => import('./Config/DevConfigScreen'), 'DevConfigScreen') },
    },
    DevStack: {
      DevComponentList: { component: late(() => import('./DevStack/DevComponentList'), 'DevComponentList') },
      DevDeeplinking: { component: late(() => import('./DevStack/DevDeeplinking'), 'DevDeeplinking') },
      DevText: { component: late(() => import('./DevStack/DevText'), 'DevText') },
      DevToast: { component: late(() => import('./DevStack/DevToastScreen'), 'DevToastScreen') },
      DevSignRawExamples: {
        component: late(() => import('./DevStack/DevSignRawExamples'), 'DevSignRawExamples'),
      },
      DevWalletStore: {
        component: late(() => import('./DevStack/DevWalletStoreScreen'), 'DevWalletStoreScreen'),
      },
      DevListComponent: { component: late(() => import('./DevStack/DevListComponent'), 'DevListComponent') },
      DevSheets: { component: late(() => import('./Sheets/DevSheets'), 'DevSheets') },
      DevGallery: { component: late(() => import('./Gallery/Gallery'), 'Gallery') },
      DevSignRequest: { component: late(() => import('./DevSignRequest'), 'DevSignRequest') },
    },
  },
  pages: {
    '/dev/sheets/page': { component: late(() => import('./Sheets/DevShortSheet'), 'DevShortSheet') },
  },
  sheets: {
    '/dev/config/edit': {
      component: late(() => import('./Config/EditAppConfigModal'), 'EditAppConfigModal'),
    },
    '/dev/sheets/short': { component: late(() => import('./Sheets/DevShortSheet'), 'DevShortSheet') },
    '/dev/sheets/form': { component: late(() => import('./Sheets/DevFormSheet'), 'DevFormSheet') },
    '/dev/sheets/long': { component: late(() => import('./Sheets/DevLongSheet'), 'DevLongSheet') },
    '/dev/sheets/stories': { component: late(() => import('./Sheets/DevStories'), 'DevStories') },
  },
};
