/** Installs the handler of errors that nothing caught, for the life of the process. */
export type OnUncaughtError = (handler: (error: unknown, isFatal: boolean) => void) => void;

export const onUncaughtError: OnUncaughtError = (handler) => {
  const showRedBox = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal = false) => {
    handler(error, isFatal);
    if (__DEV__) showRedBox(error, isFatal);
  });
};
