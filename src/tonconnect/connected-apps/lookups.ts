import { useMemo } from 'react';
import { getSite } from '@/utils/links/getSite';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import {
  type AppConnection,
  type ConnectedApp,
  findApp,
  isOfSession,
  type RemoteConnection,
} from './records';
import { type ConnectedAppsState, getApps, noApps, useConnectedAppsStore } from './store';

export type OwnedConnection<Connection = AppConnection> = Connection & { walletIdentifier: string };

type ConnectedAppsData = Pick<ConnectedAppsState, 'connectedApps'>;

const none: ConnectedApp[] = [];

/** Apps are stored by account. Whoever only watches one has none of them. */
const getOwnApps = (wallet: Wallet, { connectedApps }: ConnectedAppsData) =>
  wallet.isWatchOnly ? noApps : getApps(connectedApps, wallet);

/** The current wallet's apps. */
export function useConnectedAppsList(): ConnectedApp[] {
  const wallet = useWallet();
  const apps = useConnectedAppsStore((state) => wallet && getOwnApps(wallet, state));
  return useMemo(() => (apps ? Object.values(apps) : none), [apps]);
}

/** The wallet's app that a page belongs to. */
export function getConnectedAppByUrl(
  wallet: Wallet | undefined,
  url: string,
  state: ConnectedAppsData,
): ConnectedApp | null {
  const app = wallet && findApp(getOwnApps(wallet, state), url);
  return app && getSite(app.url) ? app : null;
}

export const findConnectedAppByUrl = (url: string) =>
  getConnectedAppByUrl(vd.wallet, url, useConnectedAppsStore.getState());

/** One account may be several wallets of the list. Its apps reach one that can connect, before one in the signer app. */
function listOwners(): Wallet[] {
  const owners = new Map<string, Wallet>();
  for (const wallet of vd.wallets.values()) {
    const known = owners.get(wallet.bounceableAddress);
    if (!wallet.isWatchOnly && (!known || (known.isSigner && !wallet.isSigner))) {
      owners.set(wallet.bounceableAddress, wallet);
    }
  }
  return [...owners.values()];
}

/** Those of all wallets on all networks. */
export const getAllConnections = ({ connectedApps }: ConnectedAppsData): OwnedConnection[] =>
  listOwners().flatMap((wallet) =>
    Object.values(getApps(connectedApps, wallet))
      .flatMap(({ connections }) => connections)
      .map((connection) => ({ ...connection, walletIdentifier: wallet.identifier })),
  );

/** The app of a remote session, unless it was disconnected. One link, used twice, makes two sessions for one app's id. */
export function findConnectedAppBySession({
  walletIdentifier,
  sessionKeyPair,
}: OwnedConnection<RemoteConnection>) {
  const wallet = vd.wallets.get(walletIdentifier);
  const apps = wallet ? Object.values(getApps(useConnectedAppsStore.getState().connectedApps, wallet)) : [];
  return apps.find(({ connections }) => connections.some(isOfSession(sessionKeyPair.publicKey)));
}
