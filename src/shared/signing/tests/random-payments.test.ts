import { storage } from '@/platform/system/storage';
import { Toast, type ToastRecord, useToastStore } from '@/store/toast';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { delay } from '@/utils/timing/delay';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { getTimeoutFromLiteserverSafely, rehydratePhoneClock } from '@/wallet/proof/chain-clock';
import { signUnlessAborted } from '@/wallet/send/build-boc';
import {
  BatteryRefusalError,
  describeNews,
  getNews,
  PreviousSendError,
  type SendNews,
  SeqnoUsedError,
  UnknownOutcomeError,
} from '@/wallet/send/errors';
import { outgoing, phases, untold } from '@/wallet/send/outgoing';
import { assertNoUnansweredSend, lookForNews, readNews } from '@/wallet/send/previous-send';
import { type Send, sendBocWithBattery, sendInTurn } from '@/wallet/send/send-boc';
import { getWalletSeqno } from '@/wallet/send/seqno';
import { runTask } from '../ActionFooter/runTask';
import { type ActionFooterRef, FooterState } from '../ActionFooter/useFooterState';
import { describeOrder, FakeNet, type FakeOrder } from './FakeNet';

jest.mock('@/store/debugLog');
jest.mock('@/utils/timing/delay');
jest.mock('@/utils/timing/getTimeSec');
const { setItem } = storage;
jest.spyOn(storage, 'setItem');

const RUNS = Number(process.env.PAYMENT_RUNS ?? 400);
const FIRST_SEED = Number(process.env.PAYMENT_SEED ?? 1);

const friends = ['Ada', 'Bo', 'Cleo', 'Dan'];
const MOST_SHEETS = 40;
const never = new Promise<never>(() => {});

/** What the app keeps in memory. */
const states = [phases, outgoing, untold];

interface Payment {
  order: FakeOrder;
  /** All that were to be paid with it. */
  request: readonly string[];
  /** What the user believes; absent until they were told. */
  isPaid?: boolean;
  /** They were told that nobody knows, and haven't looked into the history yet. */
  isDoubtful?: boolean;
  /** How often the app may still say that it went through: at the top, on the next sheet, and after a restart. */
  newsLeft: number;
}

/** A confirm step, as far as its rules know it. */
class Sheet {
  readonly footerRef: { current: ActionFooterRef | null } = { current: null };
  private readonly closing = new AbortController();
  readonly signal = this.closing.signal;
  /** What the footer shows at the end. */
  readonly outcome = new Promise<'Done' | 'a failure'>((resolve) => {
    const ignore = () => {};
    this.footerRef.current = {
      setState: (state) => resolve(state === FooterState.SUCCESS ? 'Done' : 'a failure'),
      setError: () => resolve('a failure'),
      setLoadingNote: ignore,
      setNotice: ignore,
      reset: ignore,
    };
  });

  close() {
    this.footerRef.current = null;
    this.closing.abort();
  }
}

/** Pays every friend once. When told that nothing was sent, they try again, or pay another friend first. */
class User {
  fault?: string;
  private readonly payments: Payment[] = [];
  /** The requests that haven't failed as far as the user knows. */
  private readonly requests: (readonly string[])[] = [];
  private signed?: FakeOrder;
  /** Orders that haven't left. */
  private readonly expected = new Map<FakeOrder, { request: readonly string[]; isFirst: boolean }>();
  private nextSeqno = 0;
  /** Stays until the next request leaves. */
  private notice?: SendNews;
  private lastRequest?: readonly string[];
  /** Requests that haven't ended, most of them behind sheets that were closed. */
  private readonly running = new Set<readonly string[]>();
  /** The sentence that was read last at the top of the screen, and the request it seemed to speak of. */
  private read?: { toast: ToastRecord; of?: readonly string[] };

  constructor(private readonly net: FakeNet) {}

  async payAll() {
    for (let sheets = 0; sheets < MOST_SHEETS && !this.fault; sheets++) {
      await this.readSentence();
      await this.wait([0, 1, 5, 20, 60, 400]);
      if (!this.net.isAppRunning) await this.restartApp();
      await this.readSentence();
      const unpaid = friends.filter((friend) => !this.hasPaid(friend));
      if (unpaid.length === 0 && this.running.size === 0) return;
      if (unpaid.length === 0) continue;
      const friend = this.net.pick(this.net.chance(0.8) ? unpaid.slice(0, 1) : unpaid);
      await this.openSheet(this.net.chance(0.2) ? unpaid : [friend]);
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
    // Whatever appears meanwhile can be read before the control takes a press.
    for (let seen: ReturnType<typeof readNews>; net.isAppRunning && readNews(net.wallet) !== seen; ) {
      await this.readSentence();
      seen = readNews(net.wallet);
      const isNew =
        seen && (seen.news !== this.notice || (seen.news === 'unknown' && this.hasTried(request)));
      this.notice = seen?.news;
      if (seen && isNew) await this.hearOfLast(seen.news, request);
    }
    look.abort();
    if (!net.isAppRunning) return this.restartApp();
    if (!request.some(this.hasPaid)) await this.confirm(request);
  }

  private hasTried = (request: string[]) =>
    this.payments.some(({ order, isPaid }) => !isPaid && request.includes(order.to));

  private async confirm(request: string[]) {
    const { net } = this;
    net.log(`Confirms a payment to ${request.join(', ')}`);
    const isAlone = this.running.size === 0;
    const sheet = new Sheet();
    let failure: Error | undefined;
    const task = () =>
      this.pay(request, sheet.signal).catch((error) => {
        failure = error;
        throw error;
      });
    this.running.add(request);
    this.requests.push(request);
    const { wallet } = net;
    void runTask(task, { wallet, footerRef: sheet.footerRef, leave: () => true }).then(() => {
      if (!sheet.footerRef.current) net.log(`Ended behind a closed sheet: ${failure ?? 'Done'}`);
      this.running.delete(request);
    });

    const after = <Event extends string>(event: Event, probability: number, seconds: readonly number[]) =>
      net.chance(probability) ? this.wait(seconds).then(() => event) : never;
    const event = await Promise.race([
      sheet.outcome,
      net.untilAppEnds().then(() => 'the end of the app' as const),
      after('the closed sheet', 0.6, [0.1, 1, 3, 10, 30]),
      after('the end of the app', 0.1, [0.1, 1, 3, 10, 30, 100]).then((end) => (net.mayAppEnd ? end : never)),
    ]);
    net.log(`Sees ${event}${event === 'a failure' ? `: ${failure}` : ''}`);
    const isAboutLast = event === 'a failure' && failure instanceof PreviousSendError;
    if (!isAboutLast) this.lastRequest = request;
    if (event === 'a failure' && !(failure instanceof UnknownOutcomeError)) this.requests.pop();
    const isInterrupted = isAboutLast && net.mayAppEnd && net.chance(0.1);
    if (!net.isAppRunning || event === 'the end of the app' || isInterrupted) return this.restartApp();
    if (event === 'the closed sheet') return sheet.close();

    const believe = (isPaid: boolean) => {
      for (const payment of this.payments.filter((payment) => payment.request === request))
        Object.assign(payment, isPaid ? { isPaid, newsLeft: 0 } : { isPaid });
    };
    if (event === 'Done') {
      believe(true);
      // From now on, the app speaks of this payment.
      if (this.payments.some(({ isDoubtful }) => isDoubtful)) await this.readHistory();
      return;
    }
    if (failure instanceof CanceledActionError) return;
    this.notice = failure instanceof PreviousSendError ? failure.news : undefined;
    const news = getNews(failure);
    if (!news) return;
    if (isAboutLast || failure instanceof UnknownOutcomeError)
      return this.hearOfLast(news, isAboutLast ? request : []);
    believe(false);
    if (!isAlone) return;
    // Whoever knows that the seqno is used finds out by whom.
    const usedSeqno = failure instanceof SeqnoUsedError ? this.signed?.seqno : undefined;
    const isInSight = (order: FakeOrder) => net.shown.includes(order) || order.seqno === usedSeqno;
    this.check(
      ({ order, isPaid, isDoubtful }) => !isPaid && !isDoubtful && net.isPaid(order) && isInSight(order),
      'was paid in secret',
    );
  }

  /** Signs all messages first, as a Ledger does, or each when its turn comes. */
  private async pay(request: string[], signal: AbortSignal) {
    const { net } = this;
    // The screen has checks of its own.
    await net.waitInApp(1000 * net.pick([0, 0, 0.3, 3]));
    await assertNoUnansweredSend(net.wallet);
    const loadTerms = () =>
      Promise.all([
        getWalletSeqno(net.wallet),
        getTimeoutFromLiteserverSafely(net.wallet.skyvane, net.pick([300, 300, 60])),
      ]);
    const terms = await loadTerms();
    await signUnlessAborted(signal, () => net.waitInApp(1000 * net.pick([1, 2, 5, 10, 30])));
    if (net.chance(0.05)) throw new CanceledActionError();

    const isSignedLate = net.chance(0.5);
    const steps = request.map((friend, index) => async (send: Send) => {
      const [seqno, timeout] = isSignedLate && index > 0 ? await loadTerms() : terms;
      const order = net.createOrder(isSignedLate ? seqno : seqno + index, timeout, friend);
      if (index === 0) this.signed = order;
      this.expected.set(order, { request, isFirst: index === 0 });
      await send(order.boc);
    });
    const [step] = steps;
    if (steps.length > 1 || !step || net.chance(0.5)) return sendInTurn(net.wallet, steps);
    await step((boc) => sendBocWithBattery(net.wallet, boc)).catch(async (error) => {
      // The sheet estimates the fee anew.
      if (error instanceof BatteryRefusalError) await net.waitInApp(1000 * net.pick([0.3, 3, 30]));
      throw error;
    });
  }

  /** For every message that leaves, also when it does so again. */
  notePost = (order: FakeOrder) => {
    const own = this.expected.get(order);
    if (!own) return;
    this.expected.delete(order);
    if (own.isFirst) this.assertKnown(order);
    this.payments.push({ order, request: own.request, newsLeft: 3 });
  };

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
    this.notice = undefined;
    this.nextSeqno = order.seqno;
  }

  private check(isFault: (payment: Payment) => boolean, what: string) {
    const payment = this.payments.find(isFault);
    if (payment) this.fault ??= `${describeOrder(payment.order)}, ${what}`;
  }

  private async restartApp() {
    if (this.net.isAppRunning) this.net.endApp();
    await this.wait([1]);
    this.net.startApp();
    this.running.clear();
    Toast.clear();
    for (const state of states) state.clear();
    await outgoing.rehydrate();
    // What the user has heard may be told again.
    for (const payment of this.payments) if (payment.newsLeft > 0) payment.newsLeft++;
  }

  /** "Your last transfer …", at the top of the screen. It seems to speak of the last one, whenever it came. */
  private async readSentence() {
    const { currentToast: toast, shouldHide } = useToastStore.getState();
    const news = (['paid', 'unpaid', 'unknown'] as const).find(
      (kind) => describeNews(kind) === toast?.message,
    );
    const of = this.requests.at(-1);
    const isRead = this.read?.toast === toast && this.read?.of === of;
    if (!this.net.isAppRunning || !toast || !news || shouldHide || isRead) return;
    this.read = { toast, of };
    if (this.net.chance(0.2)) Toast.hide();
    await this.hearOfLast(news, []);
  }

  /** "Your last transfer …". Whoever is about to pay the same friends again looks into the history first. */
  private async hearOfLast(news: SendNews, request: string[]) {
    const { net } = this;
    net.log(`Hears of the last transfer: ${news}`);
    if (news === 'unpaid') {
      const last = this.payments.filter((payment) => payment.request === this.requests.at(-1));
      for (const payment of last) payment.isPaid = false;
      // If that one never left, another is meant.
      return last.length > 0 ? undefined : this.readHistory();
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
  Toast.clear();
  for (const state of states) {
    await state.clearPersist();
    state.clear();
  }
  // Slow answers have set it, and a seed must play the same after any other.
  await setItem('phone-clock', JSON.stringify({ secondsBehind: 0 }));
  await rehydratePhoneClock();
  const user = new User(net);
  net.onPost = user.notePost;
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
