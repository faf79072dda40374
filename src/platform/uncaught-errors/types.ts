/** Installs the handler of errors that nothing caught, for the life of the process. */
export type OnUncaughtError = (handler: (error: unknown, isFatal: boolean) => void) => void;
