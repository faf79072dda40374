import { reloadAppAsync } from 'expo';

/** Starts the app's scripts anew, as if the app had been opened again. */
export type RestartApp = () => Promise<void>;

export const restartApp: RestartApp = () => reloadAppAsync();
