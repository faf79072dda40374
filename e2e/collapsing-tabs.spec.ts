/*
 * Tests tab pages in the development gallery by checking where things stand on the screen. Two of
 * the tests scroll a list under a collapsing header and check where the header and rows end up;
 * the third swipes between pages and reads the selected tab.
 */
import { expect, test } from './support/app';
import { swipe } from './support/gestures';

test.use({ startPage: 'DevGallery' });
test.beforeEach(({ page }) => page.getByRole('tab', { name: 'Shared' }).click());

test('a short page takes over the header where the long one left it', async ({ page }, testInfo) => {
  await page.getByText('Tabs under a collapsing header').click();
  const sample = page.getByRole('dialog');
  const findTop = async (text: string) =>
    (await sample.getByText(text, { exact: true }).boundingBox())?.y ?? 0;
  // The wheel acts on whatever lies under the mouse, so it is put over the list; waiting for a row
  // also means the positions below are read from a drawn page.
  await sample.getByText('Token 3', { exact: true }).hover();
  const [bar, firstRow] = [await findTop('Tokens'), await findTop('Token 1')];

  await page.mouse.wheel(0, 100);
  await expect.poll(() => findTop('Tokens')).toBe(bar - 100);
  // The row of the page not yet chosen has to move by the same 100 pixels, or it would stand wrong
  // when its tab is pressed.
  await expect.poll(() => findTop('The only collectible')).toBe(firstRow - 100);

  await sample.getByRole('tab', { name: 'Collectibles' }).click();
  await expect(sample.getByText('The only collectible')).toBeInViewport({ ratio: 1 });
  // After a quick change of tab, the page's report of having been moved comes when it is already the active one.
  await sample.getByText('The only collectible').evaluate(async (row) => {
    // A scroll event made this way doesn't bubble, so it goes to each ancestor in turn. The ten
    // frames leave time for a wrong move to show, and the check after them reads the position
    // once, without polling.
    for (let box = row.parentElement; box; box = box.parentElement) box.dispatchEvent(new Event('scroll'));
    for (let frame = 0; frame < 10; frame++) await new Promise(requestAnimationFrame);
  });
  expect(await findTop('Tokens')).toBe(bar - 100);
  await page.screenshot({ path: testInfo.outputPath('tabs.png'), scale: 'css' });
});

test('the bar stays in sight, and a press on its tab goes back to the first row', async ({
  page,
}, testInfo) => {
  await page.getByText('Tabs under a collapsing header').click();
  const sample = page.getByRole('dialog');
  await sample.getByText('Token 3', { exact: true }).hover();
  await page.mouse.wheel(0, 900);
  await expect(sample.getByText('Token 20')).toBeInViewport();
  await expect(sample.getByRole('tab', { name: 'Tokens' })).toBeInViewport({ ratio: 1 });
  await page.screenshot({ path: testInfo.outputPath('tabs.png'), scale: 'css' });

  await sample.getByRole('tab', { name: 'Tokens' }).click();
  await expect(sample.getByText('Token 1', { exact: true })).toBeInViewport({ ratio: 0.9 });
});

test('a scrolling bar starts at the given page and follows the swipes', async ({ page }) => {
  const selected = page
    .getByRole('tablist')
    .filter({ hasText: 'Inscriptions' })
    .getByRole('tab', { selected: true });
  await expect(selected).toHaveText('Collectibles');
  await swipe(page.getByText('Page of Collectibles'), 'left');
  await expect(selected).toHaveText('Inscriptions');
  await expect(page.getByRole('tab', { name: 'Hidden and spam' })).toBeInViewport({ ratio: 0.9 });
});
