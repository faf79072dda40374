import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Cell } from '@ton/core';
import { runTolkCompiler } from '@ton/tolk-js';

const compiled = new Map<string, Promise<Cell>>();

async function compile(name: string): Promise<Cell> {
  const result = await runTolkCompiler({
    entrypointFileName: `${name}.tolk`,
    fsReadCallback: (path) => readFileSync(join(__dirname, path), 'utf8'),
  });
  if (result.status === 'error') throw new Error(`${name}.tolk doesn't compile: ${result.message}`);
  return Cell.fromBase64(result.codeBoc64);
}

/** The code of the contract in `<name>.tolk`, compiled once. */
export function contractCode(name: string): Promise<Cell> {
  const code = compiled.get(name) ?? compile(name);
  compiled.set(name, code);
  return code;
}
