/*
 * Tests both ends of the talk between a web page and the app. The first tests run the injected
 * source in a separate vm context, collect what it posts, and feed answers back as scripts, as the
 * app does. Posted commands also go through the button's reducer, so the two sides are checked
 * against each other. The later tests cover the flags in an address and the engine that answers
 * method calls, with the signing modal replaced by a mock.
 */
import { createContext, runInContext } from 'node:vm';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { UnknownOutcomeError } from '@/wallet/send/errors';
import { createCardsEngine, InjectEngine } from './InjectEngine';
import { initialMainButton, isMainButtonCommand, type PageCommand, reduceMainButton } from './main-button';
import { extractWebViewQueryAPIParams } from './page-flags';
import { createInjectSource, createResponse, MAIN_BUTTON_RESPONSE } from './page-objects';

jest.mock('@/shared/signing/openSignRawModal', () => ({ openSignRawModal: jest.fn() }));

const config = {
  version: 1,
  platform: 'ios',
  platformVersion: '18',
  network: 'mainnet',
  address: 'EQ',
  publicKey: '',
};

/** A page of the cards app, and what it has posted. */
function openPage() {
  const posted: PageCommand[] = [];
  const page = createContext({
    ReactNativeWebView: { postMessage: (text: string) => posted.push(JSON.parse(text)) },
  });
  const run = (text: string) => runInContext(text, page);
  // The injected source hangs its objects on `window`, which a bare vm context lacks, so the name
  // is made an alias of the global object and must exist before that source runs. hear(name)
  // builds a callback that records its name and then whatever it was given.
  run('window = globalThis; heard = []; hear = (name) => (data) => heard.push(name, data)');
  run(createInjectSource(config as never, { top: 47, right: 0, bottom: 34, left: 0 }));
  return { posted, run };
}

test('each call of the page gets its own answer, once', () => {
  const { posted, run } = openPage();
  run("window['ton-x'].call('tx', { to: 'a' }, hear('first'))");
  run("window['ton-x'].call('sign', null, hear('second'))");
  expect(posted).toEqual([
    { id: 0, data: { name: 'tx', args: { to: 'a' } } },
    { id: 1, data: { name: 'sign', args: null } },
  ]);
  // The answers come out of order. Id 1 is heard first; the answer without an id is ignored; id 0
  // is heard once, and its second answer finds the callback already removed.
  run(createResponse(1, { type: 'error', message: 'No' }));
  run(createResponse(undefined, { type: 'ok', data: 1 }));
  run(createResponse(0, { type: 'ok', data: 'boc' }));
  run(createResponse(0, { type: 'ok', data: 'again' }));
  expect(run('JSON.stringify(heard)')).toBe(
    '["second",{"type":"error","message":"No"},"first",{"type":"ok","data":"boc"}]',
  );
});

test('a press reaches the callback that the page registered last, and none that it took back', () => {
  const { posted, run } = openPage();
  run("first = hear('first'); last = hear('last'); button = window['main-button']");
  run('button.onClick(first); button.onClick(last)');
  // The callbacks have ids 0 and 1, and a response without an event calls the highest id left:
  // "last" now, "first" once 1 is taken back, and nobody after that.
  run(MAIN_BUTTON_RESPONSE);
  run('button.offClick(last)');
  run(MAIN_BUTTON_RESPONSE);
  run('button.offClick(first)');
  run(MAIN_BUTTON_RESPONSE);
  // A press passes no data, so `heard` holds undefined after each name; the filter leaves just the
  // names.
  expect(run('heard.filter(Boolean).join()')).toBe('last,first');
  expect(posted.every(isMainButtonCommand)).toBe(true);
});

test('the page sets what the button shows, and nothing else', () => {
  const { posted, run } = openPage();
  // The unreadable textColor, the isActive that is a string and the unknown onPress are all
  // dropped from setParams. That isActive ends up true is the work of enable(), and "Order"
  // replaces "Pay" because it comes later.
  run(`button = window['main-button'];
    button.setParams({ text: 'Pay', color: '#102030', textColor: 'no colour', isActive: 'yes', onPress: 1 });
    button.show(); button.enable(); button.showProgress(true); button.setText('Order'); button.onClick(hear(''));`);
  // Neither of these changes the state: the first operation isn't in the table, and the second has
  // no id.
  const unknown = [{ data: { name: 'main-button.explode' } }, { data: { name: 'main-button.onClick' } }];
  expect([...posted, ...unknown].reduce(reduceMainButton, initialMainButton)).toEqual({
    text: 'Order',
    color: '#102030',
    isVisible: true,
    isActive: true,
    isProgressVisible: true,
    isHeard: true,
  });
});

test.each([
  ['?closeApp=true', { closeApp: true }],
  ['?closeApp=1&backPolicy=lock', {}],
  ['?backPolicy=back&lockScroll=true', { backPolicy: 'back', lockScroll: true }],
  ['?lockScroll=false', { lockScroll: false }],
  ['?showKAV=true?lockScroll=true', { showKeyboardAccessoryView: true }],
  ['', {}],
])('the flags of "%s" are %j', (query, flags) => {
  // What an address without flags gives; each row lists only its differences. In the row with two
  // question marks, the piece after the first one is "showKAV=true", so the lockScroll behind the
  // second isn't read.
  const none = { closeApp: false, backPolicy: 'close', showKeyboardAccessoryView: false };
  expect(extractWebViewQueryAPIParams(`https://cards.test/${query}`)).toEqual({ ...none, ...flags });
});

test('a method has one handler, and its failure is an answer', async () => {
  const engine = new InjectEngine();
  engine.registerMethod('fail', () => Promise.reject(new Error('Broken')));
  engine.registerMethod('throw', () => Promise.reject(1));
  // Registering throws at once instead of rejecting, hence the arrow function. The first handler
  // stays in place, as the "Broken" answer below shows.
  expect(() => engine.registerMethod('fail', async () => 1)).toThrow('Method fail already exist');
  expect(await engine.execute({ name: 'fail' })).toEqual({ type: 'error', message: 'Broken' });
  // The handler rejected with 1, which has no message to pass on.
  expect(await engine.execute({ name: 'throw' })).toEqual({ type: 'error', message: 'Unknown error' });
  // A name that every object inherits must not pass for a registered method.
  expect(await engine.execute({ name: 'toString' })).toEqual({
    type: 'error',
    message: 'Invalid method name',
  });
});

describe('a transaction', () => {
  const args = { network: 'mainnet', to: 'EQ', value: '1000' };
  // Each payment gets a fresh engine for mainnet, and `changed` overrides single fields of the
  // valid arguments.
  const pay = (changed = {}) =>
    createCardsEngine(false, () => async () => true).execute({ name: 'tx', args: { ...args, ...changed } });
  // Scripts the next opening of the modal only. The test gets the modal's two callbacks, and the
  // boolean that it returns is what openSignRawModal resolves to.
  const play = (
    play: (onSuccess: (boc: string) => void, onDismiss: (failure?: unknown) => void) => boolean,
  ) =>
    jest
      .mocked(openSignRawModal)
      .mockImplementationOnce(async (_params, _options, onSuccess = () => {}, onDismiss = () => {}) =>
        play(onSuccess, onDismiss),
      );
  const declined = { type: 'error', message: 'The transaction was declined' };

  test('is answered with what became of it', async () => {
    // Success is followed by a dismissal here; the first callback settles the answer, and the
    // later one must not turn it into a decline.
    play((onSuccess, onDismiss) => {
      onSuccess('boc');
      onDismiss();
      return true;
    });
    expect(await pay()).toEqual({ type: 'ok', data: 'boc' });
    play((_, onDismiss) => {
      onDismiss();
      return true;
    });
    expect(await pay()).toEqual(declined);
    // Resolves to false without calling either callback, which still has to end in an answer.
    play(() => false);
    expect(await pay()).toEqual(declined);
  });

  test('that may have been sent is never called declined', async () => {
    const failure = new UnknownOutcomeError();
    // A dismissal that carries an UnknownOutcomeError is answered with that error's message, so
    // that the page isn't told that nothing was sent.
    play((_, onDismiss) => {
      onDismiss(failure);
      return true;
    });
    expect(await pay()).toEqual({ type: 'error', message: failure.message });
  });

  test.each([
    ['another network', { network: 'testnet' }, 'Invalid network'],
    ['no amount', { value: undefined }, 'Invalid transaction'],
  ])('with %s opens nothing', async (_what, changed, message) => {
    // The mock remembers the calls of earlier tests, which would make the last check fail.
    jest.mocked(openSignRawModal).mockClear();
    expect(await pay(changed)).toEqual({ type: 'error', message });
    expect(openSignRawModal).not.toHaveBeenCalled();
  });
});
