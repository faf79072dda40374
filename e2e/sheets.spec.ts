import { expect, test } from './support/app';

test.use({ startPage: 'DevSheets' });

test('sheets open, take turns, lie above one another and close before the screen', async ({
  page,
}, testInfo) => {
  const sheet = page.getByRole('dialog');
  const back = () => page.evaluate(() => window.device.back());

  // Both taps of a double tap reach the row, before the sheet covers it.
  await page.getByText('A sheet', { exact: true }).evaluate((row: HTMLElement) => {
    row.click();
    row.click();
  });
  await expect(sheet.getByText('A sheet', { exact: true })).toBeInViewport();
  await expect(page.locator('[role=dialog]')).toHaveCount(1);
  await page.screenshot({ path: testInfo.outputPath('sheet.png') });
  await back();
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText('A long sheet')).toBeVisible();

  // Another takes its place, and one step back is enough to leave that.
  await page.getByText('A sheet', { exact: true }).click();
  await sheet.getByRole('button', { name: 'Replace it' }).click();
  await expect(sheet.getByText('In place of A sheet')).toBeInViewport();
  await expect(page.locator('[role=dialog]')).toHaveCount(1);
  await back();
  await expect(sheet).toHaveCount(0);

  // One lies above another.
  await page.getByText('A sheet', { exact: true }).click();
  await sheet.getByRole('button', { name: 'Open another above' }).click();
  await expect(sheet.getByText('Above A sheet')).toBeInViewport();
  await expect(page.locator('[role=dialog]')).toHaveCount(2);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await expect(sheet.getByText('A sheet', { exact: true })).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText('A long sheet')).toBeVisible();

  // A long one scrolls between its header and its footer.
  await page.getByText('A long sheet').click();
  await sheet.getByText('Row 30').scrollIntoViewIfNeeded();
  await expect(sheet.getByText('A long sheet')).toBeInViewport();
  await page.screenshot({ path: testInfo.outputPath('long-sheet.png') });
  await sheet.getByRole('button', { name: 'Done' }).click();
  await expect(sheet).toHaveCount(0);
});
