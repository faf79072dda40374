import { host } from './host';

// The ways in which an error leaves the app without being thrown at its caller. Each ends the story.

Error.stackTraceLimit = 30;

const WARNING = 2;
const ERROR = 3;

interface ErrorUtils {
  reportError(error: unknown): void;
  reportFatalError(error: unknown): void;
}

/** The app's own global handler keeps errors from the native side, so they are taken before they reach it. */
let errorUtils: ErrorUtils | undefined;
Object.defineProperty(globalThis, 'ErrorUtils', {
  get: () => errorUtils,
  set(value: ErrorUtils) {
    errorUtils = Object.assign(value, { reportError: host.fault, reportFatalError: host.fault });
  },
});

Object.assign(globalThis, {
  nativeLoggingHook(text: string, level: number) {
    // The error's stack leads to the caller.
    if (level === ERROR) host.fault(new Error(`console.error: ${text}`));
    if (level === WARNING) host.warn(text);
  },
  RN$handleException(error: unknown) {
    host.fault(error);
    return true;
  },
});
