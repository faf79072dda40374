/*
 * Takes transfers through the whole send flow, from recipient to amount, confirmation, passcode
 * and history, against a local network. The fixtures open the screen, create a recipient and
 * record whether each sent message was accepted, so tests can check both what the user sees and
 * what reached the network. Many tests interfere at a chosen moment, by adding income, holding
 * requests or breaking a route, and then check that nothing was sent or that exactly one payment
 * went out. Later groups vary the device, the tokens, who pays the fee, and the favourites.
 */
import type { Locator, Page } from '@playwright/test';
import { beginCell, external, internal, storeMessage, toNano } from '@ton/core';
import { WalletContractV4 } from '@ton/ton';
import type { Localnet } from '../localnet/server';
import { test as base, expect, findBarriers } from './support/app';
import { holdRequests } from './support/hold-requests';
import { enterPasscode, passcodePrompt } from './support/passcode';
import { findSendScreen, watchMessages } from './support/send';
import { makeWallet, type StoredWallet, storeWallets } from './support/stored-wallets';
import { themeItem } from './support/themes';

/**
 * Playwright sets up a fixture only for tests that name it. Naming `send` therefore means the
 * screen is already open when the test body starts, and naming `sent` means messages are recorded
 * from then on.
 */
const test = base.extend<{
  send: ReturnType<typeof findSendScreen>;
  /** The owner of another phrase. */
  friend: StoredWallet;
  /** Whether each message that the story has sent was accepted. */
  sent: () => Promise<boolean[]>;
  /**
   * Pictures are taken of the test's own page unless another one is given, as for the second phone
   * below.
   */
  shoot: (name: string, of?: Page) => Promise<unknown>;
}>({
  send: async ({ page }, use) => {
    const send = findSendScreen(page);
    await send.open();
    await use(send);
  },
  friend: async ({ localnet }, use) => use(await makeWallet(localnet, {})),
  sent: async ({ localnet }, use) => use(await watchMessages(localnet)),
  shoot: ({ page }, use, testInfo) =>
    use(async (name, of = page) => {
      // Only for the picture: steps slide and sheets rise.
      await of.waitForTimeout(500);
      await of.screenshot({ path: testInfo.outputPath(`${name}.png`), scale: 'css' });
    }),
});

test.use({ stored: { wallets: [{ ton: 10 }] } });

/**
 * Keeps the first and last four characters, so any full address becomes 11 characters with the
 * dots.
 */
const short = (address: string) => `${address.slice(0, 4)}...${address.slice(-4)}`;
const sentRows = (page: Page) => page.getByRole('button', { name: /^Sent/ });
const balanceOf = async (localnet: Localnet, { address }: StoredWallet) =>
  (await localnet.chains.mainnet.account(address)).balance;

const post = (localnet: Localnet, path: string, body: object) =>
  fetch(localnet.url + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });

/** Only a deployed wallet tells its public key. */
async function deploy(localnet: Localnet, { address, keyPair: { publicKey, secretKey } }: StoredWallet) {
  // The contract pays for its own deployment, so it needs money first.
  await localnet.chains.mainnet.fund(address, toNano(1));
  // The initial state must hash to `address`, or the message would not deploy it. This works for a
  // V4 wallet in workchain 0 with the default wallet id.
  const contract = WalletContractV4.create({ workchain: 0, publicKey });
  // Valid for 60 seconds by the chain's own clock, which can differ from this machine's.
  const timeout = localnet.chains.mainnet.now() + 60;
  // A new contract starts at seqno 0. With no messages inside, the transfer does nothing but
  // deploy.
  const body = contract.createTransfer({ seqno: 0, secretKey, timeout, messages: [] });
  const message = beginCell().store(storeMessage(external({ to: address, init: contract.init, body })));
  await post(localnet, '/v2/blockchain/message', { boc: message.endCell().toBoc().toString('base64') });
  // The message is processed some time after it was posted, so callers get control back once the
  // key can really be read.
  await expect
    .poll(async () => (await fetch(`${localnet.url}/v2/accounts/${address}/publickey`)).ok)
    .toBe(true);
}

test('a changed amount is in sight when the confirm step comes again', async ({ send, friend }) => {
  await send.address.fill(friend.friendly);
  // Forty lines make the confirm step long enough for the amount to scroll out of sight when the
  // end of the comment is shown.
  await send.comment.fill(`${'A line\n'.repeat(40)}The end`);
  await send.continueWith('1');
  await expect(send.submit).toBeEnabled();
  await send.text(/The end$/).evaluate((comment) => comment.scrollIntoView({ block: 'end' }));
  await expect(send.button(/^Amount 1 TON/)).not.toBeInViewport();

  await send.button('Back').last().click();
  await send.amount.fill('2');
  await send.continue.click();
  // The step has to start from the top again, or a changed amount could be signed unseen.
  await expect(send.button(/^Amount 2 TON/)).toBeInViewport();
});

test('TON is sent with a comment', async ({ page, localnet, send, friend, sent, shoot }) => {
  await expect(send.continue).toBeDisabled();
  await send.address.fill(friend.friendly);
  await send.address.press('Enter');
  // `keyboard.type` goes to whatever has the focus, so the focus is checked before typing, here
  // and at the amount.
  await expect(send.comment).toBeFocused();
  await page.keyboard.type('For the pizza');
  await expect(send.text(/^Will be visible to everyone/)).toBeVisible();
  await shoot('recipient');
  expect(await findBarriers(page)).toEqual([]);

  await send.continue.click();
  await expect(send.amount).toBeFocused();
  await page.keyboard.type('1.5');
  await expect(send.text(`To: ${short(friend.friendly)}`)).toBeVisible();
  await shoot('amount');
  expect(await findBarriers(page)).toEqual([]);

  await send.continue.click();
  await expect(send.button(/^Amount 1\.5 TON ≈ \$/)).toBeVisible();
  await expect(send.text(/^≈\s0\.00\d TON$/)).toBeVisible();
  await shoot('confirm');
  expect(await findBarriers(page)).toEqual([]);
  await send.confirm();

  await expect(sentRows(page)).toHaveText([/−\s1\.5 TON.*For the pizza/]);
  await shoot('history');
  // Balances are in nanotons. Three digits of precision allow a difference below 0.0005 TON, which
  // leaves room for small fees.
  expect(Number(await balanceOf(localnet, friend)) / 1e9).toBeCloseTo(1.5, 3);
  expect(await sent()).toEqual([true]);
});

test('a comment that is one long word can be read whole before signing', async ({ send, friend }) => {
  // 64 characters without a space, so there is no natural place to break the line. A ratio of 1
  // then demands that the whole text is in view.
  const invoice = 'f0'.repeat(32);
  await send.address.fill(friend.friendly);
  await send.comment.fill(invoice);
  await send.continueWith('1');
  await expect(send.button(/^Comment f0/).getByText(invoice)).toBeInViewport({ ratio: 1 });
});

test('everything is sent, after a question', async ({
  page,
  localnet,
  wallet,
  send,
  friend,
  sent,
  shoot,
}) => {
  await send.address.fill(friend.friendly);
  await send.continue.click();
  await send.button('MAX').click();
  await send.continue.click();
  // The wallet holds 10 TON, and the amount is shown as approximate because the fee still comes
  // off it.
  await expect(send.button(/^Amount ≈\s9\.99\d+ TON/)).toBeVisible();

  const question = page.getByRole('alertdialog', { name: 'Do you want to send your whole balance?' });
  await send.submit.click();
  await shoot('question');
  // The first answer is Cancel, to show that the question can be declined and comes again with the
  // next try.
  await question.getByRole('button', { name: 'Cancel' }).click();
  await send.submit.click();
  await question.getByRole('button', { name: 'Continue' }).click();
  await enterPasscode(page);

  await expect(sentRows(page)).toHaveText([/−\s9\.99 TON/]);
  // Not one nanoton may remain. A fixed amount less an estimated fee would hardly come out at
  // exactly zero.
  expect(await balanceOf(localnet, wallet)).toBe(0n);
  expect(await sent()).toEqual([true]);
});

// Whoever agrees to send everything has agreed to the sum on the screen. Money that arrives later
// must stop the transfer and show the new sum: 10 TON, then 160, then 310, each less the fee.
// Income comes once during the question and once during the passcode prompt, as either pause can
// be long.
test('late income is not sent along', async ({ page, localnet, wallet, send, friend, sent }) => {
  const proceed = page.getByRole('alertdialog').getByRole('button', { name: 'Continue' });
  const income = () => localnet.chains.mainnet.fund(wallet.address, toNano(150));
  await send.address.fill(friend.friendly);
  await send.continue.click();
  await send.button('MAX').click();
  await send.continue.click();
  await expect(send.button(/^Amount ≈\s9\.99\d+ TON/)).toBeVisible();

  await send.submit.click();
  await expect(proceed).toBeVisible();
  await income();
  await proceed.click();
  await expect(send.text(/Nothing was sent\.$/)).toBeVisible();
  await expect(send.button(/^Amount ≈\s159\.99\d+ TON/)).toBeVisible();

  await send.submit.click();
  await proceed.click();
  await expect(passcodePrompt(page)).toBeVisible();
  // This time the question has already been answered, so the change has to be noticed after the
  // passcode.
  await income();
  await enterPasscode(page);
  await expect(send.text(/Nothing was sent\.$/)).toBeVisible();
  await expect(send.button(/^Amount ≈\s309\.99\d+ TON/)).toBeVisible();
  // An empty list means that no message went out at all, not even one that was refused.
  expect(await sent()).toEqual([]);

  await send.submit.click();
  await proceed.click();
  await enterPasscode(page);
  await expect(sentRows(page)).toHaveText([/−\s309\.99 TON/]);
  expect(await sent()).toEqual([true]);
});

test('a domain replaces the earlier recipient at once, and is paid', async ({
  page,
  send,
  friend,
  sent,
  shoot,
}) => {
  await send.address.fill(friend.friendly);
  await expect(send.continue).toBeEnabled();
  // The earlier address was valid, so the button has to be disabled again; otherwise the money
  // could go to the old recipient under a new name.
  await send.address.fill('nobody.ton');
  await expect(send.continue).toBeDisabled();
  await expect(send.address).toHaveAttribute('aria-invalid', 'true');

  // Typed in mixed case on purpose: the field has to settle on the lower-case name.
  await send.address.fill('Alice.TON');
  await expect(send.address).toHaveValue('alice.ton');
  await shoot('resolved');
  await send.continueWith('2');
  await expect(send.submit).toBeVisible();
  await shoot('confirm');
  await send.confirm();

  await expect(sentRows(page)).toContainText(['alice.ton']);
  await expect(sentRows(page)).toHaveText([/−\s2 TON/]);
  expect(await sent()).toEqual([true]);
});

test('an encrypted comment is read in a wallet of another phrase', async ({
  page,
  browser,
  localnet,
  send,
  friend,
  shoot,
}) => {
  // Encryption needs the recipient's public key, which the network can tell only once the wallet
  // is deployed.
  await deploy(localnet, friend);
  // Started here and not through the `sent` fixture, which could be recording already when the
  // deployment goes out and would count it as well.
  const sent = await watchMessages(localnet);
  await send.address.fill(friend.friendly);
  await send.comment.fill('The door code is 4711');
  await send.button('Encrypt comment').click();
  await enterPasscode(page);
  await expect(send.comment).toHaveAccessibleName('Encrypted comment');
  await shoot('encrypted');
  await send.continueWith('0.5');
  await expect(page.getByRole('img', { name: 'Encrypted comment' })).toBeVisible();
  await shoot('confirm');
  await send.confirm();
  await expect(sentRows(page)).toHaveText([/−\s0\.5 TON/]);
  expect(await sent()).toEqual([true]);

  // `browser.newPage` creates a context with storage of its own, so the friend's wallet shares
  // nothing with the sender's app. The wallet is stored before the app is opened there.
  const phone = await browser.newPage();
  await storeWallets(phone, localnet, [friend]);
  await phone.goto(localnet.url);
  await phone.getByRole('tab', { name: 'History' }).click();
  await expect(phone.getByText(/\+\s0\.5 TON/)).toBeVisible();
  // The text must stay hidden until the friend decrypts it with a passcode.
  await expect(phone.getByText('4711')).toHaveCount(0);
  await phone.getByRole('button', { name: /^Encrypted comment/ }).click();
  await phone.getByRole('button', { name: 'Decrypt comment' }).click();
  await enterPasscode(phone);
  await expect(phone.getByText('The door code is 4711')).toBeVisible();
  await shoot('read', phone);
  await phone.close();
});

test('a transfer that leaves nothing for the fee goes no further', async ({
  page,
  send,
  friend,
  sent,
  shoot,
}) => {
  await send.address.fill(friend.friendly);
  await send.continue.click();
  // 11 TON is more than the 10 in the wallet, so the amount step itself refuses it.
  await send.amount.fill('11');
  await expect(send.text('Insufficient balance')).toBeVisible();
  await expect(send.continue).toBeDisabled();

  // This is within the balance but leaves just 0.0001 TON for the fee. That comes out at the
  // confirm step, which has to name the lack of funds and not a failed estimate.
  await send.amount.fill('9.9999');
  await send.continue.click();
  await expect(page.getByText('Insufficient funds')).toBeVisible();
  await shoot('insufficient');
  await expect(page.getByText('Failed to estimate fee')).toHaveCount(0);
  await page.keyboard.press('Escape');
  // Going back keeps the amount, so the user can correct it instead of typing it again.
  await expect(send.amount).toHaveValue('9.9999');
  expect(await sent()).toEqual([]);
});

test('a late network refuses the transfer, and a second try pays once', async ({
  page,
  localnet,
  send,
  friend,
  sent,
  shoot,
}) => {
  await send.address.fill(friend.friendly);
  await send.continueWith('3');
  // The network still calls itself online but lags behind with its index. It is broken only now,
  // after the confirm step was reached, so that it is the sending that meets the delay.
  const body = { rest_online: true, indexing_latency: 600 };
  localnet.breakRoute({ path: '/v2/status', body });
  await send.submit.click();
  await enterPasscode(page);
  await expect(send.text('Sending error, try again later')).toBeVisible();
  await shoot('late');
  expect(await sent()).toEqual([]);

  localnet.mendRoutes();
  await send.confirm();
  await expect(sentRows(page)).toHaveText([/−\s3 TON/]);
  // One entry for both tries: the refused one has left no message behind.
  expect(await sent()).toEqual([true]);
});

test('closing the screen before the passcode is asked cancels the transfer', async ({
  page,
  send,
  friend,
  sent,
}) => {
  await send.address.fill(friend.friendly);
  await send.continueWith('3');
  // Waiting until the button is ready lets the step finish its own preparations before requests
  // are held.
  await expect(send.submit).toBeEnabled();
  // The transfer has to wait for the held request, which leaves time to close the screen before
  // the passcode is asked.
  const release = await holdRequests(page, '**/seqno');
  await send.submit.click();
  await send.button('Close').click();
  await expect(send.submit).toHaveCount(0);
  // The answer arrives when its screen is already gone and must not bring the old transfer back.
  release();

  // A late prompt would cover this second transfer.
  await send.open();
  await send.address.fill(friend.friendly);
  await send.continueWith('2');
  await send.confirm();
  // The one row is for 2 TON, so the cancelled 3 TON were never paid.
  await expect(sentRows(page)).toHaveText([/−\s2 TON/]);
  expect(await sent()).toEqual([true]);
});

test('an exchange is paid only with a memo, also when that is learnt late', async ({
  page,
  send,
  sent,
  shoot,
}) => {
  // With these answers held back, the recipient step lets the user go on without a memo. The
  // confirm step then has to refuse on its own.
  const release = await holdRequests(page, '**/publickey');
  await send.address.fill('exchange.ton');
  await send.continueWith('4');
  await send.submit.click();
  await expect(page.getByText(/your funds will be lost/).last()).toBeInViewport();
  await shoot('refused');
  expect(await sent()).toEqual([]);

  await send.button('Back').click();
  await expect(send.amount).toBeFocused();
  await send.button('Back').click();
  // What the confirm step found out must reach the first step, although the held answers have
  // still not arrived.
  await expect(send.comment).toHaveAccessibleName('Required comment');
  await expect(send.continue).toBeDisabled();
  release();
  await shoot('required');
  await send.comment.fill('774411');
  // An exchange has to be able to read the memo, so encrypting it is not offered.
  await expect(send.button('Encrypt comment')).toHaveCount(0);
  await send.continueWith('4');
  await send.confirm();

  await expect(sentRows(page)).toHaveText([/−\s4 TON.*774411/]);
  expect(await sent()).toEqual([true]);
});

test.describe('on an iPhone that writes decimal commas', () => {
  test.use({ device: 'os=ios&decimal=,&grouping=.', stored: { wallets: [{ ton: 2000 }] } });

  test('a pasted link is paid to its last digit, with the keyboard up', async ({
    page,
    localnet,
    send,
    friend,
    sent,
    shoot,
  }) => {
    // The button's top edge must be above 844 − 320 − 56 = 468, where 320 is the keyboard height
    // set below. The check is polled because the layout needs a moment to follow the keyboard.
    const expectAboveKeyboard = () =>
      expect.poll(async () => (await send.continue.boundingBox())?.y).toBeLessThan(844 - 320 - 56);
    await page.evaluate(() => window.device.keyboard(320));
    // 1234567800001 nanotons are 1234.567800001 TON, which this phone writes as 1.234,567800001.
    // The point groups thousands and the comma starts the decimals, so mixing them up would change
    // the sum a thousandfold.
    await send.address.fill(`ton://transfer/${friend.friendly}?amount=1234567800001&text=Rent`);
    await expect(send.address).toHaveValue(friend.friendly);
    await expect(send.comment).toHaveValue('Rent');
    await expectAboveKeyboard();
    await shoot('recipient');

    await send.continue.click();
    await expect(send.amount).toHaveValue('1.234,567800001');
    await expectAboveKeyboard();
    await shoot('amount');
    await send.continue.click();
    await page.evaluate(() => window.device.keyboard(0));
    await expect(send.text('1.234,567800001 TON')).toBeVisible();
    await shoot('confirm');
    await send.confirm();

    // The history cuts the amount to two decimals and doesn't round it: ,5678 becomes ,56 and not
    // ,57.
    await expect(sentRows(page)).toHaveText([/−\s1\.234,56 TON.*Rent/]);
    const { events } = await (
      await fetch(`${localnet.url}/v2/accounts/${friend.friendly}/events?limit=1`)
    ).json();
    // The number is far below 2^53, so it survives JSON without loss and the last nanoton can be
    // compared.
    expect(events[0].actions[0].TonTransfer.amount).toBe(1234567800001);
    expect(await sent()).toEqual([true]);
  });
});

test.describe('on a small phone', () => {
  const keyboard = 253;
  test.use({ viewport: { width: 320, height: 568 }, stored: { wallets: [{ gifts: true }] } });

  test('the token picker leaves the amount in sight above the keyboard', async ({
    page,
    send,
    friend,
    shoot,
  }) => {
    // A part that isn't there counts as 0, which makes the comparison below fail instead of
    // passing by accident.
    const topOf = async (part: Locator) => (await part.boundingBox())?.y ?? 0;
    const bottomOf = (part: Locator) => part.evaluate((element) => element.getBoundingClientRect().bottom);

    await send.address.fill(friend.friendly);
    await send.continue.click();
    await send.amount.fill('1.5');
    await page.evaluate((height) => window.device.keyboard(height), keyboard);
    // The visible part ends at 568 − 253 = 315. Waiting for this also makes sure that the layout
    // has settled before the positions below are compared.
    await expect.poll(() => bottomOf(send.continue)).toBeLessThanOrEqual(568 - keyboard);
    // The amount may begin no higher than where the token button ends, so the two can't overlap.
    expect(await topOf(send.amount)).toBeGreaterThanOrEqual(await bottomOf(send.button(/^TON, /)));
    await shoot('small');
  });
});

test.describe('with tokens', () => {
  test.use({
    stored: {
      wallets: [
        { gifts: true, version: 'v5R1' },
        { version: 'v5R1', type: 'WatchOnly' },
        { version: 'v5R1', name: 'Savings' },
      ],
      items: themeItem('light'),
    },
  });

  for (const feeToken of ['TON', 'USD₮']) {
    test(`a token goes to an own wallet, for a fee in ${feeToken}`, async ({ page, send, sent, shoot }) => {
      // Three wallets of this version are stored, but one suggestion is expected. The click below
      // shows that it is Savings, so neither the sending wallet nor the watch-only one is offered.
      await expect(send.button(/ W5 /)).toHaveCount(1);
      await shoot('suggestions');
      await send.button(/^Savings W5/).click();
      await send.continue.click();
      // Typed while TON is still chosen. Changing the token has to drop the number, since 7 TON
      // and 7 USD₮ are different sums.
      await send.amount.fill('7');
      await send.button('TON, Change token').click();
      await shoot('picker');
      await page.getByRole('menuitem', { name: /^USD₮ 120/ }).click();
      await expect(send.amount).toHaveValue('0');
      await send.amount.fill('12.34');
      await send.continue.click();

      // The fee is in TON unless the user taps to change it.
      if (feeToken !== 'TON') await send.button('Tap to pay in USD₮').click();
      await expect(send.text(new RegExp(`^≈\\s0\\.\\d+ ${feeToken}$`))).toBeVisible();
      await expect(page.getByRole('heading', { name: 'USD₮ transfer' })).toBeVisible();
      await shoot('confirm');
      await send.confirm();

      // The history may hold other rows as well, so the one with this amount is singled out and
      // counted.
      await expect(sentRows(page).filter({ hasText: /−\s12\.34 USD₮/ })).toHaveCount(1);
      await shoot('history');
      expect(await sent()).toEqual([true]);
    });
  }

  test('a commission that became too low is estimated anew', async ({ page, localnet, send, sent }) => {
    await send.button(/^Savings W5/).click();
    await send.continue.click();
    await send.button('TON, Change token').click();
    await page.getByRole('menuitem', { name: /^USD₮ 120/ }).click();
    await expect(send.button('USD₮, Change token')).toBeVisible();
    await send.amount.fill('12.34');
    await send.continue.click();
    const path = '/battery/gasless/estimate-cost/*';
    // USD₮ has six decimals, so 1000 units are 0.001. The false answer is given once, and the next
    // estimate is real again.
    localnet.breakRoute({ path, status: 200, body: { commission: '1000' }, times: 1 });
    await send.button('Tap to pay in USD₮').click();
    await expect(send.text('≈\u20090.001 USD₮')).toBeVisible();

    await send.submit.click();
    await enterPasscode(page);
    await expect(send.text('An error occurred')).toBeVisible();
    // The first pattern finds the fee in any amount, and the check then waits until it is no
    // longer the false one.
    await expect(send.text(/^≈\s0\.\d+ USD₮$/)).not.toHaveText('≈\u20090.001 USD₮');
    await send.confirm();
    // The underpaid message was refused and the second one accepted, so the token was paid once.
    expect(await sent()).toEqual([false, true]);
  });
});

test.describe('with a charged battery and one of everything', () => {
  test.use({
    // Replaces the usual way of storing wallets, because the battery has to be charged on the
    // network before the app starts.
    wallets: async ({ localnet }, use) => {
      const wallet = await makeWallet(localnet, {});
      await localnet.enrich(wallet.address);
      // The battery service recognises the wallet by this token.
      const headers = { 'X-TonConnect-Auth': wallet.proofToken ?? '' };
      const { fund_receiver } = await (await fetch(`${localnet.url}/battery/config`, { headers })).json();
      // Sends 2 TON to the battery's receiver in the wallet's name, without a signature. A string
      // value is read as TON, not as nanotons.
      await localnet.chains.mainnet.impersonate(wallet.address, [
        internal({ to: fund_receiver, value: '2' }),
      ]);
      await use([wallet]);
    },
  });

  for (const [title, payer] of [
    ['USD₮', 'the battery'],
    ['GRAM', 'the wallet'],
  ]) {
    test(`${title} is sent, and ${payer} pays the fee`, async ({ page, send, friend, sent, shoot }) => {
      await send.address.fill(friend.friendly);
      await shoot('recipient');
      await send.continue.click();
      await send.button('TON, Change token').click();
      await expect(page.getByRole('menuitem', { name: /^MERIT/ })).toHaveCount(0);
      // The space after the title keeps tokens whose names merely begin the same way from
      // matching.
      await page.getByRole('menuitem', { name: new RegExp(`^${title} `) }).click();
      await expect(send.button(`${title}, Change token`)).toBeVisible();
      await send.amount.fill('7');
      await send.continue.click();

      await expect(send.button(new RegExp(`^Amount 7 ${title}`))).toBeVisible();
      // The note about the battery has to appear for the one token and stay away for the other.
      await expect(send.text('Will be paid with Battery')).toHaveCount(payer === 'the battery' ? 1 : 0);
      await shoot('confirm');
      await send.confirm();
      await shoot('history');
      expect(await sent()).toEqual([true]);
    });
  }
});

test.describe('with one of everything', () => {
  test.use({ stored: { wallets: [{ isRich: true, isSetUp: true }] } });

  test('the fee of an inscription counts the TON that goes along', async ({
    page,
    localnet,
    wallet,
    send,
    friend,
  }) => {
    await send.address.fill(friend.friendly);
    await send.continue.click();
    await send.button('TON, Change token').click();
    await page.getByRole('menuitem', { name: /^NANO/ }).click();
    await expect(send.button('NANO, Change token')).toBeVisible();
    await send.amount.fill('7');
    await send.continue.click();
    const fee = await send.text(/^≈\s0\.0\d\d TON$/).innerText();
    const before = await balanceOf(localnet, wallet);
    await send.confirm();
    // Everything that left the wallet in TON, which takes in both the network's fee and the TON
    // attached to the inscription.
    const spent = Number(before - (await balanceOf(localnet, wallet))) / 1e9;
    // `exec` gives an array with one match, and `Number` turns that into the number itself, so a
    // text with 0.057 in it yields 0.057. The two sums must agree to within 0.0005 TON.
    expect(spent).toBeCloseTo(Number(/[\d.]+/.exec(fee)), 3);
    // Guards against both sides being small: the attached TON has to be part of the sum.
    expect(spent).toBeGreaterThan(0.05);
  });
});

test.describe('favourites', () => {
  const OLD_ADDRESS = 'EQAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAd99';

  test('a recent recipient is saved, found by name, renamed, deleted and hidden', async ({
    page,
    send,
    friend,
    shoot,
  }) => {
    // The menu is found by the name the entry has at that moment, so after a rename the new name
    // must be passed.
    const choose = async (entry: string, action: string) => {
      await send.button(`Actions for ${entry}`).click();
      await page.getByRole('menuitem', { name: action }).click();
    };
    const name = page.getByRole('textbox', { name: 'Name', exact: true });
    await send.address.fill(friend.friendly);
    await send.continueWith('1');
    await send.confirm();
    // The transfer has to be in the history before the test returns to the send screen and looks
    // for it among the recent recipients.
    await expect(sentRows(page)).toHaveCount(1);
    await page.getByRole('tab', { name: 'Wallet' }).click();
    await send.open();
    // Its day, which is no longer today once the network's clock has been moved.
    await expect(send.button(/(Today|\d+ \w{3})$/)).toHaveCount(1);
    await shoot('recent');

    await page.getByRole('button', { name: /^Actions for/ }).click();
    await shoot('menu');
    await page.getByRole('menuitem', { name: 'Add to favorites' }).click();
    // A name made of a single space is as good as empty and must be refused.
    await name.fill(' ');
    await name.press('Enter');
    await expect(name).toHaveAttribute('aria-invalid', 'true');
    await name.fill('Bob Marsh');
    await shoot('add');
    await name.press('Enter');
    await expect(send.text('Favorites and recent')).toBeVisible();
    await expect(name).toHaveCount(0);

    // Found by the start of the second word and regardless of case: "mar" has to lead to "Bob
    // Marsh". Enter then takes the suggestion.
    await send.address.fill('mar');
    await shoot('hints');
    await send.address.press('Enter');
    await expect(send.address).toHaveValue('Bob Marsh');
    await shoot('favourite');

    await choose('Bob Marsh', 'Edit favorite');
    await name.fill('Bobby');
    await shoot('edit');
    await page.getByRole('button', { name: 'Save' }).click();
    // The recipient was already chosen under the old name, so the field has to follow the rename.
    await expect(send.address).toHaveValue('Bobby');

    await choose('Bobby', 'Delete');
    await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
    // With the favourite gone the field falls back to the plain address: two letters and 46 more
    // characters, 48 in all.
    await expect(send.address).toHaveValue(/^[EU]Q.{46}$/);
    // The recipient is still listed as a recent one, now under the shortened address, until it is
    // hidden as well.
    await choose(short(await send.address.inputValue()), 'Hide');
    await expect(send.text('Recent')).toHaveCount(0);
  });

  test.describe('with a domain', () => {
    // The favourite keeps the address the domain had when it was saved, which is not the one the
    // local network gives for it.
    const favorites = [{ name: 'alice.ton', domain: 'alice.ton', address: OLD_ADDRESS }];
    test.use({ stored: { wallets: [{ ton: 10 }], items: { favorites } } });

    test('the flow returns to the recipient when the domain turns out to have moved', async ({
      page,
      localnet,
      shoot,
    }) => {
      // The requests are held before the screen is opened. The `send` fixture would open it too
      // early, so this test does without it.
      const release = await holdRequests(page, '**/resolve');
      const send = findSendScreen(page);
      await send.open();
      await send.button(/^alice\.ton/).click();
      await shoot('unchecked');
      await send.continueWith('1');
      // While the lookup is pending, the flow goes on with the saved address and even reaches the
      // confirm step.
      await expect(send.button(new RegExp(`^Recipient address ${short(OLD_ADDRESS)}`))).toBeVisible();

      // The late answer names another address, so the user is taken back to look at the recipient
      // again before anything can be signed.
      release();
      await expect(send.address).toBeFocused();
      await expect(send.text(short(localnet.assets.mainnet.people.alice.toString()))).toHaveCount(2);
      await shoot('moved');
    });
  });
});
