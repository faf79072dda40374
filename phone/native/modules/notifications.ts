/*
 * Plays push messages. The app registers tasks by name and gets a fixed device token; receive then
 * posts one event per registered task, with the data and the task's name in it.
 */
import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { grant } from '../permission';
import { later } from '../runtime';
import { emitDeviceEvent } from '../turbo-modules';

const EVENT_NAME = 'TaskManager.executeTask';

/**
 * A set, so a task that is registered twice still runs once per message.
 */
const tasks = new Set<string>();

playExpoModules({
  ExpoBackgroundNotificationTasksModule: {
    registerTaskAsync: (name: string) => later(() => void tasks.add(name)),
  },
  ExpoNotificationPermissionsModule: { getPermissionsAsync: grant, requestPermissionsAsync: grant },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoPushTokenManager: { getDevicePushTokenAsync: () => later(() => 'device-token') },
  ExpoTaskManager: { EVENT_NAME },
});

/** A data message comes in. False while the app has no task for it. */
export function receive(data: object): boolean {
  for (const taskName of tasks) {
    const executionInfo = { eventId: host.crypto.randomUUID(), taskName };
    host.post(() => emitDeviceEvent(EVENT_NAME, { data: { data, notification: null }, executionInfo }));
  }
  // Known at once, before the posted events have reached the tasks.
  return tasks.size > 0;
}
