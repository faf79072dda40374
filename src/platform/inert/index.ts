/*
 * Props that hide a view from screen readers and from touches.
 */
import type { InertProps } from './types';

export const inert: InertProps = { 'aria-hidden': true, pointerEvents: 'none' };
