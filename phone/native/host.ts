import type { Host } from '../host/types';

/** `host/launch.ts` compiles these files as a function with this parameter. */
declare const hostOfPhone: Host;

export const host = hostOfPhone;
