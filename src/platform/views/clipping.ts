import type { ViewStyle } from 'react-native';

/** For a view that hides its overflow: it stays unscrolled, also when something cut off is given the focus. */
export type UnscrollableStyle = ViewStyle;

/** On a phone only scroll views scroll. */
export const unscrollable: UnscrollableStyle = {};
