import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { ensureBuilt } from './built-from.mjs';
import { expoEnvironment, mustRun, root } from './run.mjs';

/** A release is the minified script with its source map. Phone builds compile such a script to bytecode. */
export function exportRelease(platform, folder, cwd = root) {
  const options = ['-p', platform, '--no-bytecode', '--source-maps', '--output-dir', folder];
  // Without a boot address it is what users get.
  const env = { ...expoEnvironment, EXPO_PUBLIC_BOOT_URL: '' };
  return mustRun('npx', ['expo', 'export', ...options], { cwd, env, quiet: true });
}

/** The script of a release that was exported to the folder. */
export function findScript(platform, folder) {
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
  return join(folder, fileMetadata[platform].bundle);
}

/** Exports the app for "android" or "ios" unless that was done from the files as they are now. Resolves with its script. */
export async function ensurePhoneApp(platform) {
  const folder = join(root, 'dist', platform);
  await ensureBuilt(folder, () => {
    console.log(`Building the ${platform} bundle…`);
    return exportRelease(platform, folder);
  });
  return findScript(platform, folder);
}

const compilers = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** Compiles a script as Gradle and Xcode do. Resolves with the bytecode's file, which lies beside it. */
export async function compileToBytecode(script) {
  const { resolve } = createRequire(import.meta.url);
  const packageFolder = dirname(resolve('hermes-compiler/package.json'));
  const compiler = join(packageFolder, 'hermesc', compilers[process.platform]);
  const bytecode = script.replace(/\.js$/, '.hbc');
  await mustRun(compiler, ['-O', '-emit-binary', '-w', '-out', bytecode, script], { quiet: true });
  return bytecode;
}
