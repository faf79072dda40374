const expoImport = require('expo/internal/async-require-module');
const { isPrefetching } = require('../prefetch/index.web');

/** What `import()` compiles to in the browser. Late scripts need the one they share: see `scripts/metro`. */
async function lateImport(moduleId, paths, ...rest) {
  // Known only until the first await.
  const shouldRun = !isPrefetching();
  // The development server makes none. Expo's loader fetches a URL once, and again after a failure.
  if (globalThis.__sharedScriptUrl) await globalThis.__loadBundleAsync(globalThis.__sharedScriptUrl);
  if (shouldRun) return expoImport(moduleId, paths, ...rest);
  if (paths?.[moduleId]) await globalThis.__loadBundleAsync(paths[moduleId]);
}

module.exports = Object.assign(lateImport, expoImport);
