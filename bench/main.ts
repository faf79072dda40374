import { historyPages } from './figures/history-pages';
import { bytecodeSize, scriptSize } from './figures/sizes';

const figures = [scriptSize, bytecodeSize, historyPages];

async function main() {
  for (const measure of figures) {
    const { name, value, target, detail } = await measure();
    console.log(
      `${value <= target ? '✓' : '✗'} ${name}: ${value.toFixed(2)} (at most ${target}) — ${detail}`,
    );
  }
}

main();
