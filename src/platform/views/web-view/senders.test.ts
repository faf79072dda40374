/*
 * Tests that a message is delivered only with the address of the page that sent it, using fake
 * pages in place of a phone. `open` swaps the page that `run` reaches, runs the arrival script
 * there and posts a first message; `post` plays any frame, and `look` empties the list of
 * deliveries. A page given its own `postMessage` can hold its words back, and the tests post them
 * later.
 */
import { createSenders } from './senders';

const SHOP = 'https://shop.test';
const ADS = 'https://ads.test';

/** A web view that shows one page after the other. Every frame can post; `report` is what the phone tells of it. */
function createView(report: (url: string) => string) {
  const delivered: string[] = [];
  // Replaced by each `open`; the senders call it through a closure, so a script always reaches the
  // page that is open now.
  let run = (_script: string) => {};
  const senders = createSenders(
    (script) => run(script),
    ({ text, url }) => delivered.push(`${text} from ${url}`),
  );
  const post = (text: string, url: string) => void senders.receive({ text, url: report(url) });

  const open = (url: string, postMessage: (text: string) => void = (text) => post(text, url)) => {
    const window = { ReactNativeWebView: { postMessage }, addEventListener() {} };
    // The parameters hide the globals, so the script's bare `window` and `location` are those of
    // the fake page.
    run = (script) => new Function('window', 'location', script)(window, new URL(url));
    run(senders.script);
    post('arrival', url);
  };
  /** What has been delivered since the last look. */
  const look = async () => {
    // The page answers at once, but a delivery still waits on promises.
    await new Promise(process.nextTick);
    return delivered.splice(0);
  };
  return { senders, open, post, look };
}

// Both phones must give the same full address, though Android reports only an origin: it comes
// from the page's answer.
describe.each([
  ['an iPhone', (url: string) => url],
  ['Android', (url: string) => new URL(url).origin],
])('on %s', (_phone, report) => {
  test('a page is heard in its turn, and no frame in it', async () => {
    const { senders, open, post, look } = createView(report);
    open(`${SHOP}/cart`);
    // These differ from the shop in host, in the host's ending and in scheme.
    for (const frame of [`${ADS}/banner`, 'https://shop.test.evil.test/', 'http://shop.test/']) {
      post('request', frame);
    }
    post('request', `${SHOP}/cart`);
    expect(await look()).toEqual([`arrival from ${SHOP}/cart`, `request from ${SHOP}/cart`]);

    open(`${ADS}/landing`);
    expect(await look()).toEqual([`arrival from ${ADS}/landing`]);
    expect(await senders.findPage()).toBe(`${ADS}/landing`);
  });

  test('a page can leave no request to its frame in the next page', async () => {
    const { open, post, look } = createView(report);
    const words: string[] = [];
    open(`${ADS}/landing`, (word) => words.push(word));
    post('request', `${ADS}/landing`);
    open(`${SHOP}/cart`);
    for (const word of words) post(word, `${ADS}/banner`);
    // The arrival word, then one answer each for "arrival" and "request". The shop's first answer
    // has dropped those two questions, so the old answers count as plain messages from the wrong
    // origin.
    expect(words).toHaveLength(3);
    expect(await look()).toEqual([`arrival from ${SHOP}/cart`]);
  });

  test('a page can leave no link to the next page, though the app is late to hear of it', async () => {
    const { senders, open, post } = createView(report);
    open(`${ADS}/landing`);
    const late: string[] = [];
    open(`${SHOP}/cart`, (text) => late.push(text));
    const page = senders.findPage();
    // `findPage` asked after one arrival. The held arrival word comes first and makes it two, so
    // the answer behind it is discarded.
    for (const text of late) post(text, `${SHOP}/cart`);
    expect(await page).toBe('');
  });
});

test("messages without an origin, and a page that gives another's address, go nowhere", async () => {
  const { open, post, look } = createView((url) => url);
  // The answer names the bank but comes from the shop, so its question stays open and nothing is
  // delivered.
  open(SHOP, (text) => post(text.replace(SHOP, 'https://bank.test'), SHOP));
  for (const url of ['about:srcdoc', 'null']) post('request', url);
  expect(await look()).toEqual([]);
});
