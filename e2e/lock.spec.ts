/*
 * Drives the app's lock screen in a browser through a wrong, a partial and the right passcode,
 * through damaged or emptied key storage, and through biometry that succeeds, is cancelled or has
 * lost its data. Each group seeds its wallets with `test.use` before the page starts, and the
 * tests then change the secure store directly in IndexedDB through `listSecureItems`. A visible
 * tab means the app is unlocked. State lives in the browser's storage, so `page.reload()` stands
 * for a new start of the app.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { enterPasscode, passcodePrompt, playBiometry, typePasscode } from './support/passcode';
import { PASSCODE } from './support/stored-wallets';

const tabs = (page: Page) => page.locator('[role=tab]');
const emptyDots = (page: Page) => page.getByRole('img', { name: '0 of 4 digits entered' });
const biometryKey = (page: Page) => page.getByRole('button', { name: 'Fingerprint' });

/** The names in the secure store, after deleting those given. */
const listSecureItems = (page: Page, deleted: string[] = []) =>
  page.evaluate(
    (deleted) =>
      new Promise<string[]>((resolve) => {
        const opening = indexedDB.open('verdane-secure-store');
        opening.onsuccess = () => {
          // One transaction serves both the deletes and the listing. IndexedDB runs its requests
          // in the order they were made, so the names read are those left after the deletes.
          const items = opening.result.transaction('items', 'readwrite').objectStore('items');
          for (const name of deleted) items.delete(name);
          const names = items.getAllKeys();
          // Resolving on the transaction's completion, not on the key request, means the deletes
          // are committed before a test reloads the page.
          items.transaction.oncomplete = () => resolve(names.result.map(String));
        };
      }),
    deleted,
  );

test.describe('with the lock on', () => {
  test.use({ stored: { wallets: [{ name: 'Savings', ton: 4321 }], lockScreen: true } });

  test('only the right passcode lets in, at every start', async ({ page, wallet }, testInfo) => {
    await typePasscode(page, '4321');
    await expect(emptyDots(page)).toBeVisible();
    await expect(page.getByText('Invald Passcode')).toHaveCount(0);

    await page.keyboard.press('Escape');
    // Two of the four digits leave the entry unfinished, so the lock is examined halfway. The
    // other two follow below and complete the same entry.
    await typePasscode(page, PASSCODE.slice(0, 2));
    await page.screenshot({ path: testInfo.outputPath('lock.png'), scale: 'css' });
    await expect(tabs(page)).toHaveCount(0);
    const html = await page.locator('#root').innerHTML();
    // Searches the markup and not the visible text, so a wallet that is merely covered by the lock
    // would fail here. The balance of 4321 is looked for as it is formatted, `4,321`, and the
    // address by its last four characters.
    for (const trace of ['Savings', '4,321', wallet.friendly.slice(-4)]) expect(html).not.toContain(trace);

    await enterPasscode(page, PASSCODE.slice(2));
    await expect(tabs(page).first()).toBeVisible();

    await page.reload();
    await enterPasscode(page);
    await expect(tabs(page).first()).toBeVisible();
  });

  test('a vault that can’t be read isn’t taken for a wrong passcode', async ({ page }) => {
    // Removes one chunk of the vault and leaves the other items, so the right passcode meets
    // incomplete data.
    await listSecureItems(page, ['/wallets_chunk_0']);
    await typePasscode(page, PASSCODE);
    await expect(page.getByText(/corrupt|chunk/i)).toBeVisible();
    await expect(emptyDots(page)).toBeVisible();
  });

  test('the owner of a phone restored without its keys learns the way back', async ({ page }, testInfo) => {
    // The inner call deletes nothing and returns every name; the outer one deletes them all, which
    // leaves an empty store beside the app's other data.
    await listSecureItems(page, await listSecureItems(page));
    await typePasscode(page, PASSCODE);
    await expect(page.getByText('Your recovery phrase brings the wallet back')).toBeVisible();
    await page.screenshot({ path: testInfo.outputPath('missing-keys.png'), scale: 'css' });

    await page.getByRole('button', { name: 'Sign Out' }).last().click();
    await expect(page.getByText('This will erase keys to all wallets.')).toBeVisible();
    const signOut = page.getByRole('button', { name: 'Sign Out' }).last();
    // The wait for `load` is started before the click, because a quick restart could otherwise be
    // over before anyone listens for it.
    await Promise.all([page.waitForEvent('load'), signOut.click()]);
    await expect(page.getByRole('button', { name: 'Import Existing Wallet' })).toBeVisible();
  });

  test('signing out asks first, then erases the keys and restarts', async ({ page }) => {
    // A locator is looked up anew at each use. With the confirmation open the name matches more
    // than one button, hence `last()` for the one that confirms.
    const signOut = page.getByRole('button', { name: 'Sign Out' });
    await signOut.click();
    await page.getByRole('button', { name: 'Cancel' }).click();
    expect(await listSecureItems(page)).toContain('/wallets_chunks');

    await signOut.click();
    await expect(page.getByText('This will erase keys to all wallets.')).toBeVisible();
    await Promise.all([page.waitForEvent('load'), signOut.last().click()]);
    expect(await listSecureItems(page)).toEqual([]);
  });
});

test.describe('with biometry', () => {
  test.use({ stored: { wallets: [{}], lockScreen: true, biometry: true } });

  test('it unlocks by itself, and after a cancel by its key', async ({ page }) => {
    await expect(tabs(page).first()).toBeVisible();

    // The answer is set before the reload because the app asks for biometry by itself as it
    // starts.
    await playBiometry(page, 'cancel');
    await page.reload();
    // The haptic shows that the cancel has been handled. Without this wait the check for no error
    // text would pass at once, before the app had reacted. `device` may not exist yet just after a
    // reload, hence the `?.`.
    await expect.poll(() => page.evaluate(() => window.device?.haptics)).toContain('notificationError');
    await expect(page.getByText('User canceled')).toHaveCount(0);

    await playBiometry(page, 'accept');
    await biometryKey(page).click();
    await expect(tabs(page).first()).toBeVisible();
  });

  test('when it fails the passcode remains, and sets it up again', async ({ page }, testInfo) => {
    const item = 'VDProtected/biometry_passcode';
    await expect(tabs(page).first()).toBeVisible();
    // Done after the first unlock, which still needs this item.
    await listSecureItems(page, [item]);

    await page.reload();
    await expect(page.getByText('Biometry data is not found')).toBeVisible();
    await expect(biometryKey(page)).toHaveCount(0);
    await page.screenshot({ path: testInfo.outputPath('biometry-failed.png'), scale: 'css' });
    await enterPasscode(page);
    // Entering the passcode writes the item back, possibly after the screen has opened, so the
    // store is polled.
    await expect.poll(() => listSecureItems(page)).toContain(item);

    await page.reload();
    await expect(tabs(page).first()).toBeVisible();
  });
});

test.describe('without a proof token', () => {
  test.use({ stored: { wallets: [{ hasProof: false }] } });

  test('the unlock doesn’t hang on a slow server, and the token still arrives', async ({ page, wallet }) => {
    // Holds the app's request and hands the test a function that lets it go on. Awaiting the
    // promise also proves that the request was made.
    const slowRequest = new Promise<() => void>((resolve) => {
      page.route('**/tonconnect/payload', (route) => resolve(() => route.continue()));
    });
    await enterPasscode(page);
    // The request is still held at this point, so the tabs can't have waited for its answer.
    await expect(tabs(page).first()).toBeVisible();

    (await slowRequest)();
    await expect.poll(() => listSecureItems(page)).toContain(`/proof-${wallet.record.identifier}`);
    await page.reload();
    await expect(tabs(page).first()).toBeVisible();
    // With the token stored, a new start has no reason to ask for the passcode.
    await expect(passcodePrompt(page)).toHaveCount(0);
  });
});
