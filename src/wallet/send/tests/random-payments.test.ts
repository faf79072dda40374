import { storage } from '@/platform/system/storage';
import { delay } from '@/utils/timing/delay';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { getTimeoutFromLiteserverSafely } from '../../proof/chain-clock';
import { getNews, PreviousSendError, type SendNews, SeqnoUsedError, UnknownOutcomeError } from '../errors';
import { outgoing, phases, untold } from '../outgoing';
import { assertNoUnansweredSend, forgetNews, forgetSeenNews, lookForNews, readNews } from '../previous-send';
import { type Send, sendInTurn } from '../send-boc';
import { getWalletSeqno } from '../seqno';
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
  /** All that were to be paid with it. */
  request: readonly string[];
  /** What the user believes; absent until they were told. */
  isPaid?: boolean;
  /** They were told that nobody knows, and haven't looked into the history yet. */
  isDoubtful?: boolean;
  /** How often the app may still say that it went through: twice if it ends or is interrupted between. */
  newsLeft: number;
}

/** Pays every friend once. When told that nothing was sent, they try again, or pay another friend first. */
class User {
  fault?: string;
  private readonly payments: Payment[] = [];
  /** Where those of the last request begin, of which a Ledger sends several. */
  private newest = 0;
  private signed?: FakeOrder;
  private nextSeqno = 0;
  /** Stays until the next try. */
  private notice?: SendNews;
  private lastRequest?: readonly string[];

  constructor(private readonly net: FakeNet) {}

  async payAll() {
    for (let sheets = 0; sheets < MOST_SHEETS && !this.fault; sheets++) {
      const unpaid = friends.filter((friend) => !this.hasPaid(friend));
      if (unpaid.length === 0) return;
      const friend = this.net.pick(this.net.chance(0.8) ? unpaid.slice(0, 1) : unpaid);
      await this.openSheet(this.net.chance(0.2) ? unpaid : [friend]);
      await this.wait([0, 1, 5, 20, 60, 400]);
    }
  }

  private wait = (seconds: readonly number[]) => this.net.wait(1000 * this.net.pick(seconds));

  private hasPaid = (friend: string) =>
    this.payments.some(({ order, isPaid }) => isPaid && order.to === friend);

  private async openSheet(request: string[]) {
    const { net } = this;
    const look = new AbortController();
    void lookForNews(net.wallet, look.signal).finally(() => {
      // The app makes nothing of what it sees by then.
      if (look.signal.aborted) net.shown = [];
    });
    await this.wait([0, 0.2, 0.5, 1, 3, 30]);
    look.abort();
    if (!net.isAppRunning) return this.restartApp();
    const seen = readNews(net.wallet);
    if (seen && (seen.news !== this.notice || (seen.news === 'unknown' && this.hasTried(request))))
      await this.hearOfLast(seen.news, request);
    this.notice = seen?.news;
    if (request.some(this.hasPaid)) return;
    await this.confirm(request, seen);
  }

  private hasTried = (request: string[]) =>
    this.payments.some(({ order, isPaid }) => !isPaid && request.includes(order.to));

  private async confirm(request: string[], seen: ReturnType<typeof readNews>) {
    const { net } = this;
    net.log(`Confirms a payment to ${request.join(', ')}`);
    const count = this.payments.length;
    const told = await Promise.race([
      this.pay(request).catch((error: Error) => error),
      net.untilAppEnds(),
      net.chance(0.1)
        ? this.wait([0.1, 1, 3, 10, 30, 100]).then(() => (net.mayAppEnd ? undefined : never))
        : never,
    ]).then((outcome) => (net.isAppRunning && outcome) || 'nothing');
    net.log(`Is told: ${told}`);
    const believe = (isPaid: boolean) => {
      for (const payment of this.payments.slice(count))
        Object.assign(payment, isPaid ? { isPaid, newsLeft: 0 } : { isPaid });
    };
    if (this.payments.length > count) this.notice = undefined;
    const isAboutLast = told instanceof PreviousSendError;
    if (!isAboutLast) this.lastRequest = request;
    if (told === 'nothing' || (isAboutLast && net.mayAppEnd && net.chance(0.1))) return this.restartApp();
    if (told === 'Done') {
      believe(true);
      forgetNews(net.wallet);
      // From now on, the app speaks of this payment.
      if (this.payments.some(({ isDoubtful }) => isDoubtful)) await this.readHistory();
    }
    if (!(told instanceof Error)) return;
    this.notice = isAboutLast ? told.news : undefined;
    forgetSeenNews(net.wallet, seen);
    const news = getNews(told);
    if (!news) return;
    if (isAboutLast || told instanceof UnknownOutcomeError)
      return this.hearOfLast(news, isAboutLast ? request : []);
    believe(false);
    // Whoever knows that the seqno is used finds out by whom.
    const usedSeqno = told instanceof SeqnoUsedError ? this.signed?.seqno : undefined;
    const isInSight = (order: FakeOrder) => net.shown.includes(order) || order.seqno === usedSeqno;
    this.check(
      ({ order, isPaid, isDoubtful }) => !isPaid && !isDoubtful && net.isPaid(order) && isInSight(order),
      'was paid in secret',
    );
  }

  /** Signs all messages first, as a Ledger does, or each when its turn comes. */
  private async pay(request: string[]) {
    const { net } = this;
    await assertNoUnansweredSend(net.wallet);
    const loadTerms = () =>
      Promise.all([
        getWalletSeqno(net.wallet),
        getTimeoutFromLiteserverSafely(net.wallet.skyvane, net.pick([300, 300, 60])),
      ]);
    const terms = await loadTerms();
    await net.waitInApp(1000 * net.pick([1, 2, 5, 10, 30]));
    if (net.chance(0.05)) return 'that the passcode is wrong';

    const isSignedLate = net.chance(0.5);
    const steps = request.map((friend, index) => async (send: Send) => {
      const [seqno, timeout] = isSignedLate && index > 0 ? await loadTerms() : terms;
      const order = net.createOrder(isSignedLate ? seqno : seqno + index, timeout, friend);
      if (index === 0) this.signed = order;
      net.onPost = () => {
        if (this.payments.at(-1)?.order === order) return;
        if (index === 0) this.assertKnown(order);
        this.payments.push({ order, request, newsLeft: 2 });
      };
      await send(order.boc);
    });
    await sendInTurn(net.wallet, steps);
    return 'Done';
  }

  /** When a request leaves, the user knows what became of all payments with an earlier seqno. */
  private assertKnown(order: FakeOrder) {
    const { net, nextSeqno } = this;
    const isDue = ({ seqno }: FakeOrder) => seqno >= nextSeqno && seqno < order.seqno;
    this.check(
      (payment) =>
        isDue(payment.order) && !payment.isPaid && !payment.isDoubtful && net.isPaid(payment.order),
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

  /** "Your last transfer …". Whoever is about to pay the same friends again looks into the history first. */
  private async hearOfLast(news: SendNews, request: string[]) {
    const { net } = this;
    net.log(`Hears of the last transfer: ${news}`);
    if (news === 'unpaid') {
      for (const payment of this.payments.slice(this.newest)) payment.isPaid = false;
      return;
    }
    if (news === 'unknown' && !this.hasTried(request) && net.chance(0.5)) {
      for (const payment of this.payments) payment.isDoubtful = !payment.isPaid;
      return;
    }
    if (news === 'paid') this.checkWhole();
    await this.readHistory();
  }

  /** "Went through" is the last request, or one that the user hasn't heard it of. */
  private checkWhole() {
    const candidates = this.payments.filter(
      ({ newsLeft, request, order }) =>
        (newsLeft > 0 || request === this.lastRequest) && this.net.seemsPaid(order),
    );
    const isWhole = ({ request }: Payment) =>
      candidates.filter((other) => other.request === request).length === request.length;
    if (!candidates.some(isWhole)) this.fault ??= 'Nothing new went through';
    for (const payment of candidates) payment.newsLeft--;
  }

  /** It tells all payments, once a slow block is there. */
  private async readHistory() {
    await this.wait([120]);
    for (const payment of this.payments) {
      payment.isPaid = this.net.isPaid(payment.order);
      payment.isDoubtful = false;
    }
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
  jest.mocked(storage.setItem).mockImplementation((...entry) => net.store(entry[0], () => setItem(...entry)));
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
