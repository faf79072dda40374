import type { Sheet } from './types';

export interface SheetItem extends Sheet {
  id: number;
  /** False while the sheet waits for the one that it replaces to leave. */
  isPresented: boolean;
}

let lastId = 0;

/** Puts a sheet in the place of the present one. Of several that wait for that, the newest gets it. */
export function replaceSheet(sheets: readonly SheetItem[], { path, component, params }: Sheet): SheetItem[] {
  const presented = sheets.filter((item) => item.isPresented);
  lastId += 1;
  return [...presented, { path, component, params, id: lastId, isPresented: presented.length === 0 }];
}

/** The sheet that waited for the removed one is presented. */
export function removeSheet(sheets: readonly SheetItem[], id: number): SheetItem[] {
  return sheets.filter((item) => item.id !== id).map((item) => ({ ...item, isPresented: true }));
}
