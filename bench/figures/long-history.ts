/*
 * Measures the web app's history tab in Chromium against a local network whose wallet has 10,000
 * events. `openHistory` brings a fresh page to a settled list; on such pages `measureScrolling`
 * takes the cost of scrolling, next to the bare list, and `countRenders` counts the rows that
 * React renders after a refresh. The counting relies on `watchRowRenders`, a hook that must be in
 * the page before the app's script runs. The browser and the network are shared by both parts and
 * closed after them.
 */
import { type Browser, chromium, type Page } from '@playwright/test';
import { toNano } from '@ton/core';
import { makeWallet, type StoredWallet, storeWallets } from '../../e2e/support/stored-wallets';
import { seedInBulk } from '../../localnet/chain';
import { type Localnet, startLocalnet } from '../../localnet/server';
import { findChromium } from '../../scripts/lib/chromium.mjs';
import type { Figure } from '../figure';
import { measureRepeatedScroll, measureScroll, phone, type ScrollCost } from '../scroll';
import { scrollBare } from './scrolling';

const rounds = 3;
const eventsPath = /\/v2\/accounts\/[^/]+\/events\?/;
/** Longer than the engine waits for a burst of account events to end. */
const SETTLE_MS = 1500;

/** The history tab of a wallet with 10,000 events: what scrolling costs, and what an account event renders. */
export async function longHistory(): Promise<Figure[]> {
  const localnet = await startLocalnet({ port: 0, appFolder: 'dist/web', welcome: false, quiet: true });
  const wallet = await makeWallet(localnet, {});
  await seedInBulk(localnet.chains.mainnet, wallet.address, { events: 10_000 });
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });

  const figures = [
    ...(await measureScrolling(browser, localnet, wallet)),
    ...(await countRenders(browser, localnet, wallet)),
  ];
  await browser.close();
  await localnet.close();
  return figures;
}

/**
 * Finds rows by their accessible name, which begins with "Received" for the seeded events.
 */
const rowsOf = (page: Page) => page.getByRole('button', { name: /^Received/ });

async function openHistory(browser: Browser, localnet: Localnet, wallet: StoredWallet, watch?: () => void) {
  const page = await browser.newPage(phone);
  // tsx wraps named functions in this helper, also those that run in the page.
  await page.addInitScript('globalThis.__name = (named) => named');
  // Has to precede `goto`: React looks for the developer tools' hook once, while it loads.
  if (watch) await page.addInitScript(watch);
  await storeWallets(page, localnet, [wallet]);
  await page.goto(localnet.url);
  await page.getByRole('tab', { name: 'History' }).click();
  // `nth` counts from zero, so this waits for the sixth row.
  await rowsOf(page).nth(5).waitFor();
  await page.waitForTimeout(SETTLE_MS);
  return page;
}

async function measureScrolling(
  browser: Browser,
  localnet: Localnet,
  wallet: StoredWallet,
): Promise<Figure[]> {
  const app: ScrollCost[] = [];
  const bare: ScrollCost[] = [];
  let mounted = 0;
  for (let round = 0; round < rounds; round++) {
    const page = await openHistory(browser, localnet, wallet);
    app.push(await measureScroll(page));
    // Counted at the end of the scroll, when a list that kept its passed rows would hold the most.
    mounted = Math.max(mounted, await rowsOf(page).count());
    await page.close();
    bare.push(await scrollBare(browser));
  }

  // The memory is read on a new page, so that its first pass meets rows that haven't been scrolled
  // through.
  const page = await openHistory(browser, localnet, wallet);
  const memory = await measureRepeatedScroll(page);
  await page.close();

  // Other load on the machine can only add time, so the quickest run is the nearest to the true
  // cost.
  const [work, bareWork] = [app, bare].map((runs) => Math.min(...runs.map((run) => run.work)));
  const blankFrames = app.reduce((sum, run) => sum + run.blankFrames, 0);
  const detail = `${rounds} scrolls through a history of 10,000 events`;
  return [
    { name: 'history rows mounted', value: mounted, target: 30, detail },
    { name: 'blank frames in the history', value: blankFrames, target: 0, detail },
    {
      name: 'main-thread time of a scroll through the history ÷ bare',
      value: work / bareWork,
      target: 3,
      detail: `${work.toFixed(1)} and ${bareWork.toFixed(1)} ms a frame`,
    },
    {
      name: 'memory after a third pass over the same history ÷ after the first',
      value: memory.third / memory.first,
      target: 1.05,
      detail: `${memory.third.toFixed(1)} and ${memory.first.toFixed(1)} MB`,
    },
  ];
}

async function countRenders(browser: Browser, localnet: Localnet, wallet: StoredWallet): Promise<Figure[]> {
  const page = await openHistory(browser, localnet, wallet, watchRowRenders);

  /** A transfer makes the app fetch its first page. */
  async function refresh() {
    // Empties the array in place, since the hook in the page goes on pushing to this same one.
    await page.evaluate('renderedRows.length = 0');
    // The wait begins before the transfer; begun after it, it could miss a quick reply.
    const reply = page.waitForResponse(eventsPath);
    await localnet.chains.mainnet.fund(wallet.address, toNano(1));
    const json: { events: { is_scam: boolean }[] } = await (await reply).json();
    await page.waitForTimeout(SETTLE_MS);
    return { json, renders: await page.evaluate<number>('renderedRows.length') };
  }

  const { json, renders: forNew } = await refresh();
  // From here on the app gets the saved reply, though `refresh` still makes a real transfer each
  // time. The handler reads `json` at each request, so the change made to it below shows in the
  // next reply without another route.
  await page.route(eventsPath, (route) => route.fulfill({ json }));
  const { renders: forIdentical } = await refresh();
  json.events[2].is_scam = true;
  const { renders: forChanged } = await refresh();
  await page.close();
  // Zero here would mean that the hook sees nothing, and then the zero hoped for after an
  // identical reply would prove nothing.
  if (forNew === 0 || forChanged === 0) throw new Error('A row that had to render was not seen rendering.');

  const detail = 'in a history of 10,000 events';
  return [
    { name: 'rows rendered for a new event', value: forNew, target: 1, detail },
    { name: 'rows rendered for an identical reply', value: forIdentical, target: 0, detail },
    { name: 'rows rendered for a changed event', value: forChanged, target: 1, detail },
  ];
}

/**
 * The few fields of React's internal tree that the hook reads. `alternate` is the same node in the
 * other of React's two trees, or null if there is none.
 */
interface Fiber {
  flags: number;
  memoizedProps?: { action?: { action_id?: string } } | null;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

/** Runs in the page. Listens as React's developer tools do, so that the app needs no counter of its own. */
function watchRowRenders() {
  // React's flag for a component that ran in this render. It is declared in here because only the
  // function's own source reaches the page, without the module around it.
  const PERFORMED_WORK = 1;
  const renderedRows: string[] = [];

  // Several nested components may get the same `action`; the set makes them one row per commit.
  // Three fibers with one id add one entry, while the same row in two commits adds two.
  function visit(first: Fiber | null, ids: Set<string>) {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const id = fiber.memoizedProps?.action?.action_id;
      if (id && fiber.flags & PERFORMED_WORK) ids.add(id);
      // A subtree that was skipped still carries the flags of its last render.
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child, ids);
    }
    return ids;
  }

  Object.assign(globalThis, {
    renderedRows,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      // The number returned is the renderer's id, which React passes back as the first argument of
      // `onCommitFiberRoot`.
      inject: () => 1,
      onCommitFiberRoot: (_: number, root: { current: Fiber }) =>
        renderedRows.push(...visit(root.current, new Set())),
    },
  });
}
