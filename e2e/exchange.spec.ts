/*
 * Buys, sells and swaps against a local network, with the providers' and swap pages shown in an
 * iframe over the app. A test acts on both sides: it presses buttons in the frame, answers the
 * sheets the app opens in response, and then reads the chain's own balance to see whether money
 * moved. Several tests close the frame or break its route midway, to see what stays open. The
 * testnet group checks the opposite case, where the offers to buy are absent.
 */
import type { Page } from '@playwright/test';
import { faucetAddress } from '../localnet/chain/faucet';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { slideToConfirm, tapUntil } from './support/gestures';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode } from './support/passcode';
import type { StoredWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/**
 * Frame locators are resolved at each use, so one taken before the iframe exists, or kept while it
 * reloads, still works.
 */
const webPage = (page: Page) => page.frameLocator('iframe');

/**
 * Reads the chain and not the screen. The account holds nanotons, so 10000000000 divided by 1e9
 * gives 10 TON.
 */
const balance = async ({ chains }: Localnet, { address }: StoredWallet) =>
  Number((await chains.mainnet.account(address)).balance) / 1e9;

/** From the wallet tab to a provider's page. */
async function openProvider(page: Page, name: string, tab: 'Buy' | 'Sell' = 'Buy') {
  // Must start on the wallet tab, where this button is. It ends on the notice with the Continue
  // button and leaves pressing that to the caller, so a test can act in between.
  await button(page, 'Buy & Sell').click();
  await page.getByRole('tab', { name: tab, exact: true }).click();
  await tapUntil(button(page, new RegExp(`^${name}`)).first(), button(page, `Continue to ${name}`));
}

for (const theme of ['blue', 'light']) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }], items: themeItem(theme) } });

    test('buy from a provider', async ({ page, localnet, wallet }, testInfo) => {
      await openProvider(page, 'Mercuryo');
      await capture(page, testInfo, 'provider');
      // Ticked before going on, so that the second visit below goes from the provider's row
      // straight to its page, without the notice.
      await page.getByRole('checkbox', { name: 'Do not show again' }).click();
      await button(page, 'Continue to Mercuryo').click();
      // A trial click waits until the button could be pressed but does not press it. The page is
      // then ready for its picture and nothing is bought, as the balance of 10 confirms further
      // on.
      await webPage(page).getByRole('button', { name: 'Buy 10 TON' }).click({ trial: true });
      await capture(page, testInfo, 'page');
      await webPage(page).getByRole('link', { name: 'Leave' }).click();
      await expect(page.locator('iframe')).toHaveCount(0);
      expect(await balance(localnet, wallet)).toBeCloseTo(10);

      await capture(page, testInfo, 'sheet');
      await tapUntil(button(page, /^Mercuryo/).first(), page.locator('iframe'));
      await webPage(page).getByRole('button', { name: 'Buy 10 TON' }).click();
      await expect(page.locator('iframe')).toHaveCount(0);
      // The frame can close before the coins arrive, so the balance is polled until the 10 bought
      // are added to the first 10. The match is to two decimals, within 0.005.
      await expect.poll(() => balance(localnet, wallet)).toBeCloseTo(20);
    });
  });
}

test.describe('with 10 TON', () => {
  test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }] } });

  test('buy USD₮, which its provider names itself', async ({ page }) => {
    await button(page, /^USD₮/).click();
    await button(page, 'Buy USD₮').click();
    await tapUntil(button(page, /^Neocrypto/), button(page, 'Continue to Neocrypto'));
    await button(page, 'Continue to Neocrypto').click();
    // The provider's page writes the coin as USDT while the app writes USD₮, so the two sides are
    // matched by different names.
    await expect(webPage(page).getByText('USD → USDT')).toBeVisible();
    await webPage(page).getByRole('button', { name: 'Buy 10 USDT' }).click();
    await expect(page.getByText('10 USD₮', { exact: true })).toBeVisible();
  });

  test('sell to a provider', async ({ page, localnet, wallet }, testInfo) => {
    const sheet = page.getByRole('dialog');
    // The exact match is needed: 'Send 1 TON' is also the beginning of the other two links' names.
    // Waiting for the heading means that the sheet is open when this returns.
    const ask = async (link: string) => {
      await webPage(page).getByRole('link', { name: link, exact: true }).click();
      await expect(sheet.getByRole('heading', { name: 'Send your funds to Mercuryo?' })).toBeVisible();
    };
    await openProvider(page, 'Mercuryo', 'Sell');
    await button(page, 'Continue to Mercuryo').click();

    await ask('Send 1 TON within ten minutes');
    // The link is good for ten minutes, or 600 seconds. Moving the chain on by 700 while the sheet
    // is open takes it past its end, and this shows once Confirm is pressed.
    await localnet.chains.mainnet.advance(700);
    await button(page, 'Confirm').click();
    await expect(page.getByText('Expired link')).toBeVisible();
    await button(page, 'Cancel').click();
    // The old sheet has to leave the page first, or its heading would pass for that of the next
    // request.
    await expect(sheet).toHaveCount(0);

    await ask('Send 1 TON to an exchange');
    await button(page, 'Confirm').click();
    await expect(page.getByText('You must include the note from the exchange')).toBeVisible();
    await capture(page, testInfo, 'without a memo');
    await button(page, 'Cancel').click();
    await expect(sheet).toHaveCount(0);
    // Exactly 10, since neither refused transfer may cost even a fee.
    expect(await balance(localnet, wallet)).toBe(10);

    await ask('Send 1 TON');
    await capture(page, testInfo, 'transfer');
    await button(page, 'Confirm').click();
    await enterPasscode(page);
    await expect(sheet.getByText('Done')).toBeVisible();
    await expect(sheet).toHaveCount(0);
    await expect(webPage(page).getByRole('heading', { name: 'Sell TON' })).toBeVisible();
    // Sending 1 of 10 TON leaves 9 less the fee. The bound of 9.1 leaves room for a change in the
    // fee, yet fails while the balance is still 10.
    await expect.poll(() => balance(localnet, wallet)).toBeLessThan(9.1);
  });

  test('a provider that ends its session leaves the transfer above it open', async ({ page }) => {
    await openProvider(page, 'Mercuryo', 'Sell');
    await button(page, 'Continue to Mercuryo').click();
    await webPage(page).getByRole('link', { name: 'Send 1 TON', exact: true }).click();
    await expect(button(page, 'Confirm')).toBeEnabled();
    // The transfer sheet lies over the provider's page, so an ordinary click would be held back as
    // covered. Dispatching the event reaches the element without that check.
    await webPage(page).getByText('Leave').dispatchEvent('click');
    await expect(page.locator('iframe')).toHaveCount(0);
    await expect(button(page, 'Confirm')).toBeEnabled();
  });

  test('swap TON for a token', async ({ page, localnet, wallet }, testInfo) => {
    await button(page, 'Swap').click();
    const swap = webPage(page);
    await swap.locator('#amount').fill('2');
    // Any digit will do: the test waits for a quote to arrive and does not fix its price.
    await expect(swap.locator('#quote')).toHaveText(/\d/);
    await capture(page, testInfo, 'swap');
    await swap.locator('#swap').click();
    const sheet = page.getByRole('dialog');
    await sheet.getByRole('button', { name: 'Close' }).last().click({ trial: true });
    await capture(page, testInfo, 'confirm');
    await expect(sheet.getByText('Expected result')).toBeVisible();
    // No text shaped like 04:59 may stand in the sheet, which rules out a countdown. The result
    // line is awaited first, so the sheet has its contents by then.
    await expect(sheet.getByText(/^\d\d:\d\d$/)).toHaveCount(0);
    await slideToConfirm(page);
    await enterPasscode(page);
    await expect(page.locator('iframe')).toHaveCount(0);
    // 10 less the 2 swapped is 8, and fees take it lower, so 8.1 is passed only once the swap has
    // gone out.
    await expect.poll(() => balance(localnet, wallet)).toBeLessThan(8.1);
  });

  test('a page that fails says so, and is tried again', async ({ page, localnet }, testInfo) => {
    // The caller breaks the route and opens the page; this looks at the failure, mends the routes
    // and tries again. Mending comes before the press, or the second attempt would fail like the
    // first.
    const retry = async (name: string) => {
      await expect(page.getByText("The page didn't load")).toBeVisible();
      await capture(page, testInfo, name);
      await expect(button(page, 'Close')).toBeVisible();
      localnet.mendRoutes();
      await button(page, 'Try again').click();
    };
    localnet.breakRoute({ path: '/swap', drop: true });
    await button(page, 'Swap').click();
    await retry('swap-failed');
    await webPage(page).locator('#close').click();

    await openProvider(page, 'Mercuryo');
    // Broken after the provider list has been passed and before Continue, the press that loads the
    // page.
    localnet.breakRoute({ path: '/pay/*', drop: true });
    await button(page, 'Continue to Mercuryo').click();
    await retry('provider-failed');
    await expect(webPage(page).getByRole('button', { name: 'Buy 10 TON' })).toBeVisible();
  });

  test('a link chooses what is swapped, and a declined swap leaves the page open', async ({
    page,
    localnet,
  }) => {
    await waitUntilListening(page);
    // One raw address serves twice: as the ft parameter of the link and as the value of the option
    // in the page's lists.
    const usdt = localnet.assets.mainnet.jettons.usdt.toRawString();
    await openLink(page, `verdane://swap?ft=${usdt}&tt=TON`);
    const swap = webPage(page);
    await expect(swap.locator('#from')).toHaveValue(usdt);
    await expect(swap.locator('#to')).toHaveValue('TON');
    // Turns the pair round, so that the swap is paid from the 10 TON this wallet was given.
    await swap.locator('#from').selectOption('TON');
    await swap.locator('#to').selectOption(usdt);
    await swap.locator('#amount').fill('2');
    await swap.locator('#swap').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click();
    await expect(swap.getByText('The swap was not sent.')).toBeVisible();
    await swap.locator('#close').click();
    await expect(page.locator('iframe')).toHaveCount(0);
  });

  test('a swap page that closes itself leaves the sheet above it open', async ({ page }) => {
    await button(page, 'Swap').click();
    const swap = webPage(page);
    await swap.locator('#amount').fill('2');
    await swap.locator('#swap').click();
    const close = page.getByRole('dialog').getByRole('button', { name: 'Close' }).last();
    await close.click({ trial: true });
    // The event is dispatched because the confirmation sheet covers this button. The trial click
    // before it made sure that the sheet was open and its own Close within reach.
    await swap.locator('#close').dispatchEvent('click');
    await expect(page.locator('iframe')).toHaveCount(0);
    await close.click();
    await expect(button(page, 'Swap')).toBeVisible();
  });

  test('links lead to the providers', async ({ page }, testInfo) => {
    await waitUntilListening(page);
    await openLink(page, 'verdane://exchange/nobody');
    await expect(page.getByText('Invalid exchange ID')).toBeVisible();
    await openLink(page, 'verdane://exchange/neocrypto');
    await expect(webPage(page).getByRole('button', { name: 'Buy 10 TON' })).toBeVisible();
    await capture(page, testInfo, 'neocrypto');
    await openLink(page, 'verdane://buy-ton');
    await expect(page.getByRole('heading', { name: 'Swap for TON' })).toBeVisible();
    await expect(page.getByText('Resting')).toHaveCount(0);
    await capture(page, testInfo, 'sheet');
    await tapUntil(button(page, /^Changer/), button(page, 'Continue to Changer'));
    await button(page, 'Continue to Changer').click();
    // This provider is not shown in a frame. Its address is looked for among those the device was
    // asked to open, and polled because that may happen a moment after the click.
    await expect.poll(() => page.evaluate(() => window.device.opened)).toContain('https://t.me/changer_bot');
  });
});

test.describe('from the developers’ sheets', () => {
  test.use({ startPage: 'DevSheets', stored: { wallets: [{ ton: 10, isSetUp: true }] } });

  test('every provider is listed, whatever the country', async ({ page }, testInfo) => {
    await button(page, 'Every provider').click();
    const sheet = page.getByRole('dialog');
    await expect(sheet.getByRole('heading', { name: 'Buy TON' })).toBeVisible();
    // The heading alone does not show that the list has arrived, so the Onramp row is also needed
    // before this test can end.
    await expect(sheet.getByText('Resting')).toHaveCount(0);
    await capture(page, testInfo, 'every provider');
    await tapUntil(
      sheet.getByRole('button', { name: /^Onramp/ }).first(),
      button(page, 'Continue to Onramp'),
    );
    await button(page, 'Continue to Onramp').click();
    await expect(webPage(page).getByRole('button', { name: 'Buy 10 TON' })).toBeVisible();
  });
});

test.describe('on testnet', () => {
  test.use({ stored: { wallets: [{ testnet: true, isSetUp: true }] } });

  test('nothing is sold for real money', async ({ page }) => {
    await waitUntilListening(page);
    for (const link of ['buy-ton', 'exchange', 'exchange/mercuryo']) {
      await openLink(page, `verdane://${link}`);
      await expect(page.getByText("TON can't be bought on testnet")).toBeVisible();
      // The message must disappear before the next turn of the loop, or the one left from this
      // link would count for the next.
      await expect(page.getByText("TON can't be bought on testnet")).toHaveCount(0);
    }
    await page.getByRole('tab', { name: 'History' }).click();
    // Receive shows that the history screen has been drawn; without it, the missing buy button
    // would prove nothing.
    await expect(button(page, 'Receive').last()).toBeVisible();
    await expect(button(page, 'Buy Toncoin')).toHaveCount(0);

    // The amount is in nanotons, so this asks for 1 TON, more than the wallet holds. The refusal
    // must then come without an offer to buy.
    await openLink(page, `ton://transfer/${faucetAddress}?amount=1000000000`);
    await expect(page.getByText('Insufficient funds')).toBeVisible();
    await expect(button(page, 'Buy TON')).toHaveCount(0);
    await button(page, 'Recharge Battery').click();
    await expect(button(page, /^Charge History/)).toBeVisible();
    await expect(page.getByText(/^(Large|Medium|Small|Restore Purchases)$/)).toHaveCount(0);
  });
});
