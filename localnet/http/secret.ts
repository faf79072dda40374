import { createHmac, randomBytes } from 'node:crypto';
import { linkSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '../../node_modules/.cache/localnet');
const file = join(folder, 'secret');

let secret: Buffer | undefined;

/** This machine's own secret. It outlives a restart, so that an app keeps the tokens and links it was given. */
function machineSecret(): Buffer {
  secret ??= readFile() ?? createFile() ?? randomBytes(32);
  return secret;
}

function readFile(): Buffer | undefined {
  try {
    return readFileSync(file);
  } catch {
    return undefined;
  }
}

/** Several servers may start at once: the first link wins, and all read the same bytes. */
function createFile(): Buffer | undefined {
  const draft = `${file}.${process.pid}`;
  try {
    mkdirSync(folder, { recursive: true });
    writeFileSync(draft, randomBytes(32), { mode: 0o600 });
    linkSync(draft, file);
  } catch {
    // Another server was first, or nothing can be written here.
  } finally {
    rmSync(draft, { force: true });
  }
  return readFile();
}

export function seal(purpose: string, text: string): Buffer {
  return createHmac('sha256', machineSecret()).update(`${purpose}\0${text}`).digest();
}
