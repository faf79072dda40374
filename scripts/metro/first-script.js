const { join } = require('node:path');
const { findKitModule } = require('./kit-imports');
const { withLateSharedScript } = require('./shared-script');

const tonCrypto = join(__dirname, '../../src/platform/libraries/ton-crypto');
const lateImport = join(__dirname, '../../src/platform/libraries/late-import');

/** Scroll views, toolbars and the like, which the keyboard package's index loads and the app doesn't use. */
const isUnused = (request, importer) =>
  /^\.\/(components|views|compat)$/.test(request) &&
  /react-native-keyboard-controller[\\/]src[\\/]index/.test(importer);

/** Changes a Metro configuration so that what the first screen doesn't need loads after it: see the README. */
function keepFirstScriptSmall({ resolver, serializer, transformer }) {
  function findSubstitute(request, importer, platform) {
    if (request === '@ton/crypto' && /@ton[\\/]core[\\/]/.test(importer)) return tonCrypto;
    if (request === transformer.asyncRequireModulePath && platform === 'web') {
      return importer.startsWith(lateImport) ? undefined : lateImport;
    }
    return findKitModule(request);
  }

  resolver.resolveRequest = (context, request, platform) => {
    if (isUnused(request, context.originModulePath)) return { type: 'empty' };
    const substitute = findSubstitute(request, context.originModulePath, platform);
    return context.resolveRequest(context, substitute ?? request, platform);
  };
  serializer.customSerializer = withLateSharedScript(serializer.customSerializer);
}

module.exports = { keepFirstScriptSmall };
