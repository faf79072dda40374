/*
 * Tests the amount field of the developers' gallery: typing, deleting, converting and pasting
 * under both decimal signs, then the focus between the steps of its flow, and amounts that the
 * user has hidden. Expected texts are written with a point for decimals and a comma for thousands,
 * and `local` turns them into the notation under test.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { swipe } from './support/gestures';

test.use({ startPage: 'DevGallery' });
test.beforeEach(({ page }) => page.getByRole('tab', { name: 'Shared' }).click());

async function openField(page: Page) {
  await page.getByText('An amount in steps').click();
  const flow = page.getByRole('dialog');
  const field = flow.getByRole('textbox', { name: /^Amount/ });
  await field.click();
  return { flow, field };
}

for (const [decimal, grouping] of [
  ['.', ','],
  [',', '.'],
]) {
  test.describe(`with "${decimal}" as decimal sign`, () => {
    test.use({ device: `decimal=${decimal}&grouping=${grouping}` });
    // Both signs are swapped in one pass, so "1,234.5" becomes "1.234,5". Two replacements in a
    // row would turn the first one's results back again.
    const local = (text: string) => text.replace(/[.,]/g, (sign) => (sign === '.' ? decimal : grouping));

    test('an amount is typed, deleted and converted', async ({ page }, testInfo) => {
      const { flow, field } = await openField(page);
      // Types the grouping sign where the decimal sign belongs: "1234,5" must still be read as
      // 1,234.5 when the point is the decimal sign.
      await page.keyboard.type(`1234${grouping}5`);
      await expect(field).toHaveValue(local('1,234.5'));
      // The gallery's rate is 2 USD for 1 TON: 1,234.5 × 2 = 2,469.
      await expect(flow.getByText(local('2,469.00 USD'))).toBeVisible();
      await page.screenshot({ path: testInfo.outputPath('typed.png'), scale: 'css' });

      // Three presses take away the 5, the decimal sign and the 4. The grouping sign goes by
      // itself once only 123 is left.
      for (let key = 0; key < 3; key++) await page.keyboard.press('Backspace');
      await expect(field).toHaveValue('123');

      await flow.getByRole('button', { name: 'Swap currencies' }).click();
      await expect(field).toHaveValue('246');
      await expect(field).toBeFocused();
      // The field now holds dollars and is still focused, so this makes 246.5 USD, which is 123.25
      // TON.
      await page.keyboard.type(`${decimal}5`);
      await expect(flow.getByText(local('123.25 TON'), { exact: true })).toBeVisible();

      await flow.getByRole('button', { name: 'Continue' }).click();
      await expect(flow.getByText(/Sending/)).toContainText(local('123.25'));
    });

    test('a pasted amount keeps its worth', async ({ page }) => {
      const { field } = await openField(page);
      // `insertText` puts the whole text in at once without key presses, as a paste does.
      await page.keyboard.insertText('0.25');
      await expect(field).toHaveValue(local('0.25'));

      // Each text replaces the one before. A lone sign counts as decimal in either notation,
      // unless it is the local grouping sign with three digits after it, as in "1,234". The last
      // one, "1e5", is refused, so the 1.5 before it stays.
      for (const [pasted, shown] of [
        ['0,25', '0.25'],
        [local('1,234'), '1,234'],
        ['1.25', '1.25'],
        ['1,5', '1.5'],
        ['1e5', '1.5'],
      ]) {
        await page.keyboard.press('ControlOrMeta+a');
        await page.keyboard.insertText(pasted);
        await expect(field).toHaveValue(local(shown));
      }
      await expect(page.getByText('Incorrect amount request')).toBeAttached();
    });
  });
}

test('a step that is not shown takes no focus, and a swipe back presses nothing', async ({
  page,
}, testInfo) => {
  const { flow, field } = await openField(page);
  await flow.getByRole('button', { name: 'Continue' }).click();
  const confirm = flow.getByRole('button', { name: 'Confirm' });
  await expect(confirm).toBeInViewport({ ratio: 1 });
  await page.screenshot({ path: testInfo.outputPath('confirm.png'), scale: 'css' });

  // The amount step stays in the document while the confirmation is shown, so its input could
  // still be reached by Tab.
  for (let key = 0; key < 6; key++) {
    await page.keyboard.press('Tab');
    await expect(flow.locator('input')).not.toBeFocused();
  }

  // The swipe starts on the Confirm button itself. The amount step coming back into view shows
  // that it was taken as a swipe and not as a press.
  await swipe(confirm, 'right', 0.85);
  await expect(flow.getByRole('button', { name: 'MAX' })).toBeInViewport({ ratio: 1 });
  await field.click();
  await expect(field).toBeFocused();
});

test('hidden amounts stay hidden through a restart, without a flash', async ({ page }) => {
  await expect(page.getByText('98,765.43 TON')).toBeAttached();
  await page.getByRole('switch', { name: 'Hide amounts' }).click();
  await expect(page.getByText('98,765.43 TON')).toHaveCount(0);

  // An init script runs before the page's own scripts at the next load, so the observer is in
  // place for the first drawing and catches an amount that shows only for a moment.
  await page.addInitScript(() => {
    new MutationObserver(() => {
      if (document.body?.textContent?.includes('98,765.43')) throw new Error('A hidden amount was drawn');
    }).observe(document, { childList: true, characterData: true, subtree: true });
  });
  await page.reload();
  await page.getByRole('tab', { name: 'Shared' }).click();
  await expect(page.getByRole('switch', { name: 'Hide amounts' })).toBeChecked();
  await expect(page.getByText(/Available: \*\s\*\s\*/)).toBeAttached();
});
