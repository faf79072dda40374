/*
 * Plays the push service in the browser. Messages reach `handler` from the window device's `push`
 * or from the local network's event stream, which opens with the first `getToken`, or right at
 * loading if the registration already has a token. Taps come in through `openPush`, and the
 * notification that launched the app is read once, at loading.
 */
import { addToWindowDevice } from '@/platform/window-device/addToWindowDevice';
import { readLaunch } from '@/platform/window-device/launch';
import { phoneSettings } from '@/platform/window-device/phoneSettings';
import { playPermission } from '@/platform/window-device/playPermission';
import { bootAddress } from '../boot-address';
import { device } from '../device';
import { createListeners } from '../listeners';
import type { Push, PushData, PushMessage } from './types';

const { settings, permission } = playPermission('push');
const opened = createListeners<PushData>();
let handler: (message: PushMessage) => Promise<void> = async () => {};
let launchNotification = readLaunch('push');

/** Whoever knows the token may send, also after a restart. */
const registration = phoneSettings('push-registration', { hasToken: false });
let stream: EventSource | undefined;

/** The local network is the push service. */
function listen() {
  // Repeated calls of `getToken` share one stream.
  stream ??= new EventSource(`${bootAddress}/localnet/pushes/${device.uniqueId}`);
  // `handler` is looked up for each message, so one that is set after the stream has opened still
  // gets what follows.
  stream.onmessage = ({ data }) => handler({ data: JSON.parse(data) });
}

if (registration.hasToken) listen();

addToWindowDevice({
  push: (data, notification) => handler({ data, notification }),
  openPush: opened.notify,
  pushPermission: settings,
});

export const push: Push = {
  isAvailable: true,
  permission,
  async getToken() {
    registration.hasToken = true;
    listen();
    return device.uniqueId;
  },
  handleMessages(newHandler) {
    handler = newHandler;
  },
  async takeLaunchNotification() {
    const taken = launchNotification;
    launchNotification = null;
    return taken && JSON.parse(taken);
  },
  // The browser shows none.
  async dismissShown() {},
  subscribeToOpened: opened.subscribe,
};
