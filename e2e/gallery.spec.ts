/*
 * Measures the component gallery at three widths, chiefly by asking the browser for sizes and not
 * by comparing pictures. After a screenshot in each theme, it looks for images that failed to
 * load, buttons past the right edge, a mark out of line with its row and amounts that are cut off.
 * The checks run in the last theme chosen, blue.
 */
import { expect, test } from './support/app';

test.use({ startPage: 'DevGallery' });

for (const width of [320, 390, 800]) {
  test.describe(`${width} wide`, () => {
    // A picture of the whole page at a phone's density would keep the machine from the other tests.
    test.use({ viewport: { width, height: 844 }, deviceScaleFactor: 1 });

    test('the kit shows whole in every theme, with all its pictures', async ({ page }, testInfo) => {
      await expect(page.getByText('Buttons', { exact: true })).toBeVisible();
      // Tall enough for all of the page at once.
      await page.setViewportSize({ width, height: 6000 });

      for (const theme of ['dark', 'light', 'blue']) {
        await page.getByText(theme, { exact: true }).click();
        await page.screenshot({ path: testInfo.outputPath(`${theme}.png`) });
      }

      // An image that is complete but has no natural width is one the browser has finished with
      // and got no pixels from.
      const missing = await page
        .locator('img')
        .evaluateAll((pictures: HTMLImageElement[]) =>
          pictures.filter((picture) => picture.complete && picture.naturalWidth === 0).map(({ src }) => src),
        );
      expect(missing).toEqual([]);
      const icons = await page.locator('[style*="-image: url"]').evaluateAll(loadIcons);
      // Guards the next check, which an empty list would pass.
      expect(icons.length).toBeGreaterThan(0);
      expect(icons.filter(({ isLoaded }) => !isLoaded)).toEqual([]);
      // The width goes in as an argument because the callback runs in the page and cannot see the
      // test's variables.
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

      const offCentre = await page.getByRole('radio', { name: 'Off' }).evaluate((row) => {
        const [whole, mark] = [row, row.querySelector('[aria-hidden]') ?? document.body].map((part) =>
          part.getBoundingClientRect(),
        );
        // The gap above less the gap below. In a row from 0 to 40, a mark from 10 to 30 gives 0,
        // while one from 12 to 32 gives 12 - 8 = 4 and fails.
        return mark.top - whole.top - (whole.bottom - mark.bottom);
      });
      expect(Math.abs(offCentre), 'the mark beside its title').toBeLessThan(2);

      for (const amount of ['12,345.67', '123,456,789,012.12', /^115,792,089/, /^EQCD39VS5/]) {
        const isWhole = await page.getByText(amount).evaluate((text) => {
          const [own, box] = [text, text.parentElement ?? text].map((part) => part.getBoundingClientRect());
          // Text wider than its box has been cut, and a left edge outside the parent means it has
          // spilled over.
          return text.scrollWidth <= text.clientWidth && own.left >= box.left;
        });
        expect(isWhole, String(amount)).toBe(true);
      }
    });
  });
}

/** Runs in the page. Icons are masks or backgrounds, which fail to load without an error. */
function loadIcons(icons: HTMLElement[]) {
  return Promise.all(
    icons.map(async ({ style }) => {
      // Takes the address from between the quotes: url("a.png") splits into url(, a.png and a
      // closing bracket.
      const picture = Object.assign(new Image(), {
        src: (style.maskImage || style.backgroundImage).split('"')[1],
      });
      // A broken picture rejects here. Swallowing that lets the rest be gathered, and the width
      // then tells which ones failed.
      await picture.decode().catch(() => {});
      return { src: picture.src, isLoaded: picture.naturalWidth > 0 };
    }),
  );
}
