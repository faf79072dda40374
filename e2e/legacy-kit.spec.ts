/*
 * Tries the legacy kit in the DevGallery: its looks in several themes and widths, the passcode
 * keys, a field and a switch, pop-ups, and bars over scrolled content. Each test starts by
 * choosing Legacy kit in the gallery. Looks are saved as pictures, which no line here compares;
 * what the tests assert are styles, values and places on the screen.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './support/app';

// Playwright's tap needs a context with touch, and reading or writing the clipboard needs its
// permissions.
test.use({ startPage: 'DevGallery', hasTouch: true, permissions: ['clipboard-read', 'clipboard-write'] });

test.beforeEach(({ page }) => page.getByText('Legacy kit').click());

async function findCenter(element: Locator) {
  // The box is null for an element that isn't visible, and a touch needs real coordinates.
  const box = await element.boundingBox();
  if (!box) throw new Error('The element is not on the page');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

for (const width of [390, 320]) {
  test.describe(`${width} wide`, () => {
    // A screenshot takes in the viewport only, so a height of 4000 gets much more of the kit into
    // one picture. A scale of 1 makes one image pixel of each CSS pixel.
    test.use({ viewport: { width, height: 4000 }, deviceScaleFactor: 1 });

    test('the legacy kit shows in every theme, and takes an accent', async ({ page }, testInfo) => {
      await expect(page.locator('svg circle[fill="#FFF"]')).toBeVisible();
      for (const theme of ['dark', 'light', 'blue']) {
        await page.getByText(theme, { exact: true }).click();
        await page.screenshot({ path: testInfo.outputPath(`${theme}.png`) });
      }

      await page.getByText('flamingo', { exact: true }).click();
      await expect(page.getByRole('button', { name: 'Mode primary', exact: true })).toHaveCSS(
        'background-color',
        'rgb(250, 90, 175)',
      );
      await page.screenshot({ path: testInfo.outputPath('accent.png') });
    });
  });
}

test('two quick thumbs lose no digit of the passcode, and a tap counts once', async ({ page }) => {
  const key = (name: string) => page.getByRole('button', { name, exact: true });
  const entered = (count: number) => expect(page.getByLabel(`${count} of 4 digits entered`)).toBeVisible();
  await key('Delete').scrollIntoViewIfNeeded();

  const left = { id: 0, ...(await findCenter(key('4'))) };
  const right = { id: 1, ...(await findCenter(key('6'))) };
  // Playwright's own tap puts one finger down and lifts it. Two at a time have to go through the
  // DevTools protocol.
  const screen = await page.context().newCDPSession(page);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [left] });
  // The list names each finger that is down, so the first stays in it; the empty list after that
  // lifts both together.
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [left, right] });
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await entered(2);

  // Two digits less one, then one by mouse and one by keyboard: 2, 1, 2, 3. A tap can also make
  // the browser send mouse events, which must not delete a second digit.
  await key('Delete').tap();
  await entered(1);
  await key('7').click();
  await entered(2);
  await key('8').press('Enter');
  await entered(3);
});

test('a field pastes and clears, and a row flips its switch once', async ({ page }) => {
  const field = page.getByRole('textbox', { name: 'Address or name' });
  await page.evaluate(() => navigator.clipboard.writeText('wallet.ton'));
  await field.click();
  await page.getByRole('button', { name: 'Paste' }).click();
  await expect(field).toHaveValue('wallet.ton');
  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(field).toHaveValue('');
  await expect(field).toBeFocused();

  const toggle = page.getByRole('switch', { name: 'Notifications' });
  await toggle.click();
  await expect(toggle).not.toBeChecked();
  // The switch began as on and is now off. One flip turns it on again, while two would leave it
  // off.
  await page.getByText('When you receive TON').click();
  await expect(toggle).toBeChecked();
});

test('pop-ups open at their trigger, and act once they have closed', async ({ page }, testInfo) => {
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await page.getByRole('menuitem', { name: 'Share' }).hover();
  await page.screenshot({ path: testInfo.outputPath('menu.png') });
  await page.getByRole('menuitem', { name: 'Share' }).click();
  await expect(page.getByText('Share chosen')).toBeVisible();

  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByRole('menuitem', { name: 'Third' }).hover();
  await page.screenshot({ path: testInfo.outputPath('select.png') });
  await page.getByRole('menuitem', { name: 'Third' }).click();
  await expect(page.getByRole('button', { name: 'Search Third' })).toBeVisible();

  const trigger = page.getByRole('button', { name: 'Token 10' });
  const selected = page.getByRole('menuitem', { name: 'Token 10' });
  for (const block of ['center', 'end'] as const) {
    // The function runs in the page and can't see the test's variables, so block is handed over as
    // an argument.
    await trigger.evaluate((element, block) => element.scrollIntoView({ block }), block);
    await trigger.click();
    await expect(selected).toBeInViewport({ ratio: 0.95 });
    await page.screenshot({ path: testInfo.outputPath(`overlay-${block}.png`) });
    await page.keyboard.press('Escape');
    await expect(selected).toBeHidden();
  }
  await trigger.click();
  await page.getByRole('menuitem', { name: 'Token 9' }).click();
  await expect(page.getByRole('button', { name: 'Token 9' })).toBeVisible();
});

test('the bars of the legacy screens follow their content', async ({ page }, testInfo) => {
  for (const sample of ['sections', 'a long list', 'a scroll view']) {
    await page.getByRole('button', { name: `bar over ${sample}` }).click();
    // Puts the pointer over the content that the wheel is to scroll.
    await page.getByText('Row 2', { exact: true }).hover();
    await page.screenshot({ path: testInfo.outputPath(`${sample}.png`) });
    await page.mouse.wheel(0, 300);
    await expect(page.getByText('Row 1', { exact: true })).not.toBeInViewport();
    // The fade is read from the heading's parent; for the long list only the scrolling is checked.
    if (sample !== 'a long list')
      await expect(page.getByRole('dialog').getByRole('heading').first().locator('..')).toHaveCSS(
        'opacity',
        '0',
      );
    await page.screenshot({ path: testInfo.outputPath(`${sample} scrolled.png`) });
    await page.getByRole('button', { name: 'Done' }).click();
  }
});
