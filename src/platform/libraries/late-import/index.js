const expoImport = require('expo/internal/async-require-module');

/** What `import()` compiles to in the browser. Late scripts need the one they share: see `scripts/metro`. */
async function lateImport(...args) {
  // The development server makes none. Expo's loader fetches a URL once, and again after a failure.
  if (globalThis.__sharedScriptUrl) await globalThis.__loadBundleAsync(globalThis.__sharedScriptUrl);
  return expoImport(...args);
}

module.exports = Object.assign(lateImport, expoImport);
