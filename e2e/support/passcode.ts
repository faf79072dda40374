import { expect, type Page } from '@playwright/test';
import type { PlayedBiometry } from '../../src/platform/window-device/types';
import { PASSCODE } from './stored-wallets';

export const passcodePrompt = (page: Page, title = 'Enter passcode') =>
  page.getByRole('heading', { name: title, exact: true });

/** Waits for the prompt of that title, and taps the digits once the keypad takes them. */
export async function typePasscode(page: Page, passcode: string, title?: string) {
  await expect(passcodePrompt(page, title)).toBeVisible();
  // The last keypad is the one on top.
  for (const digit of passcode) await page.getByRole('button', { name: digit, exact: true }).last().click();
}

/** Answers the lock or an access confirmation, and waits until it has gone. */
export async function enterPasscode(page: Page, passcode = PASSCODE) {
  await typePasscode(page, passcode);
  await expect(passcodePrompt(page)).toHaveCount(0);
}

/** Types a new passcode and repeats it. */
export async function createPasscode(page: Page, passcode = PASSCODE) {
  await typePasscode(page, passcode, 'Create new passcode');
  await typePasscode(page, passcode, 'Re-enter passcode');
}

/** Sets how the system's biometric prompt ends from now on, also after a restart. */
export function playBiometry(page: Page, answer: PlayedBiometry['answer']) {
  return page.evaluate((answer) => {
    window.device.biometry.answer = answer;
  }, answer);
}
