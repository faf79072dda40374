import { host } from '../host';
import { later } from '../runtime';
import { emitDeviceEvent, playTurboModules } from '../turbo-modules';

/** What the app has had the system open. */
export const opened: string[] = [];

const module = {
  getInitialURL: () => later(() => null),
  openURL: (url: string) => later(() => void opened.push(url)),
};

playTurboModules({ IntentAndroid: module, LinkingManager: module });

/** A link comes in from outside. */
export const openInApp = (url: string) => host.post(() => emitDeviceEvent('url', { url }));
