import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { type ComponentType, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { TextInput as GestureTextInput } from 'react-native-gesture-handler';
import { isIOS } from '@/utils/scaling';
import { useMergeRefs } from '../../../utils/mergeRefs';
import type { ModalInputProps } from '../types';

// Both packages type what a ref gets as a component; it is the platform's text field.
const FieldOfSheet = BottomSheetTextInput as ComponentType<ModalInputProps>;
const Field = GestureTextInput as ComponentType<ModalInputProps>;

/** A keyboard that comes up while the sheet does would stop it halfway. */
const FOCUS_DELAY = 500;

function DelayedFocusInput({ ref, autoFocus, ...props }: ModalInputProps) {
  const input = useRef<TextInput>(null);
  const inputRef = useMergeRefs(input, ref);
  const shouldFocus = useRef(autoFocus);

  useEffect(() => {
    if (shouldFocus.current) {
      const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
      return () => clearTimeout(timer);
    }
  }, []);

  return <Field {...props} ref={inputRef} />;
}

/** On iOS the sheet itself moves for the keyboard of a field that it knows. */
export const SheetModalInput = isIOS ? FieldOfSheet : DelayedFocusInput;
