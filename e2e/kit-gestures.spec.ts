import { expect, test } from './support/app';
import { slide, swipe } from './support/gestures';

test.use({ startPage: 'DevGallery' });

test('a slide confirms once; half a slide springs back', async ({ page }, testInfo) => {
  const button = page.getByRole('button', { name: 'Slide to confirm' });
  await button.scrollIntoViewIfNeeded();
  const findKnob = async () => (await button.locator('[style*=arrow-right]').boundingBox())?.x;
  const rest = await findKnob();

  await slide(button, 0.5);
  await expect.poll(findKnob).toBe(rest);
  await expect(page.getByText('Confirmed 0×')).toBeVisible();

  await slide(button);
  await expect(page.getByText('Confirmed 1×')).toBeVisible();
  await page.screenshot({ path: testInfo.outputPath('confirmed.png') });
  await expect.poll(findKnob).toBe(rest);
  await expect(page.getByText('Confirmed 1×')).toBeVisible();

  // A tap is no consent; a key is.
  await button.click();
  await button.press('Enter');
  await expect(page.getByText('Confirmed 2×')).toBeVisible();
});

test('a card in a row is a button of its own', async ({ page }) => {
  await page.getByRole('button', { name: 'A card of its own' }).press('Enter');
  await expect(page.getByText('Card', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Sent NFT' }).press('Enter');
  await expect(page.getByText('Pressed', { exact: true })).toBeVisible();
});

test('a swipe changes the tab, and the tabs stay while a page is scrolled', async ({ page }, testInfo) => {
  await page.getByText('Pages below a common header').click();
  const tab = (name: string) => page.getByRole('tab', { name });
  await expect(tab('Long')).toHaveAttribute('aria-selected', 'true');

  await swipe(page.getByText('Row 6'), 'left');
  await expect(tab('Short')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('One row')).toBeInViewport();
  await expect(page.getByText('Row 6')).toBeHidden();

  await tab('Long').click();
  await page.getByText('Row 9', { exact: true }).hover();
  await page.mouse.wheel(0, 600);
  await expect(page.getByText('Row 20')).toBeInViewport();
  await expect(tab('Long')).toBeInViewport();
  await page.screenshot({ path: testInfo.outputPath('tabs.png') });
});

test('stories are tapped through in both directions, and a held one waits', async ({ page }, testInfo) => {
  await page.getByText('Stories', { exact: true }).click();
  const stories = page.getByRole('dialog');
  const title = stories.getByRole('heading');
  await expect(title).toBeInViewport();
  await expect(title).toHaveText('The first story');

  await page.mouse.click(300, 400);
  await expect(title).toHaveText('The second story');
  await page.mouse.click(90, 400);
  await expect(title).toHaveText('The first story');
  await page.mouse.click(300, 400, { delay: 500 });
  await expect(title).toHaveText('The first story');
  await page.screenshot({ path: testInfo.outputPath('story.png') });

  await stories.getByRole('button', { name: 'Pause' }).press('Enter');
  await expect(stories.getByRole('button', { name: 'Resume' })).toBeAttached();
  await stories.getByRole('button', { name: 'Next' }).press('Enter');
  await expect(title).toHaveText('The second story');
  await page.mouse.click(300, 400);
  await stories.getByRole('button', { name: 'Understood' }).click();
  await expect(stories).toHaveCount(0);
});
