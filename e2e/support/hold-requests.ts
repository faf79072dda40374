import type { Page } from '@playwright/test';

/** Lets no request of that address leave the page until the result is called, or none of the next `times`. */
export async function holdRequests(page: Page, address: string | RegExp, times?: number) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(address, (route) => released.then(() => route.fallback()), { times });
  return release;
}
