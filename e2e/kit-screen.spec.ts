/*
 * Drives the DevGallery page in a browser to check a long list under a large title, and what the
 * back button and Escape do there. The tests share openList, which leaves the pointer over the
 * list so that wheel events scroll it. Opacities and positions that take time to settle are polled
 * instead of read once.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './support/app';

test.use({ startPage: 'DevGallery' });

async function openList(page: Page) {
  await page.getByRole('button', { name: 'A large header over a long list' }).click();
  await expect(page.getByText('Row 1', { exact: true })).toBeVisible();
  // The wheel scrolls what lies under the pointer, so it has to rest on the list before a test
  // turns it.
  await page.mouse.move(195, 500);
}

/** How much of an element is left by all the fading around it. */
const readOpacity = (element: Locator) =>
  element.evaluate((node) => {
    // CSS opacity isn't inherited, so a parent's fade doesn't show in the element's own value: 0.5
    // inside a parent of 0.5 gives 0.25 here.
    let opacity = 1;
    for (let part: Element | null = node; part; part = part.parentElement) {
      opacity *= Number(getComputedStyle(part).opacity);
    }
    return opacity;
  });

test('a large title gives way to a small one as the list is scrolled', async ({ page }, testInfo) => {
  await openList(page);
  const large = page.getByRole('heading', { name: 'A long list' });
  const small = page.getByText('A long list').last();
  const firstRow = page.getByText('Row 1', { exact: true });

  const expectTitles = async (expected: { large: number; small: number }) => {
    const read = async () => ({ large: await readOpacity(large), small: await readOpacity(small) });
    // Each poll reads both titles anew and asks for exact numbers, so a value from the middle of a
    // fade is tried again.
    await expect.poll(read).toEqual(expected);
  };

  await expectTitles({ large: 1, small: 0 });
  const title = await large.boundingBox();
  const row = await firstRow.boundingBox();
  expect(row?.y).toBeGreaterThan((title?.y ?? 0) + (title?.height ?? 0));
  await page.screenshot({ path: testInfo.outputPath('expanded.png') });

  await page.mouse.wheel(0, 300);
  await expectTitles({ large: 0, small: 1 });
  await page.screenshot({ path: testInfo.outputPath('collapsed.png') });

  await page.mouse.wheel(0, -300);
  await expectTitles({ large: 1, small: 0 });
});

test('scrolling a long list draws no row again that stays on the screen', async ({ page }) => {
  await openList(page);
  // The text after the row's name tells of its drawing, so the same text before and after the
  // scrolling means that it was not drawn again.
  const row = page.getByText(/^Row 12\s*drawn/);
  const before = await row.textContent();
  for (const last of [15, 17, 19]) {
    await page.mouse.wheel(0, 110);
    await expect(page.getByText(`Row ${last}`, { exact: true })).toBeInViewport();
  }
  expect(await row.textContent()).toBe(before);

  await page.mouse.wheel(0, 100_000);
  await expect(page.getByText('Row 1000', { exact: true })).toBeInViewport();
});

test('a new row shows itself at the top, and leaves a reader further down in peace', async ({ page }) => {
  await openList(page);
  const findTop = async (title: string) => (await page.getByText(title, { exact: true }).boundingBox())?.y;
  const top = await findTop('Row 1');
  const add = page.getByRole('button', { name: 'Add a row' });
  await add.click();
  await expect.poll(() => findTop('Row 0')).toBe(top);

  // Clicking the button took the pointer off the list.
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 1000);
  const row = page.getByText('Row 25', { exact: true });
  await expect(row).toBeInViewport();
  const place = await row.boundingBox();
  for (let count = 0; count < 3; count++) await add.click();
  expect(await row.boundingBox()).toEqual(place);

  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, -10_000);
  // One click gave Row 0, and three more give Row -1, Row -2 and Row -3.
  await expect(page.getByText('Row -3', { exact: true })).toBeInViewport();
});

test('the back button closes what is open, then leaves the page below it', async ({ page }) => {
  const gallery = page.getByRole('button', { name: 'A large header over a long list' });
  await openList(page);
  await page.evaluate(() => window.device.back());
  await expect(page.getByText('Row 1', { exact: true })).toHaveCount(0);
  await expect(gallery).toBeVisible();

  await openList(page);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Row 1', { exact: true })).toHaveCount(0);
  await expect(gallery).toBeVisible();

  // With the list closed, the same key leaves the gallery itself.
  await page.keyboard.press('Escape');
  await expect(gallery).toHaveCount(0);
});
