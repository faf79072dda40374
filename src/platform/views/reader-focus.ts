import { AccessibilityInfo, type View } from 'react-native';

/** Takes a screen reader to a view that has just opened. A field inside it that has the focus keeps it. */
export type FocusReader = (view: View) => void;

export const focusReader: FocusReader = (view) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
