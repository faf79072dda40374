import type { Page } from '@playwright/test';

/** Lets no request of that address leave the page until the result is called. */
export async function holdRequests(page: Page, address: string | RegExp) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(address, (route) => released.then(() => route.fallback()));
  return release;
}
