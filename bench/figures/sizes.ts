/*
 * Adds up the Hermes bytecode files at any depth of the app's and the bare app's Android builds,
 * and returns the ratio.
 */
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { type Figure, kilobytes } from '../figure';

function bytecode(folder: string) {
  // The recursive listing gives paths relative to `folder`, hence the `join` below.
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.hbc'))
    .reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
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
