import { host } from './host';
import { createRegistry } from './runtime';

// The classes that Expo's native core provides.

type Listener = (event: unknown) => void;

class EventEmitter {
  // Not private: a played module is reached through a proxy.
  listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    return { remove: () => void listeners.delete(listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.listeners.get(name)?.delete(listener);
  }
  removeAllListeners(name: string) {
    this.listeners.delete(name);
  }
  emit(name: string, event: unknown) {
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(event);
  }
}

class NativeModule extends EventEmitter {}

export class SharedObject extends EventEmitter {
  release() {}
}

class SharedRef extends SharedObject {}

const played: Record<string, object> = {};
const absent = /^(EXDevLauncher|ExpoGo|ExpoObserve|ExpoUpdates|NativeModulesProxy|WalletStore)$/;
const modules = createRegistry((name) => Object.assign(new NativeModule(), played[name]), absent);

Object.assign(globalThis, {
  expo: {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules,
    uuidv4: host.crypto.randomUUID,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    // A story starts the app anew by itself.
    reloadAppAsync: async () => {},
  },
});

/** Plays native modules that are built with Expo's module API, by their names. */
export const playExpoModules = (modules: Record<string, object>) => void Object.assign(played, modules);

/** Sends an event from a played Expo module to the app. */
export const emitExpoEvent = (module: string, name: string, event: unknown) =>
  host.post(() => (Reflect.get(modules, module) as EventEmitter).emit(name, event));
