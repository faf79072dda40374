/*
 * Simulates sending payments over an unreliable network, without waiting in real time. An order is
 * registered when created; posting it draws a fate and may schedule its block, which appends it to
 * the executed list. The services answer from that list, cut off at a moment that may lie in the
 * past. Timers ring only while `until` runs, so whatever waits must run inside it. All chance
 * comes from one seeded state, so adding or reordering a draw changes what a seed plays.
 */
import { Address, beginCell, type Cell, external, storeMessage } from '@ton/core';
import { HttpError } from '@/utils/requests/http';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { WalletNetwork } from '@/wallet/model/WalletNetwork';
import type { Wallet } from '@/wallet/Wallet';

export interface FakeOrder {
  boc: string;
  body: Cell;
  seqno: number;
  validUntil: number;
  to: string;
}

/**
 * One entry per used seqno: an entry's index in the list equals its order's seqno, and the list's
 * length is the next one to use.
 */
interface Executed {
  order: FakeOrder;
  at: number;
  isPaid: boolean;
  transaction: object;
}

const START_SEC = 1_800_000_000;
const REQUEST_TIMEOUT_MS = 30_000;

/**
 * Picked with equal odds, so repeating an entry raises its weight: plain 'taken' has 3 chances in
 * 9.
 */
const fates = [
  'taken',
  'taken',
  'taken',
  'taken without an answer',
  'taken, and refused when repeated',
  'taken, and refused when repeated',
  'lost',
  'refused',
  'accepted and dropped',
] as const;

/**
 * One wallet, its chain and an indexer, which lose, refuse and delay at random, in a time of their own. The same seed
 * repeats everything.
 */
export class FakeNet {
  readonly events: string[] = [];
  /** The orders that the indexer's last answer showed. */
  shown: FakeOrder[] = [];
  /**
   * Called for every post of a known order, repeats included, before its fate is drawn.
   */
  onPost = (_: FakeOrder) => {};
  private readonly orders = new Map<string, FakeOrder>();
  private readonly accepted = new Set<FakeOrder>();
  private readonly executed: Executed[] = [];
  /** Each machine of the indexer is behind by up to so many seconds. */
  private readonly lagSec: number;
  private readonly failureRate: number;
  /** The slowest answer takes so long. */
  private readonly slownessMs: number;
  private readonly address = new Address(0, Buffer.alloc(32));
  private nowMs = START_SEC * 1000;
  private timers: { at: number; ring: () => void }[] = [];
  /** Absent while the app isn't running. */
  private run?: object = {};
  private onEnd = () => {};
  private isStorageFull = false;
  /** What a full storage holds only as it was. */
  private readonly outdated = new Set<string>();

  constructor(private seed: number) {
    this.lagSec = this.pick([0, 2, 15, 50]);
    this.failureRate = this.pick([0, 0, 0.05, 0.3]);
    this.slownessMs = this.pick([500, 500, 5000, 15_000]);
    this.log(
      `The indexer lags by ${this.lagSec} s, fails in ${100 * this.failureRate} %, answers in ${this.slownessMs} ms`,
    );
    // Half of all seeds have no payment from elsewhere, the others 1 or 3, at random moments
    // within the first 1000 seconds.
    for (const _ of Array(this.pick([0, 0, 1, 3]))) this.after(1_000_000 * this.random(), this.payElsewhere);
    if (this.chance(0.3)) this.after(1_000_000 * this.random(), this.fillStorage);
  }

  get isReliable() {
    return this.lagSec === 0 && this.failureRate === 0;
  }

  log(event: string) {
    this.events.push(`${(this.nowMs / 1000 - START_SEC).toFixed(1)} s: ${event}`);
  }

  // Chance

  private random() {
    // The seed is the generator's whole state and moves on with each draw. The result is at least
    // 0 and below 1, which keeps the index in `pick` within its list.
    this.seed = (this.seed + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  chance = (probability: number) => this.random() < probability;
  pick = <T>(choices: readonly T[]) => choices[Math.floor(this.random() * choices.length)] as T;

  // Time

  get now() {
    return Math.floor(this.nowMs / 1000);
  }

  private after(ms: number, ring: () => void) {
    this.timers.push({ at: this.nowMs + ms, ring });
  }

  wait = (ms: number) => new Promise<void>((resolve) => this.after(ms, resolve));

  // The app

  /** Whatever an ended app was waiting for never reaches it. */
  waitInApp = async (ms: number) => {
    // Every start creates a new object, so comparing identities also catches an app that ended and
    // was started again during the wait. The old run's code then hangs forever instead of
    // continuing in the new one.
    const { run } = this;
    await this.wait(ms);
    if (!run || run !== this.run) await new Promise(() => {});
  };

  get isAppRunning() {
    return this.run !== undefined;
  }

  startApp() {
    this.run = {};
  }

  endApp() {
    this.log('The app ends');
    this.run = undefined;
    this.onEnd();
  }

  /**
   * Holds one listener: a later call replaces it, and the earlier promise then stays pending.
   */
  untilAppEnds = () =>
    new Promise<void>((resolve) => {
      this.onEnd = resolve;
    });

  private fillStorage = () => {
    this.log('The storage is full');
    this.isStorageFull = true;
    this.after(this.pick([1000, 30_000, 1_000_000]), () => {
      this.isStorageFull = false;
    });
  };

  /** Whatever ends with an outdated storage can't know what it did. */
  get mayAppEnd() {
    return this.outdated.size === 0;
  }

  /** The app may end at any write, before it or after. */
  async store(key: string, write: () => Promise<void>) {
    // A write from an ended app is dropped silently; one to a full storage throws and marks its
    // key as outdated until a later write succeeds.
    if (!this.isAppRunning) return;
    if (this.isStorageFull) {
      this.outdated.add(key);
      throw new Error('Full');
    }
    // One write in 100 is the app's last, and half of those never reach the storage.
    const isLast = this.mayAppEnd && this.chance(0.01);
    if (!isLast || this.chance(0.5)) await write();
    this.outdated.delete(key);
    if (isLast) this.endApp();
  }

  /** Lets time pass until the work is done. */
  async until(work: Promise<void>) {
    let isDone = false;
    const finish = () => {
      isDone = true;
    };
    // Handling both outcomes here keeps a rejection from going unhandled; returning `work` below
    // still passes it on.
    work.then(finish, finish);
    for (;;) {
      // Lets all pending promise callbacks run before the clock moves, so that code woken by one
      // timer can set its own before the next is chosen.
      await new Promise(setImmediate);
      if (isDone) return work;
      // Only a strictly earlier timer replaces the first, so those due at the same moment ring in
      // the order they were set.
      const next = this.timers.reduce((first, timer) => (timer.at < first.at ? timer : first));
      this.timers = this.timers.filter((timer) => timer !== next);
      this.nowMs = next.at;
      next.ring();
    }
  }

  // The chain

  createOrder(seqno: number, validUntil: number, to: string): FakeOrder {
    // The recipient isn't part of the body. The count of logged events sets apart orders with
    // equal seqno and expiry, provided something was logged between them.
    const body = beginCell()
      .storeBuffer(Buffer.alloc(64))
      .storeUint(0, 32)
      .storeUint(validUntil, 32)
      .storeUint(seqno, 32)
      .storeUint(this.events.length, 32)
      .endCell();
    const message = beginCell().store(storeMessage(external({ to: this.address, body })));
    const order = { boc: message.endCell().toBoc().toString('base64'), body, seqno, validUntil, to };
    this.orders.set(order.boc, order);
    return order;
  }

  private isTaken = ({ seqno, validUntil }: FakeOrder) =>
    seqno === this.executed.length && this.now < validUntil;

  private include(order: FakeOrder) {
    // Checked again at block time, because the seqno may have been used or the order may have
    // expired since the post. It also keeps an order that was posted twice from being executed
    // twice.
    if (!this.isTaken(order)) return;
    const skipped = this.pick([
      'none',
      'none',
      'none',
      'none',
      'none',
      'none',
      'none',
      'some',
      'all',
    ] as const);
    this.log(`In a block: ${describeOrder(order)}. Messages skipped: ${skipped}`);
    const transaction = {
      success: true,
      in_msg: { raw_body: order.body.toBoc().toString('hex') },
      out_msgs: skipped === 'all' ? [] : [{}],
      action_phase: { skipped_actions: skipped === 'none' ? 0 : 1 },
    };
    // Recorded even when all messages were skipped: the seqno is used up although nobody was paid.
    this.executed.push({ order, at: this.now, isPaid: skipped !== 'all', transaction });
  }

  private payElsewhere = () =>
    this.include(this.createOrder(this.executed.length, this.now + 60, 'a stranger, from another device'));

  isPaid = (order: FakeOrder) => this.executed.some((entry) => entry.order === order && entry.isPaid);

  /** As far as anybody can tell before its block. */
  seemsPaid = (order: FakeOrder) => this.accepted.has(order) || this.isPaid(order);

  countPayments = (to: string) =>
    this.executed.filter(({ order, isPaid }) => order.to === to && isPaid).length;

  // The services

  private async post(boc: string): Promise<string> {
    const order = this.orders.get(boc);
    if (!order) throw new Error('Nobody has signed this');
    this.onPost(order);
    await this.waitInApp(0);
    const fate = this.pick(fates);
    this.log(`Posted: ${describeOrder(order)}, ${fate}`);
    // If the app ends during this wait, the code below never runs and the order gets no block.
    // Once the block is scheduled, the app's end no longer stops it.
    await this.waitInApp(Math.min(2 * this.slownessMs, 10_000) * this.random());
    const isTaken = fate.startsWith('taken') && this.isTaken(order);
    // With a block after up to 100 seconds, an order can outlive its sender's patience, or expire
    // first.
    if (isTaken) this.after(1000 * this.pick([1, 3, 5, 5, 8, 20, 100]), () => this.include(order));
    if (fate === 'lost' || fate === 'taken without an answer') throw new HttpError('Network Error');
    // A 'taken' order whose seqno or expiry doesn't fit falls through to the refusal. So does one
    // that is 'taken, and refused when repeated', although its block is already scheduled: a 400
    // doesn't prove that nothing was sent.
    if (fate === 'accepted and dropped' || (isTaken && fate === 'taken')) {
      this.accepted.add(order);
      return '';
    }
    throw new HttpError('Refused', { status: 400, data: {} });
  }

  private async answer<T>(read: (known: Executed[]) => T, timeoutMs = REQUEST_TIMEOUT_MS): Promise<T> {
    if (this.chance(this.failureRate)) {
      await this.waitInApp(this.pick([300, timeoutMs]));
      throw new HttpError('Network Error');
    }
    const halfway = (this.slownessMs * this.random()) / 2;
    await this.waitInApp(halfway);
    // Each answer draws its own lag: with `lagSec` at 15, an answer read at second 100 knows the
    // blocks up to some second from 85 to 100. A later answer can therefore know less than an
    // earlier one.
    const seenUntil = this.now - Math.floor(this.random() * (this.lagSec + 1));
    const reply = read(this.executed.filter(({ at }) => at <= seenUntil));
    // The list was read halfway, so the reply may be out of date by the time it arrives.
    await this.waitInApp(halfway);
    return reply;
  }

  /** The account as the app sees it. */
  readonly wallet = {
    network: WalletNetwork.mainnet,
    version: WalletContractVersion.v4R2,
    pubkey: '',
    address: { ton: { raw: this.address.toRawString() } },
    activityList: { reload() {} },
    battery: { sendMessage: (boc: string) => this.post(boc) },
    refreshAfterSend() {},
    getWalletInfo: () => this.answer(() => ({ status: 'active' })),
    skyvane: {
      wallet: { getAccountSeqno: () => this.answer((known) => ({ seqno: known.length })) },
      liteserver: { getRawTime: () => this.answer(() => ({ time: this.now })) },
      status: { status: () => this.answer(() => ({ rest_online: true, indexing_latency: this.lagSec })) },
      blockchain: {
        // Takes the same path as the battery, so `onPost` and the fates apply to both.
        sendBlockchainMessage: ({ boc }: { boc: string }) => this.post(boc),
        getAccountTransactions: (_: string, __: object, options: { timeoutMs?: number } = {}) => {
          // Emptied first, so a request that fails or is still under way shows no orders from an
          // earlier answer.
          this.shown = [];
          return this.answer((known) => {
            this.shown = known.map(({ order }) => order);
            return { transactions: known.map(({ transaction }) => transaction) };
          }, options.timeoutMs);
        },
      },
    },
  } as unknown as Wallet;
}

export const describeOrder = ({ seqno, body, to }: FakeOrder) =>
  `${body.hash().toString('hex').slice(0, 4)} to ${to}, with seqno ${seqno}`;
