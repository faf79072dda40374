/*
 * Connects the app to the system's push notifications: permission, device token, incoming messages
 * and taps. Loading the module defines and registers a task that passes messages to the one
 * current handler, which does nothing until `handleMessages` replaces it. A tap is read by
 * `takeLaunchNotification` or by the subscription, and both clear the response that the system
 * keeps.
 */
import { hasPlatformFeatureAsync } from 'expo-device';
import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationResponse,
  type NotificationTaskPayload,
  registerTaskAsync,
  requestPermissionsAsync,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';
import { readPermission } from '../permission';
import { readData, readMessage } from './message';
import type { Push, PushMessage } from './types';

const TASK_NAME = 'push-messages';
const GOOGLE_SERVICES = 'com.google.android.feature.GOOGLE_BUILD';

/**
 * True until the check answers, and still true if the check fails. `push` reads it through a
 * getter, so a later change is seen.
 */
let isAvailable = true;
let handler: (message: PushMessage) => Promise<void> = async () => {};

if (Platform.OS === 'android') {
  hasPlatformFeatureAsync(GOOGLE_SERVICES).then(
    (hasFeature) => {
      isAvailable = hasFeature;
    },
    () => {},
  );
}

// The system runs the task in the foreground, in the background and for an app that isn't running.
defineTask<NotificationTaskPayload>(TASK_NAME, async ({ data }) => {
  // A payload with `actionIdentifier` is a response to a notification and not a message, so the
  // handler doesn't get it.
  if (!('actionIdentifier' in data)) {
    await handler(readMessage(data));
  }
});
registerTaskAsync(TASK_NAME).catch(() => {});

function readOpened({ notification }: NotificationResponse) {
  return readData(notification.request.content.data);
}

export const push: Push = {
  get isAvailable() {
    return isAvailable;
  },
  permission: {
    get: async () => readPermission(await getPermissionsAsync()),
    request: async () => readPermission(await requestPermissionsAsync()),
  },
  getToken: async () => (await getDevicePushTokenAsync()).data,
  handleMessages(newHandler) {
    handler = newHandler;
  },
  async takeLaunchNotification() {
    const response = getLastNotificationResponse();
    // Else it would launch the app again after a restart.
    clearLastNotificationResponse();
    return response ? readOpened(response) : null;
  },
  subscribeToOpened(listener) {
    const subscription = addNotificationResponseReceivedListener((response) => {
      // Otherwise `takeLaunchNotification` could return the same tap again later.
      clearLastNotificationResponse();
      listener(readOpened(response));
    });
    return () => subscription.remove();
  },
};
