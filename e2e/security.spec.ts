/*
 * Covers the Security screen, which is opened before each test: changing and resetting the
 * passcode, the lock screen, biometry and the lockup configuration. A test usually alters
 * something, then restarts the app locked and checks which passcode or fingerprint lets it in.
 * Others break off a change midway, by going back, by a full disk or by an incoming link, and
 * check that nothing was half done.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { openLink, waitUntilListening } from './support/links';
import {
  createPasscode,
  enterPasscode,
  passcodePrompt,
  playBiometry,
  typePasscode,
} from './support/passcode';
import { readStorage } from './support/read-storage';
import { findSendScreen, watchMessages } from './support/send';
import { openSetting } from './support/settings';
import { PASSCODE } from './support/stored-wallets';
import { themeItem } from './support/themes';

const NEW_PASSCODE = '9087';
const CURRENT = 'Enter current passcode';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const tabs = (page: Page) => page.getByRole('tab').first();
const biometrySwitch = (page: Page) => page.getByRole('switch', { name: 'Use fingerprint' });
/**
 * Seen after four digits were typed, this shows that the passcode was refused and the keypad
 * cleared.
 */
const emptyDots = (page: Page) => page.getByRole('img', { name: '0 of 4 digits entered' });
const screenshot = (page: Page, name: string) =>
  page.screenshot({ path: test.info().outputPath(`${name}.png`), scale: 'css' });

test.beforeEach(({ page }) => {
  // Triples the time limit, for this hook and the test together.
  test.slow();
  return openSetting(page, 'Security');
});

/**
 * Expects to start on the Security screen with the lock off, since the click toggles it. Waiting
 * for the checked switch keeps the reload from coming before the setting has taken effect. The
 * caller then has to get past the lock.
 */
async function restartLocked(page: Page) {
  await page.getByText('Lock Screen').click();
  await expect(page.getByRole('switch', { name: 'Lock Screen' })).toBeChecked();
  await expect(passcodePrompt(page)).toHaveCount(0);
  await page.reload();
}

test.describe('with a passcode only', () => {
  test.use({ stored: { wallets: [{ ton: 10 }] } });

  test('a changed passcode unlocks, and the old one no longer does', async ({ page }) => {
    await button(page, 'Change passcode').click();
    // A wrong current passcode must not lead on to the next step, so it is tried before the right
    // one.
    await typePasscode(page, '0000', CURRENT);
    await expect(emptyDots(page)).toBeVisible();
    await typePasscode(page, PASSCODE, CURRENT);
    await typePasscode(page, '5555', 'Create new passcode');
    // The repeat is typed in two parts to get a picture halfway. Together they make 5556, which
    // differs from 5555, so the form has to start over and `createPasscode` can begin with a new
    // passcode.
    await typePasscode(page, '55', 'Re-enter passcode');
    await screenshot(page, 'repeat');
    await typePasscode(page, '56', 'Re-enter passcode');
    await createPasscode(page, NEW_PASSCODE);
    await expect(page.getByText('Passcode changed')).toBeVisible();

    await restartLocked(page);
    await typePasscode(page, PASSCODE);
    await expect(emptyDots(page)).toBeVisible();
    await enterPasscode(page, NEW_PASSCODE);
    await expect(tabs(page)).toBeVisible();
  });

  test('leaving right after the last digit keeps the old passcode', async ({ page }) => {
    await button(page, 'Change passcode').click();
    await typePasscode(page, PASSCODE, CURRENT);
    await typePasscode(page, NEW_PASSCODE, 'Create new passcode');
    await typePasscode(page, NEW_PASSCODE.slice(0, -1), 'Re-enter passcode');
    // The last digit, 7, and the step back happen in one call inside the page. Two separate
    // Playwright actions would leave time between them for the change to be completed.
    await button(page, NEW_PASSCODE.slice(-1)).evaluate((key: HTMLElement) => {
      key.click();
      window.device.back();
    });

    // The form's own pauses outlast what the first visit had pending.
    await button(page, 'Change passcode').click();
    await typePasscode(page, PASSCODE, CURRENT);
    // Getting as far as this prompt shows that the old passcode was accepted again.
    await typePasscode(page, '1', 'Create new passcode');
    await expect(page.getByText('Passcode changed')).toHaveCount(0);
  });

  test('a change that can’t be stored says so, and keeps the old passcode', async ({ page }) => {
    await button(page, 'Change passcode').click();
    await typePasscode(page, PASSCODE, CURRENT);
    // The disk fills up after the current passcode has been checked, so it is the storing of the
    // new one that fails.
    await page.evaluate(() => Object.assign(window.device.disk, { full: true }));
    await createPasscode(page, NEW_PASSCODE);
    await expect(page.getByText('Free up some space and try again')).toBeVisible();
    // Space is needed again before the restart, because the lock setting has to be stored as well.
    await page.evaluate(() => Object.assign(window.device.disk, { full: false }));

    await restartLocked(page);
    await enterPasscode(page);
    await expect(tabs(page)).toBeVisible();
  });

  test('a link cancels the open confirmation, and its transfer gets one of its own', async ({
    page,
    wallet,
    localnet,
  }) => {
    const sent = await watchMessages(localnet);
    await waitUntilListening(page);
    await biometrySwitch(page).click();
    // Two of the four digits leave the confirmation open and half filled when the link arrives.
    await typePasscode(page, PASSCODE.slice(0, 2));

    await openLink(page, `ton://transfer/${wallet.friendly}?amount=1000000000`);
    await findSendScreen(page).confirm();

    expect(await sent()).toEqual([true]);
    // The transfer's passcode must not count for the cancelled confirmation, so biometry has to be
    // off still.
    expect(await readStorage(page)).toContainEqual(expect.stringContaining('"biometryEnabled":false'));
  });

  test('turning biometry on takes the passcode', async ({ page }) => {
    await biometrySwitch(page).click();
    await expect(passcodePrompt(page)).toBeVisible();
    await screenshot(page, 'confirmation');
    await expect(button(page, 'Sign Out')).toHaveCount(0);
    await button(page, 'Close').click();
    await expect(biometrySwitch(page)).not.toBeChecked();

    await biometrySwitch(page).click();
    await enterPasscode(page);
    await expect(button(page, 'Reset passcode')).toBeVisible();
    await screenshot(page, 'security');

    await restartLocked(page);
    // No passcode was typed after the restart, so it was biometry that opened the app.
    await expect(tabs(page)).toBeVisible();
  });
});

test.describe('with biometry', () => {
  test.use({
    stored: { wallets: [{}], biometry: true, items: themeItem('light') },
  });

  test('a forgotten passcode is reset, and biometry learns the new one', async ({ page }) => {
    await screenshot(page, 'security-light');
    await button(page, 'Reset passcode').click();
    await createPasscode(page, NEW_PASSCODE);
    await expect(page.getByText('Quick sign-in with fingerprint')).toBeVisible();
    await screenshot(page, 'offer');
    await button(page, 'Enable fingerprint').click();
    await expect(biometrySwitch(page)).toBeChecked();

    await restartLocked(page);
    await expect(tabs(page)).toBeVisible();
    // Set before the reload, since the lock screen asks for the fingerprint by itself as the app
    // starts. The first restart has already shown that biometry works with the new passcode.
    await playBiometry(page, 'fail');
    await page.reload();
    await expect(page.getByText('Biometrics check failed')).toBeVisible();
    await screenshot(page, 'lock-light');
    await enterPasscode(page, NEW_PASSCODE);
    await expect(tabs(page)).toBeVisible();
  });

  test('after a change, "Later" leaves biometry off', async ({ page }) => {
    await button(page, 'Change passcode').click();
    await typePasscode(page, PASSCODE, CURRENT);
    await createPasscode(page, NEW_PASSCODE);
    await button(page, 'Later').click();
    await expect(biometrySwitch(page)).not.toBeChecked();
    // Resetting without the old passcode is offered while biometry is on, as the tests above show,
    // so the button has to go along with it.
    await expect(button(page, 'Reset passcode')).toHaveCount(0);
  });
});

test.describe('with a lockup wallet', () => {
  // Any 32 bytes will do for a key here, as the test merely compares the text that is copied.
  const configPubKey = Buffer.alloc(32, 7).toString('base64');
  test.use({ stored: { wallets: [{ version: 'lockup-0.1', record: { configPubKey } }] } });

  test('its configuration can be copied', async ({ page }) => {
    await button(page, 'Copy lockup config').click();
    await expect(page.getByText('Copied')).toBeVisible();
    // Compared as text, so the order of the fields and the lack of spaces count too.
    expect(String(await page.evaluate(() => window.device.copied))).toBe(
      `{"wallet_type":"lockup-0.1","workchain":0,"config_pubkey":"${configPubKey}"}`,
    );
  });
});
