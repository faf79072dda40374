/*
 * Passes the page's uncaught errors on as fatal, and unhandled promise rejections as not fatal.
 */
import type { OnUncaughtError } from './uncaught-errors';

export const onUncaughtError: OnUncaughtError = (handler) => {
  // Some error events carry no error object, only a message.
  window.addEventListener('error', ({ error, message }) => handler(error ?? message, true));
  window.addEventListener('unhandledrejection', ({ reason }) => handler(reason, false));
};
