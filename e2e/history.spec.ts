import type { Locator, Page, TestInfo } from '@playwright/test';
import { internal, toNano } from '@ton/core';
import { mintJetton, seedInBulk } from '../localnet/chain';
import { encryptMessageComment } from '../src/wallet/send/encrypted-comment';
import { expect, test } from './support/app';
import { swipe, tapUntil } from './support/gestures';
import { enterPasscode } from './support/passcode';
import { findSendScreen } from './support/send';
import { makeWallet } from './support/stored-wallets';

const STARS = '* * *';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const historyTab = (page: Page) => page.getByRole('tab', { name: 'History' });
const sheetMenu = (page: Page) => button(page, /^More$/);
const stored = (state: object, version = 0) => ({ state, version });

const shoot = (page: Page, testInfo: TestInfo, name: string) =>
  page.screenshot({ path: testInfo.outputPath(`${name}.png`), scale: 'css' });

/** The list draws only the rows near the screen. */
async function scrollTo(page: Page, target: Locator, step = 250) {
  await page.mouse.move(195, 400);
  await expect(async () => {
    if ((await target.count()) === 0) await page.mouse.wheel(0, step);
    await expect(target.first()).toBeAttached({ timeout: 150 });
  }).toPass({ intervals: [0], timeout: 40_000 });
  await target.first().evaluate((element) => element.scrollIntoView({ block: 'center' }));
  return target.first();
}

async function openRow(page: Page, name: RegExp) {
  await tapUntil(await scrollTo(page, button(page, name)), sheetMenu(page));
  // Waits for the sheet to come to rest.
  await sheetMenu(page).click({ trial: true });
}

async function closeSheet(page: Page) {
  await button(page, /^Close$/).click();
  await expect(sheetMenu(page)).toHaveCount(0);
}

/** From the newest: what a row says, and what its sheet adds. */
const kinds: [name: string, row: RegExp, sheet: (string | RegExp)[]][] = [
  [
    'ton-sent',
    /^Sent −\s1\.5 TON/,
    ['Recipient address', /^Comment Thank you .* for its row$/, /^Fee 0\.\d+ TON/],
  ],
  ['jetton-sent', /^Sent −\s10 USD₮/, ['Comment Lunch']],
  ['burn', /^Burned −\s50 PBL Pebble/, ['Fee']],
  ['swap-failed', /^Swap .*100 PBL Failed\. Increase/, ['Recipient address']],
  ['swap', /^Swap \+\s2 TON .* −\s6\.4 USD₮/, ['Recipient address']],
  ['unstake', /^Unstake \+\s50 TON/, ['Sender Verdane Queue']],
  ['unstake-request', /^Unstake Request 50 TON/, ['Unstake amount 50 TON']],
  ['stake', /^Stake −\s200 TON/, ['Recipient Verdane Queue']],
  ['unsubscribe', /^Unsubscribed/, [/^Merchant \w/, 'View subscription']],
  ['subscribe', /^Subscribed −\s0\.5 TON/, ['View subscription']],
  ['deploy', /^Wallet initialized/, []],
  ['unknown', /^Unknown/, ['Operation', 'Description']],
  ['call-failed', /^Call contract −\s0\.3 TON .* Failed/, [/^Address EQ/, 'Operation', 'Payload']],
  ['nft-sent', /^Sent 1 NFT/, ['Recipient address']],
  ['purchase', /^NFT Purchase −\s4 TON/, ['Sender address']],
  ['bid', /^Bid −\s6 TON @/, [/^Name @/]],
  ['newer-type', /^Domain Renew/, ['Operation Domain Renew', 'Description Renewing']],
  ['nft-spam', /^Received 1 NFT Spam/, ['Sender address']],
  ['fake', /FAKE Spam .* Unverified Token/, [/^Unverified Token$/]],
  ['unverified', /^Received \+\s123,456,789,012\.12 .* Unverified Token/, [/^Unverified Token$/]],
  ['mint', /^Received \+\s120 USD₮ Tether USD/, ['Recipient address']],
  ['ton-received', /^Received \+\s25 TON/, ['Sender Faucet', 'Comment Welcome to Verdane']],
];

test.use({ stored: { wallets: [{}] } });

test('every kind of action has its row, and opens', async ({ page, localnet, wallet }, testInfo) => {
  test.slow();
  await historyTab(page).click();
  await expect(page.getByText('Make your first transaction!')).toBeVisible();
  await shoot(page, testInfo, 'empty');

  await localnet.enrich(wallet.address);
  await page.reload();
  await historyTab(page).click();
  for (const [name, row, lines] of kinds) {
    await openRow(page, row);
    for (const line of [...lines, /^(Transaction \w{8}|Report Spam)$/]) {
      await expect(button(page, line).last()).toBeVisible();
    }
    await shoot(page, testInfo, name);
    await closeSheet(page);
  }

  await historyTab(page).click();
  await expect(button(page, kinds[0][1])).toBeInViewport();
  await openRow(page, /Unverified Token/);
  await tapUntil(button(page, /^Unverified Token$/), button(page, /^OK$/));
  await button(page, /^OK$/).click({ trial: true });
  await shoot(page, testInfo, 'unverified-explained');
});

for (const [selectedTheme, hiddenAmounts] of [
  ['light', false],
  ['dark', true],
] as const) {
  test.describe(`in the ${selectedTheme} theme`, () => {
    const items = { 'app-theme': stored({ selectedTheme }), privacy: stored({ hiddenAmounts }) };
    test.use({ stored: { wallets: [{ gifts: true }], items } });

    test(`amounts and NFTs are ${hiddenAmounts ? 'hidden' : 'shown'}`, async ({ page }, testInfo) => {
      await historyTab(page).click();
      const card = button(page, hiddenAmounts ? /^\*\s\*\s\*\s\* \*\s\*\s\*$/ : / Postcards$/);
      await expect(card).toBeVisible();
      await expect(button(page, `Received ${hiddenAmounts ? STARS : '+ 25 TON'} Faucet`)).toBeVisible();
      await shoot(page, testInfo, 'list');

      await openRow(page, /^Received 1 NFT/);
      await shoot(page, testInfo, 'nft');
      await closeSheet(page);
      await openRow(page, /Welcome to Verdane/);
      await expect(page.getByText(/25 TON/).filter({ visible: true })).toHaveCount(hiddenAmounts ? 0 : 2);
      await shoot(page, testInfo, 'transfer');
      await closeSheet(page);
      await tapUntil(card, page.getByRole('heading', { name: 'Details' }));
    });
  });
}

/** Turns the text behind it around, unless it isn't drawn. */
const TURN = '\u202e';

test('dust with a comment is reported as spam, and the mark is taken back', async ({
  page,
  localnet,
  wallet,
}, testInfo) => {
  const comment = `Claim ${TURN}your prize`;
  const eventId = await localnet.chains.mainnet.fund(wallet.address, toNano('0.01'), comment);
  await historyTab(page).click();
  await openRow(page, /Claim your prize/);
  await expect(button(page, 'Not Spam')).toBeVisible();
  await shoot(page, testInfo, 'question');

  const report = page.waitForRequest(`**/v1/report/tx/${eventId}`);
  await button(page, 'Report Spam').click();
  expect((await report).postDataJSON()).toMatchObject({ comment });
  await expect(sheetMenu(page)).toHaveCount(0);

  await openRow(page, /^Received .* Spam/);
  await expect(page.getByText('SPAM', { exact: true })).toBeVisible();
  await expect(page.getByText('Claim your prize')).toHaveCount(0);
  await sheetMenu(page).click();
  await page.getByRole('menuitem', { name: 'Not Spam' }).click({ trial: true });
  await shoot(page, testInfo, 'menu');
  await page.getByRole('menuitem', { name: 'Not Spam' }).click();
  await expect(button(page, 'Comment Claim your prize')).toBeVisible();
  await expect(button(page, 'Report Spam')).toHaveCount(0);
});

test('a comment that another phrase encrypted is read, remembered, and reported only after a warning', async ({
  page,
  localnet,
  wallet,
}, testInfo) => {
  const text = 'The key is under the mat ☕';
  const comment = TURN + text;
  const { address, keyPair } = await makeWallet(localnet, { ton: 1 });
  const body = encryptMessageComment(
    comment,
    keyPair.publicKey,
    wallet.keyPair.publicKey,
    keyPair.secretKey,
    address,
  );
  await localnet.chains.mainnet.impersonate(address, [
    internal({ to: wallet.address, value: toNano('0.01'), bounce: false, body }),
  ]);

  await historyTab(page).click();
  await openRow(page, /^Received/);
  await expect(button(page, 'Comment Show')).toBeVisible();
  await expect(button(page, 'Report Spam')).toHaveCount(0);
  await shoot(page, testInfo, 'hidden');
  await closeSheet(page);

  await tapUntil(button(page, /^Encrypted comment$/), button(page, 'Decrypt comment'));
  await page.getByRole('checkbox', { name: 'Do not show again' }).click();
  await shoot(page, testInfo, 'warning');
  await button(page, 'Decrypt comment').click();
  await enterPasscode(page);
  await expect(page.getByText(text, { exact: true })).toBeVisible();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await shoot(page, testInfo, 'read');

  await page.reload();
  await historyTab(page).click();
  await expect(page.getByText(text)).toBeVisible();
  await openRow(page, /^Received/);
  await tapUntil(button(page, /^Report Spam$/), button(page, 'Report Spam Anyway'));
  await button(page, 'Report Spam Anyway').click({ trial: true });
  await shoot(page, testInfo, 'report');
  const report = page.waitForRequest('**/v1/report/tx/*');
  await button(page, 'Report Spam Anyway').click();
  expect((await report).postDataJSON()).toMatchObject({ comment });
  await expect(page.getByText('SPAM', { exact: true })).toBeVisible();
});

test('a page that fails offers "Reload", and the reader keeps their place', async ({
  page,
  localnet,
  wallet,
}, testInfo) => {
  const chain = localnet.chains.mainnet;
  await seedInBulk(chain, wallet.address, { events: 160 });
  await page.route(/before_lt/, (route) => route.fulfill({ status: 500 }));
  await page.reload();
  await historyTab(page).click();
  await expect(button(page, 'Payment 160')).toBeVisible();
  await scrollTo(page, button(page, 'Payment 115'), 600);
  await scrollTo(page, button(page, 'Reload'));
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await shoot(page, testInfo, 'failed-page');

  await page.unrouteAll();
  await button(page, 'Reload').click();
  const read = await scrollTo(page, button(page, 'Payment 70'), 600);
  await read.click({ trial: true });
  const place = await read.boundingBox();

  const refresh = page.waitForResponse((reply) => /events\?(?!.*before_lt)/.test(reply.url()));
  await chain.fund(wallet.address, toNano(7), 'Just now');
  await (await refresh).finished();
  await read.click({ trial: true });
  await expect.poll(async () => (await read.boundingBox())?.y).toBeCloseTo(place?.y ?? 0, -1);

  await historyTab(page).click();
  await expect(button(page, 'Just now')).toBeInViewport();
});

test('after a payment the history shows it, wherever the reader had left off', async ({
  page,
  localnet,
  wallet,
}, testInfo) => {
  await seedInBulk(localnet.chains.mainnet, wallet.address, { events: 60 });
  await page.reload();
  await historyTab(page).click();
  const read = await scrollTo(page, button(page, 'Payment 30'), 600);
  await page.getByRole('tab', { name: 'Wallet' }).click();

  const send = findSendScreen(page);
  await send.prepare((await makeWallet(localnet, {})).friendly, '0.01');
  await send.confirm();
  await expect(button(page, /^Sent −\s0\.01 TON/)).toBeInViewport();
  await expect(read).not.toBeInViewport();
  await shoot(page, testInfo, 'after-payment');
});

test('a history that cannot be loaded says so, and loads on "Reload"', async ({
  page,
  localnet,
  wallet,
}, testInfo) => {
  await page.route(/\/events\?/, (route) => route.fulfill({ status: 500 }));
  await page.reload();
  await localnet.chains.mainnet.fund(wallet.address, toNano(3));
  await historyTab(page).click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  await shoot(page, testInfo, 'failed');
  await button(page, 'Copy log').click();
  await expect.poll(() => page.evaluate('window.device.copied')).toMatch(/^\[ActivityList\]: /);

  await page.unrouteAll();
  await button(page, 'Reload').click();
  await expect(button(page, /^Received \+\s3 TON/)).toBeVisible();
});

test.describe('after an outage', () => {
  test.use({ stored: { wallets: [{ ton: 10 }] } });

  test('whoever comes back to the history sees the payment that it missed', async ({
    page,
    localnet,
  }, testInfo) => {
    const [known, payment] = [button(page, /^Received/), button(page, /^Sent −\s3 TON/)];
    const walletTab = page.getByRole('tab', { name: 'Wallet' });
    const send = findSendScreen(page);
    await historyTab(page).click();
    await expect(known).toBeVisible();
    await walletTab.click();

    await page.clock.install();
    let tries = 0;
    await page.route(/\/events\?/, (route) => {
      tries++;
      return route.fulfill({ status: 500 });
    });
    await send.prepare((await makeWallet(localnet, {})).friendly, '3');
    await send.confirm();
    await expect(historyTab(page)).toHaveAttribute('aria-selected', 'true');
    // The wallet tries again by itself, after ever longer pauses.
    await expect
      .poll(async () => {
        await page.clock.fastForward(60_000);
        return tries;
      })
      .toBeGreaterThan(5);
    await expect(known).toBeVisible();
    await shoot(page, testInfo, 'outage');

    await page.unrouteAll();
    await expect(payment).toHaveCount(0);
    await walletTab.click();
    await historyTab(page).click();
    await expect(payment).toBeVisible();
    await shoot(page, testInfo, 'afterwards');
  });
});

test('the next morning a payment is no longer one of today', async ({ page, localnet, wallet }) => {
  const chain = localnet.chains.mainnet;
  await page.clock.setSystemTime(chain.now() * 1000);
  await chain.fund(wallet.address, toNano(3));
  await historyTab(page).click();
  await expect(page.getByText('Today', { exact: true })).toBeVisible();

  await page.clock.setSystemTime((chain.now() + 86_400) * 1000);
  await page.evaluate(() => {
    window.device.appState('background');
    window.device.appState('active');
  });
  await expect(page.getByText('Yesterday', { exact: true })).toBeVisible();
});

test('a pushed message lights the tab until it is pressed', async ({ page, wallet }) => {
  const parts = historyTab(page).locator('div');
  await expect(historyTab(page)).toBeVisible();
  const withoutDot = await parts.count();

  await page.evaluate(`window.device.push({ type: 'collect_stake', account: '${wallet.friendly}' })`);
  await expect(parts).not.toHaveCount(withoutDot);
  await historyTab(page).click();
  await expect(parts).toHaveCount(withoutDot);
});

test.describe('with messages of apps', () => {
  test.use({ stored: { wallets: [{ ton: 5 }] } });

  test('messages are new until the history is left, and each is swiped by itself', async ({
    page,
    wallet,
  }, testInfo) => {
    const messages = page.getByText(/^Message \d+$/);
    const push = (count: number) =>
      page.evaluate((data) => window.device.push(data), {
        type: 'console_dapp_notification',
        account: wallet.friendly,
        message: `Message ${count}`,
        sent_at: String(1_700_000_000_000 + count),
      });
    await expect(historyTab(page)).toBeVisible();
    for (let count = 1; count <= 30; count++) await push(count);
    await push(28);

    await historyTab(page).click();
    await openRow(page, /^Received/);
    await closeSheet(page);
    await expect(messages).toHaveText(['Message 30', 'Message 29']);
    await tapUntil(button(page, /^Notifications .* 28$/), page.getByText('Message 27'));
    await shoot(page, testInfo, 'messages');

    const readLefts = () => messages.evaluateAll((all) => all.map((one) => one.getBoundingClientRect().left));
    const [left] = await readLefts();
    await swipe(page.getByText('Message 28'), 'left');
    await expect.poll(async () => new Set(await readLefts()).size).toBe(2);
    await scrollTo(page, page.getByText('Message 1', { exact: true }));
    await shoot(page, testInfo, 'messages-scrolled');
    expect(new Set(await readLefts())).toEqual(new Set([left]));

    await button(page, 'Back').click();
    await expect(messages).toHaveCount(0);
  });
});

test('a link opens an action that the history has not loaded', async ({ page, localnet, wallet }) => {
  await page.route(/\/events\?/, (route) => route.abort());
  const eventId = await localnet.chains.mainnet.fund(wallet.address, toNano(2), 'By link');
  await page.goto(`${localnet.url}/?link=${encodeURIComponent(`verdane://action/${eventId}`)}`);
  await expect(button(page, 'Comment By link')).toBeVisible();
});

test('the Toncoin history reaches past a page of token events', async ({ page, localnet, wallet }) => {
  const chain = localnet.chains.mainnet;
  await chain.fund(wallet.address, toNano(3), 'Long ago');
  for (let count = 0; count < 50; count++) {
    await mintJetton(chain, localnet.assets.mainnet.jettons.usdt, wallet.address, 1n);
  }
  await page.reload();
  await button(page, /^Toncoin/).click();
  await scrollTo(page, button(page, /Long ago/));
});
