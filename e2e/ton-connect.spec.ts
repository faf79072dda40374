/*
 * Drives a wallet through its connection to outside apps: signing in, asking for payments, sending
 * notifications and signing out. A shop runs in a page of its own next to the wallet's page, and a
 * link carries its sign-in request across. Tests then act on the wallet's sheets and read the
 * outcome from the shop's status line, so both ends are checked. The helpers build on each other:
 * a shop has to be opened, asked to connect and allowed before it can ask for a payment. The
 * wallet must be listening for links before a test starts.
 */
import type { Page } from '@playwright/test';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { slideToConfirm, swipe, tapUntil } from './support/gestures';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode, passcodePrompt, typePasscode } from './support/passcode';
import { openSettings } from './support/settings';
import { openWindow } from './support/shop';
import { PASSCODE, type StoredWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

/**
 * The exact flag matters for strings alone, so 'Sign Out' matches that whole name. A regular
 * expression sets its own bounds and ignores the flag.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const connectSheet = (page: Page) => page.getByRole('heading', { name: /^Connect.to/ });
const signSheet = (page: Page) => page.getByRole('heading', { name: 'Confirm Action' });
/** A trial click waits until the sheet has stopped rising. */
const settle = (page: Page) => button(page, 'Close').last().click({ trial: true });

/** An app outside the wallet, in a page of its own. It is made with the official SDK. */
async function openShop(phone: Page, { port }: Localnet, name = 'lantern') {
  // The window is opened from the phone's page, yet the returned object holds the shop's page.
  // Callers therefore act on two pages and have to mind which one they pass.
  const page = await openWindow(phone);
  // The name becomes the subdomain. 'lantern' and 'atlas' are thus different origins with separate
  // browser storage, which lets one test run two apps side by side.
  await page.goto(`http://${name}.site.localhost:${port}/shop`);
  // A string must equal the whole status text, while a regular expression may match a part. That
  // is why callers pass /^Signed in/ where the address that follows doesn't matter.
  const says = (text: string | RegExp) => expect(page.getByRole('status')).toHaveText(text);
  const press = (title: string) => button(page, title).click();

  return {
    page,
    says,
    press,
    buy: () => press('Buy a book for 0.1 TON'),
    /** A phone hands the link over when it is tapped. */
    async askToConnect(phone: Page) {
      // The link appears after the press, so its address can be read only once it is visible. The
      // method returns when the wallet's sheet has come to rest, and callers may tap it right
      // away.
      await press('Sign in');
      const link = page.getByRole('link', { name: 'Open the wallet' });
      await expect(link).toBeVisible();
      await openLink(phone, (await link.getAttribute('href')) ?? '');
      await expect(connectSheet(phone)).toBeVisible();
      await settle(phone);
    },
  };
}

/**
 * Expects the connect sheet to be open already. It covers the wallet's side alone, so tests go on
 * to wait for the shop's status before they use the session.
 */
async function allow(page: Page) {
  await button(page, 'Connect wallet').click();
  await enterPasscode(page);
  await expect(page.getByText('Connected', { exact: true })).toBeVisible();
}

/** Leaves the app with the last digit. Its timers then stand still, as on Android, until the result is called. */
async function leaveAfterPasscode(page: Page) {
  // All digits but the last are typed while the clock still runs. The last one submits the
  // passcode, so it is held back until the timers have been stopped.
  await typePasscode(page, PASSCODE.slice(0, -1));
  // It takes no time that has passed by then.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
  // From here on the wallet has to finish its work without timers: the clock already stands still
  // when the passcode is complete, and the app goes to the background straight after.
  await typePasscode(page, PASSCODE.slice(-1));
  await page.evaluate(() => window.device.appState('background'));
  // The caller decides when the user returns, and can check the shop's status before that. The
  // clock resumes first, so timers run again when the app hears that it is active.
  return async () => {
    await page.clock.resume();
    await page.evaluate(() => window.device.appState('active'));
  };
}

/** Signs in to a shop, which then asks for a payment. */
async function askForPayment(page: Page, localnet: Localnet) {
  const shop = await openShop(page, localnet);
  await shop.askToConnect(page);
  await allow(page);
  // The shop must have heard of the sign-in before it asks for money. Waiting for the wallet's own
  // 'Connected' alone would leave that open.
  await shop.says(/^Signed in/);
  await shop.buy();
  await expect(signSheet(page)).toBeVisible();
  return shop;
}

async function confirm(page: Page) {
  await slideToConfirm(page);
  await enterPasscode(page);
}

// 5 TON covers the price of 0.1 TON, so no shortfall gets in the way. Groups below that need other
// wallets replace this setting.
test.use({ stored: { wallets: [{ ton: 5 }] } });
// A link that is opened before the wallet listens could get lost, so each test waits for that
// first.
test.beforeEach(({ page }) => waitUntilListening(page));

test('an app signs the user in, survives restarts, gets paid and leaves', async ({
  page,
  localnet,
  wallet,
}, testInfo) => {
  // Whoever has tried what comes due later still uses apps.
  await localnet.chains.mainnet.advance(600);
  const shop = await openShop(page, localnet);
  await shop.askToConnect(page);
  await capture(page, testInfo, 'connect');
  await allow(page);
  await capture(page, testInfo, 'connected');
  await shop.says(`Signed in as ${wallet.friendly}`);

  // Both sides restart, so the payment below works only if the session outlives a reload in the
  // wallet and in the shop.
  await page.reload();
  await shop.page.reload();
  await shop.says(/^Welcome back/);
  await shop.buy();
  await expect(signSheet(page)).toBeVisible();
  await capture(page, testInfo, 'sign');
  await confirm(page);
  await shop.says(/^Paid: te6/);

  await shop.press('Sign out');
  await shop.says('Signed out');
});

test('whoever leaves right after the passcode has signed in, and paid', async ({ page, localnet }) => {
  // The fake clock has to be installed before leaveAfterPasscode can pause and resume it.
  await page.clock.install();
  const shop = await openShop(page, localnet);
  await shop.askToConnect(page);
  await button(page, 'Connect wallet').click();
  let comeBack = await leaveAfterPasscode(page);
  // Checked before comeBack is called: the answer must reach the shop while the wallet is in the
  // background with its timers stopped.
  await shop.says(/^Signed in/);

  await comeBack();
  await shop.buy();
  await slideToConfirm(page);
  comeBack = await leaveAfterPasscode(page);
  await shop.says(/^Paid: te6/);
  await comeBack();
  await expect(signSheet(page)).toHaveCount(0);
});

test("an app's endless name doesn't push the button away", async ({ page, localnet }, testInfo) => {
  // The blank lines and the right-to-left override characters try to spoil the layout. Each repeat
  // has 7 characters, so 600 of them make 4200 after the first word.
  const name = `Lantern\n\n${'\u202eBooks '.repeat(600)}`;
  const url = `https://${'account.'.repeat(20)}lantern.site.localhost`;
  // The manifest has to be replaced before the shop asks to connect, since the sheet shows the
  // name given there.
  localnet.breakRoute({ path: '/shop/manifest.json', body: { url, name, iconUrl: '' } });
  const shop = await openShop(page, localnet);
  await shop.askToConnect(page);
  await capture(page, testInfo, 'connect');
  // The pattern has plain spaces between the words. Line breaks are collapsed by the text matcher,
  // but an override character left in the name would keep it from matching.
  await expect(page.getByText(/Lantern Books Books/)).toBeVisible();
  await expect(button(page, 'Connect wallet')).toBeInViewport({ ratio: 1 });
});

test('of two apps that ask, each hears only its own answer', async ({ page, localnet }) => {
  const [books, maps] = [await openShop(page, localnet), await openShop(page, localnet, 'atlas')];
  for (const shop of [books, maps]) {
    await shop.askToConnect(page);
    await allow(page);
    await shop.says(/^Signed in/);
  }

  await books.buy();
  await expect(signSheet(page)).toBeVisible();
  // Leads back to the request that waits, and must not decline it.
  await openLink(page, 'tc://?ret=back');
  await settle(page);
  // The second request takes the place of the first: books is told that it was declined, and a
  // single sheet is left, which belongs to maps.
  await maps.buy();
  await books.says(/declined/);
  await expect(signSheet(page)).toHaveCount(1);
  await confirm(page);
  await maps.says(/^Paid: te6/);
  // Asked once more after maps has been paid, so that an answer meant for one app can't have
  // changed the status of the other.
  await books.says(/declined/);
});

test('a wallet that is ended under a request answers it at the next start', async ({ page, localnet }) => {
  const shop = await askForPayment(page, localnet);
  // The reload comes while the sheet is open and nothing has been confirmed. The shop gets its
  // answer once the wallet runs again.
  await page.reload();
  await shop.says(/may have been sent/);
});

test('a request finds its way past the passcode prompt of another one', async ({ page, localnet }) => {
  const [books, maps] = [await openShop(page, localnet), await openShop(page, localnet, 'atlas')];
  await books.askToConnect(page);
  await allow(page);
  await books.says(/^Signed in/);

  await maps.askToConnect(page);
  // The prompt is opened but no digit is typed, so the sign-in of maps is still undecided when
  // books asks for money.
  await button(page, 'Connect wallet').click();
  await expect(passcodePrompt(page)).toBeVisible();
  await books.buy();
  await maps.says(/declined/);
  await expect(signSheet(page)).toBeVisible();
  await expect(connectSheet(page)).toHaveCount(0);
});

test.describe('of a wallet without money', () => {
  test.use({ stored: { wallets: [{ name: 'Trading', isSetUp: true }, { name: 'Main' }] } });

  test('TON is offered only while it would go to that wallet', async ({ page, localnet }, testInfo) => {
    const shop = await openShop(page, localnet);
    await shop.askToConnect(page);
    await allow(page);
    await shop.says(/^Signed in/);
    // The name at the end is that of the connected wallet. It has to be Trading even while Main is
    // the current one.
    const shortfall = page.getByRole('heading', { name: /^Insufficient.*Trading$/ });
    const switchTo = async (name: string) => {
      const wallet = page.getByRole('radio', { name: new RegExp(`^${name}`) });
      await tapUntil(button(page, /Switch wallet$/), wallet);
      await wallet.click();
      await expect(button(page, new RegExp(`^${name}.*Switch wallet$`))).toBeVisible();
    };

    await switchTo('Main');
    await shop.buy();
    await expect(shortfall).toBeVisible();
    await capture(page, testInfo, 'another-is-current');
    // With Main as the current wallet, the sheet names the shortfall but offers no way to top up.
    // After the switch to Trading both buttons appear.
    await expect(button(page, /^(Buy TON|Recharge Battery)$/)).toHaveCount(0);

    await button(page, 'Close').click();
    await switchTo('Trading');
    await shop.buy();
    await expect(shortfall).toBeVisible();
    await expect(button(page, 'Recharge Battery')).toBeVisible();
    await button(page, 'Buy TON').click();
    await expect(page.getByRole('heading', { name: 'Buy TON' })).toBeVisible();
  });
});

test.describe('of an address that was watched before its phrase was imported', () => {
  // Both entries below share this phrase, so the watched wallet and the own one have the same
  // keys.
  const mnemonic = Array(24).fill('lamp').join(' ');
  const wallets = [
    { name: 'Watched', type: 'WatchOnly' as const, mnemonic },
    { name: 'Own', mnemonic, ton: 5 },
  ];
  test.use({ stored: { wallets } });

  test('the own wallet pays, and takes its apps along', async ({ page, localnet }, testInfo) => {
    const shop = await askForPayment(page, localnet);
    await capture(page, testInfo, 'sign');
    await confirm(page);
    await shop.says(/^Paid: te6/);

    const own = page.getByRole('radio', { name: /^Own/ });
    await tapUntil(button(page, /^Watched/), own);
    await own.click();
    await openSettings(page);
    await button(page, /^Sign Out/).click();
    await page.getByRole('checkbox', { name: /^I have a backup copy/ }).click();
    await button(page, 'Sign Out').click();
    // Removing the own wallet also ends the shop's session, although the watched entry for the
    // same address stays in the list.
    await shop.says('Signed out');
    await expect(button(page, /^Watched/)).toBeVisible();
  });
});

/**
 * Extra fields are spread last, so a caller could override the type. The reply is checked here,
 * which makes a push that was turned down fail at once and not later as a missing row.
 */
async function sendPush(localnet: Localnet, { friendly }: StoredWallet, data: Record<string, string>) {
  const body = JSON.stringify({ account: friendly, data: { type: 'console_dapp_notification', ...data } });
  const headers = { 'content-type': 'application/json' };
  const reply = await fetch(`${localnet.url}/localnet/push`, { method: 'POST', headers, body });
  expect(reply.status).toBe(200);
}

for (const theme of ['blue', 'light']) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({ stored: { wallets: [{ ton: 5, name: 'Travel' }, { ton: 1 }], items: themeItem(theme) } });

    test('a connected app notifies the user, until it is muted', async ({
      page,
      localnet,
      wallet,
    }, testInfo) => {
      const shop = await openShop(page, localnet);
      await shop.askToConnect(page);
      await capture(page, testInfo, 'connect');
      await allow(page);
      await shop.says(/^Signed in/);

      const dapp_url = shop.page.url();
      for (const message of ['Your order is packed', 'Your order has left the shop', 'Your order is here']) {
        await sendPush(localnet, wallet, { message, dapp_url, link: `${dapp_url}?order=7` });
      }
      await tab(page, 'History').click();
      // Three messages were sent, but History previews two. The oldest turns up only on the
      // notifications screen that is opened next.
      await expect(button(page, /^Your order/)).toHaveCount(2);
      await capture(page, testInfo, 'history');
      await tapUntil(button(page, /^Notifications/), page.getByText('Your order is packed'));
      await capture(page, testInfo, 'notifications');

      // The swipe uncovers the Delete button. After the deletion two of the three messages are
      // left.
      await swipe(page.getByText('Your order is here'), 'left');
      await capture(page, testInfo, 'swiped');
      await button(page, 'Delete').first().click();
      await expect(button(page, /^Your order/)).toHaveCount(2);

      await tapUntil(
        button(page, 'Notification settings'),
        page.getByRole('switch', { name: 'Lantern Books' }),
      );
      await capture(page, testInfo, 'settings');
      await page.getByRole('switch', { name: 'Lantern Books' }).click();
      await expect(page.getByRole('switch', { name: 'Lantern Books' })).not.toBeChecked();
      await button(page, 'Back').last().click();
      await expect(page.getByText(/Notifications will/)).toBeVisible();
      await capture(page, testInfo, 'muted');
    });
  });
}
