import { host } from './host';

// What React Native's runtime puts into the engine, and what the played native halves share.

const FRAME_MS = 16;

export const noop = () => {};

const callableModules = new Map<string, () => Record<string, (event: object) => void>>();

/** Calls one of the script's modules, as native code does that can't wait for a view's events. */
export const callModule = (name: string, method: string, event: object) =>
  callableModules.get(name)?.()[method]?.(event);

const timers = new Set<number>();
let lastTimer = 0;

type Task = (...args: unknown[]) => void;

function startTimer(task: Task, delay: unknown, args: unknown[], repeats: boolean): number {
  const id = ++lastTimer;
  const wait = () => host.after(Number(delay) || 0, fire);
  function fire() {
    if (!timers.has(id)) return;
    if (repeats) wait();
    else timers.delete(id);
    task(...args);
  }
  timers.add(id);
  wait();
  return id;
}

const stopTimer = (id: number) => void timers.delete(id);

export const nextFrame = (task: (now: number) => void) =>
  startTimer(() => task(host.now()), FRAME_MS, [], false);

Object.assign(globalThis, {
  setTimeout: (task: Task, delay: unknown, ...args: unknown[]) => startTimer(task, delay, args, false),
  setInterval: (task: Task, delay: unknown, ...args: unknown[]) => startTimer(task, delay, args, true),
  requestAnimationFrame: nextFrame,
  clearTimeout: stopTimer,
  clearInterval: stopTimer,
  cancelAnimationFrame: stopTimer,
  nativePerformanceNow: host.now,
  RN$Bridgeless: true,
  RN$registerCallableModule: callableModules.set.bind(callableModules),
});

/** An asynchronous native call: it answers in a later task, never in a microtask. */
export const later = <Answer>(answer: () => Answer) => new Promise<void>(host.post).then(answer);

/** A module whose unplayed methods do nothing, so that only what a story depends on has to be written. */
export const lenient = (played: object): object =>
  new Proxy(played, {
    get(target, key) {
      const isMethodName = typeof key === 'string' && /^[a-z]/.test(key) && !['then', 'toJSON'].includes(key);
      if (key in target || !isMethodName) return Reflect.get(target, key);
      if (key === 'getConstants') return () => ({});
      return key.endsWith('Async') ? () => later(noop) : noop;
    },
  });

/** Has a module of every name, made when it is first asked for, but for those that a release lacks. */
export function createRegistry(make: (name: string) => object, absent: RegExp): object {
  const modules = new Map<string, object>();
  return new Proxy(
    {},
    {
      get(_, name) {
        if (typeof name !== 'string' || !/^[A-Z]/.test(name) || absent.test(name)) return undefined;
        if (!modules.has(name)) modules.set(name, lenient(make(name)));
        return modules.get(name);
      },
    },
  );
}
