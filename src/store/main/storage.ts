import * as v from 'valibot';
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

/** What the service answered last, so that the next start shows it at once. */
const lastNotifications = storedList('internal-notifications', serviceNotification);
export const setLastNotifications = lastNotifications.write;

const MAX_HIDDEN_NOTIFICATIONS = 20;
const hiddenNotifications = storedList('mainnet_default_hidden_internal_notifications', notificationId);

export const getHiddenNotifications = hiddenNotifications.read;

export async function withoutHidden(notifications: readonly ServiceNotification[]) {
  const hiddenIds = await getHiddenNotifications();
  return notifications.filter(({ id }) => !hiddenIds.includes(id));
}

export const getLastNotifications = async () => withoutHidden(await lastNotifications.read());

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
