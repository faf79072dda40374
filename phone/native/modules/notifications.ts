import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { grant } from '../permission';
import { later } from '../runtime';
import { emitDeviceEvent } from '../turbo-modules';

const TASK_EVENT = 'TaskManager.executeTask';

/** A data message comes in. */
export const push = (data: object) =>
  host.post(() =>
    emitDeviceEvent(TASK_EVENT, {
      data: { data, notification: null },
      executionInfo: { eventId: '1', taskName: 'push-messages' },
    }),
  );

playExpoModules({
  ExpoNotificationPermissionsModule: { getPermissionsAsync: grant, requestPermissionsAsync: grant },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoPushTokenManager: { getDevicePushTokenAsync: () => later(() => 'device-token') },
  ExpoTaskManager: { EVENT_NAME: TASK_EVENT },
});
