/*
 * Tests the wallet's main tab: its total, token rows, notices, setup checklist, wallet switcher
 * and scrolling. Each group stores the wallets it needs before the app starts, then changes the
 * local chain, the network or the simulated device and checks what the tab shows. Several tests
 * reload the page, since much of what matters is how the screen comes up from stored data. The
 * scrolling tests measure positions in the page, because rows are mounted only near the visible
 * part.
 */
import type { Locator, Page, TestInfo } from '@playwright/test';
import { toNano } from '@ton/core';
import { seedInBulk } from '../localnet/chain';
import { expect, test } from './support/app';
import { enterPasscode } from './support/passcode';
import { readStorage } from './support/read-storage';
import { storeWallets } from './support/stored-wallets';
import { themeItem } from './support/themes';

/**
 * Without the exact flag a string matches as a part of the name, so 'Close' would also find a
 * longer name that contains it.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const total = (page: Page) => button(page, /in total/);
const toncoin = (page: Page) => button(page, /^Toncoin/);
const skeletons = (page: Page) => page.getByRole('progressbar', { name: 'Loading' });
const selector = (page: Page) => button(page, /Switch wallet$/);

/**
 * Pictures go to the output folder of the test that runs, so the same name in another theme or
 * size doesn't overwrite them.
 */
const shoot = (page: Page, testInfo: TestInfo, name: string) =>
  page.screenshot({ path: testInfo.outputPath(`${name}.png`), scale: 'css', animations: 'disabled' });

const windows = { phone: { width: 390, height: 844 }, tablet: { width: 834, height: 1112 } };

// Three themes and two window sizes give six groups. Theme and size are part of the title, which
// keeps the titles unique.
for (const theme of ['blue', 'dark', 'light']) {
  for (const [size, viewport] of Object.entries(windows)) {
    test.describe(`in the ${theme} theme on a ${size}`, () => {
      const savings = {
        name: 'Savings',
        version: 'v5R1',
        ton: 1500,
        gifts: true,
        isSetUp: true,
        record: { color: 'LightPurple' },
      } as const;
      // The first wallet is empty and is the one shown at the start. Savings is there to be
      // switched to later.
      test.use({ viewport, stored: { wallets: [{}, savings], items: themeItem(theme) } });

      test('first money arrives, is hidden and shown, and another wallet is chosen', async ({
        page,
        localnet,
        wallet,
      }, testInfo) => {
        // The \s accepts a non-breaking space as well as a plain one. The closing anchor makes
        // sure that the total is zero and not 0.50, for example.
        await expect(total(page)).toHaveText(/^\$\s0$/);
        await expect(button(page, /^USD₮/)).toBeVisible();
        await shoot(page, testInfo, '1-empty');

        await localnet.chains.mainnet.fund(wallet.address, toNano('12.5'));
        await expect(toncoin(page)).toContainText('12.5');
        // A first digit from 1 to 9 is enough. The exact sum depends on a rate that isn't what
        // this test is about.
        await expect(total(page)).toHaveText(/^\$\s[1-9]/);
        await expect(button(page, 'This wallet has no backup')).toBeVisible();
        await shoot(page, testInfo, '2-funded');

        // The total is itself the button that hides the amounts. While they are hidden it goes by
        // the name 'Show amounts', which is why another locator brings them back.
        await total(page).click();
        await expect(toncoin(page)).not.toContainText('12.5');
        await shoot(page, testInfo, '3-hidden');
        await button(page, 'Show amounts').click();
        await expect(toncoin(page)).toContainText('12.5');

        await selector(page).click();
        await expect(page.getByRole('radio', { name: /^Wallet/ })).toBeChecked();
        const other = page.getByRole('radio', { name: /^Savings/ });
        await expect(other).toContainText(/\$\s\d,\d{3}/);
        // The trial click waits for the row to be at rest, so the picture doesn't catch the sheet
        // in motion.
        await other.click({ trial: true });
        await shoot(page, testInfo, '4-switcher');
        await other.click();
        await expect(other).toHaveCount(0);
        await expect(selector(page)).toHaveText('Savings');
        await expect(toncoin(page)).toContainText('1,525');
        await shoot(page, testInfo, '5-switched');
      });
    });
  }
}

test.describe('with a funded wallet', () => {
  test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }] } });

  test('offline, a restart shows the last known balances; back online, they are renewed', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    await expect(total(page)).toHaveText(/^\$\s[1-9]/);
    // The balances must have been written to storage before the network goes away, or the restart
    // below would have nothing to show. The visible total alone doesn't prove that.
    await expect
      .poll(() => readStorage(page, `${wallet.record.identifier}/jettons`))
      .toEqual([expect.stringContaining('"isLoaded":true')]);

    // Only the paths of the data services are cut off. The app's own files still load, so the
    // reload works.
    await page.route(/\/(keys|v2|notifications|battery|analytics)\b/, (route) => route.abort());
    await page.routeWebSocket(/websocket/, (socket) => socket.close());
    await page.reload();
    await expect(toncoin(page)).toContainText(/Toncoin\s*10/);
    await page.evaluate(() => window.device.online(false));
    await expect(page.getByText('No signal')).toBeVisible();
    // The date tells the user that the balances are old, so it has to be there together with the
    // amounts.
    await expect(page.getByText(/^Updated on \d+ \w+, \d\d:\d\d$/)).toBeVisible();
    await expect(total(page)).toHaveText(/^\$\s[1-9]/);
    await shoot(page, testInfo, 'offline');

    // The money arrives while the page can't hear of it. 10 and 7.5 TON make 17.5, so a 17 after
    // the return can come only from a fresh reply.
    await localnet.chains.mainnet.fund(wallet.address, toNano(7.5));
    // The blocks are lifted before the device reports that it is online. In the other order the
    // first requests after the return would still be aborted.
    await page.unrouteAll();
    await page.evaluate(() => window.device.online(true));
    await expect(toncoin(page)).toContainText(/Toncoin\s*17\./);
    await expect(page.getByText('No signal')).toHaveCount(0);
  });

  test('the address is copied whole, and loses its label after three copies', async ({ page, wallet }) => {
    // The button shows the last four characters of the address. The copied text is compared with
    // the full one further down.
    const address = button(page, `...${wallet.friendly.slice(-4)}`);
    // The label is checked before each click, so it must still be there after the first and the
    // second copy and be gone after the third.
    for (let copies = 0; copies < 3; copies++) {
      await expect(address).toContainText('Your address:');
      await address.click();
    }
    await expect(address).not.toContainText('Your address:');
    expect(await page.evaluate(() => window.device.copied)).toContain(wallet.friendly);
  });

  test('notices tell of the new address format and of an expiring domain', async ({ page }, testInfo) => {
    // The real reply is fetched and a single flag in it changed, so the rest of the settings stays
    // as the server sends it.
    await page.route('**/keys/all*', async (route) => {
      const reply = await (await route.fetch()).json();
      reply.mainnet.flags.address_style_notice = true;
      await route.fulfill({ json: reply });
    });
    // The expiry is given in seconds. The extra half day is a margin: with exactly 10 days, the
    // moments that pass before the row is drawn would leave 9 full days.
    const domain = {
      name: 'alice.ton',
      expiring_at: Date.now() / 1000 + 10.5 * 86_400,
      dns_item: { address: `0:${'1'.repeat(64)}` },
    };
    await page.route('**/dns/expiring*', (route) => route.fulfill({ json: { items: [domain] } }));
    await page.reload();

    await expect(button(page, /^alice\.ton expires in\s10\sdays/)).toBeVisible();
    const notice = page.getByText('Address Update: EQ » UQ');
    await expect(notice).toBeVisible();
    await expect(page.getByText('Local network', { exact: true })).toBeVisible();
    await shoot(page, testInfo, 'notices');
    await button(page, 'Close').first().click();
    await expect(notice).toHaveCount(0);
  });

  test.describe('whose key is elsewhere', () => {
    // Replaces the wallets of the enclosing group, so this test runs with the Signer wallet alone.
    test.use({ stored: { wallets: [{ type: 'Signer', ton: 5 }] } });

    test('the notice is about one domain, since they are renewed one by one', async ({ page }) => {
      // The domain that expires later comes first in the reply. The notice must pick day10, so it
      // can't simply take the first item. Repeating two digits 32 times gives the 64 that an
      // address needs.
      const items = [20, 10].map((days) => ({
        name: `day${days}.ton`,
        expiring_at: Date.now() / 1000 + (days + 0.5) * 86_400,
        dns_item: { address: `0:${String(days).repeat(32)}` },
      }));
      await page.route('**/dns/expiring*', (route) => route.fulfill({ json: { items } }));
      await page.reload();
      await button(page, /^day10\.ton expires in\s10\sdays/).click();
      await expect(page.getByText('day20.ton')).toBeVisible();
      // The other domain is listed too, but a button that renews them all must be missing for this
      // kind of wallet.
      await expect(button(page, /^Renew/)).toHaveCount(0);
    });
  });

  test('one of everything has its row', async ({ page, localnet, wallet }, testInfo) => {
    // The tall window makes room for all the rows, as those far outside the visible part may not
    // be mounted.
    await page.setViewportSize({ width: 390, height: 1700 });
    await localnet.enrich(wallet.address);
    // The wallet has sent nothing itself, and an undeployed account isn't asked for its stakes.
    await page.route(/\/v2\/accounts\/[^/]+$/, async (route) => {
      // Only the status is replaced; the balance and the other fields come from the server.
      const account = await (await route.fetch()).json();
      await route.fulfill({ json: { ...account, status: 'active' } });
    });
    await page.reload();
    await expect(page.getByText(/^20 TON ready/)).toBeVisible();
    const pending = button(page, /^Staked.*Harbour Nominators/);
    await expect(pending).toContainText(/100 TON staked\s+in \d+:\d\d:\d\d/);
    await expect(button(page, /^Staked.*Tonstakers/)).toContainText('after the\u00a0end of the cycle');
    await expect(page.getByText('Unverified Token').first()).toBeVisible();
    // The picture is taken once nothing is loading any more.
    await expect(skeletons(page)).toHaveCount(0);
    await shoot(page, testInfo, 'rich');
  });

  test('500 tokens scroll without blank areas, and with few rows mounted', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    // Triples the time limit, as seeding and scrolling through this many tokens takes long.
    test.slow();
    await seedInBulk(localnet.chains.mainnet, wallet.address, { tokens: 500, collectibles: 1000, events: 0 });
    await page.reload();
    // Gives the text of the topmost button at that height, or an empty string where there is none.
    // A blank area thus fails the comparisons below.
    const rowAt = (y: number) =>
      page.evaluate(
        (top) =>
          document.elementsFromPoint(195, top).find(({ tagName }) => tagName === 'BUTTON')?.textContent ?? '',
        y,
      );
    await expect(button(page, /^TK\d/).first()).toBeVisible();
    // The wheel acts on what lies under the pointer, so the pointer has to be above the list
    // first.
    await page.mouse.move(195, 500);

    // Remembers the rows met in the middle of the screen. Each step must bring a token that hasn't
    // been there before, which proves that the list has really moved on.
    const seen = new Set<string>();
    for (let step = 0; step < 10; step++) {
      await page.mouse.wheel(0, 3000);
      await expect.poll(() => rowAt(400).then((row) => row.startsWith('TK') && !seen.has(row))).toBe(true);
      seen.add(await rowAt(400));
      // The middle may be filled while the edges are still blank, so points near the top and the
      // bottom are checked as well.
      for (const y of [100, 740]) await expect.poll(() => rowAt(y)).toMatch(/^TK/);
    }
    // Counts every button in the page, not just tokens. With 500 tokens in the wallet, fewer than
    // 60 means that most rows aren't mounted.
    expect(await page.getByRole('button').count()).toBeLessThan(60);
    await shoot(page, testInfo, 'far-down');
  });
});

test.describe('with one of everything', () => {
  test.use({ stored: { wallets: [{ isRich: true }] } });

  test('the total is the same where a backup is asked for', async ({ page }, testInfo) => {
    test.slow();
    // Attached is enough here, since the row may lie below the visible part.
    await expect(button(page, /^NOT vouchers/)).toBeAttached();
    // Until everything has been loaded once, the total grows.
    await expect(async () => {
      // Each try starts with a reload, which also leads back from the backup screen that the try
      // before may have opened.
      await page.reload();
      // Accepts totals from 10,000 to 99,999, so one that is still far too small ends the try
      // early.
      await expect(total(page)).toHaveText(/^\$\s\d\d,\d{3}$/);
      const shown = await total(page).innerText();
      await button(page, 'This wallet has no backup').click();
      // The short limit makes a mismatch fail soon, and the block is then repeated with a newly
      // read total.
      await expect(page.getByText(`Your balance is ${shown}, `)).toBeVisible({ timeout: 3000 });
    }).toPass();
    await shoot(page, testInfo, 'backup');
  });
});

test.describe('with a wallet that was never loaded', () => {
  test.use({ stored: { wallets: [{ ton: 10 }] } });

  test('skeletons stand where the amounts will be, never a zero', async ({
    page,
    localnet,
    wallets,
  }, testInfo) => {
    await page.route(/\/(keys|v2|notifications|battery|analytics)\b/, (route) => route.abort());
    // The app has to be left before its database is cleared. A running app could write its data
    // back.
    await page.goto('about:blank');
    const session = await page.context().newCDPSession(page);
    await session.send('Storage.clearDataForOrigin', { origin: localnet.url, storageTypes: 'indexeddb' });
    // Clearing the database takes everything the app has stored, so the wallets are put back
    // before it starts. It then knows its wallets but no balances.
    await storeWallets(page, localnet, wallets);
    await page.goto(localnet.url);

    await expect(page.getByText('No signal')).toBeVisible();
    await page.evaluate(() => window.device.online(false));
    // A string has to match the whole text, so the row may hold nothing but its name: no amount,
    // and no zero either.
    await expect(toncoin(page)).toHaveText('Toncoin');
    await expect(skeletons(page)).toHaveCount(4);
    await expect(page.getByText(/Updated on|Your address/)).toHaveCount(0);
    await shoot(page, testInfo, 'skeletons');

    // As in the offline test, the requests are let through before the device reports that it is
    // online.
    await page.unrouteAll();
    await page.evaluate(() => window.device.online(true));
    await expect(page.getByText('No signal')).toHaveCount(0, { timeout: 30_000 });
  });
});

test.describe('with a watched wallet on testnet', () => {
  test.use({ stored: { wallets: [{ type: 'WatchOnly', testnet: true, ton: 50 }] } });

  test('it can only receive, and is not asked for a backup', async ({ page }, testInfo) => {
    await expect(toncoin(page)).toContainText('50');
    // Sending and scanning stay visible but disabled, while the actions named further down must be
    // missing altogether.
    await expect(button(page, 'Send')).toBeDisabled();
    await expect(button(page, 'Scan')).toBeDisabled();
    await expect(button(page, 'Receive')).toBeEnabled();
    await expect(button(page, /Swap|Buy|Stake|backup/)).toHaveCount(0);
    await expect(page.getByText('Finish setting up')).toHaveCount(0);
    await shoot(page, testInfo, 'watched');
  });
});

test.describe('with a backed-up wallet that is not set up', () => {
  // The key 'new/setup' in the group's settings begins with the identifier given to the wallet.
  // The two have to agree, or the checklist would not find this state.
  const setup = { lastBackupAt: 1, __version: 1 };
  test.use({ stored: { wallets: [{ record: { identifier: 'new' } }], items: { 'new/setup': setup } } });

  test('the checklist keeps a switch that was turned on, and leaves when all is done', async ({ page }) => {
    const push = page.getByRole('switch', { name: 'Enable transaction notifications' });
    await expect(button(page, 'Done')).toBeVisible();
    await expect(page.getByText('Back up the wallet')).toHaveCount(0);

    // Only the first request to subscribe fails. The first tap must therefore put the switch back,
    // and the second one succeeds without any change to the route.
    await page.route('**/pushes/plain/subscribe', (route) => route.abort(), { times: 1 });
    await push.click();
    await expect(page.getByText('Notifications are not available')).toBeVisible();
    await expect(push).not.toBeChecked();
    await push.click();
    await expect(push).toBeChecked();

    await page.getByRole('button', { name: 'Open', exact: true }).click();
    // Opening the channel once settles that item, and it leaves the list. The length of 1 makes
    // sure that the tap opened one link and no more.
    await expect(page.getByText('Join Verdane channel')).toHaveCount(0);
    expect(await page.evaluate(() => window.device.opened)).toHaveLength(1);
    // Looked at again, because finishing another item must not reset the switch.
    await expect(push).toBeChecked();

    // This is the last open item, so the whole checklist goes away after the passcode.
    await page.getByText(/^Use fingerprint/).click();
    await enterPasscode(page);
    await expect(page.getByText('Finish setting up')).toHaveCount(0);
    await expect(toncoin(page)).toBeInViewport();
  });

  test('where the system denies notifications, their switch leads to its settings', async ({ page }) => {
    await expect(total(page)).toBeVisible();
    await page.evaluate(() => {
      window.device.pushPermission.current = 'denied';
    });
    await page.reload();
    await expect(total(page)).toBeVisible();
    await page.getByRole('switch', { name: 'Enable transaction notifications' }).click();
    await expect.poll(() => page.evaluate(() => window.device.opened)).toEqual(['app-settings:']);
  });

  test('a long press on the tab opens the switcher', async ({ page }) => {
    // The delay is the time between press and release. 1200 ms is meant to count as a long press
    // and not as a tap.
    await page.getByRole('tab', { name: 'Wallet' }).click({ delay: 1200 });
    await expect(page.getByRole('radio', { name: /^Wallet/ })).toBeChecked();
  });
});

test.describe('with two wallets', () => {
  test.use({ stored: { wallets: [{}, { name: 'Savings' }] } });

  test('a row of the closing switcher takes no second tap', async ({ page }) => {
    await selector(page).click();
    const rows = page.getByRole('radio');
    await rows.last().click({ trial: true });
    // In one go, since the sheet is gone in a quarter of a second.
    await rows.evaluateAll(async (radios) => {
      // The last row, Savings, is tapped first and starts the closing. The tap on the other row
      // comes right after it and must have no effect, so Savings has to be the selected wallet in
      // the end.
      for (const radio of radios.reverse()) {
        const { x, y, width, height } = radio.getBoundingClientRect();
        // The click goes to whatever lies on top at the centre of the row, as a real tap would.
        // Anything that covers the closing sheet receives it instead.
        const target = document.elementFromPoint(x + width / 2, y + height / 2);
        target?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
        // Lets pending promise callbacks run between two taps without waiting for a timer or a new
        // frame.
        await Promise.resolve();
      }
    });
    await expect(rows).toHaveCount(0);
    await expect(selector(page)).toHaveText('Savings');
  });
});

test.describe('with more assets than the screen holds', () => {
  test.use({ stored: { wallets: [{ isSetUp: true }] } });

  // The distance from the top of the window, so it shrinks when the list is scrolled down.
  const readPlace = (row: Locator) => row.evaluate((element) => element.getBoundingClientRect().top);
  const pebbleOf = (page: Page) => button(page, /^PBL/).first();

  // The tests of this group compare positions, so all rows that load late have to be in place
  // before any of them measures.
  test.beforeEach(async ({ page, localnet, wallet }) => {
    await localnet.enrich(wallet.address);
    await page.reload();
    await expect(pebbleOf(page)).toBeVisible();
    // What comes later pushes the rows down; a trial click waits until they are at rest.
    await expect(button(page, /^Staked/).first()).toBeVisible();
    await expect(button(page, /expiring domains/)).toBeVisible();
    await expect(page.getByText('Local network', { exact: true })).toBeVisible();
    await button(page, /expiring domains/).click({ trial: true });
  });

  test('at the next start everything stands at once where it stood', async ({ page }, testInfo) => {
    // The script runs on each later load before the app's own code, so even the first frames of a
    // start are seen.
    await page.addInitScript(() => {
      // A set keeps equal looks once. However many frames pass, it has one entry if nothing has
      // moved or changed.
      const looks = new Set<string>();
      Object.assign(window, { looks });
      const look = () => {
        const tabs = document.querySelectorAll('[role="tab"]');
        const buttons = [...document.querySelectorAll('[role="button"], button')];
        const send = buttons.find(({ textContent }) => textContent === 'Send');
        const total = buttons.find(({ textContent }) => textContent?.startsWith('$'));
        // Nothing is recorded until the Send button exists, so an empty page before the first
        // drawing doesn't count as a look.
        if (send) {
          looks.add(`${tabs.length} tabs, ${total?.textContent}, ${send.getBoundingClientRect().top} down`);
        }
        // Looks again with the next frame, for as long as the page lives.
        requestAnimationFrame(look);
      };
      look();
    });
    // A start before the app has stored all that it loads still changes.
    await expect(async () => {
      await page.reload();
      await expect(pebbleOf(page)).toBeVisible();
      // Leaves time for late changes. Without the pause the set would be read before a row could
      // arrive and push the others down.
      await page.waitForTimeout(1500);
      expect(await page.evaluate('[...window.looks]')).toHaveLength(1);
    }).toPass();
    await shoot(page, testInfo, 'restarted');
  });

  test('the list keeps its place while a screen covers it', async ({ page }) => {
    const pebble = pebbleOf(page);
    const start = await readPlace(pebble);
    await page.mouse.move(195, 500);
    await page.mouse.wheel(0, 200);
    // The row moves up by what the wheel has scrolled. The precision of 0 allows a difference of
    // less than half a pixel.
    await expect.poll(() => readPlace(pebble)).toBeCloseTo(start - 200, 0);
    // The click would scroll a row that is out of sight.
    await pebble.scrollIntoViewIfNeeded();
    // Measured again after the row was brought into view, since that may have scrolled the list.
    // This is the place it must have after the return.
    const place = await readPlace(pebble);
    await pebble.click();
    await button(page, 'Back').click();
    await expect.poll(() => readPlace(pebble)).toBeCloseTo(place, 0);
  });

  test('a mouse drags the list without pressing a row, and the next click counts', async ({ page }) => {
    const pebble = pebbleOf(page);
    const start = await readPlace(pebble);
    await page.mouse.move(195, 650);
    await page.mouse.down();
    // Ten small moves make it a drag, where a single jump might be taken differently. The pointer
    // travels from 650 to 450, which is 200 pixels up.
    await page.mouse.move(195, 450, { steps: 10 });
    await page.mouse.up();
    // The list must follow by more than 190 of the 200 pixels, which leaves a little for the start
    // of the drag.
    await expect.poll(() => readPlace(pebble)).toBeLessThan(start - 190);
    // The total is still in the page, so the drag hasn't opened the screen of the row it began on.
    await expect(total(page)).toBeAttached();
    // Dragging a mouse normally marks text, and here nothing may be marked.
    expect(await page.evaluate(() => String(getSelection()))).toBe('');

    // The page doesn't hear of a button that is released outside the window.
    await pebble.evaluate((row) => {
      // Events are made by hand because no release may follow. The button counts as held in both,
      // and the second lies 20 pixels higher, so a drag begins and is never ended.
      const at = (type: string, clientY: number) =>
        row.dispatchEvent(
          new PointerEvent(type, { pointerType: 'mouse', buttons: 1, clientX: 195, clientY, bubbles: true }),
        );
      at('pointerdown', 500);
      at('pointermove', 480);
    });
    // A real click on the same row must open its screen, although the drag before it was left
    // without an end.
    await pebble.click();
    await expect(button(page, 'Back')).toBeVisible();
  });

  test('rows are reused, and the Tab key still goes from one to the next', async ({
    page,
    localnet,
    wallet,
  }) => {
    await seedInBulk(localnet.chains.mainnet, wallet.address, { tokens: 100, collectibles: 0, events: 0 });
    await page.reload();
    const rows = button(page, /^TK\d/);
    // Reused rows can stand in the document in another order than on the screen, and the Tab key
    // follows the document. The tops must therefore already be sorted; a moment of disorder is
    // allowed, as the check is repeated for up to 5 seconds.
    const expectOrder = () =>
      expect(async () => {
        const places = await rows.evaluateAll((all) => all.map((row) => row.getBoundingClientRect().top));
        expect(places).toEqual(places.toSorted((a, b) => a - b));
      }).toPass({ timeout: 5000 });
    await expect(rows.first()).toBeVisible();
    await page.mouse.move(195, 500);
    // Far down, back up and down again, so that rows are reused at both ends of the list. In sum
    // it stands 5300 pixels down, with tokens left above for the steps backwards.
    for (const way of [6000, -1000, 300]) {
      await page.mouse.wheel(0, way);
      await page.waitForTimeout(300);
      await expectOrder();
    }

    const focus = page.locator(':focus');
    // Starts at the sixth mounted row, so going back soon reaches rows that have to be mounted
    // first.
    await rows.nth(5).focus();
    for (let step = 0; step < 10; step++) {
      const row = await focus.textContent();
      await page.keyboard.press('Shift+Tab');
      await expect(focus).toHaveText(/^TK/);
      // Focus must land on another token each time. If a row were reused while it has the focus,
      // or the focus got stuck, this would show it.
      await expect(focus).not.toHaveText(row ?? '');
      await expectOrder();
    }
  });
});
