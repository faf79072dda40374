import type { Page } from '@playwright/test';

export const wordInput = (page: Page, number: number) => page.getByLabel(`Word ${number}`, { exact: true });

/** From the start screen to the empty phrase form. */
export async function openPhraseForm(page: Page) {
  await page.getByRole('button', { name: 'Import Existing Wallet' }).click();
  await page.getByRole('button', { name: /^Existing Wallet/ }).click();
}

/** Pastes the phrase into the first input, and continues. */
export async function submitPhrase(page: Page, mnemonic: string) {
  await wordInput(page, 1).fill(mnemonic);
  await page.getByRole('button', { name: 'Continue' }).click();
}
