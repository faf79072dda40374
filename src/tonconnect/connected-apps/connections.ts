import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { findConnectedAppBySession, getConnectedAppByUrl, type OwnedConnection } from './lookups';
import { unsubscribeFromNotifications } from './pushes';
import {
  type AppConnection,
  type AppDetails,
  addConnection,
  type ConnectedApp,
  changeApp,
  isOfSession,
  isRemote,
  type RemoteConnection,
} from './records';
import { useConnectedAppsStore } from './store';

const { update } = useConnectedAppsStore.getState().actions;

/**
 * With the address of the page that connects, if it is one of the built-in browser. Resolves to whether the connection is
 * stored. Until then it holds for this run of the app.
 */
export const saveAppConnection = (
  wallet: Wallet,
  details: AppDetails,
  connection: AppConnection,
  pageUrl?: string,
) => update(wallet, (apps) => addConnection(apps, details, connection, pageUrl));

/** The app loses its notifications too, even if another connection remains. */
function remove(wallet: Wallet, url: string, change: (app: ConnectedApp) => Partial<ConnectedApp>): void {
  void unsubscribeFromNotifications(wallet, url);
  void update(wallet, (apps) => changeApp(apps, url, change));
}

/** Does nothing for a page that isn't connected: what is stored of its host or account is another's. */
export function removeInjectedConnection(wallet: Wallet, url: string): void {
  if (!getConnectedAppByUrl(wallet, url, useConnectedAppsStore.getState())) return;
  remove(wallet, url, ({ connections }) => ({
    autoConnectDisabled: true,
    connections: connections.filter(isRemote),
  }));
}

export const removeRemoteConnection = (wallet: Wallet, url: string, clientSessionId: string) =>
  remove(wallet, url, ({ connections }) => ({
    connections: connections.filter(
      (connection) => !isRemote(connection) || connection.clientSessionId !== clientSessionId,
    ),
  }));

export const removeConnectedApp = (wallet: Wallet, url: string) =>
  remove(wallet, url, () => ({ connections: [] }));

const MAX_SEALS = 300;

/**
 * Notes that a message of a session has come. Resolves to false if it had come before: a bridge may deliver again what the
 * user has long paid for.
 */
export async function noteMessage(
  connection: OwnedConnection<RemoteConnection>,
  seal: string,
): Promise<boolean> {
  const isSame = isOfSession(connection.sessionKeyPair.publicKey);
  const wallet = vd.wallets.get(connection.walletIdentifier);
  const app = findConnectedAppBySession(connection);
  if (!wallet || !app) return true;
  if (app.connections.find(isSame)?.seals?.includes(seal)) return false;

  const note = (other: AppConnection) =>
    isSame(other) ? { ...other, seals: [...(other.seals ?? []), seal].slice(-MAX_SEALS) } : other;
  await update(wallet, (apps) =>
    changeApp(apps, app.url, ({ connections }) => ({ connections: connections.map(note) })),
  );
  return true;
}
