import { push } from '@/platform/system/push';
import { useNotificationsStore } from '@/store/notifications/store';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { getFixedLastSlashUrl } from '@/utils/links/urls';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';
import type { Wallet } from '@/wallet/Wallet';
import { type ConnectedApp, changeApp, findApp, isRemote } from './records';
import { getApps, useConnectedAppsStore } from './store';

type PushTarget = Parameters<typeof SkyvaneInternal.unsubscribeFromNotifications>[1];

/** By which the push service knows a connected app, unless it is in the built-in browser. */
export const getSessionId = ({ connections: [first] }: ConnectedApp) =>
  first && isRemote(first) ? first.clientSessionId : undefined;

/**
 * Has the push service send or withhold an app's messages, and notes it once it has agreed. Never rejects: the user is
 * told of a failure. Does nothing for a wallet without a proof token.
 */
async function request(
  wallet: Wallet,
  url: string,
  notificationsEnabled: boolean,
  send: (proofToken: string, target: PushTarget) => Promise<unknown>,
): Promise<void> {
  // Read at once: the wallet may be about to go.
  const { tonProofToken } = wallet.tonProof;
  if (!tonProofToken) return;
  // The service knows the app by its own URL, whichever of its pages asks.
  const appUrl = findApp(getApps(useConnectedAppsStore.getState().connectedApps, wallet), url)?.url ?? url;
  try {
    const target = {
      app_url: getFixedLastSlashUrl(appUrl),
      account: wallet.bounceableAddress,
      firebase_token: await push.getToken(),
    };
    if (!notificationsEnabled) {
      void useNotificationsStore
        .getState()
        .actions.removeNotificationsByDappUrl(appUrl, wallet.address.ton.raw);
    }
    await send(tonProofToken, target);
    // The app may have gone meanwhile, and another of its site may stay.
    const note = (app: ConnectedApp) => (app.url === appUrl ? { notificationsEnabled } : {});
    await useConnectedAppsStore.getState().actions.update(wallet, (apps) => changeApp(apps, appUrl, note));
  } catch (error) {
    Toast.fail(toError(error).message);
  }
}

/** `sessionId` is the app's own, of its remote session. */
export const enableNotifications = (wallet: Wallet, url: string, sessionId?: string) =>
  request(wallet, url, true, (proofToken, target) =>
    SkyvaneInternal.subscribeToNotifications(proofToken, {
      ...target,
      session_id: sessionId,
      commercial: true,
      silent: !wallet.notifications.state.data.isSubscribed,
    }),
  );

/** Mutes the app. The push service keeps knowing it. */
export const disableNotifications = (wallet: Wallet, url: string) =>
  request(wallet, url, false, (proofToken, target) =>
    SkyvaneInternal.subscribeToNotifications(proofToken, { ...target, commercial: false, silent: true }),
  );

export const unsubscribeFromNotifications = (wallet: Wallet, url: string) =>
  request(wallet, url, false, SkyvaneInternal.unsubscribeFromNotifications);

async function listNotifyingApps(wallet: Wallet) {
  await useConnectedAppsStore.hydrated;
  const apps = Object.values(getApps(useConnectedAppsStore.getState().connectedApps, wallet));
  return apps.filter(({ notificationsEnabled }) => notificationsEnabled);
}

/** Resolves when the requests are on their way. The apps' messages are silent while the wallet's own subscription is off. */
export async function updateNotificationsSubscription(wallet: Wallet): Promise<void> {
  for (const app of await listNotifyingApps(wallet)) {
    void enableNotifications(wallet, app.url, getSessionId(app));
  }
}

export async function unsubscribeFromAllNotifications(wallet: Wallet): Promise<void> {
  const apps = await listNotifyingApps(wallet);
  await Promise.all(apps.map(({ url }) => unsubscribeFromNotifications(wallet, url)));
}
