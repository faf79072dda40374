/*
 * Plays both sides of a wallet whose key lives in a separate signer app. Codes for the wallet's
 * camera are injected through window.device, and the codes that the wallet shows are filmed,
 * joined and signed here with a key pair that the test holds. A wallet is paired first, then each
 * payment shows a request, which the signature scanned back releases for sending. Tests without a
 * camera change the permission in the page before they open the screen that asks for it.
 */
import type { Page } from '@playwright/test';
import { Cell, toNano } from '@ton/core';
import { getSecureRandomBytes, type KeyPair, keyPairFromSeed, sign } from '@ton/crypto';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { openTokenPayment } from './support/links';
import { filmCodes } from './support/qr-device';
import { readWallets } from './support/read-storage';
import { receiveMoney } from './support/receive';
import { findSendScreen, watchMessages } from './support/send';
import { makeWallet } from './support/stored-wallets';
import { themeItem, themes } from './support/themes';

/**
 * Playwright ignores exact when the name is a regular expression, so patterns need their own
 * anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Hands the text to the page as if the camera had read it, and waits for whatever promise the call
 * returns.
 */
const scan = (page: Page, text: string) => page.evaluate((code) => window.device.scan(code), text);

async function openPairing(page: Page) {
  await button(page, 'Import Existing Wallet').click();
  await button(page, /^Pair with Signer/).click();
  await expect(button(page, 'Open Signer on this device')).toBeVisible();
}

/** The signer app on another phone: joins the codes in the order in which it sees them. */
function readRequest(page: Page) {
  // Kept between frames. A part with the scheme starts the link afresh, and any other part is
  // appended, so filming that begins in the middle recovers at the next first part.
  let link = '';
  return filmCodes(page, (part) => {
    link = part.startsWith('sealwick://v1/') ? part : link + part;
    // An unfinished link either is no valid URL or holds a cell that can't be parsed. Both throw,
    // and undefined stands for "not complete yet".
    try {
      const query = new URL(link).searchParams;
      // Its checksum tells a whole body.
      return { body: Cell.fromHex(query.get('body') ?? ''), pk: query.get('pk'), version: query.get('v') };
    } catch {
      return undefined;
    }
  });
}

/**
 * The signature covers the hash of the body and not its bytes. It is 64 bytes long, so the link
 * carries 128 hex digits.
 */
const answer = (request: Cell, { secretKey }: KeyPair) =>
  `verdane://publish?sign=${sign(request.hash(), secretKey).toString('hex')}`;

test('a key of the signer app is paired, receives, and sends TON and a token', async ({
  page,
  localnet,
}, testInfo) => {
  const keyPair = keyPairFromSeed(await getSecureRandomBytes(32));
  const pubkey = keyPair.publicKey.toString('hex');
  await openPairing(page);
  await page.addStyleTag({ content: 'video { background: linear-gradient(tan, teal) }' });
  await capture(page, testInfo, 'pairing');
  // Neither of these two codes may pair a wallet: the first is a payment link, and the second
  // names another network.
  await scan(page, 'ton://transfer/nobody');
  await scan(page, `verdane://signer/link?pk=${pubkey}&network=tron`);
  await expect(page.getByText('Unsupported network')).toBeVisible();
  // The code stays in view while its wallet is added.
  const pairingCode = `verdane://signer/link?pk=${pubkey}&network=ton&name=Cold`;
  await scan(page, pairingCode);
  // The void drops the promise, so the test doesn't wait for the second reading of the same code.
  await page.evaluate((code) => void window.device.scan(code), pairingCode);
  await button(page, 'Later').click();
  await expect(button(page, /Cold.*Switch wallet$/)).toBeVisible();
  // An array has to match in length too, so reading the code twice must have added one wallet
  // only.
  expect(await readWallets(page)).toMatchObject([{ type: 'Signer', pubkey }]);

  await receiveMoney(page, localnet);

  const friend = await makeWallet(localnet, {});
  const sent = await watchMessages(localnet);
  const send = findSendScreen(page);
  await send.prepare(friend.friendly, '1');
  await tapUntil(send.submit, heading(page, 'Confirm Action'));
  await capture(page, testInfo, 'confirm');
  await button(page, 'Close').last().click();
  await expect(heading(page, 'Confirm Action')).toHaveCount(0);
  // Closing the request unsigned must leave the chain untouched.
  expect(await sent()).toEqual([]);

  await tapUntil(send.submit, heading(page, 'Confirm Action'));
  const request = await readRequest(page);
  expect(request).toMatchObject({ pk: pubkey, version: 'v4r2' });
  // Signed with a different key, and followed by a pairing code in place of an answer. The sheet
  // has to stay open after both, ready for the right signature.
  await scan(page, answer(request.body, keyPairFromSeed(Buffer.alloc(32))));
  await scan(page, `verdane://signer/link?pk=${pubkey}`);
  await expect(heading(page, 'Confirm Action')).toBeVisible();
  await scan(page, answer(request.body, keyPair));
  await expect(send.text('Done')).toBeVisible();
  // Polled, because "Done" may show before the recipient's balance has changed.
  await expect
    .poll(async () => (await localnet.chains.mainnet.account(friend.address)).balance)
    .toBe(toNano(1));

  await openTokenPayment(page, localnet);
  await tapUntil(send.submit, heading(page, 'Confirm Action'));
  await scan(page, answer((await readRequest(page)).body, keyPair));
  await expect(send.text('Done')).toBeVisible();
  // Two entries for the two accepted signatures. The answer with the other key has added none.
  await expect.poll(sent).toEqual([true, true]);
});

test('without the camera, the signer app on this phone still opens, or else its store page', async ({
  page,
}, testInfo) => {
  // The page creates this object while it loads, and setting its answer any earlier would throw.
  await page.waitForFunction(() => window.device.cameraPermission);
  await page.evaluate(() => {
    window.device.cameraPermission.answer = 'denied';
    // Links with this scheme fail to open, as on a phone without the signer app.
    window.device.refused = ['sealwick://'];
  });
  await openPairing(page);
  await expect(page.getByText('Allow camera access to scan QR codes')).toBeVisible();
  await capture(page, testInfo, 'refused');
  await button(page, 'Open Signer on this device').click();
  await expect
    .poll(() => page.evaluate(() => window.device.opened))
    .toEqual([expect.stringMatching(/signer$/)]);
});

for (const theme of themes) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({
      stored: { wallets: [{ type: 'Signer', ton: 5 }], items: themeItem(theme) },
      viewport: { width: 320, height: 568 },
    });

    test('a small screen shows the whole request, and the camera may be refused', async ({
      page,
      localnet,
    }, testInfo) => {
      await page.waitForFunction(() => window.device.cameraPermission);
      await page.evaluate(() => {
        window.device.cameraPermission.answer = 'denied';
      });
      const send = findSendScreen(page);
      await send.prepare((await makeWallet(localnet, {})).friendly, '1');
      await tapUntil(send.submit, heading(page, 'Confirm Action'));
      // The result isn't needed. It is enough that the codes can be filmed to the end on a screen
      // of 320 by 568.
      await readRequest(page);
      await button(page, 'Open settings').scrollIntoViewIfNeeded();
      await capture(page, testInfo, 'refused');
      await page.evaluate(() => {
        // The permission changes while the app is in the background, as it does in the system
        // settings. The return to "active" is what makes the app look again.
        window.device.cameraPermission.current = 'granted';
        window.device.appState('background');
        window.device.appState('active');
      });
      await expect(button(page, 'Open settings')).toHaveCount(0);
    });
  });
}
