import type { SubscribeToKeys } from './types';

/** React Native tells of keys only in text fields. */
export const subscribeToKeys: SubscribeToKeys = () => () => {};
