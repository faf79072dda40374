import hermes from './hermes.json';
import { host } from './host';

// Cuts the context's engine down to what Hermes has: see ../hermes.md. It runs before all else.

type Members = Record<string, string>;

class TextEncoder {
  encode(text = '') {
    return new Uint8Array(host.encodeUtf8(text));
  }
}

/** By these React Native knows that it needn't bring a Promise of its own. */
const HermesInternal = {
  hasPromise: () => true,
  useEngineQueue: () => true,
  enablePromiseRejectionTracker() {},
};

/** The real one's `species` can't be deleted, and a class that defines it would work here but on no phone. */
function replaceSymbol() {
  const original = Symbol;
  const replacement = (description?: string) => original(description);
  for (const key of Reflect.ownKeys(original)) {
    Object.defineProperty(replacement, key, { value: Reflect.get(original, key), configurable: true });
  }
  Object.assign(original.prototype, { constructor: replacement });
  Object.assign(globalThis, { Symbol: replacement });
}

/** Objects that have no global name. */
const unnamed = new Map<string, object>([
  ['globalThis', globalThis],
  ['TypedArray', Object.getPrototypeOf(Uint8Array)],
  ['IteratorPrototype', Object.getPrototypeOf(Object.getPrototypeOf([].values()))],
]);

/** "Intl.Collator.prototype" names that object. */
function find(path: string): object {
  const [first, ...rest] = path.split('.');
  return rest.reduce<object>(
    (object, name) => Reflect.get(object, name),
    unnamed.get(first) ?? Reflect.get(globalThis, first),
  );
}

const nameOf = (key: string | symbol) =>
  typeof key === 'symbol' ? String(key.description).replace('Symbol.', '@@') : key;

const isOfEveryFunction = (object: object, key: string | symbol) =>
  typeof object === 'function' && ['name', 'length', 'prototype'].includes(String(key));

/** By a list of what stays, so that whatever a newer Node.js brings goes too. */
function removeWhatHermesLacks() {
  const lists: Members[] = [hermes.measured, hermes.documented, hermes.keptForNode];
  if (host.platform === 'android') lists.push(hermes.documentedForAndroid);
  const owners = [...new Set(lists.flatMap((list) => Object.keys(list)))].map((path) => ({
    object: find(path),
    kept: new Set(lists.flatMap((list) => list[path]?.split(' ') ?? [])),
  }));
  for (const { object, kept } of owners) {
    for (const key of Reflect.ownKeys(object)) {
      if (!kept.has(nameOf(key)) && !isOfEveryFunction(object, key)) Reflect.deleteProperty(object, key);
    }
  }
}

Object.assign(globalThis, { atob: host.atob, btoa: host.btoa, TextEncoder, HermesInternal });
replaceSymbol();
removeWhatHermesLacks();
