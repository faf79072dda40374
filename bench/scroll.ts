import type { CDPSession, Page } from '@playwright/test';

const SCROLL_STEPS = 300;
const STEP_POINTS = 120;

export const phone = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 3 };

export interface ScrollCost {
  /** Main-thread milliseconds a frame. */
  work: number;
  blankFrames: number;
}

async function openDevtools(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return devtools;
}

async function readMetric(devtools: CDPSession, wanted: string) {
  const { metrics } = await devtools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === wanted)?.value ?? Number.NaN;
}

/** Scrolls the list that fills the page by 120 points a frame. Resolves with the number of blank frames. */
async function scroll(page: Page, direction: 1 | -1): Promise<number> {
  await page.mouse.move(195, 500);
  let blankFrames = 0;
  for (let step = 0; step < SCROLL_STEPS; step++) {
    await page.mouse.wheel(0, direction * STEP_POINTS);
    if (await page.evaluate(isBlankInNextFrame)) blankFrames++;
  }
  return blankFrames;
}

export async function measureScroll(page: Page): Promise<ScrollCost> {
  const devtools = await openDevtools(page);
  const before = await readMetric(devtools, 'TaskDuration');
  const blankFrames = await scroll(page, 1);
  const seconds = (await readMetric(devtools, 'TaskDuration')) - before;
  return { work: (seconds * 1000) / SCROLL_STEPS, blankFrames };
}

/** The megabytes in use after one pass over the same rows and after three, each after a collection. */
export async function measureRepeatedScroll(page: Page): Promise<{ first: number; third: number }> {
  const devtools = await openDevtools(page);
  async function readMemory() {
    await devtools.send('HeapProfiler.collectGarbage');
    return (await readMetric(devtools, 'JSHeapUsedSize')) / 2 ** 20;
  }
  await scroll(page, 1);
  const first = await readMemory();
  for (const direction of [-1, 1, -1, 1] as const) await scroll(page, direction);
  return { first, third: await readMemory() };
}

/** Runs in the page. Where no row lies, a point hits the list itself, which is taller than any row. */
function isBlankInNextFrame() {
  return new Promise<boolean>((resolve) =>
    requestAnimationFrame(() => {
      // A line between two rows is no blank.
      const isRow = [250, 500, 720].map((y) =>
        [y, y + 4].some((at) => (document.elementFromPoint(40, at)?.clientHeight ?? Infinity) < 200),
      );
      resolve(isRow.includes(false));
    }),
  );
}
