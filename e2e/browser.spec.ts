/*
 * Drives the wallet's built-in browser as a user would: finding an app, connecting it, paying,
 * leaving it, and following links into and out of pages. Many of the tests reach a page through
 * `search` or `open`, then move between two surfaces. The site lives in an iframe and reports
 * outcomes in its status element, read by `says`; the wallet's bar, menus and sheets lie outside
 * that frame and are found by `button` and `title`. Order counts: an app is connected, with a
 * passcode, before its own pay button is used.
 */
import type { FrameLocator, Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { slideToConfirm, tapUntil } from './support/gestures';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode } from './support/passcode';
import { findSendScreen } from './support/send';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const field = (page: Page) => page.getByRole('textbox', { name: 'Search or enter address' });
/**
 * Without `exact`, a string matches as a part of the name and regardless of case. The second half
 * of a title tells the state the tests look for: an address from `EQ` on when connected, the host
 * when not, and `https` in a search suggestion.
 */
const title = (page: Page, text: string | RegExp) => page.getByRole('button', { name: text });
const says = (site: FrameLocator, text: string | RegExp) =>
  expect(site.getByRole('status')).toContainText(text);

/** The page in the browser. */
const findSite = (page: Page) => page.frameLocator('iframe');

/** From the wallet tab. */
async function search(page: Page, text: string) {
  await tab(page, 'Browser').click();
  await tapUntil(button(page, 'Search or enter address'), field(page));
  await field(page).fill(text);
}

/**
 * Returns a locator rather than a found element: it looks the iframe up again at each use, so the
 * same `site` goes on working after a reload or when another address has replaced the page.
 */
async function open(page: Page, address: string) {
  await search(page, address);
  await expect(page.getByText('Open link')).toBeVisible();
  await field(page).press('Enter');
  return findSite(page);
}

async function choose(page: Page, item: string) {
  await tapUntil(button(page, 'More').last(), page.getByRole('menuitem', { name: item }));
  await page.getByRole('menuitem', { name: item }).click();
}

test.use({ stored: { wallets: [{ ton: 5, isSetUp: true }] } });

test('an app is found, connects with the official SDK, gets paid, comes back and goes', async ({
  page,
  wallet,
}, testInfo) => {
  await search(page, 'lan');
  await expect(title(page, /^Lantern Books https/)).toBeVisible();
  await expect(page.getByText('lan staking')).toBeVisible();
  await capture(page, testInfo, 'search');
  await field(page).press('Enter');

  const shop = findSite(page);
  await shop.getByRole('button', { name: 'Sign in' }).click();
  await expect(page.getByRole('heading', { name: /Connect to.lantern.site.localhost/ })).toBeVisible();
  await capture(page, testInfo, 'connect');
  await button(page, 'Connect wallet').click();
  await enterPasscode(page);
  await says(shop, `Signed in as ${wallet.friendly}`);
  await expect(title(page, /^Lantern Books EQ/)).toBeVisible();

  await shop.getByRole('button', { name: /^Buy a book/ }).click();
  await slideToConfirm(page);
  await enterPasscode(page);
  await says(shop, /^Paid: te6/);

  // A refresh loads the page anew, so the greeting and the `EQ` title together show that the
  // connection outlives the document that made it.
  await choose(page, 'Refresh');
  await says(shop, 'Welcome back');
  await expect(title(page, /^Lantern Books EQ/)).toBeVisible();
  await capture(page, testInfo, 'connected');
  await choose(page, 'Disconnect');
  await says(shop, 'Signed out');
  await expect(title(page, 'Lantern Books lantern.site.localhost')).toBeVisible();
});

test('dragging the featured apps with a mouse opens none of them, a click does', async ({ page }) => {
  await tab(page, 'Browser').click();
  const app = button(page, /^Tideswap/).first();
  await expect(app).toBeAttached();
  // One round drags 200 pixels to the left, in ten moves rather than one jump, then gives the row
  // a second to come to rest with the app at x = 16. If it rests elsewhere, `toPass` drags again.
  await expect(async () => {
    await page.mouse.move(300, 150);
    await page.mouse.down();
    await page.mouse.move(100, 150, { steps: 10 });
    await page.mouse.up();
    await expect.poll(async () => (await app.boundingBox())?.x, { timeout: 1000 }).toBe(16);
  }).toPass();
  await app.click();
  await expect(title(page, 'Tideswap tideswap.site.localhost')).toBeVisible();
});

test('connected apps are listed, and a long press removes one', async ({ page }, testInfo) => {
  await search(page, 'tides');
  await expect(title(page, /^Tideswap https/)).toBeVisible();
  await field(page).press('Enter');
  await findSite(page).getByRole('button', { name: 'Connect wallet' }).click();
  await button(page, 'Connect wallet').click();
  await enterPasscode(page);
  await says(findSite(page), 'ton_addr');

  await tapUntil(button(page, 'Close'), tab(page, 'Connected'));
  await tab(page, 'Connected').click();
  const app = button(page, 'Tideswap').last();
  await capture(page, testInfo, 'connected-apps');
  // Holding the mouse down for 1000 ms between press and release makes this a long press, which
  // brings up 'Remove' instead of opening the app.
  await app.click({ delay: 1000 });
  await button(page, 'Remove').click();
  await expect(page.getByText('Your apps')).toBeVisible();
});

test('a request goes with the page that made it, and stays while that page does', async ({
  page,
  localnet,
}) => {
  const site = await open(page, `tideswap.site.localhost:${localnet.port}`);
  const reload = () => site.locator('body').evaluate(() => location.reload());
  const connectSheet = page.getByRole('heading', { name: /^Connect.to/ });
  const signSheet = page.getByRole('heading', { name: 'Confirm Action' });

  await site.getByRole('button', { name: 'Connect wallet' }).click();
  // The sheet has to be seen first: a count of zero would also pass if the request had not arrived
  // yet.
  await expect(connectSheet).toBeVisible();
  await reload();
  await expect(connectSheet).toHaveCount(0);

  await site.getByRole('button', { name: 'Connect wallet' }).click();
  await button(page, 'Connect wallet').click();
  await enterPasscode(page);
  await says(site, 'ton_addr');

  await site.getByRole('button', { name: /^Pay/ }).click();
  await expect(signSheet).toBeVisible();
  await reload();
  await expect(signSheet).toHaveCount(0);

  await site.getByRole('button', { name: /^Pay/ }).click();
  await expect(signSheet).toBeVisible();
  // Both calls change the address, to one ending in `?step=2#pay`, without loading a new document.
  // The request still has its page, so confirming it must deliver a result there.
  await site.locator('body').evaluate(() => {
    history.pushState(null, '', '?step=2');
    location.hash = 'pay';
  });
  await slideToConfirm(page);
  await enterPasscode(page);
  await says(site, '"result":"te6');
});

/** No user taps like that. */
const clickOnAndOn = (site: FrameLocator, href: string) =>
  site.locator('body').evaluate((body, href) => {
    const link = Object.assign(document.createElement('a'), { href });
    body.append(link);
    // Twenty clicks a second, with nothing to stop them but the end of the document, so a sheet
    // that is closed is soon asked for again.
    setInterval(() => link.click(), 50);
  }, href);

test('a page asks for nothing over another payment, and its user can always leave it', async ({
  page,
  localnet,
}) => {
  const site = await open(page, `tideswap.site.localhost:${localnet.port}`);
  const signSheet = page.getByRole('heading', { name: 'Confirm Action' });
  // The link's 100000000 nanotons are 0.1 TON, the amount this button has to show.
  const payment = button(page, /^Amount 0\.1 TON/);
  const pay = site.getByRole('button', { name: /^Pay/ });
  await site.getByRole('button', { name: 'Connect wallet' }).click();
  await button(page, 'Connect wallet').click();
  await enterPasscode(page);
  await says(site, 'ton_addr');

  await clickOnAndOn(site, 'ton://transfer/alice.ton?amount=100000000');
  await expect(payment).toBeVisible();
  // The payment lies over the site, where a real click might not reach the button; a dispatched
  // event goes straight to it. The answer is 'declined', and the first payment stays where it was.
  await pay.dispatchEvent('click');
  await says(site, 'declined');
  await expect(payment).toBeVisible();
  await expect(signSheet).toHaveCount(0);

  // The link is still being clicked at this point, so closing may take more than one tap. Once the
  // iframe is gone its interval is gone too, and no payment may come back.
  await tapUntil(button(page, 'Close').last(), tab(page, 'Browser'));
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(payment).toHaveCount(0);
});

test.describe('with enough for several payments', () => {
  // A payment below takes 5 TON, so 20 leave enough for the next one.
  test.use({ stored: { wallets: [{ ton: 20, isSetUp: true }] } });

  test('"Done" stays until it has closed, though the page asks for the next payment all the time', async ({
    page,
    localnet,
  }) => {
    const send = findSendScreen(page);
    const site = await open(page, `tideswap.site.localhost:${localnet.port}`);
    await clickOnAndOn(site, 'ton://transfer/alice.ton?amount=5000000000');
    await expect(button(page, /^Amount 5 TON/)).toBeVisible();
    await send.submit.click();
    await enterPasscode(page);
    await expect(send.text('Done')).toBeVisible();

    // Polled inside the page until 'Done' has gone. Both texts are looked for in one reading, so
    // no time passes between them. The object counts as true even when `isAskedAgain` is false, so
    // the wait ends either way and the expectation below decides.
    const next = await page.waitForFunction(() => {
      const text = document.body.textContent;
      return !text.includes('Done') && { isAskedAgain: text.includes('Confirm and send') };
    });
    expect(await next.jsonValue()).toEqual({ isAskedAgain: false });
  });
});

/** Has the page open a link by which an app elsewhere would ask for a connection. */
const connectByLink = (site: FrameLocator) =>
  site.locator('body').evaluate((body) => {
    const manifestUrl = `${location.origin}/tonconnect-manifest.json`;
    const items = [{ name: 'ton_addr' }, { name: 'ton_proof', payload: 'chosen' }];
    const link = document.createElement('a');
    const request = new URLSearchParams({
      v: '2',
      id: 'ab'.repeat(32),
      r: JSON.stringify({ manifestUrl, items }),
    });
    link.href = `tc://?${request}`;
    body.append(link);
    link.click();
  });

test("a look-alike can't present another app's manifest; the next address opens in its place", async ({
  page,
  localnet,
}) => {
  const site = await open(page, `tideswap-app.site.localhost:${localnet.port}`);
  const connectSheet = page.getByRole('heading', { name: /^Connect/ });
  await site.getByRole('button', { name: 'Connect wallet' }).click();
  await says(site, '"code":1,"message":"Bad request"');
  // Set up before the click, as a request sent before the waiting starts would be missed. The
  // absent sheet means something only after this answer has left.
  const refusal = page.waitForRequest(/bridge\/message/);
  await connectByLink(site);
  await refusal;
  await expect(connectSheet).toHaveCount(0);

  await title(page, 'Tideswap tideswap-app.site.localhost').click();
  await expect(field(page)).toHaveValue(`https://tideswap-app.site.localhost:${localnet.port}/`);
  await field(page).fill('tidesw');
  await title(page, /^Tideswap https/).click();
  await expect(title(page, 'Tideswap tideswap.site.localhost')).toBeVisible();
  // `site` now resolves to the page that took the look-alike's place. The link is built from that
  // page's own origin, and this time it brings up the sheet.
  await connectByLink(site);
  await expect(connectSheet).toBeVisible();
});

test("the bar shows the end of a long host, where its owner's name stands", async ({
  page,
  localnet,
}, testInfo) => {
  const host = 'app.verdane.example.account.secure-login.evil.site.localhost';
  await open(page, `${host}:${localnet.port}/pages/faq`);
  const shown = page.getByText(host, { exact: true });
  await capture(page, testInfo, 'long-host');
  // Text cut off by its box still counts as visible, so the layout is measured. The host has 60
  // characters and its ending 19, so the range covers 41 to 60 of the text node; it must lie
  // within the line's box, give or take a pixel on the right.
  const isEndVisible = await shown.evaluate((line) => {
    const range = document.createRange();
    range.setStart(line.childNodes[0], line.textContent.length - 'evil.site.localhost'.length);
    range.setEnd(line.childNodes[0], line.textContent.length);
    const [end, box] = [range.getBoundingClientRect(), line.getBoundingClientRect()];
    return end.left >= box.left && end.right <= box.right + 1;
  });
  expect(isEndVisible).toBe(true);
});

test('links in a page open the wallet, other apps, or another page', async ({ page, localnet }, testInfo) => {
  const site = await open(page, `pages.site.localhost:${localnet.port}/pages/links`);
  await site.getByText('Write to us').click();
  await expect.poll(() => page.evaluate(() => window.device.opened)).toEqual(['mailto:hello@localhost']);

  await site.getByText('by its old address').click();
  await expect(title(page, 'Tideswap tideswap.site.localhost')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(title(page, 'Links pages.site.localhost')).toBeVisible();
  await choose(page, 'Copy link');
  await expect
    .poll(() => page.evaluate(() => window.device.copied))
    .toBe(`https://pages.site.localhost:${localnet.port}/pages/links`);

  await site.getByText('Pay 1 TON').click();
  await expect(page.getByText(/^To: Faucet/)).toBeVisible();
  await capture(page, testInfo, 'payment');
});

test('the catalogue follows the chosen country', async ({ page }, testInfo) => {
  await tab(page, 'Browser').click();
  await expect(page.getByText('Corner Café')).toBeAttached();
  await capture(page, testInfo, 'explore');
  await button(page, /^Choose your country/).click();
  await page.getByRole('textbox', { name: 'Search' }).fill('fr');
  await capture(page, testInfo, 'countries');
  await page.getByText('France', { exact: true }).click();
  await expect(button(page, 'Choose your country, FR')).toBeVisible();
  await expect(page.getByText('Corner Café')).toHaveCount(0);
});

test('a transaction opens in the explorer', async ({ page }) => {
  await tab(page, 'History').click();
  await tapUntil(button(page, /^Received/).first(), button(page, 'More'));
  await choose(page, 'View on Chainlook');
  await expect(findSite(page).getByText('"event_id"')).toBeVisible();
});

test('a link from outside opens an app of the catalogue, and no other page', async ({ page, localnet }) => {
  await waitUntilListening(page);
  // The address travels as one path segment, so its own separators have to be escaped: `?game=1`
  // becomes `%3Fgame%3D1`.
  const follow = (url: string) => openLink(page, `verdane://dapp/${encodeURIComponent(url)}`);
  // This address is sent ahead of one that does open. When Night Chess shows, a single iframe
  // means that the first link has added no page of its own.
  await follow(`https://pages.site.localhost:${localnet.port}/pages/faq`);
  await follow(`https://chess.site.localhost:${localnet.port}/?game=1`);
  await expect(title(page, 'Night Chess chess.site.localhost')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(1);
});
