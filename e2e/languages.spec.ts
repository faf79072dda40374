import type { Page } from '@playwright/test';
import type { TranslationKey } from '../src/i18n/TranslationKey';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { languages, speak } from './support/language';
import { typePasscode } from './support/passcode';
import { PASSCODE } from './support/stored-wallets';

/** Texts that end in an ellipsis, or that their box hides in part. */
const findCutTexts = (page: Page) =>
  page.evaluate(() => {
    const isShown = (element: Element) =>
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      !element.closest('[aria-hidden=true]');
    const isCut = (element: Element) =>
      getComputedStyle(element).overflowX !== 'visible' &&
      (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 1);
    return [...document.querySelectorAll('[dir=auto]')]
      .filter((text) => isShown(text) && isCut(text))
      .map((text) => text.textContent);
  });

for (const tag of languages) {
  test.describe(tag, () => {
    const selectedLanguage = { state: { selectedLanguage: tag }, version: 0 };
    test.use({ stored: { wallets: [{ gifts: true }], items: { 'in-app-language': selectedLanguage } } });

    const t = speak(tag);

    test('wallet, sending, settings and backup fit the screen', async ({ page, wallet }, testInfo) => {
      const button = (key: TranslationKey) => page.getByRole('button', { name: t(key) }).last();
      const heading = (key: TranslationKey) =>
        page.getByRole('heading', { name: t(key), exact: true }).last();
      const cut: Record<string, (string | null)[]> = {};

      async function look(name: string) {
        await capture(page, testInfo, name);
        const texts = await findCutTexts(page);
        if (texts.length > 0) cut[name] = texts;
      }

      await expect(page.getByText('USD₮').first()).toBeVisible();
      await look('wallet');

      await button('wallet.send_btn').click();
      await page.getByRole('textbox', { name: t('send_address_placeholder') }).fill(wallet.friendly);
      await look('send-recipient');
      await button('continue').click();
      await page.getByRole('textbox', { name: t('accessibility.amount') }).fill('1');
      await look('send-amount');
      await button('continue').click();
      await expect(button('confirm_sending_submit')).toBeEnabled();
      await look('send-confirm');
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
