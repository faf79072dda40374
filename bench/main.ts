/*
 * Runs the benchmarks and prints a line for each figure. A missed target shows as ✗ and the run
 * goes on; an error ends it with exit code 1.
 */
import { historyPages } from './figures/history-pages';
import { longHistory } from './figures/long-history';
import { refresh } from './figures/refresh';
import { script } from './figures/script';
import { scrolling } from './figures/scrolling';
import { signing } from './figures/signing';
import { start } from './figures/start';

const figures = [start, script, scrolling, refresh, historyPages, longHistory, signing];

async function main() {
  // One at a time, so that they don't slow each other down.
  for (const measure of figures) {
    for (const { name, value, target, detail } of [await measure()].flat()) {
      console.log(
        `${value <= target ? '✓' : '✗'} ${name}: ${value.toFixed(2)} (at most ${target}) — ${detail}`,
      );
    }
  }
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
