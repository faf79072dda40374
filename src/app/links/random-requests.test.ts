/*
 * Plays random sessions against the real link router, page hooks and open requests, on a simulated
 * phone under fake timers. The stack of layers and the tab live in module variables, which the
 * replaced navigationRef reads, so the navigation code sees what Phone changes. Phone judges each
 * opening and closing as it happens and keeps the first fault. play() resets that state for a
 * seed, wires a new router to the phone and lets a user act step by step, while a page or an app
 * may keep asking beside them. A seed fixes the random choices, so a failing run can be played
 * again.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { handleStateChange, navigationRef } from '@/navigation/container';
import { DeeplinkOrigin, linkResolverPort } from '@/navigation/links';
import { leave, noteClosing, type Open, openAnyway, usePageOpen } from '@/navigation/open-requests';
import { leadUser } from '@/navigation/user-place';
import { admitPage } from '@/shared/web-view/admitPage';
import { useLinkFilter } from '@/shared/web-view/useLinkFilter';
import { delay } from '@/utils/timing/delay';
import { admitLink } from './admitLink';
import { createDeeplinkRouter } from './createDeeplinkRouter';

// Jest lifts this call above the imports, so the factory builds its wallet itself. Both fields
// hold the same object: a request for the connected wallet is one for the current wallet too.
jest.mock('@/wallet/vd', () => {
  const wallet = { identifier: 'own' };
  return { vd: { wallet, walletForTonConnect: wallet } };
});

/**
 * Each run takes one seed, counted up from FIRST_SEED, and adds a second to the test's time limit:
 * 30 runs get 60 + 30 = 90 seconds.
 */
const RUNS = Number(process.env.REQUEST_RUNS ?? 30);
const FIRST_SEED = Number(process.env.REQUEST_SEED ?? 1);

/**
 * How long a finished layer stays before it closes itself.
 */
const DONE_MS = 1750;
const SHEET = 'SheetsProvider';

/**
 * 'user' stands for what they open by hand, which show() doesn't judge. 'app' goes through
 * openAnyway, so it may still open after its user has gone on.
 */
type Asker = 'user' | 'link' | 'page' | 'app';

interface Request {
  title: string;
  asker: Asker;
  isShown?: boolean;
  /** Its user has gone elsewhere since. */
  isLeft?: boolean;
}

/** A sheet or screen above the tabs. */
interface Layer {
  key: string;
  name: string;
  request: Request;
  /**
   * Moves from left to right, in confirm().
   */
  state: 'asks' | 'sends' | 'done';
  isClosing?: boolean;
  /** By its user, or before it was done. */
  isCovered?: boolean;
}

/** Whoever pays elsewhere may look around in the wallet meanwhile. */
const mayOpen = ({ asker, isShown, isLeft }: Request) => !isShown && (asker === 'app' || !isLeft);

/**
 * Without a layer this is false, so callers may pass the top of an empty stack.
 */
const showsDone = (layer?: Layer) => layer?.state === 'done' && !layer.isCovered;

/**
 * From bottom to top: the last one is on the screen.
 */
let layers: Layer[] = [];
let tab = 'Wallet';
/**
 * Numbers both requests and layer keys. It runs on from seed to seed, so a late link of an earlier
 * run finds no request of its title in the next.
 */
let count = 0;

const listRoutes = () => [
  { name: 'MainStack', key: 'main', state: { index: 0, routes: [{ name: tab, key: tab }] } },
  ...layers,
];
// The functions read layers, tab and phone at each call, so they follow a reset and may name phone
// before its declaration. Going back counts as a closing by the wallet, which close() judges.
navigationRef.current = {
  isReady: () => true,
  getRootState: () => ({ routes: listRoutes() }),
  getCurrentRoute: () => layers.at(-1) ?? { name: tab, key: tab },
  canGoBack: () => layers.length > 0,
  goBack: () => phone.close(layers.at(-1), 'wallet'),
} as never;

/**
 * Gives the hook a route with this key, as if it were called in that screen, and returns what its
 * first render gave.
 */
async function callInside<Result>(key: string, useHook: () => Result) {
  const value = { key, name: key };
  const wrapper = (props: PropsWithChildren) => createElement(NavigationRouteContext, { value, ...props });
  return (await renderHook(useHook, { wrapper })).result.current;
}

/** What stands on the screen, and what its user makes of it. */
class Phone {
  readonly events: string[] = [];
  fault?: string;
  /**
   * With -Infinity, the checks for a recent refusal or a recent lead are false until the first one
   * happens.
   */
  refusedAt = -Infinity;
  ledAt = -Infinity;
  shown = 0;
  readonly requests: Request[] = [];

  constructor(private seed: number) {}

  /**
   * A linear congruential generator with results from 0 up to, but not including, 1. The product
   * stays below 2 ** 53, so it is exact. Seed 1 becomes 1_015_568_748, which gives about 0.236;
   * pick() then takes the first of three items, as 0.236 * 3 rounds down to 0.
   */
  random() {
    this.seed = (this.seed * 1_664_525 + 1_013_904_223) % 2 ** 32;
    return this.seed / 2 ** 32;
  }
  pick = <Item>(list: readonly Item[]) => list[Math.floor(this.random() * list.length)] as Item;

  log(event: string) {
    this.events.push(`${(performance.now() / 1000).toFixed(2)} ${event}`);
  }
  fail(what: string) {
    this.log(`FAULT ${what}`);
    // Later faults may follow from the first, so they go only to the log.
    this.fault ??= what;
  }

  ask(asker: Asker): Request {
    count += 1;
    const request = { title: `${asker}${count}`, asker };
    this.requests.push(request);
    return request;
  }

  /** The user goes somewhere by themselves. */
  goOn(next?: Request) {
    // Clears the mark on the next request as well as setting it on the others. Without an
    // argument, each request so far is left.
    for (const request of this.requests) request.isLeft = request !== next;
  }

  /**
   * Judges the request against the stack as it was, then changes the stack. The judging must come
   * first, since covering the top layer would hide a "Done" that is being cut off.
   */
  show(name: string, request: Request, newKey = `${name}-${++count}`) {
    const { title, asker } = request;
    this.log(`Shows ${title}`);
    const top = layers.at(-1);
    if (asker !== 'user') {
      if (showsDone(top)) this.fail(`"Done" of ${top?.request.title} gave way to ${title}`);
      if (request.isLeft && asker !== 'app') this.fail(`${title} opened though its user had gone on`);
      // After a refusal, pages and apps must keep quiet for 2.5 seconds: refused at 10_000, a
      // request may show from 12_500 on. A link is exempt, as its user has just followed it.
      if (asker !== 'link' && performance.now() < this.refusedAt + 2500) this.fail(`${title} came at once`);
      if (asker === 'page' && top && top.name !== 'Page')
        this.fail(`${title} opened over ${top.request.title}`);
    }
    if (top?.state === 'done') top.isCovered = true;
    request.isShown = true;
    this.shown += 1;
    // There is one Send at a time. A new one takes over the key of the old and drops the layers
    // above it: Page, Send, sheet becomes Page, Send. Without an old one, the index -1 finds no
    // layer and the new key is used.
    const old = name === 'Send' ? layers.findIndex((layer) => layer.name === name) : -1;
    const key = layers[old]?.key ?? newKey;
    if (old >= 0) layers = layers.slice(0, old);
    layers = [...layers, { key, name, request, state: 'asks' }];
    this.change();
  }

  /**
   * The wallet must neither cut off a visible "Done" nor close what the user opened unless some
   * request can still open. A sheet stays in the stack for another 350 ms while it closes, and
   * noteClosing tells the open requests so; other layers go at once.
   */
  close(layer: Layer | undefined, by: 'user' | 'wallet' | 'itself') {
    if (!layer) return;
    if (by === 'wallet' && showsDone(layer)) this.fail(`"Done" of ${layer.request.title} was cut short`);
    if (by === 'wallet' && layer.request.asker === 'user' && !this.requests.some(mayOpen)) {
      this.fail(`${layer.request.title} was closed for nothing`);
    }
    if (by === 'user') this.refuse(layer);
    if (layer.name !== SHEET || layer.isClosing) return this.remove(layer);
    layer.isClosing = true;
    noteClosing(layer.key);
    setTimeout(() => this.remove(layer), 350);
  }

  /**
   * Only a page's or an app's request that was still asking starts the quiet time. Closing one
   * that was already confirmed is no refusal.
   */
  private refuse({ request: { asker, title }, state }: Layer) {
    this.log(`Closes ${title}`);
    if (state === 'asks' && (asker === 'page' || asker === 'app')) this.refusedAt = performance.now();
  }

  private remove(layer: Layer) {
    // Compares the objects, not the keys, because a newer Send may have the key of the old one.
    layers = layers.filter((other) => other !== layer);
    this.change();
  }

  /**
   * The navigation hears of a change 10 ms later, so requests can come in between.
   */
  private change = () => void setTimeout(handleStateChange, 10);

  /**
   * The user may close or cover the layer during any of the delays, so the stack is looked at
   * again after each. One that was closed while sending never becomes "Done".
   */
  async confirm(layer?: Layer) {
    if (!layer) return;
    this.log(`Confirms ${layer.request.title}`);
    layer.state = 'sends';
    if (this.random() < 0.3) await this.signOnLedger();
    await delay(this.pick([100, 1000, 4000]));
    if (!layers.includes(layer)) return;
    leave(layer.key, true);
    layer.state = 'done';
    // A "Done" beneath another layer isn't seen, so closing it later cuts nothing short.
    layer.isCovered = layers.at(-1) !== layer;
    this.log(`Done: ${layer.request.title}`);
    await delay(DONE_MS);
    // Taken before close(), which removes the layer and would make a later look at the stack
    // useless.
    const isOnTop = layers.at(-1) === layer;
    // A covered screen stays.
    if (!layers.includes(layer) || (layer.name !== SHEET && !isOnTop)) return;
    this.close(layer, 'itself');
    // The user is led to the history only from a layer they were looking at, and never away from a
    // page that asked.
    if (!isOnTop || layer.request.asker === 'page') return;
    if (layer.name === SHEET) await delay(350);
    this.ledAt = performance.now();
    leadUser(() => {
      tab = 'History';
      layers = [];
      this.change();
    });
  }

  /**
   * Lies above the layer being confirmed. Its request isn't entered in requests, so nothing waits
   * for it, and findActs() knows it by its title.
   */
  private async signOnLedger() {
    this.show(SHEET, { title: 'Ledger', asker: 'user' });
    const ledger = layers.at(-1);
    await delay(2500);
    if (!ledger || !layers.includes(ledger)) return;
    leave(ledger.key, true);
    this.close(ledger, 'itself');
  }
}

let phone = new Phone(0);

/** Lets the phone follow links, and its page ask by its object. */
async function setUp() {
  const router = createDeeplinkRouter();
  router.setPrefixes(['ton://']);
  router.addMiddleware(admitLink);
  router.add('/:title/:name/:ms', async ({ params: { title, name = '', ms }, open }) => {
    await delay(Number(ms));
    const request = phone.requests.find((other) => other.title === title);
    if (request) await open(() => phone.show(name, request));
  });
  linkResolverPort.provide(router.getResolver);

  // Fixed before the page opens. 'open the page' shows its layer under this same key, which ties
  // the hooks' requests to that layer.
  const key = `Page-${++count}`;
  const follow = await callInside(key, () => useLinkFilter((url, findPage) => admitPage(url, findPage)));
  const getOpen = await callInside(key, usePageOpen);
  const createLink = ({ title }: Request) =>
    `ton://${title}/${phone.pick(['Send', SHEET])}/${phone.pick([0, 300, 2000])}`;
  // Callers fetch `open` before the delay, so it belongs to the moment of the tap and not to the
  // end of the work. If it is null, nothing opens.
  const openSheet = async (open: Open | null, request: Request) => {
    await delay(phone.pick([0, 300, 2000]));
    await open?.(() => phone.show(SHEET, request));
  };

  return {
    pageKey: key,
    followLink: () => {
      const request = phone.ask('link');
      // Following a link means going elsewhere, so older requests are left. It comes before
      // resolve(), which may open something at once.
      phone.goOn(request);
      router.resolve(createLink(request), { origin: DeeplinkOrigin.DEEPLINK });
      return request;
    },
    clickInPage: () => {
      const request = phone.ask('page');
      follow?.(createLink(request), async () => '');
      return request;
    },
    callFromPage: () => {
      const request = phone.ask('page');
      void openSheet(getOpen(), request);
      return request;
    },
    buyElsewhere: () => {
      const request = phone.ask('app');
      void openSheet(openAnyway, request);
      return request;
    },
  };
}

/**
 * The new phone and the empty stack must be in place before handleStateChange() reports them and
 * setUp() draws from the seed.
 */
async function play(seed: number) {
  phone = new Phone(seed);
  [layers, tab] = [[], 'Wallet'];
  handleStateChange();
  const ways = await setUp();
  // In two of five cases nobody pesters.
  const pester = phone.pick([undefined, undefined, ways.clickInPage, ways.callFromPage, ways.buyElsewhere]);
  const isOnPage = () => layers.some(({ key }) => key === ways.pageKey);
  /** An app has one request at a time. */
  const isAppWaiting = () =>
    phone.requests.some(
      (request) =>
        request.asker === 'app' && (!request.isShown || layers.some((layer) => layer.request === request)),
    );
  const pestering = setInterval(() => {
    if (pester === ways.buyElsewhere ? !isAppWaiting() : isOnPage()) pester?.();
  }, 200);

  /** The user asks for something and looks at the screen until it shows, or something else does. Some do other things. */
  const askAndWait = async (ask: () => Request) => {
    // Read before asking, so that something shown at once counts too.
    const { shown } = phone;
    const request = ask();
    // One in five doesn't wait, and then a request that never opens is no fault.
    if (phone.random() < 0.2) return delay(phone.pick([0, 500, 1500]));
    phone.log(`Waits for ${request.title}`);
    for (let ms = 0; ms < 12_000 && phone.shown === shown; ms += 100) await delay(100);
    // Each link that a page follows takes the place of the one before.
    const isReplaced = pester === ways.clickInPage && isOnPage();
    if (phone.shown === shown && !isReplaced) phone.fail(`${request.title} was lost`);
  };
  // Its request isn't entered in requests, so it never counts as one that may still open.
  const openOwn = (name: string, key?: string) => {
    phone.goOn();
    phone.show(name, { title: name, asker: 'user' }, key);
  };
  const acts: Record<string, () => unknown> = {
    'follow a link': () => askAndWait(ways.followLink),
    'buy elsewhere': () => askAndWait(ways.buyElsewhere),
    'tap a link': () => askAndWait(ways.clickInPage),
    'tap a button': () => askAndWait(ways.callFromPage),
    'open the page': () => openOwn('Page', ways.pageKey),
    'open a sheet': () => openOwn(SHEET),
    'switch the tab': () => {
      phone.goOn();
      tab = phone.pick(['Wallet', 'History', 'Browser'].filter((other) => other !== tab));
      handleStateChange();
    },
    // Not awaited: the user goes on acting while the layer sends.
    confirm: () => void phone.confirm(layers.at(-1)),
    close: () => {
      // Closing the page leaves its requests behind; closing a sheet above it doesn't.
      if (layers.at(-1)?.name === 'Page') phone.goOn();
      phone.close(layers.at(-1), 'user');
    },
    look: () => {},
  };
  // Returns keys of acts. A repeated one is likelier: with a layer that asks, 'confirm' has three
  // chances in six.
  const findActs = () => {
    const top = layers.at(-1);
    // Whoever has just been led elsewhere looks first.
    if (performance.now() < phone.ledAt + 1000) return ['look'];
    if (!top) return ['follow a link', 'buy elsewhere', 'open the page', 'open a sheet', 'switch the tab'];
    if (top.isClosing || top.request.title === 'Ledger') return ['look'];
    if (top.name === 'Page')
      return ['follow a link', 'tap a link', 'tap a button', 'tap a button', 'buy elsewhere', 'close'];
    if (top.state === 'asks')
      return ['confirm', 'confirm', 'confirm', 'close', 'follow a link', 'open a sheet'];
    return ['look', 'look', 'follow a link', 'buy elsewhere', 'open a sheet'];
  };

  const live = async () => {
    for (let step = 0; step < 15 && !phone.fault; step++) {
      await delay(phone.pick([1100, 1100, 2000, 5000]));
      const act = phone.pick(findActs());
      phone.log(`The user: ${act}`);
      await acts[act]?.();
    }
    clearInterval(pestering);
    // Requests still under way get 15 more seconds in which to open or to cause a fault.
    await delay(15_000);
    return true;
  };
  let hasEnded = false;
  void live().then(() => (hasEnded = true));
  // live() waits on the fake clock, so awaiting it directly would never end. This loop moves the
  // clock until it is through.
  while (!hasEnded) await jest.advanceTimersByTimeAsync(1000);
  return phone;
}

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

// `REQUEST_RUNS=2000 npx jest random-requests` plays more. With `REQUEST_SEED`, the first is the one that failed.
test(
  'every "Done" is seen, and what its user waits for opens, and nothing else',
  async () => {
    for (let seed = FIRST_SEED; seed < FIRST_SEED + RUNS; seed++) {
      const { fault, events } = await play(seed);
      if (fault) throw new Error([`With REQUEST_SEED=${seed}: ${fault}`, ...events.slice(-60)].join('\n'));
    }
  },
  60_000 + 1000 * RUNS,
);
