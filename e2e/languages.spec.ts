/*
 * Walks through the main screens once for each language and collects the texts that don't fit
 * their boxes. At each stop look takes a picture, asks the page for its cut texts and drops those
 * with a name from listNames in them, since such names may be long in any language. What remains
 * gathers in one record by screen, which is compared with an empty one only at the end, so that a
 * finished walk reports its screens together. Each step starts where the one before has left the
 * app.
 */
import type { Locator, Page } from '@playwright/test';
import type { Localnet } from '../localnet/server';
import type { TranslationKey } from '../src/i18n/TranslationKey';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { languages, speak } from './support/language';
import { typePasscode } from './support/passcode';
import { PASSCODE, type StoredWallet } from './support/stored-wallets';

/** Texts that end in an ellipsis, or that their box hides in part. */
const findCutTexts = (page: Page) =>
  page.evaluate(() => {
    // Checks the parents too: a text inside something with opacity 0, or under aria-hidden, is
    // left out.
    const isShown = (element: Element) =>
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      !element.closest('[aria-hidden=true]');
    // Scroll sizes are rounded to whole pixels, so one pixel over is let pass: 101 in a box of 100
    // fits, 102 is cut. Text that overflows visibly is not hidden and doesn't count.
    const isCut = (element: Element) =>
      getComputedStyle(element).overflowX !== 'visible' &&
      (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 1);
    return [...document.querySelectorAll('[dir=auto]')]
      .filter((text) => isShown(text) && isCut(text))
      .map(({ textContent }) => textContent ?? '');
  });

/** Where the text would end if nothing cut it. */
const findTextEnd = (text: Locator) =>
  text.evaluate((element) => {
    // The range measures the text itself; the element's own box would stop at the cut.
    const range = document.createRange();
    range.selectNodeContents(element);
    return range.getBoundingClientRect().right;
  });

interface Item {
  dns?: string;
  metadata: { name: string };
  collection?: { name: string };
}

/** What others have named, and may therefore be cut. */
async function listNames(localnet: Localnet, { address, record }: StoredWallet) {
  const answer = await fetch(`${localnet.url}/v2/accounts/${address.toRawString()}/nfts`);
  const { nft_items }: { nft_items: Item[] } = await answer.json();
  // An item without a dns name or a collection gives undefined there, which the filter below takes
  // out; otherwise includes would look for the word undefined.
  const items = nft_items.flatMap(({ dns, metadata, collection }) => [dns, metadata.name, collection?.name]);
  return [record.name, 'Harbour Exchange', 'MOONSHOT', ...items.filter((name) => name !== undefined)];
}

for (const tag of languages) {
  test.describe(tag, () => {
    // The language comes from storage, so the walk needs no visit to the language settings.
    const selectedLanguage = { state: { selectedLanguage: tag }, version: 0 };
    const wallets = [{ isRich: true, name: 'Savings for a house 2030' }];
    test.use({ stored: { wallets, items: { 'in-app-language': selectedLanguage } } });
    // The local network takes a moment to give one of everything.
    test.slow();

    const t = speak(tag);

    test('the main screens show their texts whole', async ({ page, localnet, wallet }, testInfo) => {
      // Screens can lie on top of each other with the same label on both, and last takes the one
      // latest in the document.
      const button = (key: TranslationKey) => page.getByRole('button', { name: t(key) }).last();
      const heading = (key: TranslationKey) =>
        page.getByRole('heading', { name: t(key), exact: true }).last();
      const names = await listNames(localnet, wallet);
      const cut: Record<string, string[]> = {};

      async function look(name: string) {
        await capture(page, testInfo, name);
        // A text goes as a whole if a name occurs anywhere in it, such as a sentence around a
        // wallet's name.
        const texts = (await findCutTexts(page)).filter((text) => !names.some((name) => text.includes(name)));
        if (texts.length > 0) cut[name] = texts;
      }

      await expect(page.getByText('USD₮').first()).toBeVisible();
      await look('wallet');
      await tapUntil(page.getByRole('button', { name: /5.*20\d\d/ }), heading('expiring_domains'));
      await look('domains');
      await page.evaluate(() => window.device.back());
      await page.getByRole('tab', { name: t('tab_collectibles') }).click();
      await look('collectibles');
      await page.getByRole('tab', { name: t('tab_browser') }).click();
      await look('browser');
      await page.getByRole('tab', { name: t('wallet.screen_title') }).click();

      await button('wallet.send_btn').click();
      const { exchange } = localnet.assets.mainnet.people;
      await page.getByRole('textbox', { name: t('send_address_placeholder') }).fill(exchange.toString());
      const memoLabel = t('send_screen_steps.comfirm.comment_label_required');
      const memo = page.getByRole('textbox', { name: memoLabel });
      await expect(memo).toBeVisible();
      await look('send-recipient');
      const paste = await button('paste').boundingBox();
      // Without a box for the button the limit is 0, and the check fails rather than passes.
      expect(await findTextEnd(page.getByText(memoLabel, { exact: true }))).toBeLessThan(paste?.x ?? 0);
      await memo.fill('12345');
      await button('continue').click();
      await button('send_screen_steps.amount.change_token').click();
      await expect(page.getByRole('menuitem', { name: 'MOONSHOT' })).toBeVisible();
      await look('send-coins');
      // Closes the list of tokens only; the amount field is filled next.
      await page.evaluate(() => window.device.back());
      await page.getByRole('textbox', { name: t('accessibility.amount') }).fill('1');
      await look('send-amount');
      await button('continue').click();
      await expect(button('confirm_sending_submit')).toBeEnabled();
      await look('send-confirm');
      // From the confirmation over the amount and the recipient back to the wallet.
      await page.evaluate(() => window.device.back());
      await page.evaluate(() => window.device.back());
      await page.evaluate(() => window.device.back());

      await tapUntil(button('settings_title'), heading('settings_title'));
      await look('settings');
      await button('settings_legal_documents').scrollIntoViewIfNeeded();
      await look('settings-end');
      await tapUntil(button('settings_security'), heading('security_title'));
      await look('security');
      await page.evaluate(() => window.device.back());
      await tapUntil(button('settings_backup_seed'), heading('backup_screen.title'));
      await look('backup');
      await tapUntil(button('backup_screen.manual_button'), heading('backup_warning.title'));
      await look('backup-warning');
      await button('backup_warning.continue_button').click();
      await typePasscode(page, PASSCODE, t('access_confirmation_title'));
      await expect(heading('recovery_phrase.title')).toBeVisible();
      await look('backup-phrase');

      expect(cut, 'texts that are cut off').toEqual({});
    });
  });
}
