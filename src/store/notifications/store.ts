/*
 * Keeps the pushed messages of each wallet together with its red dot, last-seen times and restake
 * banner. Apart from `reset`, which empties the whole map, the actions go through `update`, which
 * merges some fields into one wallet's entry; both deletions reach it through `remove`. The
 * valibot schemas check data at runtime and also yield the TypeScript types, so changing a field
 * there changes both.
 */
import * as v from 'valibot';
import { haveSameHost } from '@/utils/links/getSite';
import { createPersistedStore } from '../createPersistedStore';

/**
 * The values are compared with the `type` of an incoming message, and `handleDappMessage` ignores
 * a message with any other.
 */
export enum NotificationType {
  CONSOLE_DAPP_NOTIFICATION = 'console_dapp_notification',
  BETTER_STAKE_OPTION_FOUND = 'better_stake_option_found',
  COLLECT_STAKE = 'collect_stake',
}

const text = v.optional(v.string());

/** The data of a push message. Fields that the app doesn't read are kept as they came. */
export const notificationData = v.looseObject({
  type: v.enum(NotificationType),
  account: v.string(),
  name: text,
  message: text,
  dapp_url: text,
  link: text,
  deeplink: text,
  icon_url: text,
  sent_at: text,
  stakingAddressToMigrateFrom: text,
});

/** `received_at`, in milliseconds since 1970, is also the message's id within its wallet. */
const notification = v.looseObject({ ...notificationData.entries, received_at: v.number() });
export type DAppNotification = v.InferOutput<typeof notification>;

/**
 * All fields are optional because an entry begins with just the fields of its first change: a
 * wallet can have `last_seen` and no `notifications`. Readers have to handle each one being
 * undefined.
 */
const walletEntry = v.partial(
  v.object({
    /** The oldest first. */
    notifications: v.array(notification),
    should_show_red_dot: v.boolean(),
    /** When the user last left the list of notifications. */
    last_seen: v.number(),
    last_seen_activity_screen: v.number(),
    showRestakeBanner: v.boolean(),
    bypassUnstakeStep: v.boolean(),
    stakingAddressToMigrateFrom: v.string(),
  }),
);
export type WalletNotificationsState = v.InferOutput<typeof walletEntry>;

/** Each resolves when its change is stored. `key` is the wallet's raw address. */
interface Actions {
  addNotification(notification: DAppNotification, key: string): Promise<boolean>;
  removeRedDot(key: string): Promise<boolean>;
  deleteNotificationByReceivedAt(receivedAt: number, key: string): Promise<boolean>;
  removeNotificationsByDappUrl(url: string, key: string): Promise<boolean>;
  updateLastSeen(key: string): Promise<boolean>;
  updateLastSeenActivityScreen(key: string): Promise<boolean>;
  toggleRestakeBanner(key: string, show: boolean, poolAddress?: string): Promise<boolean>;
  bypassUnstakeStep(key: string): Promise<boolean>;
  reset(): Promise<boolean>;
}

interface Notifications {
  wallets: Partial<Record<string, WalletNotificationsState>>;
  actions: Actions;
}

/**
 * Plain fields are merged as they are. A function is for changes that depend on the current list,
 * and it returns the fields to merge.
 */
type EntryChange =
  WalletNotificationsState | ((notifications: DAppNotification[]) => WalletNotificationsState);

/** What connected apps and the staking service have pushed to each wallet. */
export const useNotificationsStore = createPersistedStore<Notifications>(
  { key: 'notificationsMultiwallet', schema: { wallets: v.record(v.string(), walletEntry) } },
  (set) => {
    // Copies the map and the entry instead of changing them, so subscribers that compare
    // references notice the change. Fields that the change doesn't name survive: `{ last_seen: 5
    // }` on `{ should_show_red_dot: true }` leaves both. A key without an entry gets a new one.
    const update = (key: string, change: EntryChange) =>
      set(({ wallets }) => {
        const entry = wallets[key];
        const fields = typeof change === 'function' ? change(entry?.notifications ?? []) : change;
        return { wallets: { ...wallets, [key]: { ...entry, ...fields } } };
      });

    // Clears the red dot even when nothing matched, since it takes any removal as a sign that the
    // list was seen.
    const remove = (key: string, isRemoved: (notification: DAppNotification) => boolean) =>
      update(key, (list) => ({
        notifications: list.filter((each) => !isRemoved(each)),
        should_show_red_dot: false,
      }));

    return {
      wallets: {},
      actions: {
        addNotification: (added, key) =>
          update(key, (list) => ({ notifications: [...list, added], should_show_red_dot: true })),
        removeRedDot: (key) => update(key, { should_show_red_dot: false }),
        // Messages of one wallet that share a time are removed together.
        deleteNotificationByReceivedAt: (receivedAt, key) =>
          remove(key, ({ received_at }) => received_at === receivedAt),
        removeNotificationsByDappUrl: (url, key) =>
          remove(key, ({ dapp_url }) => !!dapp_url && haveSameHost(dapp_url, url)),
        updateLastSeen: (key) => update(key, { last_seen: Date.now() }),
        updateLastSeenActivityScreen: (key) => update(key, { last_seen_activity_screen: Date.now() }),
        // Showing and hiding both clear the bypass. Without a pool address the field is left out
        // rather than set to undefined, which would overwrite the pool known from before.
        toggleRestakeBanner: (key, show, poolAddress) =>
          update(key, {
            showRestakeBanner: show,
            bypassUnstakeStep: false,
            ...(poolAddress && { stakingAddressToMigrateFrom: poolAddress }),
          }),
        bypassUnstakeStep: (key) => update(key, { bypassUnstakeStep: true }),
        reset: () => set({ wallets: {} }),
      },
    };
  },
);
