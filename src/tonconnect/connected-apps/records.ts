import * as v from 'valibot';
import type { ChainName } from '@/utils/chain/chain-name';
import { getPlace } from '@/utils/links/getSite';
import { getUrlWithoutTonProxy } from '@/utils/links/ton-sites';
import { generateAppHashFromUrl } from '@/utils/links/urls';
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

/** Earlier versions stored an app twice when its manifest came to spell the URL another way. */
const appsByHash = v.pipe(
  v.record(v.string(), connectedApp),
  v.transform((stored) =>
    Object.entries(stored).reduce<AppsByHash>((apps, [key, app]) => addApp(apps, key, app), {}),
  ),
);
const appsByWallet = v.optional(v.record(v.string(), appsByHash), {});

/** By network, then by the account's friendly bounceable address, then by the hash of the URL in the app's manifest. */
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

const places = new WeakMap<object, string>();

/** Where an app lives, to compare. Read once: a loading page is looked up again and again, in the long catalogue too. */
export function placeOf(app: { url: string }): string {
  const place = places.get(app) ?? getPlace(app.url);
  places.set(app, place);
  return place;
}

/** The app at whose URL a page lies, or below it. One app may live below another: the nearest is meant. */
export function findByUrl<App extends { url: string }>(apps: readonly App[], url: string): App | undefined {
  const page = `${getPlace(url)}/`;
  return apps
    .filter((app) => page.startsWith(`${placeOf(app)}/`))
    .reduce<App | undefined>(
      (best, app) => (best && placeOf(best).length >= placeOf(app).length ? best : app),
      undefined,
    );
}

export const findApp = (apps: AppsByHash, url: string) => findByUrl(Object.values(apps), url);

/** Adds an app, or renews what is known of it. Its connections come last. */
function addApp(apps: AppsByHash, key: string, app: ConnectedApp): AppsByHash {
  const entries = Object.entries(apps);
  const [first, ...twins] = entries.filter(
    ([otherKey, other]) => otherKey === key || placeOf(other) === placeOf(app),
  );
  if (!first) return { ...apps, [key]: app };

  const known = [first, ...twins].map(([, other]) => other);
  const newestFirst = [app, ...known];
  const connections = [...known, app].flatMap((each) => each.connections);
  const joined: ConnectedApp = {
    ...app,
    // A page may have shown that the app reaches further than its manifest says.
    url: newestFirst.reduce((one, other) => (placeOf(other).length < placeOf(one).length ? other : one)).url,
    icon: newestFirst.find(({ icon }) => icon)?.icon ?? '',
    autoConnectDisabled: newestFirst.some((each) => each.autoConnectDisabled) && connections.every(isRemote),
    connections,
  };
  const others = entries.filter((entry) => !twins.includes(entry));
  return { ...Object.fromEntries(others), [first[0]]: joined };
}

/** What the app's manifest and the user said when it connected. */
export type AppDetails = Pick<ConnectedApp, 'name' | 'url' | 'icon' | 'notificationsEnabled'>;

/**
 * Adds the app, or renews what is known of it, and appends the connection. An app whose manifest lies deeper than the
 * page that connects is that of the page's whole site.
 */
export function addConnection(
  apps: AppsByHash,
  { name, url, icon, notificationsEnabled }: AppDetails,
  connection: AppConnection,
  pageUrl = url,
): AppsByHash {
  const isBelow = findByUrl([{ url }], pageUrl) !== undefined;
  const own = { url: isBelow ? url : getUrlWithoutTonProxy(new URL(pageUrl).origin) };
  // An app that is known nearer to the page is where the page's requests will look for the connection.
  const { url: appUrl } = findByUrl([own, ...Object.values(apps)], pageUrl) ?? own;
  const app = { name, url: appUrl, icon, notificationsEnabled, connections: [connection] };
  return addApp(apps, generateAppHashFromUrl(url), app);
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
