/*
 * Runs AccountsStream on a fake WebSocket and fake timers, so that each test decides when a socket
 * opens, drops or delivers a frame. The stream creates its sockets through the global constructor,
 * and each one adds itself to `sockets`, which is emptied before every test. A test then calls the
 * handlers that the stream has put on a socket and checks the frames sent, the sockets made and
 * the callbacks reached.
 */
import { appState } from '@/platform/system/app-state';
import { reachability } from '@/platform/system/reachability';
import { config } from '../config/config';
import { AccountsStream } from './AccountsStream';

let sockets: FakeSocket[];

class FakeSocket {
  readonly sent: string[] = [];
  isClosed = false;
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: string }) => void;

  constructor(readonly url: string) {
    sockets.push(this);
  }

  send(frame: string) {
    // An array in a template string is joined by commas, so a frame for two accounts is kept as "1
    // subscribe_account 0:a,0:b".
    const { id, method, params } = JSON.parse(frame);
    this.sent.push(`${id} ${method} ${params}`);
  }

  /**
   * Fires no close event; a test that wants one calls `onclose` itself.
   */
  close() {
    this.isClosed = true;
  }

  announce(account_id: string) {
    this.onmessage?.({ data: JSON.stringify({ method: 'account_transaction', params: { account_id } }) });
  }
}

beforeEach(() => {
  sockets = [];
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(globalThis, { WebSocket: FakeSocket });
});

test('an account is subscribed once, for as long as anybody listens to it', () => {
  const stream = new AccountsStream(false);
  const [first, second, other] = [jest.fn(), jest.fn(), jest.fn()];
  const leaveOther = stream.subscribe('0:b', other);
  const [socket] = sockets;
  // Frames before the opening are dropped, and the opening itself subscribes every account known
  // by then.
  expect(socket.sent).toEqual([]);
  socket.onopen?.();
  const leaveFirst = stream.subscribe('0:a', first);
  const leaveSecond = stream.subscribe('0:a', second);

  socket.onmessage?.({ data: 'not JSON' });
  socket.announce('0:a');
  socket.announce('0:c');
  expect([first, second, other].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);

  leaveFirst();
  // Leaving twice must not count as the second subscriber's leaving, so no unsubscribe frame may
  // follow yet.
  leaveFirst();
  expect(socket.sent).toEqual(['1 subscribe_account 0:b', '2 subscribe_account 0:a']);
  leaveSecond();
  expect(socket.sent.at(-1)).toBe('3 unsubscribe_account 0:a');

  leaveOther();
  // The stream has taken its handlers off by now, so this late close reaches nothing and sets no
  // timer.
  socket.onclose?.();
  jest.runAllTimers();
  expect(sockets.map(({ isClosed }) => isClosed)).toEqual([true]);
});

test('a dropped socket is reopened once, and its subscribers hear of it', () => {
  const stream = new AccountsStream(false);
  const catchUp = jest.fn();
  stream.subscribe('0:a', jest.fn(), catchUp);
  sockets[0].onopen?.();
  sockets[0].onclose?.();
  // Joins during the pause: the pending timer keeps it from opening a socket of its own, and its
  // account goes out with the first frame of the next one.
  stream.subscribe('0:b', jest.fn());
  expect(catchUp).not.toHaveBeenCalled();

  jest.advanceTimersByTime(1000);
  expect(sockets).toHaveLength(2);
  sockets[1].onopen?.();
  expect(sockets[1].sent).toEqual(['1 subscribe_account 0:a,0:b']);
  expect(catchUp.mock.calls).toEqual([[true]]);
});

test('a socket that keeps closing is reopened ever more seldom', () => {
  new AccountsStream(false).subscribe('0:a', jest.fn());
  const measurePause = (openForMs: number) => {
    const { length } = sockets;
    sockets[length - 1].onopen?.();
    jest.advanceTimersByTime(openForMs);
    sockets[length - 1].onclose?.();
    const closedAt = Date.now();
    // Steps of a second are exact enough, as every pause is a whole number of seconds.
    while (sockets.length === length) jest.advanceTimersByTime(1000);
    return (Date.now() - closedAt) / 1000;
  };
  // The pause doubles from 1 to 16, and 32 is cut to 30. Opening alone doesn't reset it: only the
  // last socket, open for 60 seconds and so beyond the 10 that count as stable, brings it back to
  // 1.
  expect([0, 0, 0, 0, 0, 0, 0, 60_000].map(measurePause)).toEqual([1, 2, 4, 8, 16, 30, 30, 1]);
});

test('a socket from before an outage is replaced, since it may be open and silent', () => {
  const reachable = jest.spyOn(reachability, 'subscribe');
  const catchUp = jest.fn();
  new AccountsStream(false).subscribe('0:a', jest.fn(), catchUp);
  // The first `true` follows no outage and replaces nothing; only the one after `false` does, at
  // once and without a pause.
  for (const isConnected of [true, false, true]) reachable.mock.calls[0][0](isConnected);
  sockets[1].onopen?.();
  expect(sockets.map(({ isClosed }) => isClosed)).toEqual([true, false]);
  expect(catchUp).toHaveBeenCalledTimes(1);
});

// The two durations lie on either side of the 500 ms limit; `false` tells subscribers that this
// was no reconnect.
test.each([
  ['quickly have nothing to catch up on', 400, []],
  ['slowly catch up', 600, [[false]]],
])('subscribers of a first socket that opens %s', (_, openingMs, calls) => {
  const catchUp = jest.fn();
  new AccountsStream(false).subscribe('0:a', jest.fn(), catchUp);
  jest.advanceTimersByTime(openingMs);
  sockets[0].onopen?.();
  expect(catchUp.mock.calls).toEqual(calls);
});

test.each([
  [4, 1],
  [6, 2],
])(
  '%i minutes in the background make it %i sockets, though the first says that it is open',
  (minutes, count) => {
    // A spy left by the previous case would be returned with its calls, and the first of them
    // would belong to that case's stream.
    const follow = jest.spyOn(appState, 'subscribe').mockClear();
    const catchUp = jest.fn();
    new AccountsStream(false).subscribe('0:a', jest.fn(), catchUp);
    sockets[0].onopen?.();
    follow.mock.calls[0][0]('background');
    jest.advanceTimersByTime(minutes * 60_000);
    follow.mock.calls[0][0]('active');
    expect(sockets).toHaveLength(count);
    expect(sockets[0].isClosed).toBe(count > 1);
    // Only the longer absence has made a second socket. It opens without delay and not as a
    // reconnect, so neither reason to catch up applies.
    sockets[1]?.onopen?.();
    // The wallets load anew by themselves.
    expect(catchUp).not.toHaveBeenCalled();
  },
);

test('nothing reopens after the last subscriber has left', () => {
  const leave = new AccountsStream(false).subscribe('0:a', jest.fn());
  sockets[0].onclose?.();
  leave();
  jest.runAllTimers();
  expect(sockets).toHaveLength(1);
});

test("the testnet socket takes its endpoint from the mainnet table, and testnet's key", async () => {
  await config.set({ skyvaneTestnetWsEndpoint: 'wss://test', skyvaneV2Key: 'main' });
  await config.set({ skyvaneV2Key: 'test' }, true);
  new AccountsStream(true).subscribe('0:a', jest.fn());
  expect(sockets[0].url).toBe('wss://test?token=test');
});
