import type * as nodeCrypto from 'node:crypto';
import type { Box } from './layout';
import type { Network } from './network';

export const platforms = ['android', 'ios'] as const;
export type Platform = (typeof platforms)[number];

/** What outlives a restart of the app. */
export interface Disk {
  storage: Map<string, string>;
  keychain: Map<string, string>;
}

/** All that the native halves get from Node. */
export interface Host {
  platform: Platform;
  appVersion: string;
  /** The system starts the app in the background of a locked phone. */
  startsLocked: boolean;
  disk: Disk;
  network: Network;
  crypto: Pick<typeof nodeCrypto, 'pbkdf2Sync' | 'randomFillSync' | 'randomUUID' | 'scryptSync'>;
  encodeUtf8(text: string): ArrayLike<number>;
  atob(text: string): string;
  btoa(text: string): string;
  now(): number;
  /** Runs the task in a later task of the event loop. */
  post(task: () => void): void;
  after(milliseconds: number, task: () => void): void;
  /** Wraps a way into the app: what it throws is a fault, and a closed app hears nothing. */
  guarded<Args extends unknown[]>(task: (...args: Args) => void): (...args: Args) => void;
  /** Ends the story. */
  fault(error: unknown): void;
  warn(text: string): void;
  affectsLayout(property: string): boolean;
  layOut(root: Box, width: number, height: number): void;
}
