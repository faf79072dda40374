const { TestEnvironment } = require('jest-environment-node');

// Jest complains about a worker that hasn't ended within half a second. Node.js gives its memory back piece by piece
// first, which takes longer on some machines; a killed process leaves that to the system. Only workers may end so:
// whoever starts Jest itself waits for its exit status.
const isWorker = process.argv[1]?.includes('jest-worker');
if (isWorker) process.once('beforeExit', () => process.kill(process.pid, 'SIGKILL'));

module.exports = TestEnvironment;
