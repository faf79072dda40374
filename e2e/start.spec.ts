/*
 * Starts the built app on phones in different states and checks which screen greets the user, from
 * a fresh install to a locked, damaged or unreadable wallet list. A group declares its state with
 * `test.use`, and the `page` fixture stores it and opens the app before the test body runs, so a
 * body reloads only to see another start. After the body, the fixture also fails the test on
 * uncaught page errors or accessibility violations. The local network belongs to the worker, so
 * its reports can hold entries of earlier tests.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { holdRequests } from './support/hold-requests';

const tabs = (page: Page) => page.getByRole('tablist').last().getByRole('tab');
const startScreen = (page: Page) => page.getByRole('button', { name: 'Create New Wallet' });
const lockScreen = (page: Page) => page.getByRole('heading', { name: 'Enter passcode' });

test('a fresh install shows the start screen, and reports its first launch once', async ({
  page,
  localnet,
}) => {
  await expect(startScreen(page)).toBeVisible();
  await expect(tabs(page)).toHaveCount(0);

  const { events } = localnet.reports;
  const launches = () => events.filter(({ name }) => name.includes('launch')).map(({ name }) => name);
  // Only the last two count, as earlier tests may have left launches; sorting allows them to
  // arrive in either order.
  await expect.poll(() => launches().slice(-2).sort()).toEqual(['first_launch', 'launch_app']);
  // Emptied in place, because `launches` reads this same array.
  events.length = 0;
  await page.reload();
  await expect(startScreen(page)).toBeVisible();
  await expect.poll(launches).toEqual(['launch_app']);
});

test('an uncaught error reaches crash reporting, without the phrase in it', async ({ page, localnet }) => {
  await expect(startScreen(page)).toBeVisible();
  localnet.reports.errors.length = 0;
  await page.evaluate(() => {
    const error = new TypeError(`Bad: ${'abandon '.repeat(23)}art`);
    // Dispatching runs the page's error listeners without a real throw, which the fixture would
    // collect as a `pageerror`.
    window.dispatchEvent(new ErrorEvent('error', { error }));
  });

  await expect.poll(() => localnet.reports.errors).toMatchObject([{ message: 'Bad: [hidden]', fatal: true }]);
  // The match above looks at two fields only; this searches the whole report, including a stack
  // that may repeat the message.
  expect(JSON.stringify(localnet.reports.errors)).not.toContain('abandon');
});

test.describe('with a wallet', () => {
  test.use({ stored: { wallets: [{ gifts: true }] } });

  test('the tabs show, also while no server answers', async ({ page, localnet }, testInfo) => {
    await expect(tabs(page)).toHaveText(['Wallet', 'History', 'Browser', 'Collectibles']);
    await tabs(page).getByText('Browser').click();
    await expect.poll(() => localnet.reports.events.map(({ name }) => name)).toContain('browser_open');
    await page.screenshot({ path: testInfo.outputPath('tabs.png'), scale: 'css' });

    // A handler that does nothing leaves the request pending, like a server that never replies.
    await page.route(/\/(keys|v2|notifications|battery|analytics)\b/, () => {});
    await page.reload();
    await expect(tabs(page).first()).toBeVisible();
  });

  test('the wallet shows on the first script alone, and the next screen follows its own', async ({
    page,
  }) => {
    const toncoin = page.getByRole('button', { name: /^Toncoin/ });
    await expect(toncoin).toBeVisible();
    const deliver = await holdRequests(page, '**/__shared-*.js');
    const prefetch = page.waitForRequest('**/__shared-*.js');
    // Waiting for the full load could hang on the held script, so this returns once the new
    // document arrives.
    await page.reload({ waitUntil: 'commit' });
    await expect(toncoin).toBeVisible();
    await prefetch;

    await page.getByRole('button', { name: /Switch wallet$/ }).click();
    await expect(page.getByRole('dialog', { name: 'Loading' })).toBeVisible();
    deliver();
    await expect(page.getByRole('dialog').getByRole('radio')).toBeVisible();
  });

  test('the likely next screens are loaded ahead, and open without the network', async ({ page }) => {
    // Runs inside the page, so it can use only its argument and the page's globals.
    const isLoaded = (name: string) =>
      performance.getEntriesByType('resource').some((entry) => entry.name.includes(`/${name}-`));
    for (const script of ['ScanQR', 'ActivityScreen', 'SwitchWalletModal']) {
      await page.waitForFunction(isLoaded, script);
    }
    // From here a screen can open only if its script is already in.
    await page.route('**/*.js', (route) => route.abort());

    await page.getByRole('button', { name: /Switch wallet$/ }).click();
    await expect(page.getByRole('dialog').getByRole('radio')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toBeHidden();
    await tabs(page).getByText('History').click();
    await expect(page.getByRole('button', { name: /^Received/ }).first()).toBeVisible();
  });

  test('a wallet list that can’t be read offers to try again, not to start anew', async ({
    page,
  }, testInfo) => {
    await page.addInitScript(() => {
      const { get } = IDBObjectStore.prototype;
      IDBObjectStore.prototype.get = function (key) {
        if (key === 'walletsStore' && location.hash !== '#mended') throw new Error('Busy');
        return get.call(this, key);
      };
    });
    await page.reload();
    const retry = page.getByRole('button', { name: 'Try again' });
    // The read still fails here, so the message below has survived a retry.
    await retry.click();
    await expect(page.getByText("Couldn't open your wallets")).toBeVisible();
    await expect(startScreen(page)).toHaveCount(0);
    await page.screenshot({ path: testInfo.outputPath('unreadable.png'), scale: 'css' });

    // A change of hash doesn't reload the page; the patched `get` merely stops throwing for the
    // next retry.
    await page.evaluate(() => location.assign('#mended'));
    await retry.click();
    await expect(tabs(page).first()).toBeVisible();
  });
});

test.describe('with a corrupt wallet list', () => {
  test.use({ stored: { items: { walletsStore: '{"wallets":[' } } });

  test('the user is told before starting anew', async ({ page }) => {
    await expect(page.getByText("Couldn't restore your wallets")).toBeVisible();
  });
});

test.describe('with only a watched wallet', () => {
  // The lock is switched on in storage, yet the tabs must show.
  test.use({ stored: { wallets: [{ type: 'WatchOnly' }], lockScreen: true } });

  test('there is no lock and no browser', async ({ page }) => {
    await expect(tabs(page)).toHaveText(['Wallet', 'History']);
  });
});

const lockedPhones = {
  'the lock is on': { wallets: [{ type: 'WatchOnly' as const }, {}], lockScreen: true },
  'the wallet has no proof token': { wallets: [{ hasProof: false }] },
};

for (const [reason, stored] of Object.entries(lockedPhones)) {
  test.describe(`when ${reason}`, () => {
    // A developers' page is asked for in the address, so its absence below means something.
    test.use({ stored, startPage: 'DevSheets' });

    test('the lock shows, with no tab or developers’ page beneath or above it', async ({ page }) => {
      await expect(lockScreen(page)).toBeVisible();
      // The absence checks would pass at once on an unfinished page, so late requests get their
      // time first.
      await page.waitForLoadState('networkidle');
      await expect(lockScreen(page)).toBeVisible();
      // A CSS selector also finds tabs hidden from the accessibility tree, which `getByRole` would
      // skip.
      await expect(page.locator('[role=tab]')).toHaveCount(0);
      await expect(page.getByText('A long sheet')).toHaveCount(0);
    });
  });
}
