import type { ComponentType } from 'react';

export const SheetActions = {
  /** Opens the sheet above everything. */
  ADD: 'ADD',
  /** Opens the sheet in the place of the showing one, once that has closed. */
  REPLACE: 'REPLACE',
} as const;
export type SheetActions = (typeof SheetActions)[keyof typeof SheetActions];

/** The route in whose entries all bottom sheets live. */
export const SheetsRouteName = 'SheetsProvider';

export interface SheetRoute {
  path: string;
  // biome-ignore lint/suspicious/noExplicitAny: every sheet has parameters of its own; the opener vouches for them.
  component: ComponentType<any>;
}

export interface Sheet extends SheetRoute {
  /** Handed to the component as its properties. */
  params?: object;
}

export interface SheetRouteParams extends Sheet {
  $$action: SheetActions;
}
