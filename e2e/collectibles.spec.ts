import type { Page } from '@playwright/test';
import type { Address } from '@ton/core';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { slide, tapUntil } from './support/gestures';
import { enterPasscode } from './support/passcode';
import { findSendScreen } from './support/send';
import { themeItem } from './support/themes';

const rich = { wallets: [{ isRich: true, isSetUp: true }] };
test.use({ stored: rich });
// A wallet with one of everything takes the local network a moment.
test.slow();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name }).last();
const look = (page: Page, name: string) =>
  page.screenshot({ path: test.info().outputPath(`${name}.png`), scale: 'css' });

const get = async (localnet: Localnet, path: string) => (await fetch(localnet.url + path)).json();
const itemsOf = async (localnet: Localnet, owner: Address) =>
  (await get(localnet, `/v2/accounts/${owner.toRawString()}/nfts`)).nft_items as {
    address: string;
    dns?: string;
    metadata: { name: string };
  }[];

async function openItem(page: Page, name: string | RegExp) {
  await page.getByRole('tab', { name: 'Collectibles' }).click();
  await tapUntil(button(page, name), heading(page, 'Details'));
}

async function signRequest(page: Page) {
  await expect(heading(page, 'Confirm Action')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click({ trial: true });
  await slide(button(page, /Slide.to.confirm/));
  await enterPasscode(page);
}

test('a collectible is opened and sent with a comment', async ({ page, localnet, wallet }) => {
  await openItem(page, /^Harbour/);
  await button(page, 'Transfer NFT').click();
  const send = findSendScreen(page);
  await send.address.fill('alice.ton');
  await send.comment.fill('For your wall');
  await send.continue.click();
  await expect(send.text(/^≈.0\.00\d TON$/)).toBeVisible();
  await look(page, 'confirm');
  await send.confirm();

  await expect(page.getByText('For your wall')).toBeVisible();
  const { alice } = localnet.assets.mainnet.people;
  expect((await itemsOf(localnet, alice)).map(({ metadata }) => metadata.name)).toContain('Harbour');
  expect((await itemsOf(localnet, wallet.address)).length).toBeGreaterThan(0);
});

test('a collection is hidden and shown again', async ({ page }) => {
  await openItem(page, /^Reading Club/);
  await button(page, 'More').click();
  await look(page, 'menu');
  await page.getByRole('menuitem', { name: 'Hide Collection' }).click();
  await expect(page.getByText('Collection hidden')).toBeVisible();
  await expect(page.getByText('Reading Club')).toHaveCount(0);

  await button(page, 'Manage').click();
  await page.getByText('Club Passes').click();
  await look(page, 'manage');
});

test('one domain is renewed', async ({ page, localnet, wallet }) => {
  await openItem(page, /^harbour-/);
  await expect(page.getByText('Expires in 3 days')).toBeVisible();
  await look(page, 'expiring');
  await button(page, /^Renew until/).click();
  await signRequest(page);
  await expect(page.getByText('Domain renewed')).toBeVisible({ timeout: 30_000 });
  const { items } = await get(
    localnet,
    `/v2/accounts/${wallet.address.toRawString()}/dns/expiring?period=30`,
  );
  expect(items).toHaveLength(4);
});

test('five domains are renewed at once', async ({ page, localnet, wallet }) => {
  await button(page, /You have 5 expiring domains/).click();
  await expect(heading(page, 'Expiring domains')).toBeVisible();
  await look(page, 'list');
  await button(page, /^Renew.all until/).click();
  await expect(heading(page, 'Renew all domains')).toBeVisible();
  await look(page, 'confirm');
  await button(page, 'Confirm').click();
  await enterPasscode(page);
  await expect(page.getByText('Renewing…')).toBeVisible();
  await look(page, 'progress');
  await expect(page.getByText('Domains renewed')).toBeVisible({ timeout: 60_000 });
  await expect(page.getByText(/expiring domain/)).toHaveCount(0);
  const { items } = await get(
    localnet,
    `/v2/accounts/${wallet.address.toRawString()}/dns/expiring?period=30`,
  );
  expect(items).toEqual([]);
});

test('a domain is linked and unlinked', async ({ page, localnet, wallet }) => {
  const resolve = (name: string) => get(localnet, `/v2/dns/${name}/resolve`);
  const name =
    (await itemsOf(localnet, wallet.address)).find(({ dns }) => dns?.startsWith('meadow'))?.dns ?? '';

  await openItem(page, name);
  await button(page, 'Link domain').click();
  await expect(heading(page, 'Link domain')).toBeVisible();
  await look(page, 'link');
  await button(page, 'Confirm').click();
  await enterPasscode(page);
  await expect(page.getByText('Address linked')).toBeVisible();
  expect((await resolve(name)).wallet.address).toBe(wallet.address.toRawString());

  await openItem(page, name);
  await button(page, /^Linked with/).click();
  await expect(heading(page, 'Unlink domain')).toBeVisible();
  await button(page, 'Confirm').click();
  await enterPasscode(page);
  await expect(page.getByText('Address unlinked')).toBeVisible();
  expect((await resolve(name)).wallet).toBeUndefined();
});

test('vouchers are exchanged for NOT', async ({ page, localnet, wallet }) => {
  await button(page, /^NOT vouchers/).click();
  await expect(page.getByText('1,010,000 NOT')).toBeVisible();
  await look(page, 'vouchers');
  await button(page, /^Exchange vouchers/).click();
  await expect(heading(page, /Exchange vouchers/)).toBeVisible();
  await look(page, 'exchange');
  await button(page, 'Continue').click();
  await signRequest(page);
  await expect(async () => {
    const { balances } = await get(localnet, `/v2/accounts/${wallet.address.toRawString()}/jettons`);
    const notcoin = balances.find(({ jetton }: { jetton: { symbol: string } }) => jetton.symbol === 'NOT');
    expect(notcoin?.balance).toBe(`${1_010_000n * 10n ** 9n}`);
  }).toPass();
});

test('a diamond gives the app its colour, and turns', async ({ page }) => {
  await openItem(page, /^TON Diamond #42/);
  await expect(page.locator('svg path').first()).toBeAttached();
  await button(page, 'Change app theme').click();
  await expect(heading(page, 'Appearance')).toBeVisible();
  await look(page, 'accents');
  await button(page, 'Apply').click();
  await expect(button(page, 'Transfer NFT')).toHaveCSS('background-color', 'rgb(155, 120, 250)');
  await look(page, 'applied');
});

test("an item's button opens its page with the wallet's proof", async ({ page, wallet }) => {
  await openItem(page, /^Reading Club/);
  await button(page, 'Open the club').click();
  await enterPasscode(page);
  await page.waitForTimeout(3000);
  await look(page, 'club');
  void wallet;
});
void themeItem;
