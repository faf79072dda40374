/*
 * Tests collectibles, domains and vouchers from two sides: the screens are driven as a user would,
 * and several tests then ask the local network who owns what, which domains still expire and what
 * was spent. `openItem` leads to an item, while `signRequest` or a sheet's own button leads to the
 * passcode. `readFee` and `watchSpending` are called before the passcode is entered, while the fee
 * is showing and the balance untouched, so that the two can be compared afterwards. The last tests
 * hold back a request to put a failing load and a payment in a fixed order.
 */
import type { Page } from '@playwright/test';
import { type Address, toNano } from '@ton/core';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { slideToConfirm, tapUntil } from './support/gestures';
import { holdRequests } from './support/hold-requests';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode, passcodePrompt } from './support/passcode';
import { findSendScreen } from './support/send';
import { themeItem } from './support/themes';

const wallets = [{ isRich: true, isSetUp: true }];
test.use({ stored: { wallets } });
// The local network takes a moment to give one of everything.
test.slow();

/**
 * Screens and sheets can stack up in one document and repeat a name, which a locator would refuse
 * as ambiguous when pressed. The last match in document order is taken instead.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name }).last();
const text = (page: Page, content: string | RegExp) => page.getByText(content).last();
const look = (page: Page, name: string) =>
  page.screenshot({ path: test.info().outputPath(`${name}.png`), scale: 'css' });

/** Waits until the sheet has stopped rising. */
async function lookAtSheet(page: Page, name: string) {
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click({ trial: true });
  await look(page, name);
}

const get = async (localnet: Localnet, path: string) => (await fetch(localnet.url + path)).json();
const ofAccount = (localnet: Localnet, address: Address, path: string) =>
  get(localnet, `/v2/accounts/${address.toRawString()}${path}`);

interface Item {
  dns?: string;
  metadata: { name: string };
}

const itemsOf = async (localnet: Localnet, owner: Address): Promise<Item[]> =>
  (await ofAccount(localnet, owner, '/nfts')).nft_items;
const countExpiring = async (localnet: Localnet, owner: Address) =>
  (await ofAccount(localnet, owner, '/dns/expiring?period=30')).items.length;

/** What the showing sheet names as the fee, in TON. */
async function readFee(page: Page) {
  // Starting at 'ee' lets both 'Fee' and 'fee' match, and `\s` takes in no-break spaces. 'Fee ≈
  // 0.012 TON' gives 0.012.
  const shown = /ee\s+≈\s?([\d.]+)\sTON/;
  const sheet = page.getByRole('dialog').last();
  // Waits until the estimate has arrived, as the text below is read only once. Without a match the
  // result is NaN, which `toBeCloseTo` rejects.
  await expect(sheet).toContainText(/≈\s?0\.\d+\sTON/);
  return Number(shown.exec(await sheet.innerText())?.[1]);
}

/** Counts from now on what leaves the wallet, in TON. */
async function watchSpending({ chains }: Localnet, owner: Address) {
  const read = async () => Number((await chains.mainnet.account(owner)).balance) / 1e9;
  const before = await read();
  // Reads the balance anew when called and returns the drop since `before`; money coming in
  // meanwhile would make it smaller.
  return async () => before - (await read());
}

const openTab = (page: Page) => page.getByRole('tab', { name: 'Collectibles' }).click();

async function openItem(page: Page, name: string | RegExp) {
  await openTab(page);
  await tapUntil(button(page, name), heading(page, 'Details'));
}

async function signRequest(page: Page) {
  await expect(heading(page, 'Confirm Action')).toBeVisible();
  await lookAtSheet(page, 'request');
  await slideToConfirm(page);
  await enterPasscode(page);
}

test('a collectible is opened and sent with a comment', async ({ page, localnet }) => {
  await openItem(page, /^Harbour/);
  await button(page, 'Transfer NFT').click();
  const send = findSendScreen(page);
  await send.address.fill('alice.ton');
  await send.comment.fill('For your wall');
  await send.continue.click();
  await expect(send.text(/^≈.0\.0\d* TON$/)).toBeVisible();
  await look(page, 'confirm');
  await send.confirm();

  await expect(text(page, 'For your wall')).toBeVisible();
  // Alice's list comes from the local network, so this shows the transfer itself and not just the
  // wallet's own account of it.
  const { alice } = localnet.assets.mainnet.people;
  expect((await itemsOf(localnet, alice)).map(({ metadata }) => metadata.name)).toContain('Harbour');
});

test('a collection is hidden and shown again', async ({ page }) => {
  await openItem(page, /^Reading Club/);
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Hide Collection' }).click();
  await expect(text(page, 'Collection hidden')).toBeVisible();
  await expect(button(page, /^Reading Club/)).toHaveCount(0);

  await button(page, 'Manage').click();
  await tapUntil(text(page, 'Club Passes'), heading(page, 'Collection details'));
  await page.getByRole('dialog').getByRole('button', { name: /^Show/ }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.evaluate(() => window.device.back());
  await expect(button(page, /^Reading Club/)).toBeVisible();
});

test('an item of a stranger is judged', async ({ page, localnet }) => {
  await openItem(page, /^Squiggle/);
  await look(page, 'unverified');
  await button(page, 'Unverified NFT').click();
  await expect(text(page, 'This NFT may be unsafe for one of these reasons:')).toBeVisible();
  await page.evaluate(() => window.device.back());
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Not Spam').click();
  await expect(button(page, 'Not Spam')).toHaveCount(0);
  const { reports } = await get(localnet, '/v1/report');
  expect(reports.at(-1)).toMatchObject({ isScam: false });
});

test('one domain is renewed, also while its screen is closed', async ({ page, localnet, wallet }) => {
  await openItem(page, /^harbour-/);
  await expect(text(page, 'Expires in 3 days')).toBeVisible();
  await button(page, /^Renew until/).click();
  await expect(heading(page, 'Confirm Action')).toBeVisible();
  await expect(text(page, /^0\.02\sTON$/)).toBeVisible();
  const fee = await readFee(page);
  const spent = await watchSpending(localnet, wallet.address);
  await signRequest(page);
  await expect(text(page, 'Domain renewed')).toBeVisible({ timeout: 30_000 });
  // Three digits allow a difference below 0.0005 TON: the price of 0.02 and the fee read before
  // must account for what has gone.
  expect(await spent()).toBeCloseTo(0.02 + fee, 3);
  // The wallet starts with five expiring domains, as the banner in the tests below says, so one
  // renewal leaves four.
  expect(await countExpiring(localnet, wallet.address)).toBe(4);
});

test.describe('in the light theme', () => {
  test.use({ stored: { wallets, items: themeItem('light') } });

  test('five domains are renewed at once', async ({ page, localnet, wallet }) => {
    await button(page, /You have 5 expiring domains/).click();
    await expect(heading(page, 'Expiring domains')).toBeVisible();
    await look(page, 'list');
    await button(page, /^Renew.all until/).click();
    await expect(heading(page, 'Renew all domains')).toBeVisible();
    await expect(text(page, /^0\.1\sTON$/)).toBeVisible();
    const fee = await readFee(page);
    const spent = await watchSpending(localnet, wallet.address);
    await lookAtSheet(page, 'confirm');
    await button(page, 'Confirm').click();
    await enterPasscode(page);
    await expect(text(page, 'Renewing…')).toBeVisible();
    await look(page, 'progress');
    await expect(text(page, '2 of 5')).toBeVisible();
    await expect(text(page, 'Domains renewed')).toBeVisible({ timeout: 60_000 });
    await expect(text(page, /expiring domain/)).toHaveCount(0);
    expect(await countExpiring(localnet, wallet.address)).toBe(0);
    // Five renewals at 0.02 TON make 0.1. Two digits allow a difference below 0.005 TON, ten times
    // that of the single renewal.
    expect(await spent()).toBeCloseTo(0.1 + fee, 2);
  });

  test('what an interrupted renewal has left is shown and renewed', async ({ page, localnet, wallet }) => {
    let sent = 0;
    // Refuses exactly the second message and lets the first and those from the third on through.
    // The counter isn't reset, so the second confirmation below meets no refusal.
    await page.route('**/v2/blockchain/message', (route) =>
      ++sent === 2 ? route.fulfill({ status: 400, body: '{}' }) : route.continue(),
    );
    await button(page, /You have 5 expiring domains/).click();
    await button(page, /^Renew.all until/).click();
    await expect(text(page, '5 addresses')).toBeVisible();
    await button(page, 'Confirm').click();
    await enterPasscode(page);
    // One address is left of five, and the price shown is that of a single domain, 0.02 TON: what
    // went through isn't paid for again.
    await expect(text(page, '1 address')).toBeVisible({ timeout: 60_000 });
    await expect(text(page, /^0\.02\sTON$/)).toBeVisible();
    await lookAtSheet(page, 'left');

    await button(page, 'Confirm').click();
    await enterPasscode(page);
    await expect(text(page, 'Domains renewed')).toBeVisible({ timeout: 60_000 });
    expect(await countExpiring(localnet, wallet.address)).toBe(0);
  });

  test('a domain is linked to a friend, and unlinked', async ({ page, localnet, wallet }) => {
    const items = await itemsOf(localnet, wallet.address);
    const name = items.find(({ dns }) => dns?.startsWith('meadow'))?.dns ?? '';
    // Gives undefined for a domain that has no wallet linked, which the last check relies on.
    const resolve = async () => (await get(localnet, `/v2/dns/${name}/resolve`)).wallet?.address;

    await openItem(page, name);
    await look(page, 'domain');
    await button(page, 'Link domain').click();
    await expect(heading(page, 'Link domain')).toBeVisible();
    await lookAtSheet(page, 'link');
    const { bob } = localnet.assets.mainnet.people;
    const field = page.getByRole('textbox', { name: 'Wallet address' });
    await tapUntil(button(page, /Replace$/), field);
    // One letter too many makes the address invalid and must keep Save disabled; the right one
    // then takes its place, as `fill` replaces the whole text.
    await field.fill(`${bob}x`);
    await expect(button(page, 'Save')).toBeDisabled();
    await look(page, 'replace');
    await field.fill(String(bob));
    await button(page, 'Save').click();
    const fee = await readFee(page);
    const spent = await watchSpending(localnet, wallet.address);
    await button(page, 'Confirm').click();
    await enterPasscode(page);
    await expect(text(page, 'Address linked')).toBeVisible();
    // Linking has no price of its own, so only the fee may be gone, to within 0.005 TON.
    expect(await spent()).toBeCloseTo(fee, 2);
    expect(await resolve()).toBe(bob.toRawString());

    await openItem(page, name);
    await expect(text(page, /linked to an address that does not belong to this wallet/)).toBeVisible();
    await look(page, 'foreign');
    await button(page, /^Linked with/).click();
    await expect(heading(page, 'Unlink domain')).toBeVisible();
    await button(page, 'Confirm').click();
    await enterPasscode(page);
    await expect(text(page, 'Address unlinked')).toBeVisible();
    expect(await resolve()).toBeUndefined();
  });

  test('vouchers are exchanged for NOT', async ({ page, localnet, wallet }) => {
    await button(page, /^NOT vouchers/).click();
    await expect(text(page, '1,010,000.00 NOT')).toBeVisible();
    await look(page, 'vouchers');
    await button(page, /^Exchange\s+vouchers/).click();
    await expect(heading(page, /^Exchange vouchers/)).toBeVisible();
    await lookAtSheet(page, 'exchange');
    await button(page, 'Continue').click();
    await signRequest(page);
    // The exchange may take time to show in the balances, and until then `find` can yield nothing
    // or an older sum. A failed expectation starts another reading. 1,010,000 with nine decimals
    // is 1010000000000000, compared as a string.
    await expect(async () => {
      const { balances } = await ofAccount(localnet, wallet.address, '/jettons');
      const notcoin = balances.find(({ jetton }: { jetton: { symbol: string } }) => jetton.symbol === 'NOT');
      expect(notcoin?.balance).toBe(String(1_010_000n * 10n ** 9n));
    }).toPass();
  });
});

// The same test runs once per platform, as the diamond is shown by different means: paths of an
// SVG on Android, a video on iOS.
for (const [device, media] of [
  ['os=android', 'svg path'],
  ['os=ios', 'video'],
]) {
  test.describe(device, () => {
    test.use({ device });

    test('a diamond moves, and gives the app its colour', async ({ page }) => {
      await openTab(page);
      await look(page, 'grid');
      await openItem(page, /^TON Diamond #42/);
      await expect(page.locator(media).first()).toBeAttached();
      await button(page, 'Change app theme').click();
      await expect(heading(page, 'Appearance')).toBeVisible();
      await lookAtSheet(page, 'accents');
      await button(page, 'Apply').click();
      // Computed colours are reported as `rgb(...)`, however the style was written. This button
      // stands outside the sheet, so its colour shows that the choice reached the app.
      await expect(button(page, 'Transfer NFT')).toHaveCSS('background-color', 'rgb(155, 120, 250)');
      await look(page, 'applied');
    });
  });
}

test('diamonds are for sale in the browser tab, whatever it showed before', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name });
  const openMarketplace = async () => {
    await page.getByRole('radio').last().click();
    await button(page, 'View on marketplace').click();
    await expect(heading(page, 'Collectibles')).toBeVisible();
    await expect(button(page, 'Back')).toBeVisible();
  };

  await button(page, 'Settings').click();
  await tapUntil(button(page, 'Appearance'), heading(page, 'Appearance'));
  await openMarketplace();
  await look(page, 'marketplace');
  await button(page, 'Back').click();
  await expect(tab('Explore')).toBeVisible();

  // The browser tab is left on the page of a category, so the second visit starts from another
  // state than the first. Back has to lead to 'Explore' both times.
  await tapUntil(button(page, 'All, Finance'), button(page, 'Back'));
  await openItem(page, /^TON Diamond #42/);
  await tapUntil(button(page, 'Change app theme'), heading(page, 'Appearance'));
  await openMarketplace();
  await button(page, 'Back').click();
  await expect(tab('Explore')).toBeVisible();
});

test("an item's button opens its page, which knows the wallet by its proof", async ({ page, wallet }) => {
  await openItem(page, /^Reading Club/);
  await button(page, 'Open the club').click();
  // The passcode is asked for once the button is pressed, with no sheet to confirm before it; the
  // page then shows the wallet's raw address.
  await enterPasscode(page);
  const club = page.frameLocator('iframe');
  await expect(club.getByText(wallet.address.toRawString())).toBeVisible();
  await look(page, 'club');
});

/** Opens one that the wallet's list lacks, and a payment above it. The result has its load fail. */
async function coverWhileLoading(page: Page, localnet: Localnet) {
  // With the list empty, the item has to be asked for by itself, and that is the request held back
  // below. The reload drops the lists already loaded.
  localnet.breakRoute({ path: '/v2/accounts/*/nfts', body: { nft_items: [] } });
  await page.reload();
  await waitUntilListening(page);
  const release = await holdRequests(page, '**/v2/nfts/*');
  await tapUntil(button(page, /You have 5 expiring domains/), heading(page, 'Expiring domains'));
  const asked = page.waitForRequest('**/v2/nfts/*');
  await button(page, /^harbour-/).click();
  // The payment may only come once the item is loading, or it would not lie above it.
  await asked;
  await openLink(page, 'ton://transfer/alice.ton?amount=2000000000');
  await expect(findSendScreen(page).submit).toBeVisible();
  return async () => {
    // Has to come before the release: a request let go first could be answered with the item.
    localnet.breakRoute({ path: '/v2/nfts/*', status: 404 });
    release();
    await expect(text(page, 'Error load nft')).toBeVisible();
  };
}

test('one that fails to load leaves the passcode prompt of a payment alone', async ({ page, localnet }) => {
  const fail = await coverWhileLoading(page, localnet);
  const send = findSendScreen(page);
  await send.submit.click();
  // The prompt must be up before the load fails, so that the failure finds it there; the passcode
  // entered afterwards still has to complete the payment.
  await expect(passcodePrompt(page)).toBeVisible();
  await fail();
  await enterPasscode(page);
  await expect(send.text('Done')).toBeVisible();
});

test('one that fails to load closes once the payment above has gone', async ({ page, localnet }) => {
  const fail = await coverWhileLoading(page, localnet);
  // The load fails while the payment covers the item. With the payment closed, the list is on top
  // again, as the item's screen has closed too.
  await fail();
  await button(page, 'Close').click();
  await expect(heading(page, 'Expiring domains')).toBeVisible();
});

test('one that has come after all stays open beneath a payment', async ({ page, localnet, wallet }) => {
  const fail = await coverWhileLoading(page, localnet);
  await fail();
  // Lifts both breaks, the empty list and the 404, so that the next loading can find the domain.
  localnet.mendRoutes();
  // Money that arrives has the wallet load its lists.
  await localnet.chains.mainnet.fund(wallet.address, toNano(5));
  // The payment still lies above, so the button is only looked for in the document here and
  // pressed after the payment has closed.
  await expect(page.getByText('Transfer domain')).toBeAttached();
  await button(page, 'Close').click();
  await expect(findSendScreen(page).submit).toHaveCount(0);
  await button(page, 'Transfer domain').click();
  await expect(findSendScreen(page).address).toBeVisible();
});
