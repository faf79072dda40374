import { expect, type Page } from '@playwright/test';
import { Address, toNano } from '@ton/core';
import { mintJetton } from '../../localnet/chain';
import type { Localnet } from '../../localnet/server';
import { tapUntil } from './gestures';

/** From the wallet tab and back: the address that "Receive" offers to payers. */
async function readOwnAddress(page: Page): Promise<Address> {
  const copy = page.getByRole('button', { name: 'Copy', exact: true });
  await tapUntil(page.getByRole('button', { name: 'Receive', exact: true }), copy);
  await copy.click();
  await expect.poll(() => page.evaluate(() => window.device.copied)).toMatch(/^UQ/);
  const address = await page.evaluate(() => window.device.copied ?? '');
  await page.evaluate(() => window.device.back());
  await expect(copy).toHaveCount(0);
  return Address.parse(address);
}

/** Has friends pay 5 TON and 50 USD₮ to the address that the app shows them. */
export async function receiveMoney(page: Page, { chains, assets }: Localnet): Promise<Address> {
  const address = await readOwnAddress(page);
  await chains.mainnet.fund(address, toNano(5));
  await mintJetton(chains.mainnet, assets.mainnet.jettons.usdt, address, 50_000_000n);
  await expect(page.getByText(/^50/).first()).toBeVisible();
  return address;
}
