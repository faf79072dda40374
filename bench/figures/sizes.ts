import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Figure } from '../figure';

const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} KB`;

/** The scripts that the page itself names, which a browser loads before it shows anything. */
function firstScripts(folder: string) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const sources = [...page.matchAll(/<script[^>]+src="([^"?]+)/g)].map(([, source]) => source);
  return sources.reduce((sum, source) => sum + gzipSync(readFileSync(join(folder, source))).length, 0);
}

function bytecode(folder: string) {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.hbc'))
    .reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
}

export async function scriptSize(): Promise<Figure> {
  const [app, bare] = ['dist/web', 'dist/bare/web'].map(firstScripts);
  return {
    name: 'script loaded before the first screen ÷ bare, gzip',
    value: app / bare,
    target: 2,
    detail: `${kilobytes(app)} and ${kilobytes(bare)}`,
  };
}

export async function bytecodeSize(): Promise<Figure> {
  const [app, bare] = ['dist/android', 'dist/bare/android'].map(bytecode);
  return {
    name: 'whole Hermes bytecode ÷ bare',
    value: app / bare,
    target: 3,
    detail: `${kilobytes(app)} and ${kilobytes(bare)}`,
  };
}
