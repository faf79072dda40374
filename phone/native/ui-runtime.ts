import { host } from './host';
import { nextFrame } from './runtime';

// The runtime in which worklets run. On a phone it is a second engine; here it is a second global object.

const UI_RUNTIME_KIND = 2;

/** What the bundle installs in it, by which values are rebuilt there. */
interface Unpackers {
  __valueUnpacker(value: unknown, kind: string): unknown;
  __synchronizableUnpacker(handle: object): unknown;
  __remoteFunctionUnpacker(name: string): object;
  __shareableHostUnpacker(initial: unknown, decorate: unknown): unknown;
  __shareableGuestUnpacker(runtimeId: number, handle: object, decorate: unknown): unknown;
  __callMicrotasks?(): void;
}

export type Runtime = Unpackers & Record<string, unknown>;

// The bundle hasn't run yet, so the globals are still the engine's own.
const builtIns = Object.getOwnPropertyNames(globalThis).filter((name) =>
  /^[A-Z]|^(parse|is|encode|decode)/.test(name),
);

/** The unpackers come with the bundle. */
export const ui = Object.fromEntries(
  builtIns.map((name) => [name, Reflect.get(globalThis, name)]),
) as Runtime;

/** Has every name, so that a worklet never reaches the app's globals. */
const scope = new Proxy(ui, { has: () => true });

type AnyFunction = (...args: unknown[]) => unknown;

/** Rebuilds a worklet from its text, as a phone does: what isn't in its closure is gone. */
export const evaluate = (code: string): AnyFunction =>
  new Function('scope', `with (scope) return ${code}`)(scope);

Object.assign(ui, {
  global: ui,
  globalThis: ui,
  __RUNTIME_KIND: UI_RUNTIME_KIND,
  __RUNTIME_NAME: 'UI',
  __nativeRequestAnimationFrame: nextFrame,
  _WORKLET: true,
  _toString: String,
  performance: { now: host.now },
  evalWithSourceUrl: evaluate,
});

export function runOnUi(job: () => void) {
  job();
  ui.__callMicrotasks?.();
}
