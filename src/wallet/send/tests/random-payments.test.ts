import { delay } from '@/utils/timing/delay';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { getTimeoutFromLiteserverSafely } from '../../proof/chain-clock';
import { getNews, PreviousSendError, type SendNews, SeqnoUsedError, UnknownOutcomeError } from '../errors';
import { getAccountKey, outgoing, phases, untold } from '../outgoing';
import { assertNoUnansweredSend, lookForNews } from '../previous-send';
import { getWalletSeqno } from '../seqno';
import { trackSend } from '../track-send';
import { describeOrder, FakeNet, type FakeOrder } from './FakeNet';

jest.mock('@/utils/timing/delay');
jest.mock('@/utils/timing/getTimeSec');

const RUNS = Number(process.env.PAYMENT_RUNS ?? 250);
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
  private signed?: FakeOrder;
  private nextSeqno = 0;

  constructor(private readonly net: FakeNet) {}

  async payAll() {
    for (let sheets = 0; sheets < MOST_SHEETS && !this.fault; sheets++) {
      const unpaid = friends.filter((friend) => !this.hasPaid(friend));
      if (unpaid.length === 0) return;
      await this.openSheet(this.net.pick(this.net.chance(0.8) ? unpaid.slice(0, 1) : unpaid));
      await this.wait([0, 1, 5, 20, 60, 400]);
    }
  }

  private wait = (seconds: readonly number[]) => this.net.wait(1000 * this.net.pick(seconds));

  private hasPaid = (friend: string) =>
    this.payments.some(({ order, isPaid }) => isPaid && order.to === friend);

  private async openSheet(friend: string) {
    const look = new AbortController();
    void lookForNews(this.net.wallet, look.signal);
    await this.wait([0, 0.2, 0.5, 1, 3, 30]);
    look.abort();
    const notice = untold.data[getAccountKey(this.net.wallet)]?.news;
    if (notice) await this.hearOfLast(notice);
    if (!this.hasPaid(friend)) await this.confirm(friend);
  }

  private async confirm(friend: string) {
    const { net } = this;
    net.log(`Confirms a payment to ${friend}`);
    const count = this.payments.length;
    const told = await Promise.race([
      this.pay(friend).catch((error: Error) => error),
      net.chance(0.1) ? this.wait([0.1, 1, 3, 10, 30, 100]).then(() => 'nothing') : never,
    ]);
    net.log(`Is told: ${told}`);
    const payment = this.payments[count];
    const news = told instanceof Error && getNews(told);
    const isAboutLast = told instanceof PreviousSendError;
    if (told === 'nothing' || (isAboutLast && net.chance(0.1))) return this.restartApp();
    if (told === 'Done' && payment) payment.isPaid = true;
    if (!news) return;
    if (isAboutLast || told instanceof UnknownOutcomeError) return this.hearOfLast(news);
    if (payment) payment.isPaid = false;
    // Whoever knows that the seqno is used finds out by whom.
    const usedSeqno = told instanceof SeqnoUsedError ? this.signed?.seqno : undefined;
    const isInSight = (order: FakeOrder) => net.shown.includes(order) || order.seqno === usedSeqno;
    this.check(({ order, isPaid }) => !isPaid && net.isPaid(order) && isInSight(order), 'was paid in secret');
  }

  private async pay(friend: string) {
    const { net } = this;
    await assertNoUnansweredSend(net.wallet);
    const [seqno, timeout] = await Promise.all([
      getWalletSeqno(net.wallet),
      getTimeoutFromLiteserverSafely(net.wallet.skyvane, net.pick([300, 300, 60])),
    ]);
    await this.wait([1, 2, 5, 10, 30]);
    if (net.chance(0.05)) return 'that the passcode is wrong';

    const order = net.createOrder(seqno, timeout, friend);
    this.signed = order;
    await trackSend(net.wallet, order.boc, () => {
      if (this.payments.at(-1)?.order !== order) this.leave(order);
      return net.post(order);
    });
    return 'Done';
  }

  /** By now the user knows what became of all payments with an earlier seqno. */
  private leave(order: FakeOrder) {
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
    this.payments.push({ order });
  }

  private check(isFault: (payment: Payment) => boolean, what: string) {
    const payment = this.payments.find(isFault);
    if (payment) this.fault ??= `${describeOrder(payment.order)}, ${what}`;
  }

  private async restartApp() {
    this.net.log('The app ends and starts again');
    this.net.endApp();
    for (const state of [phases, outgoing, untold]) state.clear();
    await outgoing.rehydrate();
  }

  /** "Your last transfer …" */
  private async hearOfLast(news: SendNews) {
    this.net.log(`Hears of the last transfer: ${news}`);
    const last = this.payments.at(-1);
    if (news === 'unpaid' && last) last.isPaid = false;
    if (news === 'unpaid') return;
    // The history tells them all.
    await this.wait([60]);
    for (const payment of this.payments) payment.isPaid = this.net.isPaid(payment.order);
  }
}

async function play(seed: number) {
  const net = new FakeNet(seed);
  jest.mocked(delay).mockImplementation(net.wait);
  jest.mocked(getTimeSec).mockImplementation(() => net.now);
  for (const state of [phases, outgoing, untold]) {
    await state.clearPersist();
    state.clear();
  }
  const user = new User(net);
  await net.until(user.payAll());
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
