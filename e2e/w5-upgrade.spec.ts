/*
 * Walks through the two places that promote a W5 wallet: the settings and the USDT screen. One
 * test taps through the stories and adds the wallet, the other closes them early and then hides
 * the offer.
 */
import { expect, test } from './support/app';
import { enterPasscode } from './support/passcode';

test.use({ stored: { wallets: [{ ton: 10 }] } });

test('the stories about W5 end with a new wallet in the switcher', async ({ page }) => {
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Wallet W5' }).click();

  for (const name of ['Gasless USDT Transfers', 'Up to 255 Operations']) {
    const title = page.getByRole('heading', { name });
    await expect(title).toBeInViewport({ ratio: 1 });
    // A tap on the right side of the story moves on, so each title must vanish before the next is
    // looked for.
    await page.mouse.click(340, 400);
    await expect(title).toBeHidden();
  }
  await page.getByRole('button', { name: 'Add W5 Wallet' }).click();
  await enterPasscode(page);

  const wallets = page.getByRole('radio');
  // The array demands exactly two rows in this order. The escaped dollar sign is a literal one.
  await expect(wallets).toHaveText([/W5/, /^Wallet\$/]);
  await expect(wallets.last()).toBeChecked();
});

test('the offer on the USDT screen can be hidden once its stories were seen', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button(/^USD₮/).click();
  await expect(button('Try W5 Wallet')).toBeVisible();
  await expect(button('Hide')).toBeHidden();
  await button('Try W5 Wallet').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(button('About W5 Wallet')).toBeVisible();
  await button('Hide').click();
  await expect(button('About W5 Wallet')).toBeHidden();
});
