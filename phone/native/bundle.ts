import { host } from './host';
import { type Name, shows } from './screen';
import { commitListeners, ROOT_TAG } from './views';

// What is played with the bundle's modules. Metro's prelude sets `__d`, which defines a module, and `__r`, which runs it.

type Factory = (...args: unknown[]) => void;
type Define = (factory: Factory, id: number, dependencies: number[]) => void;

interface BundleGlobals {
  __r(id: number): unknown;
  RN$AppRegistry: { runApplication(name: string, parameters: object): void };
  RN$stopSurface(rootTag: number): void;
}

const bundle = globalThis as unknown as BundleGlobals;

const ranFactories: Factory[] = [];

let define: Define | undefined;
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set(original: Define) {
    define = (factory, id, dependencies) => {
      const run: Factory = (...args) => {
        ranFactories.push(factory);
        factory(...args);
      };
      original(run, id, dependencies);
    };
  },
});

export const showApp = () =>
  bundle.RN$AppRegistry.runApplication('main', { rootTag: ROOT_TAG, initialProps: {}, fabric: true });

export const endApp = () => bundle.RN$stopSurface(ROOT_TAG);

export function runModules(ids: number[]) {
  for (const id of ids) bundle.__r(id);
}

/** Resolves when the view first shows, with the bytes of the modules that have run by then. */
export const weighScriptBefore = (name: Name) =>
  new Promise<number>((resolve) => {
    function check() {
      if (!shows(name)) return;
      commitListeners.delete(check);
      resolve(ranFactories.reduce((sum, factory) => sum + host.encodeUtf8(String(factory)).length, 0));
    }
    commitListeners.add(check);
    check();
  });
