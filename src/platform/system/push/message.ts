import type { NotificationRequest } from 'expo-notifications';
import type { PushData, PushMessage } from './types';

/** Senders put texts into the data; whatever the system adds in other forms is not theirs. */
export function readData(data: object | null | undefined): PushData {
  return Object.fromEntries(Object.entries(data ?? {}).filter(([, value]) => typeof value === 'string'));
}

/** A message as the background task gets it: iOS hands over the alert itself, which may be a mere text. */
export function readMessage(payload: { data: object; notification: unknown }): PushMessage {
  const data = readData(payload.data);
  const { notification } = payload;
  if (typeof notification === 'string') {
    return { data, notification: { body: notification } };
  }
  if (notification && typeof notification === 'object') {
    const body =
      'body' in notification && typeof notification.body === 'string' ? notification.body : undefined;
    return { data, notification: { body } };
  }
  return { data };
}

/** The data of a notification that the user tapped. iOS leaves it in the payload, where the alert is, too. */
export function readOpened({ content, trigger }: Pick<NotificationRequest, 'content' | 'trigger'>): PushData {
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return readData({ ...payload, ...content.data });
}
