import type { Wallet } from '@/wallet/Wallet';
import { post } from './bridge/post';
import { unsubscribeFromAllNotifications } from './connected-apps/pushes';
import { type ConnectedApp, isRemote } from './connected-apps/records';
import { readSessionKey } from './connected-apps/session-keys';
import { getApps, useConnectedAppsStore } from './connected-apps/store';
import { createDisconnectEvent } from './replies';
import { TCEventID } from './TCEventID';

/** Tells an app elsewhere that its connections have ended. Resolves to the deliveries, which may take minutes. */
export async function postDisconnects({ connections }: ConnectedApp): Promise<Promise<boolean>[]> {
  const deliveries: Promise<boolean>[] = [];
  for (const { sessionKeyPair, clientSessionId } of connections.filter(isRemote)) {
    const { publicKey } = sessionKeyPair;
    const secretKey = await readSessionKey(publicKey).catch(() => null);
    if (secretKey) deliveries.push(post(createDisconnectEvent(), { publicKey, secretKey }, clientSessionId));
  }
  return deliveries;
}

/** For a wallet that was removed: its apps hear of it, and send it no more notifications. */
export async function signOutOfApps(wallet: Wallet): Promise<void> {
  await Promise.all([useConnectedAppsStore.hydrated, TCEventID.loaded]);
  const apps = Object.values(getApps(useConnectedAppsStore.getState().connectedApps, wallet));
  const deliveries = Promise.all(apps.map(postDisconnects)).then((each) => Promise.all(each.flat()));
  await Promise.all([deliveries, unsubscribeFromAllNotifications(wallet)]);
}
