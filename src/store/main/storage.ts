import * as v from 'valibot';
import { i18n } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { storage } from '@/platform/system/storage';
import { createQueue } from '@/utils/timing/createQueue';
import { storedList } from '../storedList';

const logEntry = v.object({
  ts: v.number(),
  trace: v.nullable(v.string()),
  payload: v.optional(v.unknown()),
  screen: v.string(),
});
export type LogEntry = v.InferOutput<typeof logEntry>;

export const { read: getSavedLogs, write: setSavedLogs } = storedList('logs', logEntry);

const notificationId = v.union([v.string(), v.number()]);

/** A notice of the app's maker, shown on the wallet screen. */
export const serviceNotification = v.object({
  id: notificationId,
  title: v.string(),
  caption: v.nullish(v.string(), ''),
  mode: v.nullish(v.string(), ''),
  action: v.nullish(v.object({ type: v.string(), label: v.nullish(v.string()), url: v.nullish(v.string()) })),
  /** Closing the notice hides it for good. */
  isPersistenceHide: v.nullish(v.boolean()),
});
export type ServiceNotification = v.InferOutput<typeof serviceNotification>;

/** A notice is in one language, and may ask to update the very release that it was sent to. */
const getAudience = () => `${device.appVersion}/${i18n.locale}`;

const sentNotification = v.object({ ...serviceNotification.entries, audience: v.string() });
const lastNotifications = storedList('internal-notifications', sentNotification);

/** Stores what the service answered last, so that the next start shows it at once. */
export const setLastNotifications = (notifications: readonly ServiceNotification[]) => {
  const audience = getAudience();
  return lastNotifications.write(notifications.map((notice) => ({ ...notice, audience })));
};

const MAX_HIDDEN_NOTIFICATIONS = 20;
const hiddenNotifications = storedList('mainnet_default_hidden_internal_notifications', notificationId);

export const getHiddenNotifications = hiddenNotifications.read;

export async function withoutHidden(notifications: readonly ServiceNotification[]) {
  const hiddenIds = await getHiddenNotifications();
  return notifications.filter(({ id }) => !hiddenIds.includes(id));
}

export async function getLastNotifications() {
  const notifications = await lastNotifications.read();
  return withoutHidden(notifications.filter(({ audience }) => audience === getAudience()));
}

/** Two hides at once would both read the same list, and one id would be lost. */
const enqueue = createQueue();

export const hideNotification = (id: ServiceNotification['id']) =>
  enqueue(async () => {
    const ids = [...(await getHiddenNotifications()), id];
    await hiddenNotifications.write(ids.slice(-MAX_HIDDEN_NOTIFICATIONS));
  });

const SWAP_SHOWN_COUNT_KEY = 'swap_shown_count';

export const getSwapShownCount = async () => Number(await storage.getItem(SWAP_SHOWN_COUNT_KEY)) || 0;
export const setSwapShownCount = (count: number) => storage.setItem(SWAP_SHOWN_COUNT_KEY, String(count));
