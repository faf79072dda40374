/*
 * Opens a story through an app link and follows its button to the transfer screen, with the
 * story's pages supplied by the test.
 */
import { expect, test } from './support/app';
import { openLink, waitUntilListening } from './support/links';

test.use({ stored: { wallets: [{ ton: 10 }] } });

test('a link opens a story, whose button leads into the app', async ({ page, wallet }) => {
  const button = { title: 'Try it', action: 'deeplink', payload: `ton://transfer/${wallet.friendly}` };
  const pages = [{ title: 'Send in a second', description: 'To anyone.', image: '/favicon.ico', button }];
  // Set before the link is opened, so the app's request for the story meets this answer.
  await page.route('**/stories/news*', (route) => route.fulfill({ json: { pages } }));

  await waitUntilListening(page);
  await openLink(page, 'verdane://stories/news');
  await expect(page.getByRole('heading', { name: 'Send in a second' })).toBeVisible();
  await page.getByRole('button', { name: 'Try it' }).click();
  await expect(page.getByRole('heading', { name: 'Recipient' })).toBeVisible();
});
