/*
 * Checks how sheets, and one toast, open, stack, scroll, make room for a keyboard and close, on a
 * developer screen that has a row for each case. `waitUntilOpen` comes before steps that depend on
 * a part having finished its slide, and `heightAboveEdge` turns positions into distances from the
 * bottom of the page, which can be compared with the keyboard's height. Hardware such as the back
 * button and the keyboard is driven through `window.device`.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './support/app';
import { pullDown, tapUntil } from './support/gestures';
import { holdRequests } from './support/hold-requests';

test.use({ startPage: 'DevSheets' });

/** Waits for a part that slides in to be whole on the page, and to stand still. */
async function waitUntilOpen(part: Locator) {
  // Ratio 1 asks for the whole part. The default would be content with any visible bit of it,
  // which is true early in the slide.
  await expect(part).toBeInViewport({ ratio: 1 });
  // Before it moves the mouse, `hover` waits until the element keeps the same box for two
  // animation frames and isn't covered at that point.
  await part.hover();
}

test('sheets open, take turns, lie above one another and close before the screen', async ({
  page,
}, testInfo) => {
  const sheet = page.getByRole('dialog');
  const back = () => page.evaluate(() => window.device.back());
  const shortRow = page.getByRole('button', { name: 'A sheet', exact: true });

  // Both taps of a double tap reach the row, before the sheet covers it.
  await shortRow.evaluate((row: HTMLElement) => {
    // The DOM's own `click()` fires at once, without the checks of Playwright's click, which would
    // wait for a covered row to be free again.
    row.click();
    row.click();
  });
  await expect(sheet.getByText('A sheet', { exact: true })).toBeInViewport();
  // `getByRole` skips elements hidden from assistive technology, while this CSS selector counts
  // them. A second sheet that is merely hidden is therefore noticed here.
  await expect(page.locator('[role=dialog]')).toHaveCount(1);
  await page.screenshot({ path: testInfo.outputPath('sheet.png') });
  await back();
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText('A long sheet')).toBeVisible();

  // Another takes its place, and one step back is enough to leave that.
  await tapUntil(shortRow, sheet);
  await sheet.getByRole('button', { name: 'Replace it' }).click();
  await expect(sheet.getByText('In place of A sheet')).toBeInViewport();
  await expect(page.locator('[role=dialog]')).toHaveCount(1);
  await back();
  await expect(sheet).toHaveCount(0);

  // One lies above another.
  await tapUntil(shortRow, sheet);
  await sheet.getByRole('button', { name: 'Open another above' }).click();
  await expect(sheet.getByText('Above A sheet')).toBeInViewport();
  await expect(page.locator('[role=dialog]')).toHaveCount(2);
  await sheet.getByRole('button', { name: 'Close' }).click();
  // The title of the lower sheet is back in view, so "Close" took away just the upper one. Escape
  // then closes the one that is left.
  await expect(sheet.getByText('A sheet', { exact: true })).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText('A long sheet')).toBeVisible();

  // A long one scrolls between its header and its footer.
  await page.getByText('A long sheet').click();
  await sheet.getByText('Row 30').scrollIntoViewIfNeeded();
  // Row 30 has been scrolled to, yet the title is still in view: the rows move and the header
  // doesn't.
  await expect(sheet.getByText('A long sheet')).toBeInViewport();
  await page.screenshot({ path: testInfo.outputPath('long-sheet.png') });
  await sheet.getByRole('button', { name: 'Done' }).click();
  await expect(sheet).toHaveCount(0);
});

test('two rows pressed at once open one sheet', async ({ page }) => {
  // `evaluateAll` takes whatever matches at that moment and doesn't wait, so the rows have to be
  // there first.
  await page
    .getByText(/^A (long )?sheet$/)
    .last()
    .waitFor();
  await page.getByText(/^A (long )?sheet$/).evaluateAll((rows: HTMLElement[]) => {
    for (const row of rows) row.click();
  });
  // Were two sheets open with a "Close" each, this locator would match both and the click would
  // fail.
  const close = page.getByRole('dialog').getByRole('button', { name: 'Close' });
  await waitUntilOpen(close);
  await close.click();
  await expect(page.getByRole('button', { name: 'A long sheet' })).toBeVisible();
  await expect(page.locator('[role=dialog]')).toHaveCount(0);
});

test('a scrolled sheet is pulled down by its title', async ({ page }) => {
  const sheet = page.getByRole('dialog');
  await page.getByText('A long sheet').click();
  await waitUntilOpen(sheet.getByRole('button', { name: 'Done' }));
  // The wheel acts on what lies under the mouse, so the pointer has to be over the rows first.
  await sheet.getByText('Row 10').hover();
  await page.mouse.wheel(0, 2000);
  await expect(sheet.getByText('Row 30')).toBeInViewport();
  await pullDown(sheet.getByRole('heading'));
  await expect(sheet).toHaveCount(0);
});

test('a sheet shows while its script is on the way, and without any content', async ({ page }, testInfo) => {
  const sheet = page.getByRole('dialog');
  // Set up before the first tap, so that the form's script is still on its way through two
  // openings. `deliver` lets it go while the second sheet is already open, and its content must
  // then appear in place.
  const deliver = await holdRequests(page, '**/DevFormSheet-*.js');

  await page.getByText('A short form').click();
  await waitUntilOpen(sheet.getByRole('button', { name: 'Close' }));
  await page.screenshot({ path: testInfo.outputPath('loading.png'), scale: 'css' });
  await sheet.getByRole('button', { name: 'Close' }).click();
  await expect(sheet).toHaveCount(0);

  await tapUntil(page.getByText('An empty form'), sheet);
  await expect(sheet.getByRole('button', { name: 'Close' })).toBeInViewport();
  deliver();
  await waitUntilOpen(sheet.getByRole('button', { name: 'Save' }));
  await expect(sheet.getByRole('heading', { name: 'A form' })).toBeInViewport({ ratio: 1 });
  await page.screenshot({ path: testInfo.outputPath('empty.png'), scale: 'css' });
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(sheet).toHaveCount(0);
});

const KEYBOARD_HEIGHT = 320;

/** How far the target's lower edge is above the page's. */
async function heightAboveEdge(target: Locator) {
  // On a page 800 high, a target at y 430 with height 50 gives 800 - 430 - 50 = 320. A target
  // without a box counts as 0, which keeps a poll for a minimum height trying.
  const box = await target.boundingBox();
  return box ? (target.page().viewportSize()?.height ?? 0) - box.y - box.height : 0;
}

for (const os of ['android', 'ios']) {
  test.describe(os, () => {
    test.use({ device: `os=${os}` });

    for (const form of ['A short form', 'A long form']) {
      test(`${form}: the last field and the button stay above the keyboard`, async ({ page }, testInfo) => {
        const sheet = page.getByRole('dialog');
        const field = sheet.getByRole('textbox').last();
        const save = sheet.getByRole('button', { name: 'Save' });
        await page.getByText(form).click();
        await waitUntilOpen(save);
        await field.click();

        // The function runs in the page and can't see the constants of this file, so the height is
        // handed over as an argument.
        await page.evaluate((height) => window.device.keyboard(height), KEYBOARD_HEIGHT);
        await expect.poll(() => heightAboveEdge(save)).toBeGreaterThanOrEqual(KEYBOARD_HEIGHT);
        // Distance from the page's bottom to the button's upper edge. With the lower edge at 330
        // and a height of 48 it is 378, and the field has to end higher than that.
        const footerTop = (await heightAboveEdge(save)) + ((await save.boundingBox())?.height ?? 0);
        await expect.poll(() => heightAboveEdge(field)).toBeGreaterThan(footerTop);
        await expect(sheet.getByRole('heading')).toBeInViewport({ ratio: 1 });
        await page.screenshot({ path: testInfo.outputPath('keyboard.png'), scale: 'css' });

        await page.evaluate(() => window.device.keyboard(0));
        // With the keyboard gone, the button must come down again and not stay where it was lifted
        // to.
        await expect.poll(() => heightAboveEdge(save)).toBeLessThan(100);
      });
    }
  });
}

test('only the toast itself takes taps', async ({ page }) => {
  // A loading toast stays until it is pressed.
  await page.getByText('A loading toast').click();
  const toast = page.getByRole('alert');
  await waitUntilOpen(toast);
  // This tap must get through to the screen while the toast is shown. The toast is then still
  // there to be pressed, although the screen that raised it is gone.
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('A loading toast')).toHaveCount(0);
  await toast.click();
  await expect(toast).toHaveCount(0);
});
