import { storage } from '@/platform/system/storage';
import { delay } from '@/utils/timing/delay';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { getTimeoutFromLiteserverSafely } from '../../proof/chain-clock';
import { getNews, PreviousSendError, type SendNews, SeqnoUsedError, UnknownOutcomeError } from '../errors';
import { getAccountKey, outgoing, phases, untold } from '../outgoing';
import { assertNoUnansweredSend, forgetNews, lookForNews } from '../previous-send';
import { getWalletSeqno } from '../seqno';
import { awaitBlock, trackSend } from '../track-send';
import { describeOrder, FakeNet, type FakeOrder } from './FakeNet';

jest.mock('@/utils/timing/delay');
jest.mock('@/utils/timing/getTimeSec');
const { setItem } = storage;
jest.spyOn(storage, 'setItem');

const RUNS = Number(process.env.PAYMENT_RUNS ?? 400);
const FIRST_SEED = Number(process.env.PAYMENT_SEED ?? 1);

const friends = ['Ada', 'Bo', 'Cleo', 'Dan'];
const MOST_SHEETS = 40;
const never = new Promise<never>(() => {});

interface Payment {
  order: FakeOrder;
  /** What the user believes; absent until they were told. */
  isPaid?: boolean;
}

/** Pays every friend once. When told that nothing was sent, they try again, or pay another friend first. */
class User {
  fault?: string;
  private readonly payments: Payment[] = [];
  /** Where those of the last request begin, of which a Ledger sends several. */
  private newest = 0;
  private signed?: FakeOrder;
  private nextSeqno = 0;

  constructor(private readonly net: FakeNet) {}

  async payAll() {
    for (let sheets = 0; sheets < MOST_SHEETS && !this.fault; sheets++) {
      const unpaid = friends.filter((friend) => !this.hasPaid(friend));
      if (unpaid.length === 0) return;
      const friend = this.net.pick(this.net.chance(0.8) ? unpaid.slice(0, 1) : unpaid);
      await this.openSheet(this.net.chance(0.1) ? unpaid : [friend]);
      await this.wait([0, 1, 5, 20, 60, 400]);
    }
  }

  private wait = (seconds: readonly number[]) => this.net.wait(1000 * this.net.pick(seconds));

  private hasPaid = (friend: string) =>
    this.payments.some(({ order, isPaid }) => isPaid && order.to === friend);

  private async openSheet(request: string[]) {
    const look = new AbortController();
    void lookForNews(this.net.wallet, look.signal);
    await this.wait([0, 0.2, 0.5, 1, 3, 30]);
    look.abort();
    if (!this.net.isAppRunning) return this.restartApp();
    const notice = untold.data[getAccountKey(this.net.wallet)]?.news;
    if (notice) await this.hearOfLast(notice);
    if (!request.some(this.hasPaid)) await this.confirm(request);
  }

  private async confirm(request: string[]) {
    const { net } = this;
    net.log(`Confirms a payment to ${request.join(', ')}`);
    const count = this.payments.length;
    const told = await Promise.race([
      this.pay(request).catch((error: Error) => error),
      net.untilAppEnds(),
      net.chance(0.1) ? this.wait([0.1, 1, 3, 10, 30, 100]) : never,
    ]).then((outcome) => (net.isAppRunning && outcome) || 'nothing');
    net.log(`Is told: ${told}`);
    const believe = (isPaid: boolean) => {
      for (const payment of this.payments.slice(count)) payment.isPaid = isPaid;
    };
    const news = told instanceof Error && getNews(told);
    const isAboutLast = told instanceof PreviousSendError;
    if (told === 'nothing' || (isAboutLast && net.chance(0.1))) return this.restartApp();
    if (told === 'Done') {
      believe(true);
      forgetNews(net.wallet);
    }
    if (!news) return;
    if (isAboutLast || told instanceof UnknownOutcomeError) return this.hearOfLast(news);
    believe(false);
    // Whoever knows that the seqno is used finds out by whom.
    const usedSeqno = told instanceof SeqnoUsedError ? this.signed?.seqno : undefined;
    const isInSight = (order: FakeOrder) => net.shown.includes(order) || order.seqno === usedSeqno;
    this.check(({ order, isPaid }) => !isPaid && net.isPaid(order) && isInSight(order), 'was paid in secret');
  }

  private async pay(request: string[]) {
    const { net } = this;
    await assertNoUnansweredSend(net.wallet);
    const [seqno, timeout] = await Promise.all([
      getWalletSeqno(net.wallet),
      getTimeoutFromLiteserverSafely(net.wallet.skyvane, net.pick([300, 300, 60])),
    ]);
    await net.waitInApp(1000 * net.pick([1, 2, 5, 10, 30]));
    if (net.chance(0.05)) return 'that the passcode is wrong';

    const orders = request.map((friend, index) => net.createOrder(seqno + index, timeout, friend));
    this.signed = orders[0];
    for (const [sent, order] of orders.entries()) {
      try {
        const post = () => {
          if (sent === 0 && this.payments.at(-1)?.order !== order) this.assertKnown(order);
          if (this.payments.at(-1)?.order !== order) this.payments.push({ order });
          return net.post(order);
        };
        await trackSend(net.wallet, order.boc, post, sent > 0);
        if (order !== orders.at(-1)) await awaitBlock(net.wallet);
      } catch (error) {
        throw sent === 0 ? error : new UnknownOutcomeError();
      }
    }
    return 'Done';
  }

  /** When a request leaves, the user knows what became of all payments with an earlier seqno. */
  private assertKnown(order: FakeOrder) {
    const { net, nextSeqno } = this;
    const isDue = ({ seqno }: FakeOrder) => seqno >= nextSeqno && seqno < order.seqno;
    this.check(
      (payment) => isDue(payment.order) && !payment.isPaid && net.isPaid(payment.order),
      'was paid unnoticed',
    );
    // With a worse indexer, a service's acceptance has to do.
    if (net.isReliable) {
      this.check(
        (payment) => isDue(payment.order) && !!payment.isPaid && !net.isPaid(payment.order),
        'was never paid',
      );
    }
    this.nextSeqno = order.seqno;
    this.newest = this.payments.length;
  }

  private check(isFault: (payment: Payment) => boolean, what: string) {
    const payment = this.payments.find(isFault);
    if (payment) this.fault ??= `${describeOrder(payment.order)}, ${what}`;
  }

  private async restartApp() {
    if (this.net.isAppRunning) this.net.endApp();
    await this.wait([1]);
    this.net.startApp();
    for (const state of [phases, outgoing, untold]) state.clear();
    await outgoing.rehydrate();
  }

  /** "Your last transfer …" */
  private async hearOfLast(news: SendNews) {
    this.net.log(`Hears of the last transfer: ${news}`);
    if (news === 'unpaid') {
      for (const payment of this.payments.slice(this.newest)) payment.isPaid = false;
      return;
    }
    // The history tells them all, once a slow block is there.
    await this.wait([120]);
    for (const payment of this.payments) payment.isPaid = this.net.isPaid(payment.order);
  }
}

async function play(seed: number) {
  const net = new FakeNet(seed);
  jest.mocked(delay).mockImplementation(net.waitInApp);
  jest.mocked(getTimeSec).mockImplementation(() => net.now);
  jest.mocked(storage.setItem).mockImplementation(setItem);
  for (const state of [phases, outgoing, untold]) {
    await state.clearPersist();
    state.clear();
  }
  const user = new User(net);
  jest.mocked(storage.setItem).mockImplementation((...entry) => net.store(() => setItem(...entry)));
  await net.until(user.payAll());
  await net.until(net.wait(400_000));
  const paidTwice = friends.find((friend) => net.countPayments(friend) > 1);
  if (paidTwice) user.fault ??= `${paidTwice} was paid twice`;
  return { fault: user.fault, events: net.events };
}

// `PAYMENT_RUNS=5000 npx jest random-payments` plays more. With `PAYMENT_SEED`, the first is the one that failed.
test(
  'whatever happens, a friend is paid once, and the user knows',
  async () => {
    for (let seed = FIRST_SEED; seed < FIRST_SEED + RUNS; seed++) {
      const { fault, events } = await play(seed);
      if (fault) throw new Error([`With PAYMENT_SEED=${seed}: ${fault}`, ...events].join('\n'));
    }
  },
  60_000 + 100 * RUNS,
);
