import type { Wallet } from '@/wallet/Wallet';
import { unsubscribeFromNotifications } from './pushes';
import {
  type AppConnection,
  type AppDetails,
  addConnection,
  type ConnectedApp,
  changeApp,
  isRemote,
} from './records';
import { useConnectedAppsStore } from './store';

const { update } = useConnectedAppsStore.getState().actions;

/** Resolves to whether the connection is stored. Until then it holds for this run of the app. */
export const saveAppConnection = (wallet: Wallet, details: AppDetails, connection: AppConnection) =>
  update(wallet, (apps) => addConnection(apps, details, connection));

/** The app loses its notifications too, even if another connection remains. */
function remove(wallet: Wallet, url: string, change: (app: ConnectedApp) => Partial<ConnectedApp>): void {
  void unsubscribeFromNotifications(wallet, url);
  void update(wallet, (apps) => changeApp(apps, url, change));
}

export const removeInjectedConnection = (wallet: Wallet, url: string) =>
  remove(wallet, url, ({ connections }) => ({
    autoConnectDisabled: true,
    connections: connections.filter(isRemote),
  }));

export const removeRemoteConnection = (wallet: Wallet, url: string, clientSessionId: string) =>
  remove(wallet, url, ({ connections }) => ({
    connections: connections.filter(
      (connection) => !isRemote(connection) || connection.clientSessionId !== clientSessionId,
    ),
  }));

export const removeConnectedApp = (wallet: Wallet, url: string) =>
  remove(wallet, url, () => ({ connections: [] }));
