import { Image } from 'expo-image';
import * as v from 'valibot';
import { openListedSheet } from '@/navigation/navigation';
import type { Open } from '@/navigation/open-requests';
import { openRequireWalletModal } from '@/navigation/routes/open';
import { debugLog } from '@/store/debugLog';
import { showLoading } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { getSite } from '@/utils/links/getSite';
import { getDomainFromURL } from '@/utils/links/urls';
import { PROOF_DOMAIN } from '@/utils/release';
import { network } from '@/utils/requests/network';
import { vd } from '@/wallet/vd';
import { ConnectReplyBuilder } from './ConnectReplyBuilder';
import { saveAppConnection } from './connected-apps/connections';
import { enableNotifications } from './connected-apps/pushes';
import { type AppConnection, TonConnectBridgeType } from './connected-apps/records';
import { type SessionKeyPair, storeSessionKey } from './connected-apps/session-keys';
import {
  type AppManifest,
  appManifest,
  type ConnectRequest,
  connectRequest,
  ErrorCode,
  MIN_PROTOCOL_VERSION,
  type ReplyItem,
} from './protocol';
import { ConnectEventError, createConnectEvent } from './replies';
import { TCEventID } from './TCEventID';

/** An app in a page of the built-in browser. */
export interface AppPage {
  pageUrl: string;
  /** Aborts when the page has gone. */
  signal: AbortSignal;
  /** Null while something lies over the page: it can't ask for anything then. */
  open: Open | null;
}

/**
 * Where a connect request comes from: a page, or a link with the app's own session id. Such a link may stand in a page of
 * the built-in browser too.
 */
export type ConnectSource =
  AppPage | { session: SessionKeyPair; clientSessionId: string; open: Open; pageUrl?: string };

/** What the user chose in the connect sheet. */
export interface ConnectAnswer {
  walletIdentifier: string;
  replyItems: ReplyItem[];
  notificationsEnabled: boolean;
}

/** Throws the error record that the app gets. */
export function checkProtocolVersionCapability(version: unknown): void {
  if (typeof version !== 'number' || !(version >= MIN_PROTOCOL_VERSION)) {
    const message = `Protocol version ${version} is not supported by the wallet app`;
    throw new ConnectEventError(ErrorCode.BadRequest, message);
  }
}

export function verifyConnectRequest(request: unknown): ConnectRequest {
  const { success, output } = v.safeParse(connectRequest, request);
  if (!success) throw new ConnectEventError(ErrorCode.BadRequest, 'Wrong request data');
  return output;
}

export async function getManifest({ manifestUrl }: ConnectRequest): Promise<AppManifest> {
  const reply = await network.get(manifestUrl, {}).catch(() => null);
  if (!reply?.ok) throw new ConnectEventError(ErrorCode.ManifestNotFound, `Can't get ${manifestUrl}`);

  const { success, output } = v.safeParse(appManifest, reply.data);
  // Without a site there is nothing that the user could check, or a proof could name.
  if (!success || !getSite(output.url)) {
    throw new ConnectEventError(ErrorCode.ManifestContent, 'Manifest is not valid');
  }
  // So that the sheet has it at once.
  if (output.iconUrl) Image.prefetch(output.iconUrl).catch(() => {});
  return output;
}

/** No app may ask for the proof that our own services take, nor a page for one that names another site. */
function checkDomain({ url }: AppManifest, { pageUrl }: ConnectSource) {
  const isOurs = getDomainFromURL(url) === PROOF_DOMAIN;
  const isForeign = pageUrl !== undefined && getSite(pageUrl) !== getSite(url);
  if (isOurs || isForeign) throw new ConnectEventError(ErrorCode.BadRequest, 'Bad request');
}

async function readRequest(version: unknown, data: unknown, source: ConnectSource) {
  checkProtocolVersionCapability(version);
  const request = verifyConnectRequest(data);
  const manifest = await getManifest(request);
  checkDomain(manifest, source);
  return { request, manifest };
}

/** The latest that a page has made: it listens to no earlier one. */
let latestSource: ConnectSource | undefined;

/** Rejects when the user declines, or has no wallet that could connect. */
function askUser(request: ConnectRequest, manifest: AppManifest, source: ConnectSource) {
  const isInternalBrowser = !('session' in source);
  const signal = isInternalBrowser ? source.signal : undefined;
  return new Promise<ConnectAnswer>((onConnect, onClose) => {
    const show = () => {
      const isReplaced = source.pageUrl !== undefined && source !== latestSource;
      if (isReplaced || signal?.aborted) return false;
      if (!vd.walletForTonConnect) {
        openRequireWalletModal();
        return false;
      }
      const replyBuilder = new ConnectReplyBuilder(request, manifest);
      const params = { manifest, replyBuilder, isInternalBrowser, signal, onConnect, onClose };
      return openListedSheet('TonConnect', params);
    };
    // A page that has just been refused waits, and whoever sees nothing of that taps again.
    const hideLoading = showLoading(source.open?.signal);
    Promise.resolve(source.open?.(show))
      .finally(hideLoading)
      .then((hasOpened) => hasOpened || onClose(), onClose);
  });
}

async function saveAnswer(answer: ConnectAnswer, { url, name, iconUrl }: AppManifest, source: ConnectSource) {
  const { walletIdentifier, replyItems, notificationsEnabled } = answer;
  const wallet = vd.wallets.get(walletIdentifier);
  if (!wallet) throw new Error(`No wallet ${walletIdentifier}`);

  let connection: AppConnection = { type: TonConnectBridgeType.Injected, replyItems };
  let clientSessionId: string | undefined;
  if ('session' in source) {
    // First, because a stored session without its key is lost after a restart.
    await storeSessionKey(source.session);
    const { publicKey } = source.session;
    clientSessionId = source.clientSessionId;
    connection = {
      type: TonConnectBridgeType.Remote,
      sessionKeyPair: { publicKey },
      clientSessionId,
      replyItems,
    };
  }
  const details = { name, url, icon: iconUrl, notificationsEnabled };
  void saveAppConnection(wallet, details, connection, source.pageUrl);
  if (notificationsEnabled) void enableNotifications(wallet, source.pageUrl ?? url, clientSessionId);
  return createConnectEvent(replyItems, wallet.maxMessages);
}

/** Has the user answer an app's connect request. Never rejects: a refusal or failure is an error record. */
export async function connectApp(version: unknown, data: unknown, source: ConnectSource) {
  if (source.pageUrl !== undefined && source.open) latestSource = source;
  await TCEventID.loaded;
  try {
    const { request, manifest } = await readRequest(version, data, source);
    try {
      const answer = await askUser(request, manifest, source);
      return await saveAnswer(answer, manifest, source);
    } catch (error) {
      if (error) debugLog(error);
      return new ConnectEventError(ErrorCode.UserRejects, 'Wallet declined the request');
    }
  } catch (error) {
    if (error instanceof ConnectEventError) return error;
    debugLog(error);
    return new ConnectEventError(ErrorCode.Unknown, toError(error).message);
  }
}
