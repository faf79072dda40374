import { lenient } from './runtime';
import { playTurboModules } from './turbo-modules';

const played: Record<string, object> = {};

/** Plays native halves that packages reach through Nitro, by their names. */
export const playHybridObjects = (objects: Record<string, object>) => void Object.assign(played, objects);

playTurboModules({
  NitroModules: {
    install() {
      const createHybridObject = (name: string) => lenient(played[name] ?? {});
      Object.assign(globalThis, { NitroModulesProxy: { createHybridObject } });
    },
  },
});
