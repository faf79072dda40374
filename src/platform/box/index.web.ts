import type { ReactElement } from 'react';
// @ts-expect-error: the browser's half of React Native has it, the phone's types don't.
import { StyleSheet, unstable_createElement, type ViewStyle } from 'react-native';
import type { BoxProps } from './types';

/** A phone's view is cheap. The browser's keeps nine hooks for touches and measuring, used or not. */
export function Box({ style, children }: BoxProps): ReactElement {
  return unstable_createElement('div', { style: [styles.defaults$raw, style], children });
}

const styles = StyleSheet.create({
  // "$raw" ranks these below every other style, shorthands such as `flex` included.
  defaults$raw: {
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minWidth: 0,
    minHeight: 0,
    boxSizing: 'border-box',
    border: '0 solid',
    position: 'relative',
    zIndex: 0,
  } as ViewStyle,
});
