/**
 * The hashes' inner loops call functions of other modules. If each call looked up its module, a hash would take a
 * phone more than twice the time.
 */
const isHot = (file) => /[\\/]@noble[\\/]/.test(file);

/** Metro asks whether a file is `in` the list. */
const blockList = new Proxy({}, { has: (_, file) => isHot(file) });

/** Has phones run a module when something of it is first used, instead of all modules at the start. */
function runModulesOnFirstUse({ transformer }) {
  const { getTransformOptions } = transformer;
  transformer.getTransformOptions = async (...args) => {
    const [, { platform }] = args;
    if (platform === 'web') return getTransformOptions(...args);
    return { transform: { experimentalImportSupport: false, inlineRequires: { blockList } } };
  };
}

module.exports = { runModulesOnFirstUse };
