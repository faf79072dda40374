/*
 * Takes stakes through their whole life in several kinds of pool: paying in, waiting for the
 * cycle, asking for the money back and collecting it. The steps go through the app's screens,
 * while the results are read from the local indexer and the chain, so a wrong display can't
 * confirm itself. Time passes only when a test ends a cycle, which also reloads the page. Since
 * confirming ends in the history, a test returns to the wallet tab or reloads before its next
 * step.
 */
import type { Page } from '@playwright/test';
import { endCycle, type Pools } from '../localnet/chain/assets/staking';
import type { Localnet } from '../localnet/server';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode } from './support/passcode';
import type { StoredWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const amount = (page: Page) => page.getByRole('textbox', { name: /^Amount/ });

/** From the confirm step; ends in the history. */
async function confirm(page: Page, title: string) {
  await button(page, title).click();
  await enterPasscode(page);
  await expect(page.getByText('Done', { exact: true })).toBeVisible();
  // The message goes away by itself. Waiting for that keeps a later confirm from taking the old
  // "Done" for its own.
  await expect(page.getByText('Done', { exact: true })).toHaveCount(0);
}

/** What the pool holds for the wallet, in TON to two digits: staked, coming, leaving, ready. */
async function position(localnet: Localnet, wallet: StoredWallet, name: keyof Pools) {
  const pool = localnet.assets.mainnet.pools[name].toRawString();
  const reply = await fetch(`${localnet.url}/v2/staking/nominator/${wallet.address.toRawString()}/pools`);
  const { pools } = await reply.json();
  const found = pools.find((one: { pool: string }) => one.pool === pool);
  // Null means that the wallet has nothing in this pool at all, which differs from four zeros.
  if (!found) return null;
  const { amount, pending_deposit, pending_withdraw, ready_withdraw } = found;
  // Nanotons are rounded to hundredths: 120,500,000,000 / 1e7 is 12,050, and a hundredth of that
  // is 120.5. Dust and small fees vanish, so tests can compare exactly.
  return [amount, pending_deposit, pending_withdraw, ready_withdraw].map(
    (nano) => Math.round(nano / 1e7) / 100,
  );
}

/**
 * Turned into a plain number of TON, since fees make the last digits unpredictable. Compare it
 * with toBeCloseTo: one digit allows 0.05 of difference, none allows 0.5.
 */
const balance = async ({ chains }: Localnet, { address }: StoredWallet) =>
  Number((await chains.mainnet.account(address)).balance) / 1e9;

/** A cycle ends while the app is closed. */
async function nextCycle(page: Page, { chains, assets }: Localnet, name: keyof Pools) {
  // The cycle has to end before the reload, so that the app starts with the new state.
  await endCycle(chains.mainnet, assets.mainnet.pools[name]);
  await page.reload();
}

/** The stake has been through a cycle when a push message names the pool as one to leave. */
async function stakeAndHearOfBetter(
  page: Page,
  localnet: Localnet,
  { wallet, name, entered }: { wallet: StoredWallet; name: keyof Pools; entered: string },
) {
  const pool = localnet.assets.mainnet.pools[name];
  // The app must be listening before the link is sent, or nobody would take it up.
  await waitUntilListening(page);
  await openLink(page, `verdane://pool/${pool}`);
  await tapUntil(button(page, 'Stake'), amount(page));
  await amount(page).fill(entered);
  await button(page, 'Continue').click();
  await confirm(page, 'Confirm and stake');
  await nextCycle(page, localnet, name);
  // The push comes only once the stake is shown, so the app already knows the position that the
  // message speaks of.
  await expect(button(page, /^Staked/)).toBeVisible();
  // The two addresses have different forms: raw for the account, friendly for the pool.
  await page.evaluate((data) => window.device.push(data), {
    type: 'better_stake_option_found',
    account: wallet.address.toRawString(),
    stakingAddressToMigrateFrom: pool.toString(),
  });
}

for (const theme of ['blue', 'light']) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({ stored: { wallets: [{ ton: 200, isSetUp: true }], items: themeItem(theme) } });

    test('stake into a queue pool, unstake and collect', async ({ page, localnet, wallet }, testInfo) => {
      test.slow();
      const look = (name: string) => capture(page, testInfo, name);

      await button(page, 'Stake').click();
      await expect(heading(page, 'Stake TON')).toBeVisible();
      await look('introduction');
      await tapUntil(button(page, /^Queue pools/), button(page, /^Verdane Queue #2/));
      await look('pools');
      await tapUntil(button(page, /^Verdane Queue #2/), heading(page, 'Links'));
      await tapUntil(button(page, 'Stake'), amount(page));
      // Below the least stake of this pool, so there is a warning and no way on.
      await amount(page).fill('49');
      await expect(page.getByRole('alert')).toBeVisible();
      await expect(button(page, 'Continue')).toBeDisabled();
      await look('too-little');
      await amount(page).fill('120.5');
      await button(page, 'Continue').click();
      await look('stake');
      await confirm(page, 'Confirm and stake');
      // The stake is still "coming" and turns into "staked" only when the cycle ends.
      expect(await position(localnet, wallet, 'secondQueue')).toEqual([0, 120.5, 0, 0]);
      // 200 − 120.5 = 79.5, and the fees have to stay under 0.05 TON.
      expect(await balance(localnet, wallet)).toBeCloseTo(79.5, 1);

      await nextCycle(page, localnet, 'secondQueue');
      await button(page, /^Staked.*Verdane Queue #2/).click();
      await tapUntil(button(page, 'Unstake'), amount(page));
      await expect(page.getByText(/will be processed after/)).toBeVisible();
      await amount(page).fill('20.5');
      await look('unstake');
      await button(page, 'Continue').click();
      await confirm(page, 'Confirm and unstake');
      // Index 2 is the part that is leaving. It stays in the pool until the cycle has ended.
      expect((await position(localnet, wallet, 'secondQueue'))?.[2]).toBe(20.5);

      await nextCycle(page, localnet, 'secondQueue');
      await button(page, /^Staked.*Verdane Queue #2/).click();
      await look('ready');
      await tapUntil(button(page, /^Unstake ready/), heading(page, 'Collect'));
      await look('collect');
      await confirm(page, 'Confirm');
      // 120.5 − 20.5 = 100 stay staked, and the collected part is gone from "ready".
      expect(await position(localnet, wallet, 'secondQueue')).toEqual([100, 0, 0, 0]);
      // 200 TON less the 100 still staked. The looser comparison leaves room for the fees of three
      // transfers.
      expect(await balance(localnet, wallet)).toBeCloseTo(100, 0);
      await look('history');
    });
  });
}

test.describe('with 30 TON', () => {
  test.use({ stored: { wallets: [{ ton: 30, isSetUp: true }] } });

  test('stake everything into the liquid pool, and take it out again', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    test.slow();
    await waitUntilListening(page);
    await openLink(page, `verdane://pool/${localnet.assets.mainnet.pools.liquid}`);
    await expect(heading(page, 'Tonstakers')).toBeVisible();
    await capture(page, testInfo, 'liquid-pool');
    await tapUntil(button(page, 'Stake'), amount(page));
    await button(page, 'MAX').click();
    await button(page, 'Continue').click();
    // MAX doesn't take all of the 30 TON but holds back 2.2, of which the pool's 1 TON and the
    // later transfers are paid.
    await expect(page.getByText('27.8 TON')).toBeVisible();
    await confirm(page, 'Confirm and stake');
    // The pool keeps 1 TON, and the rest is enough to take the stake out again.
    expect(await balance(localnet, wallet)).toBeCloseTo(1.2, 1);

    await page.getByRole('tab', { name: 'Wallet' }).click();
    await expect(button(page, /^Staked.*Tonstakers/)).toContainText('27.79 TON');
    await tapUntil(button(page, /^Staked.*Tonstakers/), button(page, 'Unstake'));
    await tapUntil(button(page, 'Unstake'), amount(page));
    await button(page, 'MAX').click();
    await button(page, 'Continue').click();
    await capture(page, testInfo, 'liquid-unstake');
    await confirm(page, 'Confirm and unstake');
    // The whole stake is leaving. One digit of precision lets both 27.79 and 27.8 pass.
    expect((await position(localnet, wallet, 'liquid'))?.[2]).toBeCloseTo(27.8, 1);

    await nextCycle(page, localnet, 'liquid');
    await page.getByRole('tab', { name: 'History' }).click();
    // The dot after the plus sign stands for whichever space the app puts there.
    await expect(page.getByText(/^\+.27\.79 TON$/)).toBeVisible();
    await capture(page, testInfo, 'paid-out');
    // The pool has paid out by itself at the end of the cycle, with no step to collect, and the
    // position is gone.
    expect(await position(localnet, wallet, 'liquid')).toBeNull();
    // The 27.8 TON are back, so the wallet lacks only about 1 TON of its first 30.
    expect(await balance(localnet, wallet)).toBeCloseTo(29, 0);
  });
});

test.describe('with 2.5 TON', () => {
  test.use({ stored: { wallets: [{ ton: 2.5, isSetUp: true }], items: themeItem('light') } });

  test('the liquid pool says what the least stake lacks', async ({ page, localnet }, testInfo) => {
    await waitUntilListening(page);
    await openLink(page, `verdane://pool/${localnet.assets.mainnet.pools.liquid}`);
    await tapUntil(button(page, 'Stake'), amount(page));
    // 2.5 + 0.7 = 3.2 TON would be enough: 2.2 as held back in the test above, and 1 as the stake.
    await expect(page.getByText('You need at least 0.7 TON more')).toBeVisible();
    await amount(page).fill('1');
    // 1 TON is less than the balance, yet it can't be staked, because the amount held back has to
    // be covered too.
    await expect(button(page, 'Continue')).toBeDisabled();
    await capture(page, testInfo, 'missing');
  });
});

test.describe('a watch-only wallet', () => {
  test.use({ stored: { wallets: [{ type: 'WatchOnly', isRich: true }] } });

  test('sees what is ready, and is not asked to collect it', async ({ page }, testInfo) => {
    const row = button(page, /^Staked.*Verdane Queue #2.*20 TON ready\.$/);
    await tapUntil(row, heading(page, 'Links'));
    // The row is there as plain text. A watch-only wallet has no key to sign with, so neither the
    // hint nor a button may invite a tap.
    await expect(page.getByText('Unstake ready')).toBeVisible();
    await expect(page.getByText('Tap to collect')).toHaveCount(0);
    await expect(button(page, /^Unstake ready/)).toHaveCount(0);
    await capture(page, testInfo, 'ready');
  });
});

test.describe('with a stake that could earn more', () => {
  // Read with the wrong decimal sign, the amount that the banner hands over would be ten times as much.
  test.use({ device: 'decimal=,&grouping=.', stored: { wallets: [{ ton: 100, isSetUp: true }] } });

  test('the banner leads from the old pool into the liquid one', async ({
    page,
    localnet,
    wallet,
  }, testInfo) => {
    test.slow();
    const look = (name: string) => capture(page, testInfo, name);
    const openStaking = async () => {
      await button(page, 'Stake').click();
      // Without a stake, the screen introduces itself.
      await expect(page.getByRole('heading', { name: /^Stak(ing|e TON)$/ })).toBeVisible();
    };
    // Typed with a comma, as the device setting of this block demands.
    await stakeAndHearOfBetter(page, localnet, { wallet, name: 'queue', entered: '60,5' });
    await openStaking();
    await look('unstake');
    // The amount comes from the banner, and 60,5 has to arrive as such on the next screen.
    await tapUntil(button(page, 'Unstake 60,5 TON'), heading(page, 'Unstake'));
    await expect(page.getByText('60,5 TON', { exact: true }).last()).toBeVisible();
    await confirm(page, 'Confirm and unstake');

    // The confirmation has ended in the history, while the Stake button is looked for on the
    // wallet tab.
    await page.getByRole('tab', { name: 'Wallet' }).click();
    await openStaking();
    await expect(page.getByText(/will be available in \d+:\d\d:\d\d/)).toBeVisible();
    await look('wait');
    // The countdown isn't waited out. Ending the cycle by hand makes the money ready to collect.
    await nextCycle(page, localnet, 'queue');
    await openStaking();
    await look('collect');
    await tapUntil(button(page, 'Collect'), heading(page, 'Collect'));
    await confirm(page, 'Confirm');

    await page.getByRole('tab', { name: 'Wallet' }).click();
    await openStaking();
    await look('stake');
    await tapUntil(button(page, 'Stake'), amount(page));
    await amount(page).fill('60');
    await button(page, 'Continue').click();
    await confirm(page, 'Confirm and stake');

    await page.getByRole('tab', { name: 'Wallet' }).click();
    await openStaking();
    // The advice has been followed, so the banner must be gone.
    await expect(page.getByText('Stake into Tonstakers')).toHaveCount(0);
    await look('done');
    expect(await position(localnet, wallet, 'queue')).toBeNull();
    // The first stake has come back in full. Of the 100 TON, 60 are in the liquid pool and about 1
    // went to it as its charge, which leaves 39.
    expect(await balance(localnet, wallet)).toBeCloseTo(39, 0);
  });
});

test.describe('with a stake in a pool that pays out by itself', () => {
  test.use({ stored: { wallets: [{ ton: 200, isSetUp: true }] } });

  test('the banner waits for the end of the cycle', async ({ page, localnet, wallet }, testInfo) => {
    await stakeAndHearOfBetter(page, localnet, { wallet, name: 'nominators', entered: '120' });
    await button(page, 'Stake').click();
    // The pattern takes any amount from 100 to 199, since what is left of the 120 TON after fees
    // and a cycle isn't fixed. This pool skips the amount step and goes straight to the
    // confirmation.
    await tapUntil(button(page, /^Unstake 1\d\d/), heading(page, 'Collect'));
    await confirm(page, 'Confirm');
    await page.getByRole('tab', { name: 'Wallet' }).click();
    await button(page, 'Stake').click();
    // Even here the money doesn't come at once, so the banner counts down and doesn't offer the
    // next stake yet.
    await expect(page.getByText(/will be available in \d+:\d\d:\d\d/)).toBeVisible();
    await capture(page, testInfo, 'wait');
  });
});

test.describe('a link to a pool that is not there', () => {
  test.use({ stored: { wallets: [{ ton: 1, isSetUp: true }] } });

  test('says so, but only once the indexer has answered', async ({ page, localnet }, testInfo) => {
    await waitUntilListening(page);
    // A failed answer says nothing about whether the pool exists, so the app may only offer to try
    // again.
    localnet.breakRoute({ path: '/v2/staking/pools', status: 503 });
    // A well-formed address, but it belongs to a person and not to a pool. Only the indexer's list
    // can tell the difference.
    await openLink(page, `verdane://pool/${localnet.assets.mainnet.people.alice}`);
    await expect(button(page, 'Try again')).toBeVisible();
    await capture(page, testInfo, 'no-answer');
    // The route has to work again before the tap, so that the second try gets a real answer and
    // the link can be called invalid.
    localnet.mendRoutes();
    await button(page, 'Try again').click();
    await expect(page.getByText('Invalid pool address')).toBeVisible();
    await expect(page.getByRole('tab', { name: 'Wallet' })).toBeVisible();
  });
});
