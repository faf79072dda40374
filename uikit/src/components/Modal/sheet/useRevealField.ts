import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { createContext, type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';
import { useSheetInternal } from '../../../ports/sheet';
import type { TextInputRef } from '../../Input/TextInput';

/** Room for the field's frame. */
const MARGIN = 28;

/** Where a sheet's text field tells the scroll view around it that it is in use. */
export const FocusedFieldContext = createContext<RefObject<TextInputRef | null> | null>(null);

/** Keeps the field in use in sight while the keyboard shortens a sheet's scroll view. */
export function useRevealField() {
  const { scrollY } = useSheetInternal();
  const field = useRef<TextInputRef>(null);
  const content = useRef<View>(null);
  const scrollView = useRef<BottomSheetScrollViewMethods>(null);

  const reveal = (event: LayoutChangeEvent) => {
    const visibleHeight = event.nativeEvent.layout.height;
    if (!content.current) return;
    field.current?.measureLayout(content.current, (_left, top, _width, height) => {
      const y = top + height + MARGIN - visibleHeight;
      if (y > scrollY.value) scrollView.current?.scrollTo({ y, animated: false });
    });
  };

  return { field, content, scrollView, reveal };
}
