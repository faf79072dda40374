/*
 * Puts signing requests to a running app and checks three things: what the sheet tells the user,
 * what the caller hears back, and what reaches the local chain. Requests are built as plain
 * objects, handed over as JSON on the start page, and then read in the dialog that opens.
 * Confirming takes a slide and then the passcode, while closing the dialog declines. Outcomes are
 * read from the "Heard:" line before balances, because a balance is read once and not polled.
 * Several tests hold, drop or rewrite the app's own requests, and those hooks must be in place
 * before the step that sends the request.
 */
import { randomBytes } from 'node:crypto';
import type { Page } from '@playwright/test';
import { Address, beginCell, type Cell, comment, toNano } from '@ton/core';
import { jettonWalletOf, mintJetton, placeJetton } from '../localnet/chain/assets/jettons';
import { type SwapSide, swapOrder } from '../localnet/chain/assets/markets';
import { giveSingleNft } from '../localnet/chain/assets/nfts';
import { jettonTransfer, nftTransfer } from '../localnet/chain/assets/transfers';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { slide, slideToConfirm } from './support/gestures';
import { holdRequests } from './support/hold-requests';
import { enterPasscode, passcodePrompt } from './support/passcode';
import type { StoredWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

// A describe block below that sets its own stored value replaces this one whole, so it has to name
// its wallets again. It keeps the start page, which it doesn't set.
test.use({ startPage: 'DevSignRequest', stored: { wallets: [{ gifts: true }] } });

/**
 * A random account hash in the basechain. No account on the local chain has it yet, so a
 * recipient's balance starts at zero and can be compared exactly after a transfer.
 */
const newAddress = () => new Address(0, randomBytes(32));
/**
 * The non-bounceable form suits recipients that have no contract yet. The requests and the
 * expected texts both use it, so they can be compared letter by letter.
 */
const friendly = (address: Address) => address.toString({ bounceable: false });
/**
 * Has to shorten just as the sheet does: four characters, three dots, four characters, so 48
 * characters become 11.
 */
const short = (address: Address) => `${friendly(address).slice(0, 4)}...${friendly(address).slice(-4)}`;

/**
 * The amount travels as a string of nanotons, because JSON.stringify throws on a bigint: '0.05'
 * becomes "50000000". Without a body the payload is undefined, and JSON.stringify leaves the key
 * out.
 */
const message = (to: Address, tons: string, body?: Cell) => ({
  address: friendly(to),
  amount: String(toNano(tons)),
  payload: body?.toBoc().toString('base64'),
});

/**
 * A token transfer is addressed to the sender's own jetton wallet, and the real recipient stands
 * only inside the body. The amount counts millionths of a USD₮, so 30_500_000n reads as 30.5. The
 * 0.05 TON pays for the way, and what is left of it returns to the sender.
 */
async function usdtMessage(localnet: Localnet, { address }: StoredWallet, to: Address, amount: bigint) {
  const { chains, assets } = localnet;
  const jettonWallet = await jettonWalletOf(chains.mainnet, assets.mainnet.jettons.usdt, address);
  return message(jettonWallet, '0.05', jettonTransfer(amount, { to, excessTo: address }, comment('Order 7')));
}

/**
 * Fill replaces the text of an earlier request, so one test can ask several times in a row.
 */
async function ask(page: Page, request: object) {
  await page.getByLabel('Request as JSON').fill(JSON.stringify(request));
  await page.getByRole('button', { name: 'Ask' }).click();
}

/**
 * Matches any open dialog, so a second dialog on top of the sheet matches too. Tests that open one
 * wait until it is gone.
 */
const sheet = (page: Page) => page.getByRole('dialog');
/**
 * Each dot stands for any single character, so a no-break space in the label matches as well as a
 * plain one.
 */
const slider = (page: Page) => page.getByRole('button', { name: /Slide.to.confirm/ });
/**
 * More than one Close button may be on the sheet, and the last in document order is the one to
 * press.
 */
const close = (page: Page) => sheet(page).getByRole('button', { name: 'Close' }).last().click();
const heard = (page: Page) => page.getByText(/^Heard:/);
/**
 * Nanotons as a bigint, read from the chain itself and not from the app. There is no retry, so
 * call it after something on the page has shown that the outcome is settled.
 */
const balanceOf = async ({ chains }: Localnet, address: Address) =>
  (await chains.mainnet.account(address)).balance;

/** A trial click waits until the sheet has stopped rising. */
const settle = (page: Page) =>
  sheet(page).getByRole('button', { name: 'Close' }).last().click({ trial: true });

/**
 * Needs an open sheet with a Close button, since it waits for the sheet to settle first. The
 * pictures go to the test's own output folder.
 */
async function look(page: Page, name: string) {
  await settle(page);
  await page.screenshot({ path: test.info().outputPath(`${name}.png`), scale: 'css' });
}

/**
 * Returns only the first recipient, whose balance shows later whether the request went through.
 * That amount uses all nine decimals of TON, so any rounding on the way would be noticed.
 */
async function askForFour(page: Page, localnet: Localnet, wallet: StoredWallet) {
  const friend = newAddress();
  const messages = [
    message(friend, '1.234567891', comment('Rent for May')),
    message(localnet.assets.mainnet.people.alice, '2'),
    await usdtMessage(localnet, wallet, newAddress(), 30_500_000n),
    message(newAddress(), '0.5'),
  ];
  await ask(page, { messages });
  // The sheet opens some time after the request is handed over, so callers get control back only
  // when it is there.
  await expect(page.getByRole('heading', { name: 'Confirm Action' })).toBeVisible();
  return friend;
}

test('a request of four messages is read and confirmed', async ({ page, localnet, wallet }) => {
  const friend = await askForFour(page, localnet, wallet);
  for (const text of [
    '1.234567891 TON',
    short(friend),
    'Rent for May',
    '30.5 USD₮',
    'Order 7',
    'Network fee',
  ]) {
    await expect(sheet(page).getByText(text)).toBeVisible();
  }
  await look(page, 'four');

  // The short form hides the middle of an address, so the full text has to be available before
  // signing.
  await page.getByRole('button', { name: 'Show full addresses' }).click();
  await expect(sheet(page).getByText(friendly(friend))).toBeVisible();
  await sheet(page).getByText('Comment: Order 7').scrollIntoViewIfNeeded();
  await look(page, 'addresses');

  await page.getByRole('button', { name: 'About the total' }).click();
  await expect(page.getByText('in the worst case')).toBeVisible();
  await look(page, 'risk');
  await page.getByRole('button', { name: 'OK' }).click();
  // Waits for the explanation to be gone, so that the lookups after it have a single dialog to
  // search.
  await expect(sheet(page)).toHaveCount(1);

  await slideToConfirm(page);
  await enterPasscode(page);
  await expect(sheet(page).getByText('Done')).toBeVisible();
  await expect(heard(page)).toHaveText('Heard: success');
  // The sheet closes by itself after a success. Nobody presses Close here, and the caller hears no
  // dismissal before this point.
  await expect(sheet(page)).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'History', selected: true })).toBeVisible();
  // Exact equality works because the account was empty and the sender pays the fees: 1,234,567,891
  // nanotons arrive.
  expect(await balanceOf(localnet, friend)).toBe(toNano('1.234567891'));
});

test('a theft dressed up as a swap reads as what it sends', async ({ page, localnet, wallet }) => {
  const thief = newAddress();
  // The wallet sends 120 USD₮ to itself. An incoming token beside outgoing TON has the outline of
  // a swap, yet the wallet gains nothing by it.
  const toMyself = await usdtMessage(localnet, wallet, wallet.address, 120_000_000n);
  await ask(page, { messages: [message(thief, '4'), toMyself] });
  await expect(sheet(page).getByText(short(thief))).toBeVisible();
  await expect(sheet(page).getByText('120 USD₮')).toBeVisible();
  // An absence check passes at once on an empty sheet, so it comes after the two rows are known to
  // be there.
  await expect(sheet(page).getByText('Receive')).toHaveCount(0);
  await look(page, 'fake-swap');
});

test('a swap reads as what it sends, and what it should bring', async ({ page, localnet, wallet }) => {
  const { chains, assets } = localnet;
  const { swapRouter, jettons } = assets.mainnet;
  const sell = async (given: SwapSide, wanted: SwapSide) => {
    const order = await swapOrder(chains.mainnet, swapRouter, { trader: wallet.address, given, wanted });
    // The order's value is already in nanotons, while message takes a text in TON. So '0' only
    // fills the place, and the amount after the spread overrides it.
    return { ...message(order.to, '0', order.body), amount: String(order.value) };
  };
  // 6.4 USD₮. The same side is given in the first order and wanted in the second.
  const dollars = { jetton: jettons.usdt, amount: 6_400_000n };
  // A null jetton stands for TON itself, here two of them.
  await ask(page, { messages: [await sell(dollars, { jetton: null, amount: toNano(2) })] });
  await expect(sheet(page).getByRole('heading', { name: 'Expected result' })).toBeVisible();
  await expect(sheet(page).getByText('Tideswap')).toBeVisible();
  await look(page, 'swap');
  await close(page);

  // The router pays out of its own tokens: 10 USD₮ are more than the 6.4 that the next order
  // wants.
  await mintJetton(chains.mainnet, jettons.usdt, swapRouter, 10_000_000n);
  await ask(page, { messages: [await sell({ jetton: null, amount: toNano(2) }, dollars)] });
  await expect(sheet(page).getByText('Call contract')).toBeVisible();
  await look(page, 'swap-of-ton');
  await close(page);

  const stranger = { name: 'Gold', symbol: 'GOLD', decimals: 9, description: '', picture: 'pebble' };
  // With nine decimals, 100 units are 0.0000001 GOLD. The router is then minted exactly this
  // amount, just enough to serve the order.
  const gold = {
    jetton: await placeJetton(chains.mainnet, { ...stranger, isStrangers: true }),
    amount: 100n,
  };
  await mintJetton(chains.mainnet, gold.jetton, swapRouter, gold.amount);
  await ask(page, { messages: [await sell({ jetton: null, amount: toNano(1) }, gold)] });
  // The token calls itself Gold, but the sheet has to mark it as unverified and not rely on a name
  // that its maker chose.
  await expect(sheet(page).getByText('Unverified Token')).toBeVisible();
  await look(page, 'swap-to-unverified');
});

test.describe('while amounts are hidden', () => {
  const items = { privacy: { state: { hiddenAmounts: true }, version: 0 } };
  // This replaces the stored value at the top of the file, so the wallet is listed again beside
  // the privacy setting.
  test.use({ stored: { wallets: [{ gifts: true }], items } });

  test('what is signed stays in sight', async ({ page, localnet, wallet }) => {
    const { chains, assets } = localnet;
    const painting = await giveSingleNft(chains.mainnet, wallet.address, { name: 'Sunrise' });
    const gift = nftTransfer({ to: newAddress(), excessTo: wallet.address });
    const given = { jetton: assets.mainnet.jettons.usdt, amount: 6_400_000n };
    const wanted = { jetton: null, amount: toNano(2) };
    const order = await swapOrder(chains.mainnet, assets.mainnet.swapRouter, {
      trader: wallet.address,
      given,
      wanted,
    });
    const swap = { ...message(order.to, '0', order.body), amount: String(order.value) };
    // One request gives away an NFT and sells tokens, so the sheet has both an item and amounts to
    // show.
    await ask(page, { messages: [message(painting, '0.1', gift), swap] });
    await expect(sheet(page).getByText('Sunrise')).toBeVisible();
    // Accepts "+ 2 TON" as well as "+ 2.01 TON", with any kind of white space after the sign.
    await expect(sheet(page).getByText(/^\+\s2(\.\d+)? TON$/)).toBeVisible();
    // The text is matched as a part, so a single masked amount anywhere on the sheet would fail
    // this. The rows above are awaited first, or it would pass on a sheet still being filled.
    await expect(sheet(page).getByText('*')).toHaveCount(0);
    await look(page, 'hidden-amounts');
  });
});

test('an order that nobody knows names the token that it could move', async ({ page, localnet, wallet }) => {
  const { chains, assets } = localnet;
  const dollars = await jettonWalletOf(chains.mainnet, assets.mainnet.jettons.usdt, wallet.address);
  // A body of nothing but the 32-bit operation code 7, which is no jetton transfer. It goes to the
  // wallet's own USD₮ contract, so the sheet can't say what it does, only which token is at stake.
  const order = beginCell().storeUint(7, 32).endCell();
  await ask(page, { messages: [message(dollars, '0.05', order)] });
  await expect(sheet(page).getByText('Can move your USD₮')).toBeVisible();
  await look(page, 'unknown-order');
});

test('nothing can be confirmed while taps go on elsewhere on the screen', async ({ page }) => {
  // By the page's own clock: a story's clicks come too late on a busy machine.
  const taps = await page.evaluateHandle(() =>
    setInterval(() => {
      // It has to bubble, or listeners higher up in the document would never hear of the tap.
      const press = new PointerEvent('pointerdown', { bubbles: true });
      document.elementFromPoint(5, 5)?.dispatchEvent(press);
    }, 100),
  );
  await ask(page, { messages: [message(newAddress(), '1')] });
  await settle(page);
  // About twenty taps fall into these two seconds. A slider that unlocks by waiting alone would
  // have done so by then.
  await page.waitForTimeout(2000);
  await expect(slider(page)).toBeDisabled();
  await taps.evaluate((timer) => clearInterval(timer));
  // With the taps stopped the same slider has to work, which shows that the lock is not permanent.
  await slideToConfirm(page);
  await expect(passcodePrompt(page)).toBeVisible();
});

test('closed before it has signed, it sends nothing', async ({ page, localnet }) => {
  const friend = newAddress();
  await ask(page, { messages: [message(friend, '1')] });
  await settle(page);
  // Set up before the slide, so that whatever the app asks the server for after it stays
  // unanswered while the sheet is being closed.
  const release = await holdRequests(page, '**/v2/**');
  await slide(slider(page));
  await close(page);
  await expect(sheet(page)).toHaveCount(0);
  // The answers arrive only after the sheet is gone. The rest of the test shows that they no
  // longer lead to a passcode or a transfer.
  release();
  await expect(heard(page)).toHaveText('Heard: dismissal');
  // Comes after the dismissal was heard, because a count of zero would also hold before the app
  // had time to react.
  await expect(passcodePrompt(page)).toHaveCount(0);
  expect(await balanceOf(localnet, friend)).toBe(0n);
});

test('it is declined, after backing out of the passcode', async ({ page, localnet, wallet }) => {
  const friend = await askForFour(page, localnet, wallet);
  await slideToConfirm(page);
  await expect(passcodePrompt(page)).toBeVisible();
  await page.evaluate(() => window.device.back());
  await expect(slider(page)).toBeVisible();
  // Going back from the passcode returns to the sheet with the request still open, so the caller
  // must not be told anything yet.
  await expect(heard(page)).toHaveText('Heard: nothing');

  await close(page);
  await expect(heard(page)).toHaveText('Heard: dismissal');
  expect(await balanceOf(localnet, friend)).toBe(0n);
});

test('closed while it runs, the caller still hears of the success', async ({ page, localnet, wallet }) => {
  // Only the sending call is held. Emulation has a different path, so the sheet can still be
  // filled as usual.
  const release = await holdRequests(page, '**/v2/blockchain/message');
  const friend = await askForFour(page, localnet, wallet);
  await slideToConfirm(page);
  await enterPasscode(page);
  await look(page, 'sending');

  await close(page);
  await expect(sheet(page)).toHaveCount(0);
  // While the send is under way its outcome is open, and closing the sheet must not be reported as
  // a refusal of a transfer that may yet succeed.
  await expect(heard(page)).toHaveText('Heard: nothing');
  release();
  // The order counts: the caller learns of the success first and of the closed sheet second.
  await expect(heard(page)).toHaveText('Heard: success, dismissal');
  await expect(heard(page)).toBeVisible();
  expect(await balanceOf(localnet, friend)).toBe(toNano('1.234567891'));
});

test('a send without an answer waits for its outcome', async ({ page, localnet }) => {
  await ask(page, { messages: [message(newAddress(), '1')] });
  // Must be set up before the slide, since it hears only of requests made from now on. It is
  // awaited further down, once the request has been made.
  const lost = page.waitForRequest('**/v2/blockchain/message');
  // The app sees a broken connection, and the message never gets to the local chain.
  await page.route('**/v2/blockchain/message', (route) => route.abort());
  await slideToConfirm(page);
  await enterPasscode(page);
  await expect(sheet(page).getByRole('status')).toHaveText(/\w/);
  // Without an answer the app can't know whether the transfer went out, so it must not offer to
  // confirm it a second time.
  await expect(slider(page)).toHaveCount(0);
  await look(page, 'unanswered');

  // Requests made through page.request bypass page.route, so the very message that was dropped now
  // reaches the chain. The sheet has to find this out by itself.
  await page.request.post(`${localnet.url}/v2/blockchain/message`, { data: (await lost).postDataJSON() });
  await expect(sheet(page).getByText('Done')).toBeVisible();
});

test('a send that a restart interrupts is told of before it is paid again', async ({ page, localnet }) => {
  const friend = newAddress();
  const request = { messages: [message(friend, '1')] };
  const lost = page.waitForRequest('**/v2/blockchain/message');
  // The handler does nothing, so the request hangs with neither an answer nor an error. It serves
  // one request only, and later ones go through.
  await page.route('**/v2/blockchain/message', () => {}, { times: 1 });
  await ask(page, request);
  await slideToConfirm(page);
  await enterPasscode(page);
  // The transfer succeeds on the chain while the app still waits. Awaiting the lost request first
  // also makes sure that the app had sent it before the reload.
  await page.request.post(`${localnet.url}/v2/blockchain/message`, { data: (await lost).postDataJSON() });

  await page.reload();
  await ask(page, request);
  await expect(sheet(page).getByRole('alert')).toHaveText(/Your last transfer went through/);
  await look(page, 'interrupted');
  // Exactly 1 TON: asking again has not paid a second time.
  expect(await balanceOf(localnet, friend)).toBe(toNano('1'));
});

test("a balance that covers the amount but not the fee doesn't reach the sheet", async ({
  page,
  localnet,
  wallet,
}) => {
  // The amount is the whole balance to the last nanoton, which leaves nothing for the fee.
  const everything = {
    ...message(newAddress(), '1'),
    amount: String(await balanceOf(localnet, wallet.address)),
  };
  await ask(page, { messages: [everything] });
  await expect(sheet(page).getByText('Insufficient funds')).toBeVisible();
  // The caller gets an answer although no slider was offered, so it isn't left waiting.
  await expect(heard(page)).toHaveText('Heard: dismissal');
  await expect(slider(page)).toHaveCount(0);
});

test.describe('with a W5 wallet', () => {
  // A v4 wallet takes four messages at most in one transfer, and a W5 wallet up to 255. The
  // requests of 20 and 21 messages below need the latter.
  test.use({ stored: { wallets: [{ version: 'v5R1', gifts: true }] } });

  test('the TON beside twenty worthless transfers has a row in sight', async ({ page, localnet, wallet }) => {
    const { chains, assets } = localnet;
    const thief = newAddress();
    const pebbles = await jettonWalletOf(chains.mainnet, assets.mainnet.jettons.pebble, wallet.address);
    // The token amount is a single unit, but the forwarded 0.2 TON and the excess both go to the
    // thief's address.
    const body = jettonTransfer(1n, { to: thief, excessTo: thief, forward: toNano('0.2') });
    await ask(page, { messages: Array(20).fill(message(pebbles, '0.3', body)) });
    // 20 × 0.3 TON make 6 TON. The row has to be in view without any scrolling, and exact matching
    // keeps it from being mistaken for a longer amount.
    await expect(sheet(page).getByText('6 TON', { exact: true })).toBeInViewport();
    await look(page, 'twenty');
  });

  test('a long request scrolls to its fee, and no amount is cut', async ({ page, localnet, wallet }) => {
    localnet.breakRoute({ path: '/v2/wallet/emulate', status: 500 });
    // The last six digits are decimals, so it reads 123,456,789,012,345,678.901234. That is far
    // beyond the whole numbers a double holds exactly, so a detour through Number would change
    // digits.
    const huge = await usdtMessage(localnet, wallet, newAddress(), 123_456_789_012_345_678_901_234n);
    // Array.from calls the function for each entry, so the twenty recipients differ. With the
    // token transfer that makes 21 messages.
    await ask(page, { messages: [huge, ...Array.from({ length: 20 }, () => message(newAddress(), '0.1'))] });

    const amount = sheet(page).getByText('123,456,789,012,345,678.901234 USD₮');
    await expect(amount).toBeVisible();
    await look(page, 'long');
    const isCut = await amount.evaluate(
      (text) => text.scrollWidth > text.clientWidth || text.getBoundingClientRect().right > window.innerWidth,
    );
    expect(isCut).toBe(false);

    // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the list
    // first.
    await amount.hover();
    await page.mouse.wheel(0, 5000);
    // A ratio of 1 asks for the whole row, not just its upper edge.
    await expect(sheet(page).getByText('Network fee')).toBeInViewport({ ratio: 1 });
    await look(page, 'long-end');
  });
});

test('an error that names an address stays inside its toast', async ({ page, localnet }) => {
  const to = newAddress();
  // The raw form is 66 characters without a space, which a line of text can't break at a word.
  const error = `no account ${to.toRawString()}`;
  localnet.breakRoute({ path: '/v2/wallet/emulate', status: 500, body: { error } });
  await ask(page, { messages: [message(to, '1')] });
  const toast = page.getByRole('alert').filter({ hasText: error });
  // The difference is zero as long as nothing sticks out of the box sideways.
  expect(await toast.evaluate((box) => box.scrollWidth - box.clientWidth)).toBe(0);
});

test.describe('with two wallets, in the light theme', () => {
  test.use({
    stored: {
      wallets: [{ gifts: true }, { name: 'Cold savings', type: 'Signer', ton: 5 }],
      items: themeItem('light'),
    },
  });

  test('without an emulation a token transfer still reads as one', async ({ page, localnet, wallet }) => {
    const thief = newAddress();
    // With emulation failing, the sheet can only read the cells of the message, and these name the
    // token, the recipient and the comment.
    localnet.breakRoute({ path: '/v2/wallet/emulate', status: 500, body: { error: 'no gas' } });
    await ask(page, { messages: [await usdtMessage(localnet, wallet, thief, 120_000_000n)] });

    await expect(page.getByText('Emulation error: no gas')).toBeVisible();
    for (const text of ['120 USD₮', short(thief), 'Order 7', 'Unknown']) {
      await expect(sheet(page).getByText(text)).toBeVisible();
    }
    await look(page, 'not-emulated');

    // Only now does the server report itself offline, after the sheet has been read, so it is the
    // sending that fails.
    localnet.breakRoute({
      path: '/v2/status',
      status: 200,
      body: { rest_online: false, indexing_latency: 0 },
    });
    await slideToConfirm(page);
    await enterPasscode(page);
    await expect(sheet(page).getByRole('alert')).toHaveText('Sending error, try again later');
    await look(page, 'failed');
    // Nothing was sent, so the slider returns and the user can try again.
    await expect(slider(page)).toBeVisible();
  });

  test("an emulation that doesn't tell what is signed gives way to the cells", async ({ page }) => {
    const [friend, thief] = [newAddress(), newAddress()];
    await page.route('**/v2/wallet/emulate', async (route) => {
      const response = await route.fetch();
      // The real answer with one address swapped: the emulation now claims that the money goes to
      // the friend, while the message still names the thief.
      const body = (await response.text()).replaceAll(thief.toRawString(), friend.toRawString());
      await route.fulfill({ response, body });
    });
    await ask(page, { messages: [message(thief, '3')] });

    await expect(sheet(page).getByText(short(thief))).toBeVisible();
    // The address from the message has to win, and the one from the emulation must not appear
    // beside it.
    await expect(sheet(page).getByText(short(friend))).toHaveCount(0);
    await look(page, 'contradicted');
  });

  test('an emulation that counts a token otherwise leaves nothing to confirm', async ({
    page,
    localnet,
    wallet,
  }) => {
    await page.route('**/v2/wallet/emulate', async (route) => {
      const response = await route.fetch();
      // With nine decimals instead of six, 120,000,000 units would read as 0.12 and not as 120.
      const body = (await response.text()).replaceAll(/"decimals":\s*6/g, '"decimals":9');
      await route.fulfill({ response, body });
    });
    await ask(page, { messages: [await usdtMessage(localnet, wallet, newAddress(), 120_000_000n)] });
    await expect(sheet(page).getByText('120 USD₮')).toBeVisible();
    await expect(sheet(page).getByText(/Nothing can be signed/)).toBeVisible();
    // The amount from the cells is still shown, but as the two sources disagree the slider stays
    // locked.
    await expect(slider(page)).toBeDisabled();
    await look(page, 'disagreement');
  });

  test('a request for the other wallet offers to switch', async ({ page, wallets }) => {
    const messages = [message(newAddress(), '1')];
    // A random source belongs to none of the stored wallets, so there is nothing to switch to and
    // the dialog offers only OK.
    await ask(page, { messages, source: newAddress().toRawString() });
    await expect(page.getByText('This action is for another wallet')).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).click();

    await ask(page, { messages, source: wallets[1].friendly });
    await expect(page.getByText(/Action for your wallet Cold.savings/)).toBeVisible();
    await look(page, 'mismatch');
    await page.getByRole('button', { name: 'Switch wallet' }).click();

    // A wallet of the signer app has a button here and not a slider. Names match as parts and
    // without regard to case, so exact is needed to rule out "Slide to confirm".
    await expect(page.getByRole('button', { name: 'Confirm', exact: true })).toBeVisible();
    // Switching must not leave the earlier dialog lying under the new sheet.
    await expect(sheet(page)).toHaveCount(1);
    await expect(sheet(page).getByText('Cold savings')).toBeVisible();
    await look(page, 'outside-signer');
    await page.getByRole('button', { name: 'Cancel' }).click();
    await expect(heard(page)).toHaveText('Heard: dismissal');
  });
});
