/*
 * Puts the handler before the one already installed, which is still called in development, after
 * it.
 */
import type { OnUncaughtError } from './types';

export const onUncaughtError: OnUncaughtError = (handler) => {
  const showRedBox = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal = false) => {
    handler(error, isFatal);
    if (__DEV__) showRedBox(error, isFatal);
  });
};
