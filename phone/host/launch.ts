import { pbkdf2Sync, randomFillSync, randomUUID, scryptSync } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import vm from 'node:vm';
import { buildSync } from 'esbuild';
import { expo as manifest } from '../../app.json';
import type * as Native from '../native';
import type { Layout } from './layout';
import { createNetwork } from './network';
import type { Disk, Host, Platform } from './types';

export interface LaunchOptions {
  platform: Platform;
  /** The release bundle's file. */
  bundle: string;
  /** The local network's address. */
  localnet: string;
  layout: Layout;
  disk: Disk;
  /** Starts it as a push does on a locked phone: until `native.system.unlock()`. */
  startsLocked?: boolean;
  onFault(error: unknown): void;
}

export type App = ReturnType<typeof launch>;

/** One life of the app: a new engine, the native halves in it, then the bundle. */
export function launch(options: LaunchOptions) {
  const { platform, bundle, localnet, layout, disk, startsLocked = false, onFault } = options;
  const network = createNetwork(localnet, platform);
  let isRunning = true;

  const guarded: Host['guarded'] =
    (task) =>
    (...args) => {
      try {
        if (isRunning) task(...args);
      } catch (error) {
        onFault(error);
      }
    };

  const native = loadNativeHalves({
    ...layout,
    platform,
    appVersion: manifest.version,
    startsLocked,
    disk,
    network,
    guarded,
    fault: onFault,
    warn: (text) => console.warn(`  warning: ${text}`),
    now: () => performance.now(),
    post: (task) => void setImmediate(guarded(task)),
    // What a closed app still waits for keeps no process alive.
    after: (milliseconds, task) => void setTimeout(guarded(task), milliseconds).unref(),
    crypto: { pbkdf2Sync, randomFillSync, randomUUID, scryptSync },
    encodeUtf8: (text) => Buffer.from(text),
    atob,
    btoa,
  });
  guarded(() => {
    native.run(readFileSync(bundle, 'utf8'), bundle);
    // Android hands over a push without a screen.
    if (!startsLocked || platform === 'ios') native.bundle.showApp();
  })();

  return {
    ...native,
    close() {
      isRunning = false;
      network.disconnect();
    },
  };
}

let nativeCode: string | undefined;

/** They run in the phone's context: what they hand to the app is made of its own built-ins. */
function loadNativeHalves(host: Host) {
  nativeCode ??= buildSync({
    entryPoints: [join(__dirname, '../native/index.ts')],
    bundle: true,
    write: false,
    format: 'cjs',
    target: 'es2022',
    sourcemap: 'inline',
    outfile: 'native.js',
  }).outputFiles[0].text;

  const context = vm.createContext();
  const module = { exports: {} as typeof Native };
  const load = vm.compileFunction(nativeCode, ['hostOfPhone', 'module'], {
    parsingContext: context,
    filename: 'native.js',
  });
  load(host, module);
  return {
    ...module.exports,
    run: (code: string, filename: string) => void vm.runInContext(code, context, { filename }),
  };
}
