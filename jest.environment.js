const { TestEnvironment } = require('jest-environment-node');

// Jest complains about a worker that hasn't ended within half a second. Node.js gives all of its memory back piece by
// piece first, which takes longer on some machines; an explicit exit leaves that to the system.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = TestEnvironment;
