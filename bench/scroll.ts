import type { Page } from '@playwright/test';

const SCROLL_STEPS = 300;

export const phone = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 3 };

export interface ScrollCost {
  /** Main-thread milliseconds a frame. */
  work: number;
  blankFrames: number;
  /** Megabytes in use after a collection. */
  memory: number;
}

/** Scrolls the list that fills the page by 120 points a frame. */
export async function measureScroll(page: Page): Promise<ScrollCost> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const readMetric = async (wanted: string) => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === wanted)?.value ?? Number.NaN;
  };

  await page.mouse.move(195, 500);
  const before = await readMetric('TaskDuration');
  let blankFrames = 0;
  for (let step = 0; step < SCROLL_STEPS; step++) {
    await page.mouse.wheel(0, 120);
    if (await page.evaluate(isBlankInNextFrame)) blankFrames++;
  }
  const seconds = (await readMetric('TaskDuration')) - before;

  await devtools.send('HeapProfiler.collectGarbage');
  const bytes = await readMetric('JSHeapUsedSize');
  return { work: (seconds * 1000) / SCROLL_STEPS, blankFrames, memory: bytes / 2 ** 20 };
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
