import * as v from 'valibot';
import type { PushMessage } from '@/platform/system/push/types';
import { Address } from '@/wallet/address/Address';
import { vd } from '@/wallet/vd';
import { NotificationType, notificationData, useNotificationsStore } from './store';

/** Stores a data message. It also runs in the background, where the store in memory may be stale or unread. */
export async function handleDappMessage({ notification, data }: PushMessage): Promise<void> {
  if (notification?.body || !v.is(notificationData, data) || !Address.isValid(data.account)) return;
  const account = Address.parse(data.account).toRaw();
  // What comes late for a removed wallet would outlive it.
  if (!(await vd.mayHaveAccount(account))) return;
  const receivedAt = Number.parseInt(data.sent_at ?? '', 10);
  const { actions } = useNotificationsStore.getState();

  await useNotificationsStore.rehydrate();
  if (data.type === NotificationType.BETTER_STAKE_OPTION_FOUND) {
    await actions.toggleRestakeBanner(account, true, data.stakingAddressToMigrateFrom);
  }
  await actions.addNotification(
    { ...data, account, received_at: (Number.isFinite(receivedAt) && receivedAt) || Date.now() },
    account,
  );
  await useNotificationsStore.rehydrate();
}
