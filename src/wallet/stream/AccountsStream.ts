import * as v from 'valibot';
import { reachability } from '@/platform/system/reachability';
import { getChainName } from '@/utils/chain/chain-name';
import { logger, type NamedLogger } from '@/utils/errors/logger';
import { onLongAbsence } from '@/utils/phone/onLongAbsence';
import { readJson } from '@/utils/requests/json';
import { config } from '../config/config';

/** Doubles for a socket that keeps closing, since every reconnect has the subscribers load anew. */
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;
/** Wallets load by themselves when the first socket opens. If that takes longer, they may have loaded too early. */
const QUICK_OPENING_MS = 500;
/** A socket that stayed open for so long starts again with the first pause. */
const STABLE_MS = 10_000;

const transactionEvent = v.object({
  method: v.literal('account_transaction'),
  params: v.object({ account_id: v.string(), tx_hash: v.fallback(v.string(), '') }),
});
export type TransactionEvent = v.InferOutput<typeof transactionEvent>;

const reply = v.object({ result: v.unknown() });

interface Subscriber {
  callback(event: TransactionEvent): void;
  /** `isReconnect` is false where the first socket merely took long to open. */
  catchUp?(isReconnect: boolean): unknown;
}

/** New transactions of accounts, from the indexer's websocket. There is one socket, for as long as anybody listens. */
export class AccountsStream {
  /** By raw address. */
  private readonly subscribers = new Map<string, Set<Subscriber>>();
  private readonly logger: NamedLogger;
  private socket: WebSocket | null = null;
  private isOpened = false;
  private lastId = 0;
  private reopenTimer?: ReturnType<typeof setTimeout>;
  private reopenPause = FIRST_PAUSE_MS;
  private openedAt = 0;

  constructor(readonly isTestnet: boolean) {
    this.logger = logger.extend(`AccountsStream ${getChainName({ isTestnet })}`);
    let wasOffline = false;
    reachability.subscribe((isConnected) => {
      // A socket from before the outage may stay open, and silent.
      if (isConnected && wasOffline && this.subscribers.size > 0) this.reopen();
      wasOffline = isConnected === false;
    });
    // Nor does Android always say that a socket has died meanwhile. The wallets load anew by themselves, as at the start.
    onLongAbsence(() => {
      if (this.subscribers.size === 0) return;
      this.close();
      this.open();
    });
  }

  /** Events that happen while no socket is open are lost: `catchUp` is called once one is. */
  subscribe(
    accountId: string,
    callback: Subscriber['callback'],
    catchUp?: Subscriber['catchUp'],
  ): () => void {
    const subscriber = { callback, catchUp };
    const ofAccount = this.subscribers.get(accountId) ?? new Set();
    this.subscribers.set(accountId, ofAccount.add(subscriber));
    if (ofAccount.size === 1) this.send('subscribe_account', [accountId]);
    if (!this.socket && !this.reopenTimer) this.open();

    return () => {
      if (!ofAccount.delete(subscriber) || ofAccount.size > 0) return;
      this.subscribers.delete(accountId);
      if (this.subscribers.size > 0) this.send('unsubscribe_account', [accountId]);
      else this.close();
    };
  }

  private open({ isReconnect = false } = {}) {
    const endpoint = config.get(this.isTestnet ? 'skyvaneTestnetWsEndpoint' : 'skyvaneWsEndpoint');
    const key = config.get('skyvaneV2Key', this.isTestnet) ?? '';
    const startedAt = Date.now();
    try {
      this.socket = new WebSocket(`${endpoint}?token=${key}`);
    } catch {
      this.handleClose();
      return;
    }
    this.socket.onopen = () => {
      this.handleOpen();
      if (isReconnect || Date.now() - startedAt > QUICK_OPENING_MS) this.catchUp(isReconnect);
    };
    this.socket.onmessage = ({ data }) => this.handleFrame(String(data));
    this.socket.onclose = () => this.handleClose();
    // A close event follows every error.
    this.socket.onerror = () => {};
  }

  private close() {
    const { socket } = this;
    clearTimeout(this.reopenTimer);
    this.reopenTimer = undefined;
    this.socket = null;
    this.isOpened = false;
    if (socket) {
      // Its late events must not be taken for those of the next socket.
      socket.onopen = socket.onmessage = socket.onclose = null;
      socket.close();
    }
  }

  private handleOpen() {
    this.logger.info('socket opened');
    this.isOpened = true;
    this.openedAt = Date.now();
    this.lastId = 0;
    this.send('subscribe_account', [...this.subscribers.keys()]);
  }

  private catchUp(isReconnect: boolean) {
    for (const ofAccount of this.subscribers.values()) {
      for (const { catchUp } of ofAccount) catchUp?.(isReconnect);
    }
  }

  private handleFrame(frame: string) {
    const message = readJson(frame);
    const event = v.safeParse(transactionEvent, message);
    if (event.success) {
      const ofAccount = this.subscribers.get(event.output.params.account_id) ?? [];
      for (const { callback } of [...ofAccount]) callback(event.output);
    } else if (v.is(reply, message)) {
      this.logger.debug(message.result);
    }
  }

  private handleClose() {
    this.logger.error('socket closed');
    if (this.isOpened && Date.now() - this.openedAt > STABLE_MS) this.reopenPause = FIRST_PAUSE_MS;
    this.socket = null;
    this.isOpened = false;
    this.reopenTimer = setTimeout(() => this.reopen(), this.reopenPause);
    this.reopenPause = Math.min(2 * this.reopenPause, LONGEST_PAUSE_MS);
  }

  private reopen() {
    this.close();
    this.open({ isReconnect: true });
  }

  /** What is dropped here is made good by the next open, which subscribes every account. */
  private send(method: 'subscribe_account' | 'unsubscribe_account', params: string[]) {
    if (!this.isOpened) return;
    try {
      this.socket?.send(JSON.stringify({ id: ++this.lastId, jsonrpc: '2.0', method, params }));
      this.logger.debug('sent', method, params);
    } catch {}
  }
}
