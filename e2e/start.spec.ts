import { expect, test } from './support/app';

test('opens the app and sees it start', async ({ page }, testInfo) => {
  await expect(page.getByText('Wallet', { exact: true })).toBeVisible();
  await page.screenshot({ path: testInfo.outputPath('start.png') });
});
