import { host } from './host';
import { lenient } from './runtime';
import { playTurboModules } from './turbo-modules';
import { evaluate, type Runtime, runOnUi, ui } from './ui-runtime';

// Worklets' native half: it carries values between the app's runtime and the UI runtime.
// A serializable is a handle for a recipe: a function that builds the value in the runtime that it is given.

type Handle = object;
type Recipe = (runtime: Runtime) => unknown;
type Callable = (...args: unknown[]) => unknown;

const app = globalThis as unknown as Runtime;
const recipes = new WeakMap<Handle, Recipe>();

function serializable(recipe: Recipe): Handle {
  const handle = { __serializableRef: true };
  recipes.set(handle, recipe);
  return handle;
}

/** The value itself, as the caller's runtime knows it: only the app's code can tell its type. */
export function unpack<Value = unknown>(handle: Handle | undefined, runtime: Runtime): Value {
  const recipe = handle && recipes.get(handle);
  if (handle && !recipe) throw new Error('No value was stored under this handle');
  return recipe?.(runtime) as Value;
}

const asItIs = (value: unknown) => serializable(() => value);

/** The UI runtime builds such a value once and keeps it. */
function retained(recipe: Recipe): Recipe {
  let kept: unknown;
  return (runtime) => {
    if (runtime !== ui) return recipe(runtime);
    kept ??= recipe(ui);
    return kept;
  };
}

const copied = (recipe: Recipe, isRetained = false) => serializable(isRetained ? retained(recipe) : recipe);

const arrayOf = (items: Handle[]) => (runtime: Runtime) => items.map((item) => unpack(item, runtime));

const objectOf = (fields: Record<string, Handle>) => (runtime: Runtime) =>
  Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, unpack(field, runtime)]));

const rebuilt = (kind: string) => (fields: Record<string, Handle>) =>
  copied((runtime) => runtime.__valueUnpacker(objectOf(fields)(runtime), kind), true);

/** In the UI runtime it throws when it is called; it can only be scheduled back to the app. */
function remoteFunction(original: Callable): Handle {
  return serializable(function recipe(runtime) {
    if (runtime === app) return original;
    const remote = ui.__remoteFunctionUnpacker(original.name);
    recipes.set(remote, recipe);
    return remote;
  });
}

const serializers = {
  BigInt: asItIs,
  Boolean: asItIs,
  HostObject: asItIs,
  Null: () => asItIs(null),
  Number: asItIs,
  String: asItIs,
  Undefined: () => asItIs(undefined),
  Array: (items: Handle[], isRetained: boolean) => copied(arrayOf(items), isRetained),
  Object: (fields: Record<string, Handle>, isRetained: boolean) => copied(objectOf(fields), isRetained),
  TurboModuleLike: (fields: Record<string, Handle>) => copied(objectOf(fields)),
  Set: (items: Handle[]) => copied((runtime) => new Set(arrayOf(items)(runtime))),
  Map: (keys: Handle[], values: Handle[]) =>
    copied(
      (runtime) => new Map(keys.map((key, index) => [unpack(key, runtime), unpack(values[index], runtime)])),
    ),
  RegExp: (pattern: string, flags: string) => copied(() => new RegExp(pattern, flags)),
  Error: (name: string, message: string, stack: string) =>
    copied(() => Object.assign(new Error(message), { name, stack })),
  Worklet: rebuilt('Worklet'),
  Initializer: rebuilt('Handle'),
  NonWorkletFunction: remoteFunction,
};

/** A value that lives in the UI runtime; the app gets a stand-in that asks for it. */
function createShareable(
  runtimeId: number,
  initial: Handle,
  isEager: boolean,
  decorateHost?: Handle,
  decorateGuest?: Handle,
): Handle {
  const recipe = retained((runtime) =>
    runtime === ui
      ? ui.__shareableHostUnpacker(unpack(initial, ui), unpack(decorateHost, ui))
      : app.__shareableGuestUnpacker(runtimeId, serializable(recipe), unpack(decorateGuest, app)),
  );
  if (isEager) recipe(ui);
  return serializable(recipe);
}

/** What both runtimes read and write. */
interface Cell {
  value: Handle;
}

const cells = new WeakMap<Handle, Cell>();

function synchronizable(cell: Cell): Handle {
  const handle = serializable((runtime) => runtime.__synchronizableUnpacker(synchronizable(cell)));
  cells.set(handle, cell);
  return handle;
}

const runOnUiSync = (worklet: Handle) => unpack(unpack<() => Handle>(worklet, ui)(), app);

let unpackers: string[] = [];

function createProxyFor(runtime: Runtime) {
  const read = (handle: Handle) => unpack(cells.get(handle)?.value, runtime);
  return lenient({
    ...Object.fromEntries(
      Object.entries(serializers).map(([kind, serialize]) => [`createSerializable${kind}`, serialize]),
    ),
    /** How the UI runtime hands over an object. */
    createSerializableLEGACY: (fields: Record<string, Handle>) => copied(objectOf(fields)),
    /** They come in threes: the code, its place and its source map. */
    loadUnpackers(...parts: string[]) {
      unpackers = parts.filter((_, index) => index % 3 === 0);
    },
    createShareable,
    createSynchronizable: (value: Handle) => synchronizable({ value }),
    synchronizableGetBlocking: read,
    synchronizableGetDirty: read,
    synchronizableSetBlocking: (handle: Handle, value: Handle) =>
      void Object.assign(cells.get(handle) ?? {}, { value }),
    runOnUISync: runOnUiSync,
    runOnRuntimeSyncWithId: (_id: number, worklet: Handle) => runOnUiSync(worklet),
    scheduleOnUI: (jobs: Handle) =>
      host.post(() =>
        runOnUi(() => {
          for (const job of unpack<Callable[]>(jobs, ui)) job();
        }),
      ),
    scheduleOnRuntimeWithId: (_id: number, worklet: Handle) =>
      host.post(() => runOnUi(unpack<() => void>(worklet, ui))),
    scheduleOnRN: (task: Handle, args?: Handle) =>
      host.post(() => void unpack<Callable>(task, app)(...(unpack<unknown[] | undefined>(args, app) ?? []))),
    handlePromise: (settle: Handle, value: Handle) =>
      host.post(() => void unpack<Callable>(settle, app)(unpack(value, app))),
    reportFatalErrorOnJS: (message: string) => host.fault(`In a worklet: ${message}`),
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  });
}

Object.assign(
  ui,
  Object.fromEntries(
    Object.entries(serializers).map(([kind, serialize]) => [`_createSerializable${kind}`, serialize]),
  ),
  {
    _createSerializableSynchronizable: (handle: Handle) => handle,
    __workletsModuleProxy: createProxyFor(ui),
  },
);

playTurboModules({
  WorkletsModule: {
    installTurboModule() {
      Object.assign(globalThis, { __workletsModuleProxy: createProxyFor(app) });
      return true;
    },
    start() {
      for (const code of unpackers) evaluate(`(${code})`).call({ __closure: {} });
      return true;
    },
  },
});
