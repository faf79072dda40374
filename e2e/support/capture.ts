import type { Page, TestInfo } from '@playwright/test';

/** A screenshot for people to look at. */
export async function capture(page: Page, testInfo: TestInfo, name: string) {
  // Lets sheets and pop-ups come to rest; nothing is checked after it.
  await page.waitForTimeout(500);
  await page.screenshot({ path: testInfo.outputPath(`${name}.png`), scale: 'css' });
}
