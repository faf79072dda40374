/*
 * Checks what becomes of an action whose network answer comes late. The tests share one method:
 * hold the first emulation request, do something else while it waits, release it and see which
 * sheet opens. The user may have closed the action, covered it with another request or stayed with
 * it. What was actually sent is read from the watched messages, so a stray payment would show even
 * if the screen looked right.
 */
import type { Page } from '@playwright/test';
import type { Assets } from '../localnet/chain';
import { expect, test } from './support/app';
import { slideToConfirm, tapUntil } from './support/gestures';
import { holdRequests } from './support/hold-requests';
import { inlineRequest, openLink, waitUntilListening } from './support/links';
import { enterPasscode, passcodePrompt } from './support/passcode';
import { findSendScreen, watchMessages } from './support/send';

// What its user has begun on a slow line opens where they have stayed, and nowhere else.

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

const emulation = '**/v2/wallet/emulate';
/** Asked for last, before a sheet opens. */
const balance = /\/v2\/accounts\/[^/?]+$/;

async function recharge(page: Page) {
  await waitUntilListening(page);
  await openLink(page, 'verdane://battery');
  const pack = page.getByRole('radio', { name: /^95 charges/ });
  await tapUntil(button(page, 'Recharge with TON'), pack);
  await pack.click();
  await button(page, 'Continue').click();
}

/**
 * Of 10 TON this leaves 0.0001, too little for the fee.
 */
async function sendTooMuch(page: Page) {
  const send = findSendScreen(page);
  await send.prepare('alice.ton', '9.9999');
}

test.describe('whoever gives up', () => {
  test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }] } });

  for (const [what, begin] of [
    ['a recharge', recharge],
    ['an amount that leaves nothing for the fee', sendTooMuch],
  ] as const) {
    test(`${what} pays another without a disturbance`, async ({ page, localnet }) => {
      const sent = await watchMessages(localnet);
      const send = findSendScreen(page);
      const release = await holdRequests(page, emulation, 1);
      // Listening starts before the action does, or a quick request could go by unseen.
      const asked = page.waitForRequest(emulation);
      await begin(page);
      await asked;
      // Pressed again until no Close button is left, since closing one screen may uncover another.
      // The one-second limits keep a single failed try from using up the whole wait.
      await expect(async () => {
        await button(page, 'Close').click({ timeout: 1000 });
        await expect(button(page, 'Close')).toHaveCount(0, { timeout: 1000 });
      }).toPass();

      await send.prepare('alice.ton', '2');
      await send.submit.click();
      await expect(passcodePrompt(page)).toBeVisible();
      // Emulation is held back, and the account lookup that follows it is the last request before
      // a sheet opens. Once that is answered, the abandoned action has had its chance to
      // interrupt, and the passcode typed next must still belong to the second payment. The
      // pattern ends at the account's address, so longer paths below it do not match.
      const checked = page.waitForResponse(balance);
      release();
      await checked;
      await enterPasscode(page);
      await expect(send.text('Done')).toBeVisible();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      // One entry: the second payment went out and the abandoned one did not.
      expect(await sent()).toEqual([true]);
    });
  }
});

test.describe('a payment whose page is covered', () => {
  test.use({ stored: { wallets: [{ gifts: true, isSetUp: true }] } });

  // Each function brings its payment up to the confirm button and sends nothing, so the test below
  // can treat the three alike.
  const pages = {
    'a transfer': (page: Page) => findSendScreen(page).prepare('alice.ton', '2'),
    'a stake': async (page: Page, { pools }: Assets) => {
      await openLink(page, `verdane://pool/${pools.liquid}`);
      await tapUntil(button(page, 'Stake'), findSendScreen(page).amount);
      await findSendScreen(page).amount.fill('5');
      await button(page, 'Continue').click();
    },
    'a collectible': async (page: Page) => {
      await page.getByRole('tab', { name: 'Collectibles' }).click();
      await tapUntil(button(page, /Postcards$/), button(page, 'Transfer NFT'));
      await button(page, 'Transfer NFT').click();
      await findSendScreen(page).address.fill('alice.ton');
      await button(page, 'Continue').click();
    },
  };
  for (const [what, prepare] of Object.entries(pages)) {
    test(`${what} asks for no key over another request, and can be confirmed after it`, async ({
      page,
      localnet,
    }) => {
      const sent = await watchMessages(localnet);
      await waitUntilListening(page);
      await prepare(page, localnet.assets.mainnet);
      const submit = button(page, /^Confirm and/);
      await expect(submit).toBeEnabled();
      const release = await holdRequests(page, emulation, 1);
      const asked = page.waitForRequest(emulation);
      await submit.click();
      await asked;

      // The amount is in nanotons, 0.001 TON, and differs from what the covered payment sends.
      const messages = [{ address: `${localnet.assets.mainnet.people.alice}`, amount: '1000000' }];
      const body = { type: 'sign-raw-payload', params: { messages } };
      await openLink(page, inlineRequest({ version: '0', body }));
      await expect(page.getByRole('heading', { name: 'Confirm Action' })).toBeVisible();
      // Let go while the other request is on top, the moment at which a passcode prompt would
      // appear over the wrong thing.
      release();
      // The covered page's label is awaited before the request above is closed. The empty list
      // after that shows that neither of the two was sent.
      await expect(page.getByText(/^Confirm and/)).toBeVisible();
      await button(page, 'Close').click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      expect(await sent()).toEqual([]);

      // The hold was for one request, so this second press gets its answer without waiting.
      await submit.click();
      await enterPasscode(page);
      await expect(findSendScreen(page).text('Done')).toBeVisible();
      expect(await sent()).toEqual([true]);
    });
  }
});

for (const os of ['android', 'ios']) {
  test.describe(`on ${os}, whoever stays`, () => {
    test.use({
      device: `os=${os}`,
      stored: { wallets: [{ ton: 10, isSetUp: true, hasProof: false }] },
    });

    test('gets the recharge, after the passcode and a long wait', async ({ page, localnet }) => {
      const sent = await watchMessages(localnet);
      // The wallet starts without a proof and the first attempt to get one is refused with 503.
      // The recharge therefore has to ask for the passcode again, and this must be in place before
      // the first entry.
      localnet.breakRoute({ path: '/v2/wallet/auth/proof', status: 503, times: 1 });
      await enterPasscode(page);
      const release = await holdRequests(page, emulation, 1);
      await recharge(page);
      // Set up after the recharge has begun but before the passcode, since the emulation follows
      // that entry.
      const asked = page.waitForRequest(emulation);
      await enterPasscode(page);
      await asked;
      await expect(page.getByText('Loading')).toBeVisible();
      release();
      await slideToConfirm(page);
      await enterPasscode(page);
      await expect.poll(sent).toEqual([true]);
    });
  });
}
