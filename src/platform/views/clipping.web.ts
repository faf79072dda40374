import type { UnscrollableStyle } from './clipping';

// React Native's types don't know these CSS properties.
export const unscrollable = { overflowX: 'clip', overflowY: 'clip' } as UnscrollableStyle;
