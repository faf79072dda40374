import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { ensureBuilt } from './built-from.mjs';
import { expoEnvironment, mustRun, root } from './run.mjs';

const folderOf = (platform) => join(root, 'dist', platform);

/**
 * Exports the app for "android" or "ios" as a release has it, unless that was done from the files as they are now: the
 * minified script and its source map. Phone builds compile such a script to bytecode; `npm run phone` plays it.
 */
export const ensurePhoneApp = (platform) =>
  ensureBuilt(folderOf(platform), () => {
    console.log(`Building the ${platform} bundle…`);
    const options = ['-p', platform, '--no-bytecode', '--source-maps', '--output-dir', folderOf(platform)];
    // Without a boot address it is the bundle that users get.
    const env = { ...expoEnvironment, EXPO_PUBLIC_BOOT_URL: '' };
    return mustRun('npx', ['expo', 'export', ...options], { env, quiet: true });
  });

/** The exported script's file. */
export function findPhoneBundle(platform) {
  const { fileMetadata } = JSON.parse(readFileSync(join(folderOf(platform), 'metadata.json'), 'utf8'));
  return join(folderOf(platform), fileMetadata[platform].bundle);
}

const compilers = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** Compiles the exported script as Gradle and Xcode do. Resolves with the bytecode's file, which lies beside it. */
export async function compileToBytecode(platform) {
  const bundle = findPhoneBundle(platform);
  const bytecode = bundle.replace(/\.js$/, '.hbc');
  const { resolve } = createRequire(import.meta.url);
  const hermes = dirname(resolve('hermes-compiler/package.json'));
  const compiler = join(hermes, 'hermesc', compilers[process.platform]);
  await mustRun(compiler, ['-O', '-emit-binary', '-w', '-out', bytecode, bundle], { quiet: true });
  return bytecode;
}
