interface SheetParts {
  /** What the window leaves to the sheet. */
  available: number;
  headerHeight: number;
  contentHeight: number;
  footerHeight: number;
}

/**
 * The height of a sheet's scroll view and the space below its content. The view starts below the header, so
 * the end of a long content would lie under the window's edge by the header's height.
 */
export function fitScrollView({ available, headerHeight, contentHeight, footerHeight }: SheetParts) {
  'worklet';
  const room = available - footerHeight;
  return {
    height: Math.min(contentHeight, room),
    spacing: contentHeight >= room - headerHeight ? headerHeight : 0,
  };
}

/**
 * A sheet rises with the keyboard until it reaches the top (`lift`). What the keyboard still covers of it
 * (`overlap`), its footer rises further and its content loses (`contentRoom`).
 */
export function avoidKeyboard(parts: SheetParts, keyboardHeight: number) {
  'worklet';
  const room = parts.available - parts.headerHeight - parts.footerHeight;
  const lift = Math.min(keyboardHeight, Math.max(0, room - parts.contentHeight));
  return { lift, overlap: keyboardHeight - lift, contentRoom: Math.max(0, room - keyboardHeight) };
}

interface SheetPosition {
  containerHeight: number;
  /** Distance of the sheet's top from its container's. */
  position: number;
  /** Below 0 while the sheet is on its way in or out. */
  index: number;
  /** Height of the sheet when it is open. */
  sheetHeight: number;
  footerHeight: number;
}

const OUT_OF_SIGHT = -999;

/** How far a footer is moved down from the sheet's top to stand on the lower edge of what is seen of the sheet. */
export function placeFooter(sheet: SheetPosition) {
  'worklet';
  const visible = Math.max(0, sheet.containerHeight - sheet.position);
  const base = visible - sheet.footerHeight;
  // Going down, the footer leaves with the sheet instead of staying at the window's edge.
  const offset = sheet.index < 0 ? Math.max(sheet.sheetHeight - sheet.footerHeight, base) : base;
  return offset > 0 ? offset : OUT_OF_SIGHT;
}
