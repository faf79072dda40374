import type { Prefetch } from './types';

/** A phone has every script in its bundle: what takes time is running the module. */
export const prefetch: Prefetch = (importModule) => importModule();
