import type { ViewProps } from 'react-native';

/** Props of a view that is out of sight: its content takes no focus and no touch, and screen readers skip it. */
export type InertProps = ViewProps;

export const inert: InertProps = { 'aria-hidden': true, pointerEvents: 'none' };
