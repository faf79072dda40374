import { setTimeout as sleep } from 'node:timers/promises';
import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test';
import { makeWallet, storeWallets } from '../../e2e/support/stored-wallets';
import { seedInBulk } from '../../localnet/chain';
import { type Localnet, startLocalnet } from '../../localnet/server';
import { findChromium } from '../../scripts/lib/chromium.mjs';
import type { Figure } from '../figure';
import { median } from '../median';
import { phone } from '../scroll';

const ROUNDS = 9;
const HOLD_MS = 5000;
const TIMEOUT_MS = 60_000;
/** Long enough for the engine to store what it has loaded. */
const SETTLE_MS = 1500;

interface InstalledApp {
  /** The title of the first row of its list. */
  firstRow: string;
  localnet: Localnet;
  context: BrowserContext;
}

/** From the launch to the first row of the wallet tab, for a wallet with 10,000 events that has been open before. */
export async function start(): Promise<Figure[]> {
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
  const app = await install(browser, 'dist/web', 'Toncoin');
  const bare = await install(browser, 'dist/bare/web', 'Row 0');
  await addWallet(app);
  // The app has had its first run too.
  await launch(bare);

  const [ours, theirs]: number[][] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    ours.push(await launch(app));
    theirs.push(await launch(bare));
  }
  const awaited = await listAwaitedRequests(app);
  await browser.close();
  await Promise.all([app.localnet.close(), bare.localnet.close()]);

  const [work, bareWork] = [ours, theirs].map(median);
  return [
    {
      name: 'work until the first list row ÷ bare',
      value: work / bareWork,
      target: 1.8,
      detail: `${work.toFixed(0)} and ${bareWork.toFixed(0)} ms of the main thread`,
    },
    {
      name: 'requests awaited before the first list row',
      value: awaited.length,
      target: 0,
      detail: awaited.join(', ') || `every reply held back for ${HOLD_MS / 1000} s`,
    },
  ];
}

async function install(browser: Browser, folder: string, firstRow: string): Promise<InstalledApp> {
  const localnet = await startLocalnet({ port: 0, appFolder: folder, welcome: false, quiet: true });
  const context = await browser.newContext(phone);
  // tsx wraps named functions in this helper, also those that run in the page.
  await context.addInitScript('globalThis.__name = (named) => named');
  await context.addInitScript(stampFirstRow, firstRow);
  return { firstRow, localnet, context };
}

async function addWallet({ localnet, context }: InstalledApp) {
  const wallet = await makeWallet(localnet, { gifts: true, isSetUp: true });
  await seedInBulk(localnet.chains.mainnet, wallet.address, { events: 10_000 });
  const page = await context.newPage();
  await storeWallets(page, localnet, [wallet]);
  await page.goto(localnet.url);
  await page.getByRole('tab', { name: 'History' }).click();
  await page
    .getByRole('button', { name: /^Received/ })
    .nth(5)
    .waitFor();
  await page.waitForTimeout(SETTLE_MS);
  await page.close();
}

/** Opens the app. Resolves with the main thread's milliseconds until its first row. */
async function showFirstRow(page: Page, { localnet, firstRow }: InstalledApp): Promise<number> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const work = new Promise<number>((resolve, reject) => {
    setTimeout(() => reject(new Error(`The row "${firstRow}" didn't show.`)), TIMEOUT_MS).unref();
    devtools.on('Performance.metrics', ({ title, metrics }) => {
      const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
      if (title === firstRow) resolve(seconds * 1000);
    });
  });
  await page.goto(localnet.url, { waitUntil: 'commit' });
  return work;
}

async function launch(app: InstalledApp): Promise<number> {
  const page = await app.context.newPage();
  const work = await showFirstRow(page, app);
  await page.close();
  return work;
}

/** The requests whose replies, each held back, had come before the first row showed. */
async function listAwaitedRequests(app: InstalledApp): Promise<string[]> {
  const page = await app.context.newPage();
  const answered: string[] = [];
  await page.routeWebSocket(/./, () => {});
  await page.route(
    // The app's own files are no requests on a phone.
    ({ pathname }) => !/^\/($|_expo\/|assets\/)/.test(pathname),
    async (route) => {
      await sleep(HOLD_MS);
      answered.push(new URL(route.request().url()).pathname);
      await route.continue();
    },
  );
  await showFirstRow(page, app);
  const awaited = [...answered];
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  return awaited;
}

/** Runs in the page. A time stamp makes DevTools send its metrics as they are at that moment. */
function stampFirstRow(title: string) {
  const findRow = () =>
    [...document.querySelectorAll('[dir=auto]')].find(({ textContent }) => textContent === title);

  // A list lays its rows out unseen at first.
  function stampOnceVisible() {
    if (findRow()?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) {
      console.timeStamp(title);
    } else {
      requestAnimationFrame(stampOnceVisible);
    }
  }

  new MutationObserver((_, observer) => {
    if (!findRow()) return;
    observer.disconnect();
    requestAnimationFrame(stampOnceVisible);
  }).observe(document, { childList: true, subtree: true });
}
