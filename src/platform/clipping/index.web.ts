import type { UnscrollableStyle } from './types';

// React Native's types don't know these CSS properties.
export const unscrollable = { overflowX: 'clip', overflowY: 'clip' } as UnscrollableStyle;
