import { createContext, useContext } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** "sheet" for everything drawn inside a bottom sheet, the empty text elsewhere. */
export const ModalBehaviorContext = createContext('');

export function useModalBehavior(): string {
  return useContext(ModalBehaviorContext);
}

/** What the parts of one sheet tell each other. */
export interface SheetMeasurements {
  contentHeight: SharedValue<number>;
  headerHeight: SharedValue<number>;
  footerHeight: SharedValue<number>;
  measureContent(event: LayoutChangeEvent): void;
  measureFooter(event: LayoutChangeEvent): void;
  scrollHandler(event: { nativeEvent: NativeScrollEvent }): void;
  scrollY: SharedValue<number>;
}

/** What the app's sheet host offers the sheet that is drawn in it. */
export interface SheetInternal extends SheetMeasurements {
  /** False while the sheet waits for the one that it replaces to leave. */
  isPresented: boolean;
  /** The sheet component hands over what closes it with its animation. */
  delegateMethods(methods: { close(): void }): void;
  /** Called by the sheet component once it has closed. */
  removeFromStack(): void;
  /** Asks the sheet to close. */
  close(): void;
}

export const SheetInternalContext = createContext<SheetInternal | null>(null);

export function useSheetInternal(): SheetInternal {
  const sheet = useContext(SheetInternalContext);
  if (!sheet) {
    throw new Error('No SheetProvier');
  }
  return sheet;
}

/** Closes the enclosing sheet; absent outside one. */
export function useCloseModal(): (() => void) | undefined {
  return useContext(SheetInternalContext)?.close;
}
