/*
 * Tests the battery, a prepaid balance that pays transfer fees, from each way of charging it to
 * its refusal to pay. The helpers open its screen by link, pay for a recharge and read the balance
 * from the service itself, so what the screen claims can be held against what was credited. Store
 * purchases run against a simulated app store on `window.device`, whose lists of pending and
 * finished purchases show whether a paid one was lost or bought twice. Faults come from broken
 * routes of the local network.
 */
import type { Page } from '@playwright/test';
import { mintJetton } from '../localnet/chain/assets/jettons';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { slideToConfirm, tapUntil } from './support/gestures';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode, passcodePrompt } from './support/passcode';
import { findSendScreen, watchMessages } from './support/send';
import { makeWallet, type StoredWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

/**
 * `exact` counts for plain names only. A pattern matches as it is written.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });
const title = (page: Page) => page.getByRole('heading', { name: 'Verdane Battery' });

/**
 * The link is opened only once the app listens, as an earlier one could go unheard.
 */
async function openBattery(page: Page) {
  await waitUntilListening(page);
  await openLink(page, 'verdane://battery');
  await expect(title(page)).toBeVisible();
}

/** What the service holds for the wallet, in TON. */
async function charge(localnet: Localnet, { proofToken }: StoredWallet) {
  // Asks the service and not the screen. The proof token tells it whose battery is meant, so a
  // friend's can be read too.
  const reply = await fetch(`${localnet.url}/battery/balance`, {
    headers: { 'X-TonConnect-Auth': proofToken ?? '' },
  });
  return Number((await reply.json()).balance);
}

/** From the recharge page until the service has credited the payment. */
async function pay(page: Page, localnet: Localnet, charged: StoredWallet) {
  // `charged` is the wallet that gets the charge, which for a gift isn't the payer. Its battery
  // must be empty beforehand, since any balance above 0 ends the wait.
  await button(page, 'Continue').click();
  const sheet = page.getByRole('dialog');
  // A trial click waits until the sheet has stopped rising.
  await sheet.getByRole('button', { name: 'Close' }).last().click({ trial: true });
  await capture(page, test.info(), 'confirm');
  await expect(sheet.getByText(/ · Verdane Battery$/)).toBeVisible();
  await slideToConfirm(page);
  await enterPasscode(page);
  await expect.poll(() => charge(localnet, charged)).toBeGreaterThan(0);
}

// Pairs each system with another theme, so two runs cover both systems and both themes.
for (const [os, theme] of [
  ['android', 'blue'],
  ['ios', 'light'],
]) {
  test.describe(`on ${os}, in the ${theme} theme`, () => {
    test.use({
      device: `os=${os}`,
      stored: { wallets: [{ ton: 10, isSetUp: true }], items: themeItem(theme) },
    });

    test('buy a pack, and choose what it pays for', async ({ page, localnet, wallet }, testInfo) => {
      await openBattery(page);
      await expect(button(page, '$3.99')).toBeEnabled();
      await capture(page, testInfo, 'empty');
      await page.getByText('Supported transactions').click();
      await expect(page.getByRole('heading', { name: 'Transactions' })).toBeVisible();
      await capture(page, testInfo, 'transactions');
      await button(page, 'Back').click();

      const readCharges = async () =>
        (await page.getByText(/^[\d,]+ charges$/).allTextContents()).map((text) => parseInt(text, 10));
      // Before the purchase the counts belong to the packs, and the third is the one that $3.99 is
      // held to. Afterwards the first count is the battery's own.
      const [, , promised] = await readCharges();
      await button(page, '$3.99').click();
      await expect(page.getByText('Battery refilled')).toBeVisible();
      const [charged] = await readCharges();
      // A charge that was begun counts.
      expect(Math.abs(charged - promised)).toBeLessThanOrEqual(1);
      // One charge is worth 0.0055 TON, so 1.1 TON would be 200 charges. A precision of -1 allows
      // a difference of less than 5 charges.
      expect((await charge(localnet, wallet)) / 0.0055).toBeCloseTo(charged, -1);
      // Nothing pending and one finished: the app has closed the purchase with the store after the
      // service credited it.
      expect(await page.evaluate(() => window.device.appStore)).toMatchObject({
        pending: [],
        finished: [expect.any(String)],
      });

      await button(page, /^Battery Settings/).click();
      // Switches swaps off, so the list of what the battery pays for must leave them out.
      await page.getByRole('switch', { name: 'Swaps via Verdane' }).click();
      await capture(page, testInfo, 'settings');
      await button(page, 'Back').click();
      await expect(page.getByText('Will be paid: token transfers, NFT transfers')).toBeVisible();
      await capture(page, testInfo, 'charged');

      await button(page, 'Close').click();
      await expect(button(page, 'Send')).toBeVisible();
    });
  });
}

test.describe('with TON', () => {
  test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }] } });

  test('whoever presses again after the service has failed does not pay again', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    // Purchases that the store has taken but the app hasn't finished yet.
    const pending = () => page.evaluate(() => window.device.appStore.pending.length);
    await openBattery(page);
    await page.evaluate(() => {
      window.device.appStore.answer = 'cancel';
    });
    await button(page, '$9.99').click();
    await expect(button(page, '$9.99')).toBeEnabled();
    // A cancelled purchase must leave nothing behind, or the next press would take it for a paid
    // one.
    expect(await pending()).toBe(0);

    await page.evaluate(() => {
      window.device.appStore.answer = 'buy';
    });
    // The delay keeps the request open long enough to see the button disabled. The 503 then leaves
    // the purchase paid but not credited.
    localnet.breakRoute({ path: '/battery/purchase/*', delay: 1500, status: 503 });
    const pleaseWait = page.getByText('Battery will charge in a few minutes');
    await button(page, '$9.99').click();
    await expect(page.getByRole('button', { name: '$9.99', disabled: true })).toBeVisible();
    await expect(pleaseWait).toBeVisible();
    await capture(page, testInfo, 'handed over');
    // The first turn looks at the outcome of the $9.99 press and then presses $3.99, and the
    // second turn looks at the outcome of that. One pending purchase both times shows that the new
    // press retried the paid one and bought nothing.
    for (const press of ['first', 'second']) {
      await expect(button(page, '$3.99')).toBeEnabled();
      await expect(pleaseWait).toBeVisible();
      await capture(page, testInfo, press);
      expect(await pending()).toBe(1);
      expect(await charge(localnet, wallet)).toBe(0);
      if (press === 'first') await button(page, '$3.99').click();
    }

    // The next press delivers the purchase that was waiting. One finished in all means that the
    // user has paid once, after three presses that could buy.
    localnet.mendRoutes();
    await button(page, '$3.99').click();
    await expect(page.getByText('Battery refilled')).toBeVisible();
    expect(await page.evaluate(() => window.device.appStore.finished.length)).toBe(1);
    expect(await pending()).toBe(0);
    expect(await charge(localnet, wallet)).toBeGreaterThan(0);
    // Nothing is owed any more, so a restore must come back empty.
    await page.getByRole('link', { name: 'Restore Purchases' }).click();
    await expect(page.getByText('Nothing to restore')).toBeVisible();
  });

  test('a purchase that the end of the app cuts off is credited at the next visit', async ({
    page,
    localnet,
    wallet,
  }) => {
    await openBattery(page);
    // A handler that neither answers nor passes on the request holds it for good, so the service
    // never hears of the purchase.
    await page.route('**/battery/purchase/*', () => {});
    // Set up before the click, as a wait that began later could miss the request.
    const purchase = page.waitForRequest('**/battery/purchase/*');
    await button(page, '$9.99').click();
    await purchase;

    // The reload first: a request that is no longer held would go through.
    await page.reload();
    await page.unroute('**/battery/purchase/*');
    await openBattery(page);
    await expect(page.getByText('Battery refilled')).toBeVisible();
    expect(await page.evaluate(() => window.device.appStore.pending.length)).toBe(0);
    expect(await charge(localnet, wallet)).toBeGreaterThan(0);
  });

  test('recharge with TON and a promo code, and read the charge history', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    await openBattery(page);
    const code = page.getByRole('textbox', { name: 'Promo Code' });
    const tick = page.locator('[style*="donemark-outline"]');
    await code.fill('PLUS50');
    // Leaving the field is what has the code checked.
    await code.blur();
    await expect(tick).toBeVisible();
    await code.fill('NONSENSE');
    await code.blur();
    await expect(page.getByText('The entered code is not valid')).toBeVisible();
    // A refused code must also take away the tick of the good one before it.
    await expect(tick).toHaveCount(0);
    await capture(page, testInfo, 'refused code');
    // Entered again, because the recharge below counts on its bonus.
    await code.fill('PLUS50');
    await code.blur();
    await expect(tick).toBeVisible();
    await expect(code).toHaveAttribute('aria-invalid', 'false');

    await tapUntil(button(page, 'Recharge with TON'), radio(page, /^95 charges/));
    await capture(page, testInfo, 'packs');
    await radio(page, 'Other').click();
    await page.getByRole('textbox', { name: /^Amount/ }).fill('0.2');
    // 0.2 TON is too little for a recharge.
    await expect(button(page, 'Continue')).toBeDisabled();
    await capture(page, testInfo, 'other');
    await radio(page, /^95 charges/).click();
    // With the bonus, 0.825 becomes 0.825 + 0.4125 = 1.2375. Of this 0.9375 is credited, so the
    // reserve is 0.3.
    await pay(page, localnet, wallet);
    // 0.825 TON and half of it again, less the reserve.
    expect(await charge(localnet, wallet)).toBeCloseTo(0.9375);

    await openLink(page, 'verdane://battery');
    await button(page, /^Charge History/).click();
    await expect(page.frameLocator('iframe').getByText('Recharge')).toBeVisible();
    await capture(page, testInfo, 'history');
  });
});

test.describe('without a proof of the wallet', () => {
  test.use({ stored: { wallets: [{ ton: 10, isSetUp: true, hasProof: false }] } });

  test('closing the passcode ends a purchase, a recharge and the history quietly', async ({
    page,
    localnet,
  }) => {
    const proof = { path: '/v2/wallet/auth/proof', status: 503 };
    // With this route failing, the passcode entered at the start can't get the wallet its proof.
    // Each action below therefore has to ask for the passcode again.
    localnet.breakRoute(proof);
    await enterPasscode(page);
    await openBattery(page);
    // Closing the prompt is the user's choice and not a failure, so no error may be shown.
    const closePasscode = async () => {
      await expect(passcodePrompt(page)).toBeVisible();
      await page.getByRole('button', { name: 'Close' }).last().click();
      await expect(passcodePrompt(page)).toHaveCount(0);
      await expect(page.getByText('An error occurred')).toHaveCount(0);
    };
    await button(page, '$3.99').click();
    await closePasscode();
    await button(page, /^Charge History/).click();
    await closePasscode();
    await tapUntil(button(page, 'Recharge with TON'), radio(page, /^95 charges/));
    await radio(page, /^95 charges/).click();
    await button(page, 'Continue').click();
    await closePasscode();
    await button(page, 'Close').last().click();

    // The same purchase, now with the passcode given and the service answering. Exactly one
    // finished purchase shows that the abandoned try bought nothing.
    localnet.mendRoutes();
    await button(page, '$3.99').click();
    await enterPasscode(page);
    await expect(page.getByText('Battery refilled')).toBeVisible();
    expect(await page.evaluate(() => window.device.appStore.finished.length)).toBe(1);
  });
});

test.describe('with tokens and no TON', () => {
  // No `ton` is given, so the recharge has to work for a wallet that holds only tokens.
  test.use({ stored: { wallets: [{ version: 'v5R1', isSetUp: true }] } });

  test('recharge with a token', async ({ page, localnet, wallet }, testInfo) => {
    const { chains, assets } = localnet;
    // USDT has six decimals, so this is 50 USDT. The app learns of it by the reload.
    await mintJetton(chains.mainnet, assets.mainnet.jettons.usdt, wallet.address, 50_000_000n);
    await page.reload();
    await openBattery(page);
    await tapUntil(button(page, /^Recharge with USD/), radio(page, /^95 charges/));
    await capture(page, testInfo, 'packs');
    await radio(page, /^95 charges/).click();
    await pay(page, localnet, wallet);
  });
});

test.describe('with both', () => {
  test.use({ stored: { wallets: [{ gifts: true, isSetUp: true }] } });

  test('gift a charge to a friend', async ({ page, localnet, wallet }, testInfo) => {
    // A wallet of its own, whose proof token lets `pay` read the friend's battery.
    const friend = await makeWallet(localnet, {});
    await openBattery(page);
    const address = page.getByRole('textbox', { name: /^Address or name/ });
    await tapUntil(button(page, /^Battery Gift/), address);
    await address.fill(friend.friendly);
    await page.getByRole('button', { name: /^USD/ }).click();
    await capture(page, testInfo, 'tokens');
    await page.getByRole('radio', { name: /^TON/ }).click();
    await radio(page, /^95 charges/).click();
    await capture(page, testInfo, 'gift');
    // A pack is chosen already, so the missing address alone must block the way on.
    await address.fill('');
    await expect(button(page, 'Continue')).toBeDisabled();
    await address.fill(friend.friendly);
    // Waits for the friend's battery to fill. The payer's own must stay at 0.
    await pay(page, localnet, friend);
    expect(await charge(localnet, wallet)).toBe(0);
  });
});

test.describe('when the battery refuses to pay after all', () => {
  test.use({ stored: { wallets: [{ gifts: true, isSetUp: true }] } });

  const paidWith = (page: Page) => page.getByText('Will be paid with Battery');
  const refusal = (page: Page) => page.getByText("The battery can't pay this fee.");

  // Fills the battery first and then has it refuse messages with 402, "Payment Required".
  // Redeeming the code uses another route, and the reload shows the app a full battery, so it
  // offers to pay with it and learns of the refusal only on sending.
  test.beforeEach(async ({ page, localnet, wallet }) => {
    const headers = { 'X-TonConnect-Auth': wallet.proofToken ?? '' };
    const data = { promo_code: 'FULL' };
    await page.request.post(`${localnet.url}/battery/promo-code/purchase`, { headers, data });
    localnet.breakRoute({ path: '/battery/message', status: 402 });
    await page.reload();
  });

  test('a collectible is sent once the user has seen who pays', async ({ page, localnet }, testInfo) => {
    // Watching starts before the transfer, so the list covers all that the test sends.
    const sent = await watchMessages(localnet);
    const send = findSendScreen(page);
    await page.getByRole('tab', { name: 'Collectibles' }).click();
    await tapUntil(page.getByRole('button', { name: /Postcards/ }), button(page, 'Transfer NFT'));
    await button(page, 'Transfer NFT').click();
    await send.address.fill('alice.ton');
    await send.continue.click();
    await expect(paidWith(page)).toBeVisible();
    await send.submit.click();
    await enterPasscode(page);
    await expect(refusal(page)).toBeVisible();
    await capture(page, testInfo, 'refused');
    // The offer to pay by battery must be gone before the user confirms again, and nothing may
    // have been sent: the fee now falls to the wallet, which takes a new consent.
    await expect(paidWith(page)).toHaveCount(0);
    expect(await sent()).toEqual([]);
    await send.confirm();
    expect(await sent()).toEqual([true]);
  });

  test('a swap waits for another confirmation', async ({ page, localnet }, testInfo) => {
    const sent = await watchMessages(localnet);
    await waitUntilListening(page);
    // The link names the token to sell in `ft` and the one to buy in `tt`.
    await openLink(page, `verdane://swap?ft=${localnet.assets.mainnet.jettons.usdt.toRawString()}&tt=TON`);
    const swap = page.frameLocator('iframe');
    await swap.locator('#amount').fill('2');
    await swap.locator('#swap').click();
    await expect(paidWith(page)).toBeVisible();
    await slideToConfirm(page);
    await enterPasscode(page);
    await expect(refusal(page)).toBeVisible();
    await capture(page, testInfo, 'refused');
    await expect(paidWith(page)).toHaveCount(0);
    expect(await sent()).toEqual([]);
    // The refusal passes by itself, and only then is the slider used again for the second consent.
    await expect(refusal(page)).toHaveCount(0);
    await slideToConfirm(page);
    await enterPasscode(page);
    await expect(page.locator('iframe')).toHaveCount(0);
    // One message in all: the refused try has added none.
    expect(await sent()).toEqual([true]);
  });
});

test.describe('from the developers’ sheets', () => {
  test.use({ startPage: 'DevSheets', stored: { wallets: [{ isSetUp: true }] } });

  test('a code charges the battery at once', async ({ page, localnet, wallet }, testInfo) => {
    await button(page, 'A code for the battery').click();
    const field = page.getByRole('textbox');
    await field.fill('NOTHING');
    await button(page, 'Apply').click();
    // A wrong code leaves the sheet open for another try, and a good one closes it.
    await expect(page.getByRole('dialog')).toBeVisible();
    expect(await charge(localnet, wallet)).toBe(0);
    await capture(page, testInfo, 'wrong code');
    await field.fill('WELCOME');
    await button(page, 'Apply').click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    expect(await charge(localnet, wallet)).toBeGreaterThan(0);
  });
});
