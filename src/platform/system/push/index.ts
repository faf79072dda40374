/*
 * Connects the app to the phone's push notifications. Messages arrive through a task that is
 * defined and registered while the module loads, and go to the one current `handler`. Taps take
 * another way: the response listener while the app runs, or the last response after a launch. On
 * both ways the system's payload is first reduced to plain text data.
 */
import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  dismissNotificationAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  getPresentedNotificationsAsync,
  type NotificationTaskPayload,
  registerTaskAsync,
  requestPermissionsAsync,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { device } from '../device';
import { readPermission } from '../permission';
import { readMessage, readOpened } from './message';
import { NoPushServiceError } from './NoPushServiceError';
import type { Push, PushMessage } from './types';

const TASK_NAME = 'push-messages';

/**
 * Until `handleMessages` is called, messages are dropped without an error.
 */
let handler: (message: PushMessage) => Promise<void> = async () => {};

// The system runs the task in the foreground, in the background and for an app that isn't running.
defineTask<NotificationTaskPayload>(TASK_NAME, async ({ data }) => {
  // A payload with an `actionIdentifier` is the user's response to a notification, not a message,
  // and is left to the code for taps.
  if (!('actionIdentifier' in data)) {
    await handler(readMessage(data));
  }
});
// Nobody awaits the registration, so without the catch a failure would be an unhandled rejection.
registerTaskAsync(TASK_NAME).catch(() => {});

/** The package tells a build without Firebase's file, or without Apple's entitlement, only by its text. */
async function getToken(): Promise<string> {
  try {
    return (await getDevicePushTokenAsync()).data;
  } catch (error) {
    const isBuiltWithout = /Firebase Messaging instance|aps-environment/.test(String(error));
    throw isBuiltWithout ? new NoPushServiceError({ cause: error }) : error;
  }
}

export const push: Push = {
  isAvailable: device.hasPlatformServices,
  permission: {
    get: async () => readPermission(await getPermissionsAsync()),
    request: async () => readPermission(await requestPermissionsAsync()),
  },
  getToken,
  handleMessages(newHandler) {
    handler = newHandler;
  },
  async takeLaunchNotification() {
    const response = getLastNotificationResponse();
    // Else it would launch the app again after a restart.
    clearLastNotificationResponse();
    return response ? readOpened(response.notification.request) : null;
  },
  async dismissShown(isMeant) {
    const shown = await getPresentedNotificationsAsync();
    // `isMeant` judges the same data that a tap on the notification would give.
    const meant = shown.filter(({ request }) => isMeant(readOpened(request)));
    await Promise.all(meant.map(({ request }) => dismissNotificationAsync(request.identifier)));
  },
  subscribeToOpened(listener) {
    const subscription = addNotificationResponseReceivedListener((response) => {
      // Without this, `takeLaunchNotification` could hand out the same tap a second time.
      clearLastNotificationResponse();
      listener(readOpened(response.notification.request));
    });
    return () => subscription.remove();
  },
};
