/*
 * Opens links in the wallet and checks what comes of each: a send screen, a sign sheet, a toast or
 * nothing. signRaw builds the requests that links carry inline or that a server answers with, and
 * openLink delivers the links, where needed after waitUntilListening. Many payments are checked on
 * the local network, by the payee's balance or by the messages watched from the start of a test.
 * The groups differ in what is stored: wallets, a wallet behind a lock, none, or a wallet whose
 * signature comes from a signer app.
 */
import { randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { createServer } from 'node:https';
import type { AddressInfo } from 'node:net';
import type { Page } from '@playwright/test';
import { Address, Cell, comment, toNano } from '@ton/core';
import { sign } from '@ton/crypto';
import { generate } from 'selfsigned';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { slideToConfirm } from './support/gestures';
import { holdRequests } from './support/hold-requests';
import { inlineRequest, openLink, waitUntilListening } from './support/links';
import { enterPasscode, passcodePrompt } from './support/passcode';
import { findSendScreen, watchMessages } from './support/send';

/**
 * Random, so that no account of the local network has this address beforehand and a balance there
 * comes from a test.
 */
const friend = new Address(0, randomBytes(32));
/**
 * The form without bounce, fit for an account that holds no contract yet: money sent to it stays
 * instead of coming back.
 */
const to = friend.toString({ bounceable: false });
const body = comment('Order 7').toBoc().toString('base64');

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const signSheet = (page: Page) => page.getByRole('heading', { name: 'Confirm Action' });
const sentRows = (page: Page) => button(page, /^Sent/);
const balanceOf = async ({ chains }: Localnet, address: Address) =>
  (await chains.mainnet.account(address)).balance;
const shoot = (page: Page, name: string) =>
  page.screenshot({ path: test.info().outputPath(`${name}.png`), scale: 'css' });

/**
 * params and fields are spread over the defaults, so a caller can replace a part as well as add
 * one: an empty messages list takes the place of the message of 0.25 TON, and a type in fields
 * takes the place of sign-raw-payload.
 */
const signRaw = (address: string, params?: object, fields?: object) => ({
  version: '0',
  body: {
    type: 'sign-raw-payload',
    params: { messages: [{ address, amount: String(toNano('0.25')) }], ...params },
    ...fields,
  },
});

test.describe('with a wallet', () => {
  // The first wallet is the one in use; tests take the second, Savings, for requests that name
  // another.
  test.use({ stored: { wallets: [{ gifts: true }, { name: 'Savings', ton: 3 }] } });
  test.beforeEach(({ page }) => waitUntilListening(page));

  test('a transfer link opens the send screen once, and pays what it asks', async ({ page, localnet }) => {
    const send = findSendScreen(page);
    const sent = await watchMessages(localnet);
    const payee = new Address(0, randomBytes(32));
    // Nanotons: 1234567891 is 1.234567891 TON. The text decodes to Rent & heat.
    const link = `ton://transfer/${payee.toString({ bounceable: false })}?amount=1234567891&text=Rent%20%26%20heat`;
    await openLink(page, link);
    await openLink(page, link);
    await expect(button(page, /^Amount 1\.234567891 TON/)).toHaveCount(1);
    await shoot(page, 'confirm');
    await send.confirm();

    await expect(sentRows(page)).toHaveText([/−\s1\.23.* TON.*Rent & heat/]);
    await expect(send.submit).toHaveCount(0);
    // Exact to the nanoton, as the fee comes from the sender's balance and not out of the amount.
    expect(await balanceOf(localnet, payee)).toBe(1234567891n);
    expect(await sent()).toEqual([true]);
  });

  test('a token link to a name pays in the token', async ({ page, localnet }) => {
    const link = `https://app.verdane.example/transfer/alice.ton?jetton=${localnet.assets.mainnet.jettons.usdt}`;
    // USDT counts in millionths: 500000000 is 500, more than the wallet holds, and 5500000 is 5.5.
    await openLink(page, `${link}&amount=500000000`);
    await expect(page.getByText('Insufficient funds')).toBeVisible();

    await openLink(page, `${link}&amount=5500000`);
    await expect(button(page, /^Amount 5\.5 USD/)).toBeVisible();
    await expect(page.getByText('Insufficient funds')).toHaveCount(0);
    await findSendScreen(page).confirm();
    await expect(sentRows(page)).toHaveText([/−\s5\.5 USD/]);
  });

  test('a link with a body opens the sign sheet, and the next takes its place', async ({
    page,
    localnet,
  }) => {
    await openLink(page, `ton://transfer/${to}?amount=700000000&bin=${body}`);
    await expect(page.getByRole('dialog')).toContainText(/0\.7 TON.*Order 7/);

    await openLink(page, inlineRequest(signRaw(to)));
    // An array asks for exactly one dialog, so the sheet for 0.7 TON has to be gone.
    await expect(page.getByRole('dialog')).toHaveText([/0\.25 TON/]);
    await slideToConfirm(page);
    await enterPasscode(page);
    await expect.poll(() => balanceOf(localnet, friend)).toBe(toNano('0.25'));
  });

  test('a fetched request is fetched once, for the wallet that it names', async ({ page, wallets }) => {
    let fetches = 0;
    await page.route('https://shop.test/order?id=7', (route) => {
      fetches += 1;
      // The source names Savings while another wallet is in use; the sheet has to show Savings.
      return route.fulfill({ json: signRaw(to, { source: wallets[1].friendly }) });
    });
    const link = 'verdane://v1/txrequest-url/shop.test/order?id=7';
    await Promise.all([openLink(page, link), openLink(page, link)]);
    await expect(page.getByRole('dialog')).toContainText('Savings');
    expect(fetches).toBe(1);

    // This source is the payee's address, which is none of the stored wallets, so there is nothing
    // to sign with.
    await openLink(page, inlineRequest(signRaw(to, { source: to })));
    await expect(signSheet(page)).toHaveCount(0);
    await expect(page.getByRole('dialog')).toContainText(/another wallet/i);
  });

  // Each row gives a name, a link, the request to hold back, and a later request whose response
  // shows that the app has taken in the late answer.
  for (const [kind, link, held, last] of [
    ['a transfer', 'ton://transfer/alice.ton?amount=4000000000', '**/v2/dns/alice.ton/resolve', '**/seqno'],
    ["a server's request", 'ton://v1/txrequest-url/shop.test/late', 'https://shop.test/late', '**/emulate'],
  ]) {
    test(`${kind} that comes late doesn't touch what its user has typed meanwhile`, async ({
      page,
      localnet,
    }) => {
      const send = findSendScreen(page);
      const payee = new Address(0, randomBytes(32));
      await page.route('https://shop.test/late', (route) => route.fulfill({ json: signRaw(to) }));
      const release = await holdRequests(page, held);
      await openLink(page, link);
      await expect(page.getByText('Loading')).toBeVisible();
      await send.prepare(payee.toString({ bounceable: false }), '1');
      await expect(page.getByText('Loading')).toHaveCount(0);
      await expect(send.submit).toBeEnabled();

      // Waiting begins before the release, as a response that comes in between would be missed.
      const prepared = page.waitForResponse(last);
      release();
      await prepared;
      await send.confirm();
      // The typed 1 TON arrives at the typed payee, not the amount or address of the late answer.
      expect(await balanceOf(localnet, payee)).toBe(toNano(1));
    });
  }

  test('a notification for another wallet leads on to its link, wherever its user is', async ({
    page,
    wallets,
  }) => {
    await page.getByRole('tab', { name: 'Collectibles' }).click();
    await openLink(page, 'ton://transfer/alice.ton?amount=1000000000');
    await expect(button(page, /^Amount 1 TON/)).toBeVisible();
    const data = {
      account: String(wallets[1]?.friendly),
      deeplink: 'ton://transfer/alice.ton?amount=2000000000',
    };
    // Opened while a send screen for 1 TON is up on another wallet, so the app has to leave that
    // screen and show the 2 TON of the new link.
    await page.evaluate((push) => window.device.openPush(push), data);
    await expect(button(page, /^Amount 2 TON/)).toBeVisible();
  });

  test('a request that arrives twice, or during a passcode prompt, leaves one sheet', async ({
    page,
    localnet,
  }) => {
    const sent = await watchMessages(localnet);
    const sheets = page.locator('[role=dialog]');
    const link = inlineRequest(signRaw(to));
    await page.evaluate((links) => links.map((url) => window.device.openUrl(url)), [link, link, link]);
    await expect(signSheet(page)).toBeVisible();
    await slideToConfirm(page);
    await expect(passcodePrompt(page)).toBeVisible();

    const payee = new Address(0, randomBytes(32));
    await openLink(
      page,
      `ton://transfer/${payee.toString({ bounceable: false })}?amount=700000000&bin=${body}`,
    );
    await expect(sheets).toHaveText([/0\.7 TON/]);
    await slideToConfirm(page);
    await enterPasscode(page);
    // One row, for 0.7 TON: the first request had got as far as the passcode but was never paid.
    await expect(sentRows(page)).toHaveText([/−\s0\.7 TON/]);
    await expect(sheets).toHaveCount(0);
    expect(await sent()).toEqual([true]);
  });

  test.describe('over TLS', () => {
    // The shop makes its own certificate, which a browser would otherwise turn down.
    test.use({ ignoreHTTPSErrors: true });

    test('a shop hands out its request, hears of the payment and gets the user back', async ({
      page,
      localnet,
    }) => {
      const payee = new Address(0, randomBytes(32));
      const asked: (string | undefined)[] = [];
      const { private: key, cert } = await generate(undefined, { keyType: 'ec', algorithm: 'sha256' });
      const shop = createServer({ key, cert }, ({ url, headers: { host } }, response) => {
        asked.push(url);
        const response_options = {
          callback_url: `https://${host}/paid`,
          return_url: `https://${host}/thanks`,
        };
        // The app's page has another origin, so its fetch needs these CORS headers. Closing each
        // connection leaves none open to hold up the closing of the server.
        response.writeHead(200, {
          'access-control-allow-origin': '*',
          'access-control-allow-headers': '*',
          connection: 'close',
        });
        response.end(
          JSON.stringify(signRaw(payee.toString({ bounceable: false }), {}, { response_options })),
        );
      });
      // Port 0 lets the system choose a free one, known only after listening. unref lets the
      // process end even if the test fails before it closes the server.
      await once(shop.listen(0).unref(), 'listening');
      const host = `localhost:${(shop.address() as AddressInfo).port}`;

      await openLink(page, `ton://v1/txrequest-url/${host}/order?id=7`);
      await expect(signSheet(page)).toBeVisible();
      await slideToConfirm(page);
      await enterPasscode(page);
      await expect.poll(() => page.evaluate(() => window.device.opened)).toEqual([`https://${host}/thanks`]);
      // A path can be asked for twice, as a CORS check goes ahead of some requests. The set keeps
      // the first of each and the order: the request, then the callback.
      expect([...new Set(asked)]).toEqual(['/order?id=7', '/paid']);
      expect(await balanceOf(localnet, payee)).toBe(toNano('0.25'));
      shop.close();
    });
  });

  test("a story's id is one segment of its request", async ({ page }) => {
    const request = page.waitForRequest(/\/stories\//);
    await openLink(page, 'verdane://stories/..%2Fkeys%3Fa');
    // Decoded, the id would be ../keys?a and would lead to another path with a query. The slash
    // and the question mark have to stay as %2F and %3F.
    expect(new URL((await request).url()).pathname).toMatch(/\/stories\/\.\.%2Fkeys%3Fa$/);
  });

  test('odd but readable links show what would be paid', async ({ page, localnet }) => {
    const sent = await watchMessages(localnet);
    const raw = encodeURIComponent(friend.toRawString());
    // The first of two amounts counts, so this is 1 TON and not 9. In the text the plus becomes a
    // space, and percent signs that begin no valid code stay as they are.
    await openLink(page, `ton://transfer/${raw}/?amount=1000000000&amount=9000000000&text=%zz+100%`);
    await expect(button(page, /^Amount 1 TON/)).toBeVisible();
    await expect(button(page, /^Comment %zz 100%/)).toBeVisible();

    await openLink(page, `ton://transfer/${to}?amount=1&text=${'long'.repeat(50_000)}`);
    await expect(page.getByText(/Failed to estimate|call stack/i)).toBeVisible();
    // 1 nanoton would not read as 1 TON: this is the screen of the link before, which stays as it
    // was.
    await expect(button(page, /^Amount 1 TON/)).toBeVisible();
    expect(await sent()).toEqual([]);
  });

  test('hostile links end in a toast or in silence', async ({ page, localnet, wallets }) => {
    test.slow();
    const sent = await watchMessages(localnet);
    const { usdt } = localnet.assets.mainnet.jettons;
    const long = '9'.repeat(100_000);
    const pk = 'ab'.repeat(32);
    await page.route('https://shop.test/gone', (route) =>
      route.fulfill({ status: 410, json: { error: 'Sold out' } }),
    );
    await page.route('https://shop.test/page', (route) => route.fulfill({ body: '<html>' }));
    await page.route('https://shop.test/loud', (route) =>
      route.fulfill({ status: 400, json: { error: long } }),
    );
    // Eleven times 100,000 digits make an answer of over a million characters, which ends in the
    // same toast as one that is not JSON.
    await page.route('https://shop.test/huge', (route) =>
      route.fulfill({ json: signRaw(to, {}, { padding: long.repeat(11) }) }),
    );
    await page.route('https://shop.test/down', (route) => route.abort());
    await page.route('**/v2/dns/down.ton/resolve', (route) => route.abort());

    // Links that show nothing: other schemes and hosts, unknown or incomplete paths, signatures
    // that no open sheet waits for, and a request of another type.
    const silent = [
      ...['', 'tg://transfer', 'javascript:alert(1)', `http://app.verdane.example/transfer/${to}`],
      ...[`https://app.verdane.example.evil.test/transfer/${to}`, 'tc://', 'ton://', `ton://${long}`],
      ...[`ton://transfer/${to}/more`, 'ton://action', 'ton://stories/', 'ton://constructor'],
      ...['', '?sign=', '?sign=%zz', `?sign=${long}`, '?sign=1&sign=2'].map(
        (query) => `verdane://publish${query}`,
      ),
      inlineRequest(signRaw(to, {}, { type: 'nft-transfer' })),
    ];
    const refused = {
      'Incorrect recipient address': [
        ...['nobody', '%zz', long, 'nobody.ton', '..%2Fx.ton', friend.toString({ testOnly: true })].flatMap(
          (name) => [`transfer/${name}?amount=1`, `inscription-transfer/${name}?ticker=nano&type=ton20`],
        ),
        ...['jetton', 'jetton=x', `jetton=&jetton=${usdt}`].map(
          (field) => `transfer/${to}?amount=5&${field}`,
        ),
        inlineRequest(signRaw(friend.toString({ testOnly: true }))),
      ],
      'Incorrect amount request': [
        ...['-1', '1.5', '1e9', '0x10', '%zz', long, 'x&amount=1'].map(
          (amount) => `transfer/${to}?amount=${amount}`,
        ),
        `inscription-transfer/${to}?ticker=nano&type=ton20&amount=1.5`,
      ],
      'Expired link': ['transfer/down.ton?exp=1', `transfer/${to}?exp=0&exp=99999999999`],
      'Incorrect NFT address': [
        'transfer?nft=x',
        `transfer/${to}?nft=${long}`,
        `transfer/${to}?amount=5&nft`,
      ],
      'Unknown token': [
        `transfer/${to}?amount=5&jetton=${to}`,
        `inscription-transfer/${to}?ticker=${long}&type=%zz`,
      ],
      'Wrong parameters': [
        `transfer/${to}?amount=5&jetton=${usdt}&bin=${body}`,
        `transfer/${to}?amount=5&nft=${to}&init=${body}`,
        `inscription-transfer/${to}?ticker=nano`,
      ],
      'Operation error, please make sure the params is correct': [
        `transfer/${to}?amount=5&bin=%zz`,
        `transfer/${to}?amount=5&init=${long}`,
        inlineRequest({ version: '0' }),
        inlineRequest(signRaw('nobody', { source: wallets[1].friendly })),
        inlineRequest(signRaw(to, { messages: [] })),
        inlineRequest(signRaw(to, { messages: [{ address: to, amount: '-1' }] })),
      ],
      'Network error': [
        'transfer/down.ton',
        'inscription-transfer/down.ton',
        'v1/txrequest-url/shop.test/down',
        'v1/txrequest-url/shop.test/loud',
      ],
      'Sold out': ['v1/txrequest-url/shop.test/gone'],
      'Error JSON txrequest-url parsing': [
        'v1/txrequest-url/shop.test/page',
        'v1/txrequest-url/shop.test/huge',
      ],
      'Error JSON txrequest-inline parsing': ['v1/txrequest-inline', `v1/txrequest-inline/${long}`],
      'URI malformed': ['v1/txrequest-inline/%zz'],
      'Wrong txrequest protocol': [inlineRequest({ ...signRaw(to), version: '1' }), inlineRequest([])],
      'Request timed out, please try again': [
        inlineRequest(signRaw(to, { valid_until: 1 })),
        inlineRequest(signRaw(to, {}, { expires_sec: 1 })),
      ],
      'Error load event': ['action/..', `action/${long}?source=Ton&source=Tron`],
      'An error occurred': [
        ...['.', '..', '%2e%2E', '%zz', 'none', long].map((id) => `stories/${id}`),
        ...['', '?pk=zz', `?pk=${long}`, `?pk=&pk=${pk}`].map((query) => `signer/link${query}`),
      ],
    };

    for (const [toast, links] of Object.entries(refused)) {
      for (const link of links) {
        // Another toast in between, so that each link has to show its own.
        await openLink(page, `ton://signer/link?network=testnet&pk=${pk}`);
        await expect(page.getByText('Unsupported network')).toBeVisible();
        await openLink(page, link.startsWith('ton://') ? link : `ton://${link}`);
        // The link is the message of a failure, cut to 120 characters because some run to 100,000.
        await expect(page.getByText(toast), link.slice(0, 120)).toBeVisible();
      }
    }

    for (const link of silent) await openLink(page, link);
    await waitUntilListening(page);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    // A trial does the checks of a click without clicking, so it fails if something covers the
    // button.
    await button(page, 'Send').click({ trial: true });
    // One of the links named Savings as its source, and it must not have switched the wallet.
    await expect(button(page, /Switch wallet$/)).not.toContainText('Savings');
    expect(await sent()).toEqual([]);
  });

  test('an NFT link with an amount sends the NFT, an inscription link the inscription', async ({
    page,
    localnet,
    wallet,
  }) => {
    const { nft_items } = await (await fetch(`${localnet.url}/v2/accounts/${wallet.address}/nfts`)).json();
    // 5000000000 nanotons would be 5 TON, but with nft in the link the sheet has to show the item
    // and not that amount.
    await openLink(page, `ton://transfer/${to}?amount=5000000000&nft=${nft_items[0].address}`);
    await expect(page.getByRole('dialog')).toContainText(nft_items[0].metadata.name);
    await expect(page.getByRole('dialog')).not.toContainText(/\b5 TON/);

    await localnet.enrich(wallet.address);
    const link = `ton://inscription-transfer/${to}?ticker=nano&type=ton20`;
    // A BigInt prints all 31 digits, where a number would be written as 1e+30.
    await openLink(page, `${link}&amount=${10n ** 30n}`);
    await expect(page.getByText('Insufficient funds')).toBeVisible();
    await openLink(page, `${link}&amount=1500000000`);
    await expect(button(page, /^Amount 1\.5 nano/i)).toBeVisible();
    await expect(page.getByText('Loading')).toHaveCount(0);
    await findSendScreen(page).confirm();
    await expect(sentRows(page).first()).toContainText(/1\.5 nano|"amt":"1500000000"/i);
  });
});

test.describe('behind the lock', () => {
  // The link goes in as part of a parameter string, so its own ? and = have to be encoded.
  test.use({
    stored: { wallets: [{ ton: 5 }], lockScreen: true },
    device: `link=${encodeURIComponent(`ton://transfer/${to}?amount=2000000000`)}`,
  });

  test('the launch link waits for the unlock', async ({ page }) => {
    await expect(passcodePrompt(page)).toBeVisible();
    await enterPasscode(page);
    await expect(button(page, /^Amount 2 TON/)).toBeVisible();
  });

  test('a later link waits in its place', async ({ page }) => {
    await expect(passcodePrompt(page)).toBeVisible();
    // The launch link for 2 TON is still waiting behind the lock; this one takes its place.
    await openLink(page, `ton://transfer/${to}?amount=3000000000`);
    await expect(findSendScreen(page).submit).toHaveCount(0);
    await enterPasscode(page);
    await expect(button(page, /^Amount 3 TON/)).toBeVisible();
    await expect(button(page, /^Amount 2 TON/)).toHaveCount(0);
  });
});

test.describe('without a wallet', () => {
  test('a transfer link asks for one, and a pairing link adds one only when the user agrees', async ({
    page,
  }) => {
    await waitUntilListening(page);
    await openLink(page, `ton://transfer/${to}`);
    await openLink(page, `ton://transfer/${to}`);
    await expect(page.locator('[role=dialog]')).toHaveText([/Add Wallet/i]);

    // 32 random bytes in hex make a key of 64 digits that no wallet here has. The sheet of the
    // transfer link gives way to the choice.
    await openLink(page, `verdane://signer/link?pk=${randomBytes(32).toString('hex')}&name=Cold`);
    await expect(page.getByRole('checkbox')).toHaveCount(1);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await shoot(page, 'choose');
    await button(page, 'Continue').click();
    await button(page, 'Later').click();
    await expect(button(page, /Cold.*Switch wallet$/)).toBeVisible();
  });
});

test.describe('with a wallet of the signer app', () => {
  test.use({ stored: { wallets: [{ type: 'SignerDeeplink', ton: 5 }] } });

  test('its answer completes the sheet that waits for it', async ({ page, localnet, wallet }) => {
    const payee = new Address(0, randomBytes(32));
    await waitUntilListening(page);
    await openLink(page, inlineRequest(signRaw(payee.toString({ bounceable: false }))));
    await button(page, 'Confirm').click();

    // The app hands the transfer to the signer app by opening a link; the wait lasts until the
    // first entry of opened is there.
    const request = await (await page.waitForFunction(() => window.device.opened[0])).jsonValue();
    const unsigned = Cell.fromHex(new URL(request).searchParams.get('body') ?? '');
    // Plays the signer app: it signs the hash of the cell with the wallet's key and sends the 64
    // bytes back as 128 hex digits.
    await openLink(
      page,
      `verdane://publish?sign=${sign(unsigned.hash(), wallet.keyPair.secretKey).toString('hex')}`,
    );
    await expect(page.getByRole('dialog').getByText('Done')).toBeVisible();
    await expect.poll(() => balanceOf(localnet, payee)).toBe(toNano('0.25'));
  });
});
