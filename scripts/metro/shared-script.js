/**
 * Expo gathers the modules that late scripts share in `__common`, and has index.html load it: every new screen
 * would delay the first. This serializer moves them to a late script and leaves only its URL in `__common`.
 * `src/platform/libraries/late-import` loads it with the first `import()`.
 */
function withLateSharedScript(serialize) {
  const serializeAndMove = async (...args) => {
    const bundle = await serialize(...args);
    // Only an export for the browser has one.
    const common = bundle.artifacts?.find(({ filename }) => /\/__common-\w+\.js$/.test(filename));
    if (common) {
      const filename = common.filename.replace('__common', '__shared');
      bundle.artifacts.push({ ...common, filename, metadata: { ...common.metadata, isAsync: true } });
      common.source = `globalThis.__sharedScriptUrl = ${JSON.stringify(`/${filename}`)};`;
    }
    return bundle;
  };
  // Expo marks its serializers with properties.
  return Object.assign(serializeAndMove, serialize);
}

module.exports = { withLateSharedScript };
