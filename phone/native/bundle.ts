import { ROOT_TAG } from './views';

// What is played with the bundle's modules. Metro's prelude sets `__d`, which defines a module, and `__r`, which runs it.

type Factory = (...args: unknown[]) => void;
type Define = (factory: Factory, id: number, dependencies: number[]) => void;

interface BundleGlobals {
  __r(id: number): unknown;
  RN$AppRegistry: { runApplication(name: string, parameters: object): void };
}

const bundle = globalThis as unknown as BundleGlobals;

/** The sizes of the modules that have run, in characters of the minified script. */
export const ranModules = new Map<number, number>();

let define: Define | undefined;
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set(original: Define) {
    define = (factory, id, dependencies) => {
      const run: Factory = (...args) => {
        ranModules.set(id, factory.toString().length);
        factory(...args);
      };
      original(run, id, dependencies);
    };
  },
});

export function runModules(ids: number[]) {
  for (const id of ids) bundle.__r(id);
}

export const showApp = () =>
  bundle.RN$AppRegistry.runApplication('main', { rootTag: ROOT_TAG, initialProps: {}, fabric: true });
