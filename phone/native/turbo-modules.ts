import { createRegistry } from './runtime';

const played: Record<string, object> = {};

/** React Native and Expo take other ways when these exist. */
const absent = /^(Expo|EXDevLauncher|NativeUnimoduleProxy|BlobModule|NativePerformanceCxx|UIManager)/;

Object.assign(globalThis, { nativeModuleProxy: createRegistry((name) => played[name] ?? {}, absent) });

/** Plays native modules of React Native itself and of the community's packages, by their names. */
export const playTurboModules = (modules: Record<string, object>) => void Object.assign(played, modules);

/** For modules that only hold constants. */
export const constants = (values: object) => ({ getConstants: () => values });

/** Sends what a native module tells the app: a link that came in, a message of a websocket… */
export function emitDeviceEvent(name: string, event: object) {
  const emitter: { emit(name: string, event: object): void } = Reflect.get(
    globalThis,
    '__rctDeviceEventEmitter',
  );
  emitter.emit(name, event);
}
