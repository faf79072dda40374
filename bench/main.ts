import { historyPages } from './figures/history-pages';
import { scrolling } from './figures/scrolling';
import { bytecodeSize, scriptSize } from './figures/sizes';

const figures = [scriptSize, bytecodeSize, scrolling, historyPages];

async function main() {
  for (const measure of figures) {
    const { name, value, target, detail } = await measure();
    console.log(
      `${value <= target ? '✓' : '✗'} ${name}: ${value.toFixed(2)} (at most ${target}) — ${detail}`,
    );
  }
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
