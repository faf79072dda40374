import type { InertProps } from './inert';

// React Native's types don't know the `inert` attribute.
export const inert = { inert: true, 'aria-hidden': true } as InertProps;
