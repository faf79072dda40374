import * as v from 'valibot';
import type { ChainName } from '@/utils/chain/chain-name';
import { generateAppHashFromUrl, getFixedLastSlashUrl } from '@/utils/links/urls';
import type { ReplyItem } from '../protocol';

/** How an app reaches the wallet: over the HTTP bridge, or through the object in a page of the built-in browser. */
export enum TonConnectBridgeType {
  Remote = 'remote',
  Injected = 'injected',
}

/** Only ever sent back as they are. */
const replyItems = v.array(v.custom<ReplyItem>((item) => typeof item === 'object' && item !== null));

const remoteConnection = v.object({
  type: v.literal(TonConnectBridgeType.Remote),
  /** In hex, like the app's. The secret key is only in documents of earlier versions: see `session-keys.ts`. */
  sessionKeyPair: v.object({ publicKey: v.string(), secretKey: v.optional(v.string()) }),
  clientSessionId: v.string(),
  replyItems,
  /** Of the messages that have come, the newest last. */
  seals: v.optional(v.array(v.string())),
});

const injectedConnection = v.object({ type: v.literal(TonConnectBridgeType.Injected), replyItems });

const connectedApp = v.object({
  name: v.string(),
  url: v.string(),
  icon: v.string(),
  notificationsEnabled: v.boolean(),
  /** The user took the browser's connection away: a page may not restore it. */
  autoConnectDisabled: v.optional(v.boolean()),
  /** The oldest first. */
  connections: v.array(v.variant('type', [remoteConnection, injectedConnection])),
});

const appsByHash = v.record(v.string(), connectedApp);
const appsByWallet = v.optional(v.record(v.string(), appsByHash), {});

/** By network, then by the wallet's friendly bounceable address, then by the hash of the app's URL. */
export const connectedAppsSchema = v.object({ mainnet: appsByWallet, testnet: appsByWallet });

export type RemoteConnection = v.InferOutput<typeof remoteConnection>;
export type InjectedConnection = v.InferOutput<typeof injectedConnection>;
export type AppConnection = RemoteConnection | InjectedConnection;
export type ConnectedApp = v.InferOutput<typeof connectedApp>;
export type AppsByHash = Record<string, ConnectedApp>;
export type ConnectedApps = Record<ChainName, Record<string, AppsByHash>>;

export const isRemote = <Connection extends AppConnection>(
  connection: Connection,
): connection is Connection & RemoteConnection => connection.type === TonConnectBridgeType.Remote;

export const isOfSession =
  (publicKey: string) =>
  (connection: AppConnection): connection is RemoteConnection =>
    isRemote(connection) && connection.sessionKeyPair.publicKey === publicKey;

/** The app's own URL, or one below it. The host name must end where the app's does. */
export function isUrlOfApp(url: string, app: { url: string }): boolean {
  const start = getFixedLastSlashUrl(app.url);
  const page = getFixedLastSlashUrl(url);
  return page === start || (page.startsWith(start) && '/?#'.includes(page[start.length]));
}

/** One app may live below another's URL, so an exact match comes first. */
export const findApp = (apps: AppsByHash, url: string): ConnectedApp | undefined =>
  apps[generateAppHashFromUrl(url)] ?? Object.values(apps).find((app) => isUrlOfApp(url, app));

/** What the app's manifest and the user said when it connected. */
export type AppDetails = Pick<ConnectedApp, 'name' | 'url' | 'icon' | 'notificationsEnabled'>;

/** Adds the app, or renews what is known of it, and appends the connection. */
export function addConnection(apps: AppsByHash, details: AppDetails, connection: AppConnection): AppsByHash {
  const { name, url, icon, notificationsEnabled } = details;
  const key = generateAppHashFromUrl(url);
  const known = apps[key] as ConnectedApp | undefined;
  const staysDisabled = known?.autoConnectDisabled && isRemote(connection);
  return {
    ...apps,
    [key]: {
      name,
      url,
      icon: icon || (known?.icon ?? ''),
      notificationsEnabled,
      ...(staysDisabled && { autoConnectDisabled: true }),
      connections: [...(known?.connections ?? []), connection],
    },
  };
}

/** Changes the app that the URL belongs to, if there is one. Without a connection it goes. */
export function changeApp(
  apps: AppsByHash,
  url: string,
  change: (app: ConnectedApp) => Partial<ConnectedApp>,
): AppsByHash {
  const found = findApp(apps, url);
  if (!found) return apps;
  const changed = { ...found, ...change(found) };
  const entries = Object.entries(apps).map(([key, app]) => [key, app === found ? changed : app] as const);
  return Object.fromEntries(entries.filter(([, app]) => app !== changed || app.connections.length > 0));
}
