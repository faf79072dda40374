import type { Page } from '@playwright/test';
import type { TranslationKey } from '../src/i18n/TranslationKey';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { slide, tapUntil } from './support/gestures';
import { speak } from './support/language';
import { openLink } from './support/links';
import { typePasscode } from './support/passcode';
import { signInToShop } from './support/shop';
import { PASSCODE } from './support/stored-wallets';

const t = speak('es');
const startsWith = (key: TranslationKey) => new RegExp(`^${t(key)}`);

test.use({ device: 'language=es', welcome: true });

test('from the first wallet to signing out, in Spanish', async ({ page, localnet }, testInfo) => {
  test.slow();
  const look = (name: string) => capture(page, testInfo, name);
  const button = (name: string | RegExp, root: Page = page) =>
    root.getByRole('button', { name, exact: true }).last();
  const heading = (key: TranslationKey) => page.getByRole('heading', { name: t(key), exact: true }).last();
  const tab = (key: TranslationKey) => page.getByRole('tab', { name: t(key) });
  const text = (content: string | RegExp) => page.getByText(content).last();
  const isDone = async () => {
    await expect(text(t('nft_operation_success'))).toBeVisible();
    await expect(page.getByText(t('nft_operation_success'), { exact: true })).toHaveCount(0);
  };
  const unlock = () => typePasscode(page, PASSCODE, t('access_confirmation_title'));
  const signRequest = async () => {
    await expect(heading('confirmSendModal.title')).toBeVisible();
    await button(t('accessibility.close')).click({ trial: true });
    await slide(button(t('nft_operation_slide_to_confirm')));
    await unlock();
  };

  await test.step('create a wallet', async () => {
    await button(t('start_screen.create_wallet_button')).click();
    await typePasscode(page, PASSCODE, t('create_pin_new_title'));
    await typePasscode(page, PASSCODE, t('create_pin_repeat_title'));
    await button(t('setup_notifications_enable_button')).click();
    await expect(tab('wallet.screen_title')).toBeVisible();
  });

  await test.step('receive the first money', async () => {
    await tapUntil(button(t('wallet.receive_btn')), button(t('receiveModal.copy')));
    await look('receive');
    await button(t('receiveModal.copy')).click();
    await expect.poll(() => page.evaluate(() => window.device.copied)).toMatch(/^UQ/);
    await page.evaluate(() => window.device.back());
    await expect(button(/^USD₮/)).toBeVisible();
    await look('wallet');
  });

  await test.step('connect an app and pay it', async () => {
    const shop = await signInToShop(page, localnet);
    await tapUntil(button(t('ton_login_connect_button')), heading('access_confirmation_title'));
    await unlock();
    await expect(shop.getByRole('status')).toHaveText(/^Signed in as UQ/);
    await button('Buy a book for 0.1 TON', shop).click();
    await expect(heading('confirmSendModal.title')).toBeVisible();
    await look('sign');
    await signRequest();
    await expect(shop.getByRole('status')).toHaveText(/^Paid: te6/);
    await shop.close();
  });

  await test.step('stake', async () => {
    const amount = page.getByRole('textbox', { name: t('accessibility.amount') });
    await openLink(page, `verdane://pool/${localnet.assets.mainnet.pools.liquid}`);
    await tapUntil(button(t('staking.top_up')), amount);
    await amount.fill('10');
    await button(t('continue')).click();
    await look('stake');
    await button(t('staking.confirm_deposit')).click();
    await unlock();
    await isDone();
    await look('history');
  });

  await test.step('send a collectible', async () => {
    await tab('tab_collectibles').click();
    await tapUntil(page.getByRole('button', { name: /Postcards/ }), heading('nft_details'));
    await look('collectible');
    await button(t('nft_transfer_nft')).click();
    await page.getByRole('textbox', { name: t('send_address_placeholder') }).fill('alice.ton');
    await button(t('continue')).click();
    await button(t('confirm_sending_submit')).click();
    await unlock();
    await isDone();
  });

  await test.step('charge the battery', async () => {
    await openLink(page, 'verdane://battery');
    await button('$3.99').click();
    await expect(text(t('battery.refilled'))).toBeVisible();
    await look('battery');
    await button(t('accessibility.close')).click();
  });

  await test.step('sign out', async () => {
    await tab('wallet.screen_title').click();
    await tapUntil(button(startsWith('settings_title')), heading('settings_title'));
    await button(startsWith('settings_reset_alert_button')).click();
    await page.getByRole('checkbox', { name: startsWith('logout_modal.agreement') }).click();
    await look('sign-out');
    await button(t('logout_modal.logout_button')).click();
    await expect(button(t('start_screen.create_wallet_button'))).toBeVisible();
  });
});
