import { expect, type Page } from '@playwright/test';
import { Address } from '@ton/core';
import { tapUntil } from './gestures';

/** From the wallet tab and back: the address that "Receive" offers to payers. */
export async function readOwnAddress(page: Page): Promise<Address> {
  const copy = page.getByRole('button', { name: 'Copy', exact: true });
  await tapUntil(page.getByRole('button', { name: 'Receive', exact: true }), copy);
  await copy.click();
  await expect.poll(() => page.evaluate(() => window.device.copied)).toMatch(/^UQ/);
  const address = await page.evaluate(() => window.device.copied ?? '');
  await page.evaluate(() => window.device.back());
  await expect(copy).toHaveCount(0);
  return Address.parse(address);
}
