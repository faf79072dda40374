import type { EventSourceMessage } from 'eventsource-parser';
import * as v from 'valibot';
import { t } from '@/i18n/translator';
import type { Open } from '@/navigation/open-requests';
import { storage } from '@/platform/system/storage';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { readJson } from '@/utils/requests/json';
import { config } from '@/wallet/config/config';
import { noteMessage } from '../connected-apps/connections';
import type { OwnedConnection } from '../connected-apps/lookups';
import { isRemote, type RemoteConnection } from '../connected-apps/records';
import { readSessionKey, type SessionKeyPair } from '../connected-apps/session-keys';
import { type AppRequest, appRequest, ErrorCode } from '../protocol';
import { createInterruptedAnswer, SendTransactionError } from '../replies';
import { redirectIfNeeded } from '../return-strategy';
import { createSessionKeyPair, readSeal, unseal } from '../session-crypto';
import { TonConnect } from '../TonConnect';
import { openEventStream } from './event-stream';
import { post, postAfterRestart } from './post';

type Connection = OwnedConnection<RemoteConnection>;

const MAX_SESSIONS = 100;
/** Several times what the largest transaction takes. */
const MAX_MESSAGE_LENGTH = 512 * 1024;

const sessionId = v.pipe(v.string(), v.regex(/^[\da-f]{64}$/i));
const letter = v.object({ from: sessionId, message: v.pipe(v.string(), v.maxLength(MAX_MESSAGE_LENGTH)) });
const connectLink = v.object({ v: v.string(), id: sessionId, r: v.string() });

/** The router has decoded it once, and a "%" may belong to the request; some apps encode it twice. */
function readConnectRequest(text: string): unknown {
  try {
    return readJson(text) ?? readJson(decodeURIComponent(text));
  } catch {
    return undefined;
  }
}

/** Brings requests of apps elsewhere to `TonConnect`, and its answers back, over the HTTP bridge. */
export class TonConnectRemoteBridgeService {
  readonly storeKey = 'ton-connect-http-bridge-lastEventId';

  /** Those that the open stream serves. */
  private connections: Connection[] = [];
  private openIds = '';
  private closeStream?: () => void;
  private lastEventId?: string | null;
  /** What the user is asked by each app, by its session id. */
  private readonly activeRequests = new Map<string, AppRequest>();

  /** Listens for the remote ones among these, and for no others. */
  async open(connections: OwnedConnection[]): Promise<void> {
    this.connections = connections.filter(isRemote);
    const ids = this.connections.map(({ sessionKeyPair }) => sessionKeyPair.publicKey);
    const openIds = ids.slice(-MAX_SESSIONS).join(',');
    if (openIds === this.openIds) return;

    this.close();
    this.openIds = openIds;
    if (this.lastEventId === undefined) {
      const stored = await storage.getItem(this.storeKey).catch(() => null);
      this.lastEventId ??= stored;
    }
    // Meanwhile another call may have opened it, or closed it for good.
    if (!openIds || this.closeStream || this.openIds !== openIds) return;
    this.closeStream = openEventStream(this.getEventsUrl, this.handleMessage);
  }

  close(): void {
    this.closeStream?.();
    this.closeStream = undefined;
    this.openIds = '';
  }

  private readonly getEventsUrl = () =>
    `${config.get('bridgeUrl')}/events?client_id=${this.openIds}` +
    (this.lastEventId ? `&last_event_id=${encodeURIComponent(this.lastEventId)}` : '');

  /** A message that is broken, or from nobody we know, is dropped. */
  readonly handleMessage = async ({ id, event = 'message', data }: EventSourceMessage): Promise<void> => {
    if (event !== 'message') return;
    try {
      if (id) {
        this.lastEventId = id;
        // Before the user is asked: after a restart the request must not come again.
        await storage.setItem(this.storeKey, id).catch(() => {});
      }
      const { from, message } = v.parse(letter, readJson(data));
      const opened = await this.unseal(from, message);
      const isNew = opened && (await noteMessage(opened.connection, readSeal(message)));
      if (isNew) await this.answer(from, v.parse(appRequest, readJson(opened.text)), opened);
    } catch (error) {
      // Not the error itself, which may hold the whole message.
      debugLog('[TonConnect]:', toError(error).message);
    }
  };

  /** A link that was used twice gives one app two sessions: the message belongs to the one whose key opens it. */
  private async unseal(from: string, message: string) {
    for (const connection of this.connections.filter(({ clientSessionId }) => clientSessionId === from)) {
      const { publicKey } = connection.sessionKeyPair;
      const secretKey = await readSessionKey(publicKey).catch(() => null);
      const session = secretKey && { publicKey, secretKey };
      const text = session && unseal(message, session, from);
      if (text) return { text, connection, session };
    }
    return null;
  }

  private async answer(
    from: string,
    request: AppRequest,
    { connection, session }: { connection: Connection; session: SessionKeyPair },
  ) {
    const askedAt = Date.now();
    const isDisconnect = request.method === 'disconnect';
    if (this.activeRequests.has(from) && !isDisconnect) {
      const refusal = 'User has already opened the previous request';
      await post(new SendTransactionError(request.id, ErrorCode.UserRejects, refusal), session, from);
      return;
    }

    if (!isDisconnect) this.activeRequests.set(from, request);
    const owed = isDisconnect
      ? undefined
      : postAfterRestart(createInterruptedAnswer(request.id), session, from);
    const answer = await TonConnect.handleRequestFromRemoteBridge(request, connection).finally(() => {
      if (this.activeRequests.get(from) === request) this.activeRequests.delete(from);
    });
    const delivery = post(answer, session, from, owed);
    if (!isDisconnect && !('error' in answer)) void redirectIfNeeded(delivery, askedAt);
    await delivery;
  }

  /**
   * Answers a link with which an app asks for a connection: from elsewhere, or from a page in the built-in browser. Doesn't
   * wait until the answer has arrived.
   */
  async handleConnectDeeplink(
    query: Partial<Record<string, string>>,
    open: Open,
    pageUrl?: string,
  ): Promise<void> {
    const link = v.safeParse(connectLink, query);
    const request = link.success && readConnectRequest(link.output.r);
    if (!link.success || !request) return Toast.fail(t('tonconnect_error.bad_request'));

    const askedAt = Date.now();
    const { v: version, id: clientSessionId } = link.output;
    const session = createSessionKeyPair();
    const source = { session, clientSessionId, open, pageUrl };
    const answer = await TonConnect.connect(Number(version), request, source);
    void redirectIfNeeded(post(answer, session, clientSessionId), askedAt);
  }
}

export const TonConnectRemoteBridge = new TonConnectRemoteBridgeService();
