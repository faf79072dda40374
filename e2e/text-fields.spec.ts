/*
 * Pastes into, clears and retypes one text field of the start page, checking value and focus after
 * each button.
 */
import { expect, test } from './support/app';

test.use({ startPage: 'DevGallery', permissions: ['clipboard-read', 'clipboard-write'] });

test('a text field keeps its focus while its buttons fill and empty it', async ({ page }, testInfo) => {
  const field = page.getByRole('textbox', { name: 'Address or name' });
  await field.click();
  await page.evaluate(() => navigator.clipboard.writeText('wallet.ton'));
  await page.getByRole('button', { name: 'Paste' }).first().click();
  await expect(field).toHaveValue('wallet.ton');
  await expect(field).toBeFocused();
  await page.screenshot({ path: testInfo.outputPath('filled.png') });

  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(field).toHaveValue('');
  await expect(field).toBeFocused();
  // Keys go to whatever has the focus, without a new click, so the text arrives only if the field
  // kept it.
  await page.keyboard.type('mom.ton');
  await expect(field).toHaveValue('mom.ton');
});
