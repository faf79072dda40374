const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');
const { TestEnvironment } = require('jest-environment-node');

// "A worker process has failed to exit gracefully", says Jest of one that hasn't ended within half a second. Node.js
// gives its memory back piece by piece first, which takes longer on some machines; a killed process leaves that to the
// system. Only workers may end so: whoever starts Jest itself waits for its exit status. A machine that is busy with
// much else may be late all the same, and then no test has left anything open.
const isWorker = process.argv[1]?.includes('jest-worker');
if (isWorker) process.once('beforeExit', () => process.kill(process.pid, 'SIGKILL'));

// A worker sends a failed assertion's values to Jest as JSON, and JSON has no bigint: the whole file would fail instead,
// without the test's name. The code under test has a BigInt of its own, whose JSON goes on throwing.
BigInt.prototype.toJSON = function () {
  return `${this}n`;
};

// The system, too, takes its time over each page. Left alone, the garbage of earlier test files doubles a worker's
// size, and ending it takes most of that half second.
const MAX_HEAP_BYTES = 350 * 2 ** 20;

function collectGarbage() {
  setFlagsFromString('--expose-gc');
  runInNewContext('gc')();
  setFlagsFromString('--no-expose-gc');
}

module.exports = class extends TestEnvironment {
  async teardown() {
    await super.teardown();
    if (isWorker && process.memoryUsage().heapUsed > MAX_HEAP_BYTES) collectGarbage();
  }
};
