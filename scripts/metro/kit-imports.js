const { readFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

// Through its index, one import of the kit would put all of it, with its libraries, into the first script.
// Babel only splits the import and Metro finds the modules: a path in Babel's cached output would go stale.

const KIT = '@verdane/uikit';
const indexFile = join(__dirname, '../../uikit/src/index.ts');

/** A Babel plugin: `import { Button, Text } from '@verdane/uikit'` becomes one import from `…?Button`, one from `…?Text`. */
function splitKitImports({ types }) {
  return {
    visitor: {
      ImportDeclaration(path) {
        const { source, specifiers } = path.node;
        if (source.value !== KIT || !specifiers.every((one) => types.isImportSpecifier(one))) return;
        path.replaceWithMultiple(
          specifiers.map((one) =>
            types.importDeclaration([one], types.stringLiteral(`${KIT}?${one.imported.name}`)),
          ),
        );
      },
    },
  };
}

/** The module behind `@verdane/uikit?Name`; the index itself for a name that it changes. */
function findKitModule(request) {
  if (!request.startsWith(`${KIT}?`)) return undefined;
  const name = request.slice(KIT.length + 1);
  for (const [, names, from] of readFileSync(indexFile, 'utf8').matchAll(/export {([^}]+)} from '(.+)'/g)) {
    if (names.split(',').some((one) => one.trim() === name)) {
      return from.startsWith('.') ? join(dirname(indexFile), from) : from;
    }
  }
  return KIT;
}

module.exports = { splitKitImports, findKitModule };
