import { join } from 'node:path';
import { ensureBuilt } from './built-from.mjs';
import { expoEnvironment, mustRun, root } from './run.mjs';

export const browserAppFolder = join(root, 'dist', 'web');

/** Together the two make the browser's script about a fifth smaller. */
export const browserEnvironment = {
  ...expoEnvironment,
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
};

/** Builds the browser app unless it was built from the files as they are now. */
export const ensureBrowserApp = () =>
  ensureBuilt(browserAppFolder, () => {
    console.log('Building the browser app…');
    return mustRun('npx', ['expo', 'export', '-p', 'web', '--output-dir', browserAppFolder], {
      env: browserEnvironment,
      quiet: true,
    });
  });

// Playwright calls it before any story.
export default ensureBrowserApp;
