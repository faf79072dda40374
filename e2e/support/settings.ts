/*
 * Two taps lead from the wallet tab to a settings screen, whose heading must be visible before the
 * caller goes on.
 */
import { expect, type Page } from '@playwright/test';

/** From the wallet tab. */
export const openSettings = (page: Page) => page.getByRole('button', { name: /^Settings/ }).click();

export async function openSetting(page: Page, screen: 'Security' | 'Backup') {
  await openSettings(page);
  await page.getByRole('button', { name: new RegExp(`^${screen}`) }).click();
  await expect(page.getByRole('heading', { name: screen, exact: true })).toBeVisible();
}
