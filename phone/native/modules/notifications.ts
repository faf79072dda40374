import { playExpoModules } from '../expo-modules';
import { grant } from '../permission';
import { later } from '../runtime';

playExpoModules({
  ExpoNotificationPermissionsModule: { getPermissionsAsync: grant, requestPermissionsAsync: grant },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoPushTokenManager: { getDevicePushTokenAsync: () => later(() => 'device-token') },
  ExpoTaskManager: { EVENT_NAME: 'TaskManager.executeTask' },
});
