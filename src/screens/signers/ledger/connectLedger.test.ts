/*
 * Runs connectLedger on fake timers against a transport that exists only in memory. Each test
 * decides what openLedger gives and what the device replies, moves the clock, and reads the step
 * from the latest onChange call.
 */
import Transport from '@ledgerhq/hw-transport';
import { bluetooth } from '@/platform/system/bluetooth';
import { delay } from '@/utils/timing/delay';
import { connectLedger } from './connectLedger';

jest.mock('@/platform/system/bluetooth', () => ({ bluetooth: { openLedger: jest.fn() } }));
const openLedger = jest.mocked(bluetooth.openLedger);

const tonApp = Buffer.from([1, 3, ...Buffer.from('TON'), 5, ...Buffer.from('2.1.0'), 0x90, 0]);
const locked = Buffer.from([0x55, 0x15]);

class TestTransport extends Transport {
  reply = tonApp;
  override exchange = async () => this.reply;
  override close = jest.fn(async () => {});
}

const onChange = jest.fn();
/**
 * Before the first report there is no last call, which reads as 'connect'.
 */
const readStep = () => {
  const [connection] = onChange.mock.lastCall ?? [];
  if (!connection?.transport) return 'connect';
  return connection.tonTransport ? 'ready' : 'open-ton';
};
/**
 * Kept outside the tests so that afterEach ends the connection and its timers even when an
 * expectation fails.
 */
let disconnect = () => {};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => disconnect());

test('a locked device is asked again until its TON app is open', async () => {
  const transport = new TestTransport();
  transport.reply = locked;
  openLedger.mockRejectedValueOnce(new Error('Not there')).mockResolvedValue(transport);
  disconnect = connectLedger('device', onChange);
  // The first opening fails and is repeated at 3000 ms. The app checks at 4000 and 5000 ms both
  // get the locked reply, and the next one is due at 6000 ms.
  await jest.advanceTimersByTimeAsync(5500);
  expect(readStep()).toBe('open-ton');
  transport.reply = tonApp;
  await jest.advanceTimersByTimeAsync(1000);
  expect(readStep()).toBe('ready');
});

test('a lost device keeps its step for two seconds, and is connected again', async () => {
  const [first, second] = [new TestTransport(), new TestTransport()];
  openLedger.mockResolvedValueOnce(first).mockRejectedValueOnce(new Error('Not there'));
  openLedger.mockResolvedValueOnce(second);
  disconnect = connectLedger('device', onChange);
  await jest.advanceTimersByTimeAsync(1000);
  first.emit('disconnect');
  // The loss came at 1000 ms, so the grace time ends at 3000 ms: the clock stands at 2900 here,
  // and at 3100 after the next advance.
  await jest.advanceTimersByTimeAsync(1900);
  expect(readStep()).toBe('ready');
  await jest.advanceTimersByTimeAsync(200);
  expect(readStep()).toBe('connect');
  expect(first.close).toHaveBeenCalledTimes(1);

  // The failed reopening is repeated at 4000 ms and the app check follows at 5000 ms, just before
  // the clock reaches 5100.
  await jest.advanceTimersByTimeAsync(2000);
  expect(readStep()).toBe('ready');
  disconnect();
  expect(second.close).toHaveBeenCalledTimes(1);
});

test('a sheet that was closed while it connected leaves the connection to the next one', async () => {
  const shared = new TestTransport();
  openLedger.mockImplementation(async () => {
    await delay(1000);
    return shared;
  });
  const cancel = connectLedger('device', () => {});
  await jest.advanceTimersByTimeAsync(900);
  cancel();
  // Registers as a user at 900 ms, before the cancelled opening resolves at 1000 ms. That one then
  // finds another user of the same device and leaves the transport open.
  disconnect = connectLedger('device', onChange);
  await jest.advanceTimersByTimeAsync(3000);
  expect(readStep()).toBe('ready');
  expect(shared.close).not.toHaveBeenCalled();
  disconnect();
  expect(shared.close).toHaveBeenCalledTimes(1);
});
