import { endApp, showApp } from '../bundle';
import { host } from '../host';
import { later } from '../runtime';
import { emitDeviceEvent, playTurboModules } from '../turbo-modules';

/** What the app has had the system open. */
export const opened: string[] = [];

/** An iPhone's launch link is that of the launch, also where a push has launched the app. */
let isRunning = host.startsLocked && host.platform === 'ios';
let launchUrl: string | null = null;

const module = {
  getInitialURL() {
    isRunning = true;
    return later(() => launchUrl);
  },
  canOpenURL: () => later(() => true),
  openURL: (url: string) => later(() => void opened.push(url)),
};

playTurboModules({ IntentAndroid: module, LinkingManager: module });

/** A link comes in from outside. Until the app has asked for the link that launched it, that is this one. */
export function openInApp(url: string): void {
  if (isRunning) host.post(() => emitDeviceEvent('url', { url }));
  else launchUrl = url;
}

/** Android ends the app's screen when Back leaves it, and makes a new one for the next link. The script runs on. */
export function leaveAndOpen(url: string): void {
  launchUrl = url;
  host.post(endApp);
  host.post(showApp);
}
