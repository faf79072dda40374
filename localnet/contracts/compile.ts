import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Cell } from '@ton/core';
import { version } from '@ton/tolk-js/package.json';

const read = (path: string) => readFileSync(join(__dirname, path), 'utf8');

/** Compiled code is kept under a name that changes with any of the sources. */
const kept = join(__dirname, '../../node_modules/.cache/contracts', hashSources());

function hashSources(): string {
  const hash = createHash('sha256').update(version);
  for (const file of readdirSync(__dirname).sort())
    if (file.endsWith('.tolk')) hash.update(file).update(read(file));
  return hash.digest('hex').slice(0, 16);
}

async function compile(name: string): Promise<string> {
  // The compiler is large, so it only loads when there is something to compile; Jest knows no import() for that.
  const { runTolkCompiler }: typeof import('@ton/tolk-js') = require('@ton/tolk-js');
  const result = await runTolkCompiler({ entrypointFileName: `${name}.tolk`, fsReadCallback: read });
  if (result.status === 'error') throw new Error(`${name}.tolk doesn't compile: ${result.message}`);
  return result.codeBoc64;
}

async function load(name: string): Promise<Cell> {
  const file = join(kept, name);
  const known = await readFile(file, 'utf8').catch(() => undefined);
  if (known) return Cell.fromBase64(known);
  const code = await compile(name);
  await mkdir(kept, { recursive: true });
  await writeFile(`${file}.${process.pid}`, code);
  await rename(`${file}.${process.pid}`, file);
  return Cell.fromBase64(code);
}

const codes = new Map<string, Promise<Cell>>();

/** The code of the contract in `<name>.tolk`. */
export function contractCode(name: string): Promise<Cell> {
  const code = codes.get(name) ?? load(name);
  codes.set(name, code);
  return code;
}
