import type { Page } from '@playwright/test';
import type { Localnet } from '../../localnet/server';
import { openLink, waitUntilListening } from './links';

/**
 * A window for a page beside the app. Another page in the app's own window would hide it, and the browser then draws
 * the app once a second.
 */
export async function openWindow(page: Page): Promise<Page> {
  const browser = page.context().browser();
  if (!browser) throw new Error('The page has no browser');
  return (await browser.newContext()).newPage();
}

/** Opens the shop beside the app, and lets it ask the wallet who it is. */
export async function signInToShop(page: Page, localnet: Localnet): Promise<Page> {
  const shop = await openWindow(page);
  await shop.goto(`http://lantern.site.localhost:${localnet.port}/shop`);
  await waitUntilListening(page);
  await shop.getByRole('button', { name: 'Sign in' }).click();
  const link = shop.getByRole('link', { name: 'Open the wallet' });
  await openLink(page, (await link.getAttribute('href')) ?? '');
  return shop;
}
