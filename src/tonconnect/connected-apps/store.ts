import { createPersistedStore } from '@/store/createPersistedStore';
import { getChainName } from '@/utils/chain/chain-name';
import type { Wallet } from '@/wallet/Wallet';
import {
  type AppConnection,
  type AppsByHash,
  type ConnectedApps,
  connectedAppsSchema,
  isRemote,
  type RemoteConnection,
} from './records';
import { readSessionKey, removeSessionKey, storeSessionKey } from './session-keys';

export interface ConnectedAppsState {
  connectedApps: ConnectedApps;
  actions: {
    /** Changes the apps of the wallet's account. Resolves to whether the change is stored. */
    update(wallet: Wallet, change: (apps: AppsByHash) => AppsByHash): Promise<boolean>;
    updateAll(change: (apps: AppsByHash, address: string) => AppsByHash): Promise<boolean>;
  };
}

const mapValues = <Value>(record: Record<string, Value>, change: (value: Value, key: string) => Value) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));

/** The apps that each account is connected to. */
export const useConnectedAppsStore = createPersistedStore<ConnectedAppsState>(
  { key: 'TCApps', schema: { connectedApps: connectedAppsSchema } },
  (set) => ({
    connectedApps: { mainnet: {}, testnet: {} },
    actions: {
      update: (wallet, change) =>
        set(({ connectedApps }) => {
          const chain = getChainName(wallet);
          const apps = change(getApps(connectedApps, wallet));
          const wallets = { ...connectedApps[chain], [wallet.bounceableAddress]: apps };
          return { connectedApps: { ...connectedApps, [chain]: wallets } };
        }),
      updateAll: (change) =>
        set(({ connectedApps: { mainnet, testnet } }) => ({
          connectedApps: { mainnet: mapValues(mainnet, change), testnet: mapValues(testnet, change) },
        })),
    },
  }),
);

export const noApps: AppsByHash = {};

export function getApps(connectedApps: ConnectedApps, wallet: Wallet): AppsByHash {
  return connectedApps[getChainName(wallet)][wallet.bounceableAddress] ?? noApps;
}

const listSessionKeys = ({ mainnet, testnet }: ConnectedApps) =>
  [...Object.values(mainnet), ...Object.values(testnet)]
    .flatMap((apps) => Object.values(apps))
    .flatMap(({ connections }) => connections.filter(isRemote))
    .map(({ sessionKeyPair }) => sessionKeyPair);

/** Of accounts that no wallet can sign for any more; without addresses, of all. Rejects if something is left. */
export async function eraseConnections(addresses?: readonly string[]): Promise<void> {
  const isErased = (address: string) => !addresses || addresses.includes(address);
  await useConnectedAppsStore.hydrated;
  const { connectedApps, actions } = useConnectedAppsStore.getState();
  const { mainnet, testnet } = connectedApps;
  const pick = (wallets: Record<string, AppsByHash>) =>
    Object.fromEntries(Object.entries(wallets).filter(([address]) => isErased(address)));
  const keys = listSessionKeys({ mainnet: pick(mainnet), testnet: pick(testnet) });
  // The keys first: nothing else tells which there are.
  await Promise.all(keys.map(({ publicKey }) => removeSessionKey(publicKey)));
  const isStored = await actions.updateAll((apps, address) => (isErased(address) ? {} : apps));
  if (!isStored) throw new Error("The connected apps can't be stored");
}

/** Moves secret keys that earlier versions kept in the document, and drops the sessions whose key is gone. */
export async function settleStoredSessions() {
  const moved = new Set<string>();
  const lost = new Set<string>();
  const settle = async ({ publicKey, secretKey }: RemoteConnection['sessionKeyPair']) => {
    if (secretKey) {
      await storeSessionKey({ publicKey, secretKey });
      moved.add(publicKey);
    } else if (!(await readSessionKey(publicKey))) {
      lost.add(publicKey);
    }
  };
  const keys = listSessionKeys(useConnectedAppsStore.getState().connectedApps);
  // A keychain that refuses now may open later, so its session stays as it is.
  await Promise.allSettled(keys.map(settle));
  if (moved.size + lost.size === 0) return;

  const settleConnection = (connection: AppConnection): AppConnection[] => {
    if (!isRemote(connection)) return [connection];
    const { publicKey } = connection.sessionKeyPair;
    if (lost.has(publicKey)) return [];
    return [moved.has(publicKey) ? { ...connection, sessionKeyPair: { publicKey } } : connection];
  };
  await useConnectedAppsStore.getState().actions.updateAll((apps) => {
    const settled = Object.entries(apps).map(
      ([key, app]) => [key, { ...app, connections: app.connections.flatMap(settleConnection) }] as const,
    );
    return Object.fromEntries(settled.filter(([, { connections }]) => connections.length > 0));
  });
}

/** Resolves when what was stored can be used. */
export const connectedAppsReady = useConnectedAppsStore.hydrated.then(settleStoredSessions);

// However a session ends, its key goes with it.
useConnectedAppsStore.subscribe(({ connectedApps }, previous) => {
  const remaining = new Set(listSessionKeys(connectedApps).map(({ publicKey }) => publicKey));
  for (const { publicKey } of listSessionKeys(previous.connectedApps)) {
    if (!remaining.has(publicKey)) removeSessionKey(publicKey).catch(() => {});
  }
});
