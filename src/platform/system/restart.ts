import { reloadAppAsync } from 'expo';
import { forgetLaunchLink } from './links/launch-link';

/** Starts the app's scripts anew, as if the user had opened the app again by hand. */
export type RestartApp = () => Promise<void>;

export const restartApp: RestartApp = async () => {
  await forgetLaunchLink().catch(() => {});
  await reloadAppAsync();
};
