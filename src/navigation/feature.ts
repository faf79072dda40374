import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { IconNames } from '@verdane/uikit';
import type { ComponentType } from 'react';
import type { RouteName, RouteProps } from '@/utils/routes';
import type { LinkHandler } from './links';

/** What a feature adds to the app. `src/app/features.ts` joins these lists. */
export interface Feature {
  /** By the stack that holds them. A screen may be listed in several. */
  screens?: { [Stack in RouteName]?: { [Name in RouteName]?: ScreenEntry<RouteProps<Name>> } };
  tabs?: { [Name in RouteName]?: TabEntry<RouteProps<Name>> };
  /** Screens that open above the main stack. */
  pages?: { [Name in RouteName]?: PageEntry<RouteProps<Name>> };
  sheets?: { [Name in RouteName]?: SheetEntry<RouteProps<Name>> };
  /** By path pattern: "/pool/:address", "/ton-connect/*". */
  links?: Record<string, LinkHandler>;
  /** Hooks that run in the background, by the navigator that they live and end with. */
  tasks?: { [Navigator in RouteName]?: BackgroundTask[] };
}

export type BackgroundTask = () => void;

/** A route shows a component, or is a navigator itself. */
export type Content<Props> = { component: ComponentType<Props> } | { stack: StackContent };

export interface StackContent {
  /** A function decides when the stack opens. */
  initialRouteName: RouteName | (() => RouteName);
}

export type ScreenEntry<Props> = Content<Props> & {
  options?: Pick<NativeStackNavigationOptions, 'gestureEnabled' | 'animation'>;
};

export type TabEntry<Props> = Content<Props> & {
  getLabel(): string;
  icon: IconNames;
  /** Without it the tab is always there. */
  useIsShown?(): boolean;
  /** Whether the icon has a red dot. */
  useHasBadge?(): boolean;
  onPress?(): void;
  onLongPress?(): void;
};

export interface PageEntry<Props> {
  component: ComponentType<Props>;
  /** A page is a card unless `presentation` says otherwise. */
  options?: {
    presentation?: 'fullScreenModal' | 'transparentModal';
    animation?: 'fade';
    gestureEnabled?: boolean;
  };
}

export interface SheetEntry<Props> {
  component: ComponentType<Props>;
}
