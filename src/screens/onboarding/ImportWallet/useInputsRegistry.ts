import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { isAndroid } from '@/utils/appearance/scaling';
import type { InputItemRef } from './InputItem';

function createInputsRegistry() {
  const refs = new Map<number, InputItemRef | null>();
  const positions = new Map<number, number>();
  const contentWidths = new Map<number, number>();
  let headerHeight = 0;

  return {
    refs,
    setRef: (index: number) => (input: InputItemRef | null) => {
      refs.set(index, input);
    },
    getRef: (index: number) => refs.get(index),

    /** Of what stands above the inputs. Kept apart, as a browser reports no layout for a view that only moves. */
    setHeaderHeight({ nativeEvent }: LayoutChangeEvent) {
      headerHeight = nativeEvent.layout.height;
    },
    setPosition: (index: number) => (event: LayoutChangeEvent) => {
      positions.set(index, event.nativeEvent.layout.y);
    },
    getPosition: (index: number) => headerHeight + (positions.get(index) ?? 0),

    setContentWidth(index: number, onChange: (width: number) => void) {
      if (isAndroid) return undefined;
      return ({ width }: { width: number }) => {
        contentWidths.set(index, width);
        onChange(width);
      };
    },
    getContentWidth: (index: number) => contentWidths.get(index) ?? 0,
  };
}

/** The word inputs' handles and measures, by index. */
export const useInputsRegistry = () => useState(createInputsRegistry)[0];
