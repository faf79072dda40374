/*
 * Runs the bridge's page script in a `node:vm` context that plays the web page, joined to the hook
 * in both directions. The page's `postMessage` calls `onMessage`, and the view's `run` evaluates
 * the answer in the same context, so a call makes the whole round trip.
 */
import { createContext, runInContext } from 'node:vm';
import { act, renderHook } from '@testing-library/react-native';
import { type PageCall, type PageObject, useWebViewBridge } from './useWebViewBridge';

const SHOP = 'https://shop.test';

/** A page of the shop in a web view, and the hook that serves it. */
async function openPage(initialProps: PageObject) {
  const { result, rerender } = await renderHook((object: PageObject) => useWebViewBridge(object), {
    initialProps,
  });
  // Taken from the first render and kept: after a rerender these same functions must reach the new
  // object's methods.
  const [ref, script, onMessage, sendEvent] = result.current;
  const page = createContext({
    ReactNativeWebView: { postMessage: (text: string) => onMessage({ text, url: `${SHOP}/cart` }) },
  });
  const run = (text: string) => runInContext(text, page);
  const load = () => run(script);
  // A bare context has no `window`, and the script looks there for `postMessage`, so this comes
  // before `load`.
  run('window = globalThis');
  load();
  ref.current = {
    goBack() {},
    reload() {},
    // An answer carries the address of the page that called and runs only if that is the shop's;
    // an event carries none and runs regardless.
    run: (text, url) => (url === undefined || url.startsWith(SHOP) ? run(text) : undefined),
  };
  return { run, load, onMessage, sendEvent, rerender: (object: PageObject) => act(() => rerender(object)) };
}

test('a page finds values, calls methods, and hears what became of them', async () => {
  const { run, rerender } = await openPage({
    values: { version: 2 },
    methods: {
      describe: ({ args, url }) => ({ args, url }),
      refuse: () => Promise.reject(new Error('No')),
      close: () => Promise.reject(undefined),
    },
  });
  expect(run('verdane.tonconnect.version')).toBe(2);
  await expect(run('verdane.tonconnect.describe(1, { a: "</b>" })')).resolves.toEqual({
    args: [1, { a: '</b>' }],
    url: `${SHOP}/cart`,
  });
  // The script creates this error inside the context, whose `Error` is another class than the
  // test's, so the message is compared.
  await expect(run('verdane.tonconnect.refuse()')).rejects.toMatchObject({ message: 'No' });
  // A reason that is no `Error` is passed on as undefined.
  await expect(run('verdane.tonconnect.close()')).rejects.toBeUndefined();

  await rerender({ values: {}, methods: { describe: () => 'the new object' } });
  await expect(run('verdane.tonconnect.describe()')).resolves.toBe('the new object');
});

test("a new page ends the calls of the one before, and none of another view's", async () => {
  const signals: AbortSignal[] = [];
  const object = { values: {}, methods: { pay: ({ signal }: PageCall) => signals.push(signal) } };
  const [view, other] = [await openPage(object), await openPage(object)];
  await other.run('verdane.tonconnect.pay()');
  await view.run('verdane.tonconnect.pay()');
  // Running the script again announces a new page at the same address, which aborts the signal of
  // the view's first call. Its next call gets a fresh signal, and the other view has a controller
  // of its own: false, true, false.
  view.load();
  await view.run('verdane.tonconnect.pay()');
  expect(signals.map(({ aborted }) => aborted)).toEqual([false, true, false]);
});

test('listeners hear events until they leave', async () => {
  const { run, sendEvent } = await openPage({ values: {}, methods: {} });
  // Assigned without a declaration, both names become globals of the page, where the later runs
  // find them.
  run('heard = []; leave = verdane.tonconnect.listen((event) => heard.push(event.id))');
  sendEvent({ id: 1 });
  run('leave()');
  sendEvent({ id: 2 });
  expect(run('heard.join()')).toBe('1');
});

// Each message fails at another check: parsing, the object's name, the method being the object's
// own, and the array of arguments. `toString` would be found by a plain lookup, since every object
// inherits it.
test.each([
  ['no JSON', '{'],
  ['another object', { object: 'other', id: '1', method: 'pay', args: [] }],
  ['an inherited method', { object: 'verdane.tonconnect', id: '1', method: 'toString', args: [] }],
  ['no arguments', { object: 'verdane.tonconnect', id: '1', method: 'pay' }],
])('a message with %s runs nothing', async (_what, message) => {
  const pay = jest.fn();
  const { onMessage } = await openPage({ values: {}, methods: { pay } });
  await onMessage({ text: typeof message === 'string' ? message : JSON.stringify(message), url: SHOP });
  expect(pay).not.toHaveBeenCalled();
});
