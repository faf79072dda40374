import { expect, test } from './support/app';

test.use({ startPage: 'DevGallery' });

for (const width of [390, 800]) {
  test.describe(`${width} wide`, () => {
    // A picture of the whole page at a phone's density would keep the machine from the other tests.
    test.use({ viewport: { width, height: 844 }, deviceScaleFactor: 1 });

    test('the kit shows whole in every theme, with all its pictures', async ({ page }, testInfo) => {
      await expect(page.getByText('Buttons', { exact: true })).toBeVisible();
      // Tall enough for all of the page at once.
      await page.setViewportSize({ width, height: 5500 });

      for (const theme of ['dark', 'light', 'blue']) {
        await page.getByText(theme, { exact: true }).click();
        await page.screenshot({ path: testInfo.outputPath(`${theme}.png`) });
      }

      const missing = await page
        .locator('img')
        .evaluateAll((pictures: HTMLImageElement[]) =>
          pictures.filter((picture) => picture.complete && picture.naturalWidth === 0).map(({ src }) => src),
        );
      expect(missing).toEqual([]);
      const cutOff = await page
        .locator('[role=button]')
        .evaluateAll(
          (buttons, edge) =>
            buttons
              .filter((button) => button.getBoundingClientRect().right > edge)
              .map(({ textContent }) => textContent),
          width,
        );
      expect(cutOff).toEqual([]);
    });
  });
}
