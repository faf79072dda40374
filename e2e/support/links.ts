import { expect, type Page } from '@playwright/test';
import type { Localnet } from '../../localnet/server';

export const openLink = (page: Page, link: string) =>
  page.evaluate((url) => window.device.openUrl(url), link);

/** The app follows links half a second after its first screen, and shows nothing of that: knock until it answers. */
export async function waitUntilListening(page: Page) {
  const answer = page.getByText('Unsupported network');
  await expect(async () => {
    await openLink(page, 'verdane://signer/link?network=none');
    await expect(answer).toBeVisible({ timeout: 1000 });
  }).toPass();
}

/** Leads to the confirm step of a payment of 2 USD₮. */
export async function openTokenPayment(page: Page, { assets }: Localnet) {
  const { jettons, people } = assets.mainnet;
  await waitUntilListening(page);
  await openLink(page, `ton://transfer/${people.alice}?jetton=${jettons.usdt}&amount=2000000`);
}

export const inlineRequest = (document: unknown) =>
  `ton://v1/txrequest-inline/${encodeURIComponent(Buffer.from(JSON.stringify(document)).toString('base64'))}`;
