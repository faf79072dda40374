/*
 * Checks how the app offers, downloads and installs a new version of itself, and when that offer
 * has to stand back. The tests publish a package on the local server and reload, since the app
 * looks for updates when it starts. The published package is state on the server that outlives a
 * page, so it is removed after each test. Where timing matters, chosen requests are held and
 * released to fix the order of events.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { holdRequests } from './support/hold-requests';
import { openLink } from './support/links';
import { enterPasscode, passcodePrompt } from './support/passcode';
import { findSendScreen } from './support/send';

/**
 * The last match is taken, as the same name can occur more than once in the page.
 */
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const heading = (page: Page) => page.getByRole('heading', { name: 'Update Verdane' });

/**
 * Returns with the offer on screen. The path is resolved against the page's address, so the page
 * must already be on the local server.
 */
async function publish(page: Page, kind: string) {
  await page.request.post(new URL('/localnet/update', page.url()).href, { data: { package: kind } });
  await page.reload();
  await expect(heading(page)).toBeVisible();
}

test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }] } });

test.afterEach(async ({ localnet }) => {
  await fetch(`${localnet.url}/localnet/update`, { method: 'DELETE' });
});

test('a new version is downloaded, and handed to the installer', async ({ page }, testInfo) => {
  await publish(page, 'good');
  await expect(page.getByText('Version 2.6.0 · 3.00 MB')).toBeVisible();
  await capture(page, testInfo, 'offer');

  // The throttling goes through the DevTools protocol, which ties this test to Chromium.
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  // At 1024 * 1024 bytes a second the 3.00 MB package takes about three seconds, long enough to
  // catch the progress row. An upload value of -1 means no limit.
  const slow = { offline: false, latency: 0, downloadThroughput: 1024 * 1024, uploadThroughput: -1 };
  await network.send('Network.emulateNetworkConditions', slow);
  await row(page, 'Download').click();
  // Exactly two digits before the percent sign: 10% to 99% match, 5% and 100% don't.
  await expect(row(page, /Downloading… \d\d%/)).toBeDisabled();
  await capture(page, testInfo, 'downloading');

  await expect(row(page, /Verdane 2\.6\.0.*Tap to update/)).toBeVisible();
  await capture(page, testInfo, 'downloaded');
  await row(page, /Tap to update/).click();
  const installed = () => page.evaluate(() => window.device.installed);
  // The array has one entry, so a second hand-over to the installer would fail here too.
  await expect.poll(installed).toMatchObject([{ packageName: 'com.ver_dane', version: '2.6.0' }]);
});

for (const kind of ['cut', 'old', 'foreign']) {
  test(`a package that is ${kind} is refused, and the next try is a new download`, async ({
    page,
  }, testInfo) => {
    await publish(page, kind);
    await row(page, 'Download').click();
    await expect(row(page, /Download error/)).toBeVisible();
    await capture(page, testInfo, kind);

    // The page isn't reloaded: the row that shows the error must itself start a new download and
    // fetch the good package.
    await page.request.post(new URL('/localnet/update', page.url()).href, { data: { package: 'good' } });
    await row(page, /Download error/).click();
    await expect(row(page, /Tap to update/)).toBeVisible();
  });
}

test('an offer that was put off stays away, and its package is gone', async ({ page }) => {
  await publish(page, 'good');
  await row(page, 'Download').click();
  await expect(row(page, /Tap to update/)).toBeVisible();
  await page.reload();
  // No button for a screen reader once the offer lies above it.
  await expect(page.getByText('Tap to update')).toBeVisible();
  await row(page, 'Remind me later').click();
  await expect(heading(page)).toBeHidden();

  // The wait is set up before the reload, or the reply could slip by. Without it the checks for
  // absence could pass before the app has asked at all.
  const answered = page.waitForResponse('**/check-for-updates');
  await page.reload();
  await answered;
  await expect(row(page, /Tap to update/)).toBeHidden();
  await expect(heading(page)).toBeHidden();
});

test('the offer gives way to the link that has opened the app', async ({ page }) => {
  await publish(page, 'good');
  // Holding the name lookup keeps the link unfinished, so the offer gets its chance to show. On
  // release the transfer must replace it; 100000000 nanotons are 0.1 TON.
  const release = await holdRequests(page, '**/v2/dns/alice.ton/resolve');
  await page.reload();
  await page.waitForFunction(() => window.device);
  await openLink(page, 'ton://transfer/alice.ton?amount=100000000');
  await expect(heading(page)).toBeVisible();
  release();
  await expect(row(page, /^Amount 0\.1 TON/)).toBeVisible();
  await expect(heading(page)).toHaveCount(0);
});

test('a late offer leaves the passcode of a payment alone', async ({ page }) => {
  const send = findSendScreen(page);
  const url = new URL('/localnet/update', page.url()).href;
  await page.request.post(url, { data: { package: 'good' } });
  const release = await holdRequests(page, '**/check-for-updates');
  await page.reload();
  await send.prepare('alice.ton', '1');
  await send.submit.click();
  await expect(passcodePrompt(page)).toBeVisible();
  // The offer's data arrives while the prompt is open. The passcode is entered only after that, to
  // show that the prompt still takes it.
  const answered = page.waitForResponse('**/check-for-updates');
  release();
  await answered;
  await enterPasscode(page);
  await expect(send.text('Done')).toBeVisible();
});
