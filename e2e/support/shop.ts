import type { Page } from '@playwright/test';
import type { Localnet } from '../../localnet/server';
import { openLink, waitUntilListening } from './links';

/** Opens the shop beside the app, and lets it ask the wallet who it is. */
export async function signInToShop(page: Page, localnet: Localnet): Promise<Page> {
  const shop = await page.context().newPage();
  await shop.goto(`http://lantern.site.localhost:${localnet.port}/shop`);
  await waitUntilListening(page);
  await shop.getByRole('button', { name: 'Sign in' }).click();
  const link = shop.getByRole('link', { name: 'Open the wallet' });
  await openLink(page, (await link.getAttribute('href')) ?? '');
  return shop;
}
