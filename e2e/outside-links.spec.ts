/*
 * Checks that the user gets a message when the device refuses to open a link, once for a contact
 * button in the settings and once for a button inside a story. Both tests fill
 * `window.device.refused` in the page before they click, then wait for the same text.
 */
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { openLink, waitUntilListening } from './support/links';
import { openSettings } from './support/settings';

test.use({ stored: { wallets: [{ ton: 10 }] } });

const FAILURE = "Couldn't open the link";

test('a help link that no app takes is reported', async ({ page }, testInfo) => {
  await openSettings(page);
  await page.evaluate(() => {
    window.device.refused = ['mailto:'];
  });
  await page.getByRole('button', { name: 'Contact Us' }).click();
  await expect(page.getByText(FAILURE)).toBeVisible();
  await capture(page, testInfo, 'refused');
});

test("a story's link that no app takes is reported", async ({ page }) => {
  const button = { title: 'Try it', action: 'link', payload: 'missing://page' };
  const pages = [{ title: 'News', description: 'For everyone.', image: '/favicon.ico', button }];
  // The route has to be in place before the story link is opened, because it supplies the pages
  // and the refused payload.
  await page.route('**/stories/news*', (route) => route.fulfill({ json: { pages } }));

  await waitUntilListening(page);
  await page.evaluate(() => {
    window.device.refused = ['missing:'];
  });
  await openLink(page, 'verdane://stories/news');
  await page.getByRole('button', { name: 'Try it' }).click();
  await expect(page.getByText(FAILURE)).toBeVisible();
});
