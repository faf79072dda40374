import { expect, type Page } from '@playwright/test';
import type { Localnet } from '../../localnet/server';
import { tapUntil } from './gestures';
import { enterPasscode } from './passcode';

/** The fields and buttons of the send screen. Of its steps, only the current one can be reached. */
export function findSendScreen(page: Page) {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const field = (name: RegExp) => page.getByRole('textbox', { name });

  const screen = {
    button,
    text: (text: string | RegExp) =>
      page.getByText(text, { exact: true }).and(page.locator(':not([aria-hidden=true] *)')),
    address: field(/^Address or name/),
    comment: field(/comment$/i),
    amount: field(/^Amount/),
    continue: button('Continue'),
    submit: button('Confirm and send'),

    /** From the wallet tab. */
    async open() {
      await tapUntil(button('Send'), screen.address);
      await expect(screen.address).toBeFocused();
    },

    /** From the recipient step to the confirm step. */
    async continueWith(amount: string) {
      await screen.continue.click();
      await screen.amount.fill(amount);
      await screen.continue.click();
    },

    /** From the wallet tab to the confirm step. */
    async prepare(recipient: string, amount: string) {
      await screen.open();
      await screen.address.fill(recipient);
      await screen.continueWith(amount);
    },

    /** Ends in the history. */
    async confirm() {
      await screen.submit.click();
      await enterPasscode(page);
      await expect(screen.text('Done')).toBeVisible();
      await expect(screen.text('Done')).toHaveCount(0);
    },
  };
  return screen;
}

/** Starts counting; the result tells for each message sent since then whether it was accepted. */
export async function watchMessages(localnet: Localnet) {
  const list = async (): Promise<{ accepted: boolean }[]> =>
    (await fetch(`${localnet.url}/localnet/messages`)).json();
  const { length } = await list();
  return async () => (await list()).slice(length).map(({ accepted }) => accepted);
}
