/*
 * Walks through the token screens against a local network, from charts and hidden tokens to swaps
 * and a lockup wallet. Each describe block sets through `stored` what the phone holds beforehand,
 * and its tests start from the wallet tab. The small helpers return lazy locators, so one made
 * early is looked up again at each use and follows the screen as it changes. Tests alter the chain
 * or break requests from outside the app, then let retrying assertions wait for it to catch up.
 */
import type { Page, TestInfo } from '@playwright/test';
import { internal, toNano } from '@ton/core';
import { mintJetton } from '../localnet/chain';
import { jettonWalletOf } from '../localnet/chain/assets/jettons';
import { jettonTransfer } from '../localnet/chain/assets/transfers';
import { expect, test } from './support/app';
import { tapUntil } from './support/gestures';
import { enterPasscode } from './support/passcode';
import { openSettings } from './support/settings';
import { themeItem } from './support/themes';

/**
 * `exact` counts for strings only. A regular expression goes by its own anchors, so /^Toncoin/
 * also finds a button whose name continues after that word.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * Matches that are in the page but not visible are dropped, so a count of 0 means that none can be
 * seen.
 */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
const chart = (page: Page) => page.getByRole('img', { name: 'Price chart' });
/**
 * Takes the last in document order, because a click on a locator that matches several Back buttons
 * would fail.
 */
const goBack = (page: Page) => button(page, 'Back').last().click();

/**
 * With the `css` scale a 390 wide viewport gives a picture 390 pixels wide, whatever the device's
 * pixel ratio.
 */
const shoot = (page: Page, testInfo: TestInfo, name: string) =>
  page.screenshot({ path: testInfo.outputPath(`${name}.png`), scale: 'css' });

/**
 * From the wallet tab, by way of the settings, so it takes two `goBack` calls to return.
 */
async function openManageTokens(page: Page) {
  const row = button(page, /^Tokens/);
  await tapUntil(button(page, /^Settings/), row);
  await tapUntil(row, heading(page, 'Visible').first());
}

const phone = { width: 390, height: 844 };
const looks = [
  { theme: 'blue', viewport: phone },
  { theme: 'dark', viewport: phone },
  { theme: 'light', viewport: phone },
  { theme: 'light', viewport: { width: 820, height: 1180 } },
];

for (const { theme, viewport } of looks) {
  // The width is part of the title because `light` occurs twice, and Playwright refuses two tests
  // with the same full title.
  test.describe(`${theme}, ${viewport.width} wide`, () => {
    test.use({ viewport, stored: { wallets: [{ gifts: true, isSetUp: true }], items: themeItem(theme) } });

    test('a finger on the chart moves price, change and date, and letting go restores them', async ({
      page,
    }, testInfo) => {
      await button(page, /^Toncoin/).click();
      await expect(shown(page, /^25(\.\d+)? TON$/)).toBeVisible();
      await expect(shown(page, 'Received').first()).toBeVisible();
      // Moves the pointer without pressing, so that `mouse.down` later lands on the chart at x =
      // 100.
      await chart(page).hover({ position: { x: 100, y: 80 } });
      // The price must have exactly four decimals, as in `$ 3.1250`, which keeps amounts with two
      // decimals out. The sign of the change is optional, so `0.00 %` matches too.
      const [price, change] = [
        shown(page, /^\$\s\d+\.\d{4}$/),
        shown(page, /^([+-]\s)?[\d.]+\s%\s*$/).last(),
      ];
      // Saved as plain text before the press, since the locators themselves will read whatever the
      // finger has moved them to.
      const resting = { price: await price.innerText(), change: await change.innerText() };
      await shoot(page, testInfo, 'resting');

      await page.mouse.down();
      // Matches a text such as `Mon, 05 Jan 14:30`. Reading it waits for it to appear, so this
      // also proves that the press brought up a date.
      const date = shown(page, /^\w{3}, \d\d \w{3} \d\d:\d\d$/);
      const firstDate = await date.innerText();
      // The button is still down, so this move from x = 100 to x = 240 is a drag.
      await chart(page).hover({ position: { x: 240, y: 80 } });
      await expect(date).not.toHaveText(firstDate);
      await expect(price).not.toHaveText(resting.price);
      await expect(change).not.toHaveText(resting.change);
      await shoot(page, testInfo, 'touched');

      await page.mouse.up();
      await expect(shown(page, 'Price')).toBeVisible();
      await expect(price).toHaveText(resting.price);
      await expect(change).toHaveText(resting.change);
    });

    test('a token is hidden and brought back', async ({ page }, testInfo) => {
      await expect(button(page, /^PBL/)).toBeVisible();
      await openManageTokens(page);
      // The wallet tab lists this token by its symbol, PBL, the manage screen by its name, Pebble.
      await button(page, 'Hide Pebble').click();
      await expect(heading(page, 'Hidden')).toBeVisible();
      await shoot(page, testInfo, 'hidden');
      await goBack(page);
      await goBack(page);
      // TRAM is awaited first: a row that isn't drawn yet counts as hidden too, so the check on
      // PBL means something only once the list is there.
      await expect(button(page, /^TRAM/)).toBeVisible();
      await expect(button(page, /^PBL/)).toBeHidden();

      await openManageTokens(page);
      await button(page, /^Pebble/).click();
      // Hovering waits until the button is visible and has stopped moving, so the screenshot
      // doesn't catch the sheet halfway.
      await button(page, 'Show token in wallet').hover();
      await shoot(page, testInfo, 'sheet');
      await button(page, 'Show token in wallet').click();
      await expect(heading(page, 'Hidden')).toBeHidden();
      await goBack(page);
      await goBack(page);
      await expect(button(page, /^PBL/)).toBeVisible();
    });
  });
}

test.describe('with the usual tokens', () => {
  test.use({ stored: { wallets: [{ gifts: true, isSetUp: true }] } });

  test('the period holds for all charts, and a failed one says so', async ({ page, localnet }, testInfo) => {
    await button(page, /^Toncoin/).click();
    await tab(page, 'H').click();
    await expect(tab(page, 'W')).toBeEnabled();
    await goBack(page);

    await button(page, /^USD₮/).click();
    await expect(chart(page)).toBeVisible();
    // H was tapped on the Toncoin screen only, so the choice has to carry over to another token.
    await expect(tab(page, 'H')).toHaveAttribute('aria-selected', 'true');
    await expect(tab(page, 'Y')).toBeHidden();
    await expect(button(page, 'Try W5 Wallet')).toBeVisible();
    await shoot(page, testInfo, 'usdt');

    // Broken only once the H chart is on screen, so that there is a loaded period to return to.
    localnet.breakRoute({ path: '/v2/rates/chart', status: 503 });
    await tab(page, 'M').click();
    await expect(shown(page, 'No internet connection')).toBeVisible();
    // The route is still broken, so this chart can't come from a new successful request.
    await tab(page, 'H').click();
    await expect(chart(page)).toBeVisible();
    await tab(page, 'M').click();
    await expect(shown(page, 'No internet connection')).toBeVisible();
    await shoot(page, testInfo, 'chart-failed');
    localnet.mendRoutes();
    await button(page, 'Try again').click();
    await expect(chart(page)).toBeVisible();
  });

  test('a history that failed offline comes by itself with the network', async ({ page }) => {
    await expect(button(page, /^USD₮/)).toBeVisible();
    await page.evaluate(() => window.device.online(false));
    // The call above only signals the loss of the network; this is what makes the history request
    // fail.
    await page.route(/\/events\?/, (route) => route.abort());
    await button(page, /^Toncoin/).click();
    await expect(shown(page, 'Something went wrong!')).toBeVisible();
    // Requests must pass again before the signal, or a reload that it sets off would be aborted as
    // well. Nothing is tapped to retry.
    await page.unrouteAll();
    await page.evaluate(() => window.device.online(true));
    await expect(shown(page, 'Received').first()).toBeVisible();
  });

  test('hidden amounts stay hidden where tokens are managed', async ({ page }) => {
    await button(page, /in total/).click();
    await openManageTokens(page);
    // After the name only spaces and asterisks may follow: `Pebble * * *` passes, `Pebble 10`
    // doesn't.
    await expect(button(page, /^Pebble/)).toHaveText(/^Pebble[\s*]+$/);
  });

  test('a token without a price is not said to be worth 0', async ({ page, localnet, wallet }) => {
    // Passes on the real reply with each price set to null. It is in place before the mint, so
    // jUSDT never arrives with a price.
    await page.route(/\/accounts\/[^/]+\/jettons\?/, async (route) => {
      const { balances } = await (await route.fetch()).json();
      await route.fulfill({ json: { balances: balances.map((row: object) => ({ ...row, price: null })) } });
    });
    await mintJetton(
      localnet.chains.mainnet,
      localnet.assets.mainnet.jettons.jusdt,
      wallet.address,
      45_000_000n,
    );
    await button(page, /^jUSDT/).click();
    await expect(shown(page, '45 jUSDT')).toBeVisible();
    // Checked after the balance has appeared, since a count of 0 also holds on a screen that isn't
    // drawn yet.
    await expect(shown(page, /^\$\s0$/)).toHaveCount(0);
  });

  test('a screen whose last tokens leave shows 0', async ({ page, localnet, wallet }) => {
    const { chains, assets } = localnet;
    const { jusdt } = assets.mainnet.jettons;
    await mintJetton(chains.mainnet, jusdt, wallet.address, 45_000_000n);
    await button(page, /^jUSDT/).click();
    await expect(shown(page, '45 jUSDT')).toBeVisible();

    // Sends away all 45 jUSDT (45,000,000 units at six decimals) in the wallet's name, without the
    // app. The message goes to the wallet's own jetton contract, with 0.1 TON to pay for the
    // transfer.
    const body = jettonTransfer(45_000_000n, { to: assets.mainnet.people.bob, excessTo: wallet.address });
    const to = await jettonWalletOf(chains.mainnet, jusdt, wallet.address);
    await chains.mainnet.impersonate(wallet.address, [internal({ to, value: toNano('0.1'), body })]);
    await expect(shown(page, '0 jUSDT')).toBeVisible();
    await expect(heading(page, 'jUSDT')).toBeVisible();
    await goBack(page);
    await expect(button(page, /^Toncoin/)).toBeVisible();
  });
});

test.describe('with Toncoin only', () => {
  test.use({ stored: { wallets: [{ ton: 5, isSetUp: true }] } });

  test('USDT can be bought, or swapped for once there is jUSDT', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    await button(page, /^USD₮/).click();
    await expect(button(page, 'Buy USD₮')).toBeVisible();
    await mintJetton(
      localnet.chains.mainnet,
      localnet.assets.mainnet.jettons.jusdt,
      wallet.address,
      45_000_000n,
    );

    // Fails one calculation only: the first tap ends in "Cannot swap", and the same tap afterwards
    // opens the dialog.
    localnet.breakRoute({ path: '/swaps/calculate', status: 503, times: 1 });
    await button(page, 'Swap jUSDT to USD₮').click();
    await expect(shown(page, 'Cannot swap')).toBeVisible();
    await shoot(page, testInfo, 'offer');

    await button(page, 'Swap jUSDT to USD₮').click();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /45\sjUSDT/ })
      .click();
    await button(page, 'View on Chainlook').hover();
    await expect(heading(page, 'Token Details')).toBeVisible();
    await shoot(page, testInfo, 'details');
  });

  test('locked tokens, inscriptions and spam have their places', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    test.slow();
    await localnet.enrich(wallet.address);
    // The account was enriched while the app was already running, so it is made to load everything
    // afresh.
    await page.reload();
    await button(page, /^SEED/).click();
    await expect(shown(page, /^Locked until/)).toBeVisible();
    await shoot(page, testInfo, 'locked');
    await goBack(page);

    await openManageTokens(page);
    await expect(button(page, 'Show all').first()).toBeVisible();
    await shoot(page, testInfo, 'tokens');
    // A false USD₮, of which a comment says to bring it back.
    await button(page, 'Show Tether USD').click();
    await tab(page, 'Collectibles').click();
    // Stricter than visible: the heading must be on the screen without scrolling.
    await expect(heading(page, 'Spam')).toBeInViewport();
    await shoot(page, testInfo, 'collectibles');
    await goBack(page);
    await goBack(page);

    // The false token brought back above must carry the warning. A count of 2 would mean that the
    // real one is marked as well.
    await expect(button(page, /^USD₮ .*Unverified Token/)).toHaveCount(1);
    await button(page, /^nano/).click();
    await expect(shown(page, 'TON20').last()).toBeVisible();
    await expect(shown(page, '5,000.00 nano')).toBeVisible();
    await shoot(page, testInfo, 'inscription');
  });
});

test.describe('with a lockup wallet', () => {
  // `makeWallet` copies this into the record and also hands it to the contract as `lockupPubKey`,
  // so both agree.
  const record = { configPubKey: Buffer.alloc(32, 1).toString('base64') };
  test.use({
    stored: {
      wallets: [{ ton: 5, version: 'lockup-0.1', isSetUp: true, record }],
      items: themeItem('light'),
    },
  });

  test('the wallet is deployed, and then shows its balance', async ({ page }) => {
    await button(page, /^Toncoin/)
      .first()
      .click();
    await button(page, 'Deploy Wallet').click();
    await enterPasscode(page);
    await expect(button(page, 'Deployed')).toBeDisabled();
    // Deploying costs a fee, so a little less than the 5 TON must remain; an unchanged `5 TON`
    // wouldn't match.
    await expect(shown(page, /^4\.\d+ TON$/)).toBeVisible();
  });

  test('a price that never came is a skeleton, not 0', async ({ page }, testInfo) => {
    // Aborted before the currency changes, so that no euro price can have been fetched earlier.
    await page.route('**/v2/rates**', (route) => route.abort());
    await openSettings(page);
    await button(page, /^Currency/).click();
    await page.getByText('EUR', { exact: true }).click();
    // Page routes outlast a reload, so the app starts again in euros and still gets no rates.
    await page.reload();
    await button(page, /^Toncoin/)
      .first()
      .click();
    await expect(shown(page, 'No internet connection')).toBeVisible();
    await expect(
      page.getByRole('progressbar', { name: 'Loading' }).filter({ visible: true }).last(),
    ).toBeVisible();
    await expect(shown(page, /^€/)).toHaveCount(0);
    await shoot(page, testInfo, 'unknown');
  });
});
