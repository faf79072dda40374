/*
 * Checks what a payer gets from the receive sheet: the QR code as it can be read off a screenshot,
 * and the address that is copied or shared. Each test opens the sheet, decodes the picture and
 * compares the whole link, for Toncoin, a token and an inscription in every theme. Testnet and
 * watch-only wallets run separately, where copying has to show a toast in the warning colour.
 */
import type { Page, TestInfo } from '@playwright/test';
import decodeQR from 'qr/decode.js';
import sharp from 'sharp';
import { expect, findBarriers, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { themeItem, themes } from './support/themes';

const WARNING_COLOR = 'rgb(245, 167, 59)';

const copiedToast = (page: Page) => page.getByRole('alert').filter({ hasText: 'Address copied' });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const code = (page: Page) => page.getByRole('img', { name: 'QR code of your address' });
const watchOnlyTag = (page: Page) => code(page).locator('..').getByText('Watch only');

const openSheet = (page: Page) => tapUntil(button(page, 'Receive'), code(page));

/** What another phone's camera reads off the screen. */
async function readScreen(page: Page, testInfo: TestInfo, name: string) {
  // With the `css` scale the picture has one pixel per CSS pixel, whatever the screen's density.
  // It is also kept among the test's output.
  const picture = await page.screenshot({ path: testInfo.outputPath(`${name}.png`), scale: 'css' });
  // `ensureAlpha` fixes the layout at four bytes a pixel, so the raw buffer holds width × height ×
  // 4 bytes.
  const { data, info } = await sharp(picture).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return decodeQR({ data, width: info.width, height: info.height });
}

/**
 * Decoding throws when it finds no code, for instance while the sheet is still moving. `toPass`
 * therefore repeats the whole step, with a new screenshot for each try, until the text matches or
 * 15 seconds are over.
 */
const expectCode = (page: Page, testInfo: TestInfo, name: string, text: string) =>
  expect(async () => expect(await readScreen(page, testInfo, name)).toBe(text)).toPass({ timeout: 15_000 });

async function goBackToWallet(page: Page) {
  await button(page, 'Close').click();
  await tapUntil(button(page, 'Back'), button(page, 'Scan'));
}

for (const theme of themes) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({ stored: { wallets: [{ isSetUp: true }], items: themeItem(theme) } });

    test('TON is received by a code, a copied or a shared address', async ({ page, wallet }, testInfo) => {
      await openSheet(page);
      await expect(page.getByRole('heading', { name: 'Receive Toncoin' })).toBeVisible();
      await expect(page.getByText(/^Send only Toncoin\sTON and/)).toBeVisible();
      await expectCode(page, testInfo, 'ton', `ton://transfer/${wallet.friendly}`);

      // Without `exact`, a name matches as a substring, so the first 24 characters of the address
      // are enough to find the button.
      await page.getByRole('button', { name: wallet.friendly.slice(0, 24) }).click();
      await expect(copiedToast(page)).not.toHaveCSS('background-color', WARNING_COLOR);
      await button(page, 'Share').click();
      await expect
        .poll(() => page.evaluate(() => [window.device.copied, window.device.shared]))
        .toEqual([wallet.friendly, [wallet.friendly]]);
    });

    test('a token and an inscription have codes of their own', async ({
      page,
      localnet,
      wallet,
    }, testInfo) => {
      // The assets arrive after the page was opened, so it is reloaded before the test looks for
      // them.
      await localnet.enrich(wallet.address);
      await page.reload();

      await button(page, /^USD₮/).first().click();
      await expect(button(page, 'Back')).toBeVisible();
      await openSheet(page);
      await expect(page.getByRole('heading', { name: 'Receive USD₮' })).toBeVisible();
      // The link names the token by its master contract in raw form, which is the workchain, a
      // colon and the hash in hex.
      const master = localnet.assets.mainnet.jettons.usdt.toRawString();
      await expectCode(page, testInfo, 'token', `ton://transfer/${wallet.friendly}?jetton=${master}`);
      expect(await findBarriers(page)).toEqual([]);
      await goBackToWallet(page);

      await tapUntil(button(page, /^nano/), button(page, 'Back'));
      await openSheet(page);
      await expect(page.getByRole('heading', { name: 'Receive nano' })).toBeVisible();
      const link = `ton://inscription-transfer/${wallet.friendly}?type=ton20&ticker=nano`;
      await expectCode(page, testInfo, 'inscription', link);
      await button(page, 'Copy').click();
      await expect.poll(() => page.evaluate(() => window.device.copied)).toBe(wallet.friendly);
    });
  });
}

const unusualWallets = { testnet: { testnet: true }, 'watch-only': { type: 'WatchOnly' } } as const;

for (const [kind, seed] of Object.entries(unusualWallets)) {
  test.describe(`in a ${kind} wallet`, () => {
    test.use({ stored: { wallets: [seed] } });

    test('copying warns', async ({ page, wallet }, testInfo) => {
      // The expected text depends on both flags: a non-bounceable address starts with UQ on
      // mainnet and with 0Q when it is marked for testnet.
      const address = wallet.address.toString({ bounceable: false, testOnly: kind === 'testnet' });
      await openSheet(page);
      await expectCode(page, testInfo, 'code', `ton://transfer/${address}`);
      // Counting to 0 also proves that a testnet wallet does not carry the tag.
      await expect(watchOnlyTag(page)).toHaveCount(kind === 'watch-only' ? 1 : 0);

      await button(page, 'Copy').click();
      await expect(copiedToast(page)).toHaveCSS('background-color', WARNING_COLOR);
      await capture(page, testInfo, 'copied');
      expect(await page.evaluate(() => window.device.copied)).toBe(address);
    });
  });
}
