import type { BrowserContext, Page } from '@playwright/test';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { slide } from './support/gestures';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode } from './support/passcode';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const shoot = (page: Page, name: string) =>
  page.screenshot({ path: test.info().outputPath(`${name}.png`), scale: 'css' });

/** An app outside the wallet, in a page of its own. */
async function openShop(context: BrowserContext, { port }: Localnet) {
  const page = await context.newPage();
  await page.goto(`http://lantern.site.localhost:${port}/shop`);
  return {
    page,
    says: (text: string | RegExp) => expect(page.getByRole('status')).toHaveText(text),
    press: (name: string) => button(page, name).click(),
    /** As a phone hands it over after a tap or a scan. */
    async getLink() {
      await button(page, 'Sign in').click();
      const link = page.getByRole('link', { name: 'Open the wallet' });
      await expect(link).toBeVisible();
      return (await link.getAttribute('href')) ?? '';
    },
  };
}

test.use({ stored: { wallets: [{ ton: 5 }] } });
test.beforeEach(({ page }) => waitUntilListening(page));

test('the official SDK connects, proves the address, gets paid and disconnects', async ({
  page,
  context,
  localnet,
  wallet,
}) => {
  const shop = await openShop(context, localnet);
  await openLink(page, await shop.getLink());
  await expect(page.getByRole('heading', { name: /Connect to.lantern.site.localhost/ })).toBeVisible();
  await page.waitForTimeout(1000);
  await shoot(page, 'connect');
  await button(page, 'Connect wallet').click();
  await enterPasscode(page);
  await expect(page.getByText('Connected')).toBeVisible();
  await shoot(page, 'connected');
  await shop.says(`Signed in as ${wallet.friendly}`);

  await shop.press('Buy a book for 0.1 TON');
  await expect(page.getByRole('heading', { name: 'Confirm Action' })).toBeVisible();
  await page.waitForTimeout(1000);
  await shoot(page, 'sign');
  await slide(button(page, /Slide.to.confirm/));
  await enterPasscode(page);
  await shop.says(/^Paid: te6/);

  await shop.press('Sign out');
  await shop.says('Signed out');
});
