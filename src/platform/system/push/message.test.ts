/*
 * Checks that the differing payloads of Android and iOS come out as the same plain message, and
 * that a tap gives the data wherever the system has put it.
 */
import type { NotificationRequest } from 'expo-notifications';
import { readMessage, readOpened } from './message';

const data = { type: 'collect_stake', account: '0:12' };

test.each([
  [
    'a data message on Android',
    { notification: null, data: { ...data, dataString: null }, messageId: '1', ttl: 60 },
    { data },
  ],
  ['a data message on iOS', { notification: null, data: { ...data, custom: { a: 1 } }, aps: {} }, { data }],
  [
    'a message that Android shows',
    { notification: { title: 'App', body: 'News' }, data },
    { data, notification: { body: 'News' } },
  ],
  [
    'an alert of iOS that is a mere text',
    { notification: 'News', data },
    { data, notification: { body: 'News' } },
  ],
  [
    'a notification without a text',
    { notification: { title: 'App', body: null }, data },
    { data, notification: { body: undefined } },
  ],
])('%s', (_, payload, message) => {
  // `toEqual` takes an undefined `body` for an absent one, so the last case doesn't tell the two
  // apart.
  expect(readMessage(payload)).toEqual(message);
});

test.each([
  ['Android', { content: { data }, trigger: { type: 'push', remoteMessage: {} } }],
  [
    'iOS',
    { content: { data: null }, trigger: { type: 'push', payload: { ...data, aps: { alert: 'News' } } } },
  ],
  ['a notification of its own', { content: { data }, trigger: null }],
])('a tapped notification on %s gives its data', (_, request) => {
  // In the iOS case `content.data` is null and adds nothing, so the texts come from the payload;
  // `aps` is an object and is filtered out.
  expect(readOpened(request as unknown as NotificationRequest)).toEqual(data);
});
