import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The measured width of a header's right slot, which the title keeps clear of. */
export function useWidth() {
  const [width, setWidth] = useState(0);
  return [width, ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)] as const;
}
