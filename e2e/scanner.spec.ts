import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { findSendScreen } from './support/send';
import { makeWallet } from './support/stored-wallets';
import { themeItem, themes } from './support/themes';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const title = (page: Page) => page.getByRole('heading', { name: 'Scan QR code' });
const sentRows = (page: Page) => page.getByRole('button', { name: /^Sent/ });
/**
 * The callback runs in the browser and can't see this scope, so the text is passed in as an
 * argument.
 */
const scan = (page: Page, text: string) => page.evaluate((code) => window.device.scan(code), text);
const readHaptics = (page: Page) => page.evaluate(() => window.device.haptics);
const readBars = (page: Page) => page.evaluate(() => window.device.systemBars);

for (const theme of themes) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({ stored: { wallets: [{}], items: themeItem(theme) } });

    test('the camera is refused, allowed in the settings, and lit', async ({ page }, testInfo) => {
      await expect(button(page, 'Scan')).toBeVisible();
      // The camera's stand-in comes with the scanner's script.
      await page.waitForFunction(() => window.device.cameraPermission);
      // Read before the scanner opens, to be compared at the end with what it leaves behind.
      const ownBars = await readBars(page);
      await page.evaluate(() => {
        window.device.cameraPermission.answer = 'denied';
      });
      await button(page, 'Scan').click();
      await expect(page.getByText('Allow camera access to scan QR codes')).toBeVisible();
      await button(page, 'Open settings').click();
      expect(await page.evaluate(() => window.device.opened)).toEqual(['app-settings:']);
      await capture(page, testInfo, 'refused');

      await page.evaluate(() => {
        // This plays the user's visit to the system settings: the permission itself changes, not
        // the answer to a question. The scanner is then closed and opened again to find it.
        window.device.cameraPermission.current = 'granted';
      });
      await button(page, 'Close').click();
      await tapUntil(button(page, 'Scan'), title(page));
      await expect.poll(() => readBars(page)).toMatchObject({ navigationBar: { buttons: 'light' } });
      // Without a picture, the mask would be black on black.
      await page.addStyleTag({ content: 'video { background: linear-gradient(tan, teal) }' });
      await capture(page, testInfo, 'scanning');

      const torch = page.getByRole('switch', { name: 'Flashlight' });
      const isLit = () => page.evaluate(() => window.device.torch);
      await torch.check();
      await expect.poll(isLit).toBe(true);
      await capture(page, testInfo, 'torch');
      await torch.uncheck();
      await expect.poll(isLit).toBe(false);
      // Earlier taps may have left entries too, so just the last two are compared: one for
      // switching the light on, one for switching it off.
      expect((await readHaptics(page)).slice(-2)).toEqual(['impactLight', 'selection']);

      // The torch is left on deliberately. Closing the scanner has to put it out and give the
      // system bars back their former look.
      await torch.check();
      await button(page, 'Close').click();
      await expect.poll(isLit).toBe(false);
      await expect.poll(() => readBars(page)).toEqual(ownBars);
    });
  });
}

test.describe('with money to send', () => {
  test.use({ stored: { wallets: [{ ton: 10 }] } });

  test('the wallet tab skips a code that is no address, and pays one that is', async ({ page, localnet }) => {
    const friend = await makeWallet(localnet, {});
    const send = findSendScreen(page);
    await tapUntil(button(page, 'Scan'), title(page));
    // Neither a Wi-Fi code nor a web address may close the scanner or give the success haptic. The
    // same list is expected to contain that haptic after the real address, which gives its absence
    // here a meaning.
    await scan(page, 'WIFI:S:Cafe;;');
    await scan(page, 'https://example.com/menu');
    await expect(title(page)).toBeVisible();
    expect(await readHaptics(page)).not.toContain('notificationSuccess');

    await scan(page, friend.friendly);
    await expect(send.address).toHaveValue(friend.friendly);
    expect(await readHaptics(page)).toContain('notificationSuccess');
    await send.continueWith('2');
    await send.confirm();
    // An array makes `toHaveText` check the number of rows as well, so exactly one transfer must
    // be listed. `\s` also matches the special spaces used in formatted amounts.
    await expect(sentRows(page)).toHaveText([new RegExp(`−\\s2 TON.*${friend.friendly.slice(-4)}`)]);
  });

  test('a code with an amount leads from the wallet tab to the confirm step', async ({ page, localnet }) => {
    const friend = await makeWallet(localnet, {});
    await tapUntil(button(page, 'Scan'), title(page));
    // Amounts in links are in nanotons: 3500000000 / 10^9 = 3.5 TON. As the link brings both
    // recipient and amount, the test goes straight to confirming.
    await scan(page, `ton://transfer/${friend.friendly}?amount=3500000000&text=Lunch`);
    await findSendScreen(page).confirm();
    await expect(sentRows(page)).toHaveText([/−\s3\.5 TON.*Lunch/]);
  });

  test('the recipient field refuses a broken link, and takes a sound one', async ({
    page,
    localnet,
  }, testInfo) => {
    const friend = await makeWallet(localnet, {});
    const send = findSendScreen(page);
    await send.open();
    // Its middle lies under the hidden clear button.
    await button(page, 'Scan QR code').click({ trial: true });
    await tapUntil(button(page, 'Scan QR code'), title(page));
    // A broken link is reported while the scanner stays open, so that another code can be tried.
    await scan(page, 'ton://transfer/nobody');
    await expect(page.getByText('Incorrect recipient address')).toBeVisible();
    await expect(title(page)).toBeVisible();

    // A domain can't be looked up without a network. The plain address scanned after it must still
    // get through, and needs no connection.
    await page.context().setOffline(true);
    await scan(page, 'alice.ton');
    // The scan is part of the repeated block, so a code that isn't taken is shown again. Each try
    // gives the field one second.
    await expect(async () => {
      await scan(page, `ton://transfer/${friend.friendly}?text=Coffee`);
      await expect(send.address).toHaveValue(friend.friendly, { timeout: 1000 });
    }).toPass();
    await expect(title(page)).toHaveCount(0);
    // The connection has to be back before the transfer is sent.
    await page.context().setOffline(false);
    await capture(page, testInfo, 'scanned');
    await send.continueWith('1.25');
    await send.confirm();
    await expect(sentRows(page)).toHaveText([
      new RegExp(`−\\s1\\.25 TON.*${friend.friendly.slice(-4)}.*Coffee`),
    ]);
    await capture(page, testInfo, 'history');
  });
});
