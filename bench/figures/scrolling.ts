/*
 * Scrolls the kit's long list and the bare app's list in Chromium and compares the main-thread
 * time per frame. `scroll` does one run from a new server to its closing, guided by an entry of
 * `lists`; `scrollBare` offers the bare run to other benchmarks, so that they compare with the
 * same thing.
 */
import { type Browser, chromium, type Page } from '@playwright/test';
import { startLocalnet } from '../../localnet/server';
import { findChromium } from '../../scripts/lib/chromium.mjs';
import type { Figure } from '../figure';
import { measureScroll, phone } from '../scroll';

const rounds = 3;

/**
 * What sets one list apart: the build to serve, the address to open and the steps until the list
 * shows.
 */
interface List {
  appFolder: string;
  path: string;
  open: (page: Page) => Promise<void>;
}

const lists: Record<'app' | 'bare', List> = {
  app: {
    appFolder: 'dist/web',
    path: '/?page=DevGallery',
    async open(page) {
      await page.getByText('A large header over a long list').click();
      // The list lies above the gallery, whose spinning parts are no work of the list.
      await page.addStyleTag({ content: '#root { visibility: hidden }' });
    },
  },
  bare: { appFolder: 'dist/bare/web', path: '/', open: async () => {} },
};

/** A thousand rows of the kit against a thousand bare ones. */
export async function scrolling(): Promise<Figure> {
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
  const work = { app: [] as number[], bare: [] as number[] };
  let blank = 0;
  for (let round = 0; round < rounds; round++) {
    // Both lists are scrolled in every round, so that they meet a similar load.
    for (const name of ['app', 'bare'] as const) {
      const result = await scroll(browser, lists[name]);
      work[name].push(result.work);
      if (name === 'app') blank += result.blankFrames;
    }
  }
  await browser.close();

  // The minimum of the rounds, as other work on the machine only lengthens a run.
  const [app, bare] = [Math.min(...work.app), Math.min(...work.bare)];
  return {
    name: 'main-thread time of a scroll through 1,000 rows ÷ bare',
    value: app / bare,
    target: 3,
    detail: `${app.toFixed(1)} and ${bare.toFixed(1)} ms a frame, ${blank} blank frames`,
  };
}

async function scroll(browser: Browser, { appFolder, path, open }: List) {
  const localnet = await startLocalnet({ port: 0, appFolder, quiet: true });
  const page = await browser.newPage(phone);
  await page.goto(localnet.url + path);
  await open(page);
  // Without `exact`, "Row 5" would also match "Row 50", and Playwright refuses to wait on several
  // matches.
  await page.getByText('Row 5', { exact: true }).waitFor();

  const cost = await measureScroll(page);
  await page.close();
  await localnet.close();
  return cost;
}

export const scrollBare = (browser: Browser) => scroll(browser, lists.bare);
