/*
 * Tests that transfers are paid once, and reported truthfully, when the network or the clock
 * misbehaves. The fixtures divide the work: `send` drives the screen, `friend` reads from the
 * local chain what has really arrived, and `shoot` takes pictures. A test breaks a route of the
 * local network or delays its blocks, sends, and compares the screen with the chain, so a lost or
 * doubled payment shows in the sum.
 */
import { comment, toNano } from '@ton/core';
import { test as base, expect } from './support/app';
import { slideToConfirm } from './support/gestures';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode } from './support/passcode';
import { findSendScreen } from './support/send';
import { makeWallet, type StoredWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

const test = base.extend<{
  send: ReturnType<typeof findSendScreen>;
  /** The owner of another phrase, and what has arrived there in TON. */
  friend: StoredWallet & { received(): Promise<number> };
  shoot(name: string): Promise<unknown>;
}>({
  send: ({ page }, use) => use(findSendScreen(page)),
  friend: async ({ localnet }, use) => {
    const friend = await makeWallet(localnet, {});
    // Rounded to whole TON, so fees don't matter: 2.9996 counts as 3, while a payment made twice
    // would give 6.
    const received = async () =>
      Math.round(Number((await localnet.chains.mainnet.account(friend.address)).balance) / 1e9);
    await use({ ...friend, received });
  },
  shoot: ({ page }, use, testInfo) =>
    use(async (name) => {
      // Only for the picture: the footer fades in.
      await page.waitForTimeout(500);
      await page.screenshot({ path: testInfo.outputPath(`${name}.png`), scale: 'css' });
    }),
});

test.use({ stored: { wallets: [{ ton: 20 }] } });
// Runs after a failed test too, so a long block delay never outlasts the test that set it.
test.afterEach(({ localnet }) => localnet.chains.mainnet.setBlockDelay(0));

const MESSAGE = '/v2/blockchain/message';

/**
 * Stops at the confirmation, so a test can break the network between the filled form and the
 * signing.
 */
async function fillIn(send: ReturnType<typeof findSendScreen>, friend: StoredWallet, amount: string) {
  await send.open();
  await send.address.fill(friend.friendly);
  await send.continueWith(amount);
}

// In the first case the message reaches the chain and only the reply is an error, so sending anew
// must not pay again. In the second the first attempt is lost, so the app has to send once more.
for (const [title, fault] of [
  ['a transfer that arrives, though its reply is an error', { status: 503, replyOnly: true }],
  ['a transfer that is cut on its way', { drop: true, times: 1 }],
] as const) {
  test(`${title}, is done and paid once`, async ({ page, localnet, send, friend, shoot }) => {
    await fillIn(send, friend, '3');
    localnet.breakRoute({ path: MESSAGE, ...fault });
    await send.submit.click();
    await enterPasscode(page);
    await expect(send.text('Done')).toBeVisible();
    await shoot('done');
    expect(await friend.received()).toBe(3);
  });
}

for (const theme of ['blue', 'light']) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({ stored: { wallets: [{ ton: 20 }], items: themeItem(theme) } });

    test('a transfer that goes through behind its closed screen is told until the next one', async ({
      page,
      localnet,
      send,
      friend,
      shoot,
    }) => {
      const outcome = page.getByText(/^Your last transfer went through/);
      // Without `times` the fault lasts until `mendRoutes`, so no attempt gets through while the
      // screen is open.
      localnet.breakRoute({ path: MESSAGE, drop: true });
      await fillIn(send, friend, '7');
      await send.submit.click();
      await enterPasscode(page);
      await expect(send.text(/^No answer yet/)).toBeVisible();
      await page.getByRole('button', { name: 'Close' }).click();
      localnet.mendRoutes();
      // The screen is closed by now: the app must go on by itself and notice that the transfer
      // went through.
      await expect(outcome).toBeVisible({ timeout: 30_000 });
      await shoot('behind');
      await outcome.click();
      await expect(outcome).toHaveCount(0);

      await fillIn(send, friend, '7');
      // Tapping the notice hid it only for then. It returns beside the next transfer, where it
      // tells that the first 7 TON have already been paid.
      await expect(outcome).toBeVisible();
      await shoot('next');
      // Still 7 and not 14, as the second transfer is filled in but not confirmed.
      expect(await friend.received()).toBe(7);
      await send.confirm();
      await page.getByRole('tab', { name: 'Wallet' }).click();
      await fillIn(send, friend, '1');
      await expect(send.submit).toBeEnabled();
      // The second transfer is done, so news of the first must no longer appear.
      await expect(outcome).toHaveCount(0);
    });
  });
}

test('after "Done" and a restart, the next transfer waits for the block of the first', async ({
  page,
  localnet,
  send,
  friend,
  shoot,
}) => {
  // One hour, so no block comes during the test until the delay is set back to 0.
  localnet.chains.mainnet.setBlockDelay(3_600_000);
  await fillIn(send, friend, '3');
  await send.confirm();
  // The restart clears the app's memory, so what it knows of the pending transfer must come from
  // storage or the network.
  await page.reload();

  await fillIn(send, friend, '4');
  await send.submit.click();
  // The app itself waits eight seconds for the block.
  await expect(send.text(/^Your last transfer is on its way/)).toBeVisible({ timeout: 30_000 });
  await shoot('on-its-way');
  // With the block out, the waiting transfer can be confirmed, and both arrive: 3 + 4 = 7.
  localnet.chains.mainnet.setBlockDelay(0);
  await send.confirm();
  expect(await friend.received()).toBe(7);
});

test('the balance follows a transfer, though the socket is silent', async ({
  page,
  localnet,
  send,
  friend,
  shoot,
}) => {
  // The starting balance must be on screen before the socket goes silent, or the later figure
  // would prove no update.
  await expect(page.getByText(/^20\sTON$|^20$/).first()).toBeVisible();
  localnet.breakRoute({ path: '/v2/websocket', drop: true, replyOnly: true });
  await fillIn(send, friend, '15');
  await send.confirm();
  await page.getByRole('tab', { name: 'Wallet' }).click();
  // 20 − 15 leaves 5, and the fee brings it just below.
  await expect(page.getByText(/^4\.99/).first()).toBeVisible();
  await shoot('balance');
});

test('with a clock that is 15 minutes behind, a link with a body is paid', async ({
  page,
  friend,
  shoot,
}) => {
  // Set before the app's scripts run, which takes a reload. 900,000 ms are the 15 minutes.
  await page.addInitScript(() => {
    const { now } = Date;
    Date.now = () => now() - 900_000;
  });
  await page.reload();
  await waitUntilListening(page);
  // Base64 may contain "+", "/" and "=", which have a meaning of their own in a link, so the body
  // is encoded once more.
  const body = encodeURIComponent(comment('Order 7').toBoc().toString('base64'));
  await openLink(page, `ton://transfer/${friend.friendly}?amount=${toNano(3)}&bin=${body}`);
  await slideToConfirm(page);
  await enterPasscode(page);
  await expect(page.getByText('Done')).toBeVisible();
  await shoot('done');
  expect(await friend.received()).toBe(3);
});

test('while the indexer is slow, screens and their pictures still load', async ({
  page,
  localnet,
  shoot,
}) => {
  // A minute is longer than the expectations below wait, so the screens must appear without these
  // answers.
  localnet.breakRoute({ path: '/v2/*', delay: 60_000 });
  await page.reload();
  await page.getByRole('tab', { name: 'Browser' }).click();
  await expect(page.getByRole('tab', { name: 'Explore' })).toBeVisible();
  await page.getByRole('tab', { name: 'History' }).click();
  await expect(page.getByRole('heading', { name: 'History' })).toBeVisible();
  await shoot('slow');
});
