/*
 * Plays push notifications in a browser: through the window device a test or developer sends
 * messages to the handler, opens notifications for the subscribers and sets the permission.
 */
import { createListeners } from '../listeners';
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import { readLaunch } from '../window-device/launch';
import { playPermission } from '../window-device/playPermission';
import type { Push, PushData, PushMessage } from './types';

const { settings, permission } = playPermission('push');
const opened = createListeners<PushData>();
let handler: (message: PushMessage) => Promise<void> = async () => {};
let launchNotification = readLaunch('push');

addToWindowDevice({
  // Looks up `handler` on each call, so one that is set later is used.
  push: (data, notification) => handler({ data, notification }),
  openPush: opened.notify,
  pushPermission: settings,
});

export const push: Push = {
  isAvailable: true,
  permission,
  getToken: async () => 'browser-push-token',
  handleMessages(newHandler) {
    handler = newHandler;
  },
  async takeLaunchNotification() {
    // Handed out once: a second call finds null.
    const taken = launchNotification;
    launchNotification = null;
    return taken && JSON.parse(taken);
  },
  subscribeToOpened: opened.subscribe,
};
