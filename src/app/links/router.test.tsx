/*
 * Tests the link router by itself, then the provider that feeds it links from the system. The
 * router tests record what a handler receives, and use fake timers where delays or the spinner
 * matter. The provider test replaces the system's links with a set of listeners and takes one
 * sequence through several mounts, so its steps depend on their order.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import { DeeplinkOrigin } from '@/navigation/links';
import { goOn } from '@/navigation/user-place';
import { links } from '@/platform/system/links';
import { Toast, useToastStore } from '@/store/toast';
import { createDeeplinkRouter } from './createDeeplinkRouter';
import { DeepLinkingProvider, useDeeplinking, useNewLaunchUrl } from './DeepLinkingProvider';
import { awaitLinks } from './waiting-link';

const patterns = ['/', '/transfer/:address', '/transfer', '/document/*'];

/**
 * The handler also gets the pattern, which shows which route was taken. '/transfer' is added a
 * second time: the tests expect one call, so the first handler added must win.
 */
function setUp() {
  const router = createDeeplinkRouter();
  const handle = jest.fn();
  router.setPrefixes(['tc://', 'ton://', 'https://app.test']);
  for (const pattern of patterns) router.add(pattern, (request) => handle({ pattern, ...request }));
  router.add('/transfer', () => handle('a later handler'));
  return { router, handle };
}

/**
 * Ends the handler that is running. It is assigned only inside a test, so the table below calls it
 * through a function instead of passing it.
 */
let endHandler = () => {};

afterEach(() => jest.useRealTimers());

// Parameters from the path stay encoded, while the query is decoded: "a+b%2B?%zz" becomes "a
// b+?%zz", where the broken "%zz" is kept. Of a repeated name the first value counts, and a name
// without a value gives an empty string. After "/document/", the query is both part of the path
// and read by itself.
test.each([
  ['ton://', '/', {}, {}],
  ['tc://?v=2&r=%7B%7D', '/', {}, { v: '2', r: '{}' }],
  ['ton://transfer', '/transfer', {}, {}],
  ['https://app.test/transfer/?nft', '/transfer', {}, { nft: '' }],
  ['ton://transfer/0%3Aa?text=a+b%2B?%zz', '/transfer/:address', { address: '0%3Aa' }, { text: 'a b+?%zz' }],
  ['ton://transfer/a?amount=1&amount=2', '/transfer/:address', { address: 'a' }, { amount: '1' }],
  ['ton://document', '/document/*', { path: '' }, {}],
  ['ton://document/shop.test/a?id=1', '/document/*', { path: 'shop.test/a?id=1' }, { id: '1' }],
])('%s reaches %s', (link, pattern, params, query) => {
  const { router, handle } = setUp();
  router.resolve(link);
  expect(handle.mock.calls).toEqual([[expect.objectContaining({ pattern, params, query })]]);
});

// A matching start isn't enough: "documents" goes on after "document" without a slash, and
// "app.test.evil" is another host than "app.test".
test.each([
  'hello',
  'tg://transfer',
  'ton://transfer/a/b',
  'ton://documents',
  'https://app.test.evil/transfer',
])('%s is no link of ours', (link) => expect(setUp().router.getResolver(link)).toBeNull());

test('a runner waits for its delay, then for the middleware', async () => {
  jest.useFakeTimers();
  const { router, handle } = setUp();
  const middleware = jest.fn();
  router.addMiddleware(middleware);

  router.resolve('ton://transfer?a=1', {
    delay: 200,
    origin: DeeplinkOrigin.QR_CODE,
    params: { methodId: 'm' },
  });
  // One millisecond short of the delay, so that the next step proves the exact moment.
  await jest.advanceTimersByTimeAsync(199);
  expect(middleware).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  const [next, request] = middleware.mock.calls[0];
  // The middleware sees the path with its query still attached.
  expect(request.pathname).toBe('/transfer?a=1');
  expect(handle).not.toHaveBeenCalled();

  // The handler runs only once the middleware calls next.
  next();
  expect(handle.mock.calls).toMatchObject([[{ origin: 'QR_CODE', resolveParams: { methodId: 'm' } }]]);
});

// The last column tells whether the spinner is hidden. In the third row another toast has taken
// its place, and ending the link must not hide that one.
test.each([
  ['its user has gone on', goOn, true],
  ['its handler has ended', () => endHandler(), true],
  ['its user has gone on, past another toast', () => [Toast.show('Copied'), goOn()], false],
])('a link that comes twice runs once, under a spinner, until %s', async (_, end, isHidden) => {
  jest.useFakeTimers();
  const { router, handle } = setUp();
  // The promise stays open until endHandler(), so the second link arrives while the first is still
  // running.
  handle.mockReturnValue(new Promise<void>((resolve) => (endHandler = resolve)));
  router.resolve('ton://transfer');
  router.resolve('ton://transfer');
  await jest.advanceTimersByTimeAsync(1000);
  expect(handle).toHaveBeenCalledTimes(1);
  expect(useToastStore.getState()).toMatchObject({ currentToast: { isLoading: true }, shouldHide: false });
  end();
  // Moves no time, but lets the waiting promises run.
  await jest.advanceTimersByTimeAsync(0);
  expect(useToastStore.getState().shouldHide).toBe(isHidden);
});

test('a failure that is told before the spinner shows stays', async () => {
  jest.useFakeTimers();
  const { router, handle } = setUp();
  handle.mockReturnValue(new Promise<void>((resolve) => (endHandler = resolve)));
  router.resolve('ton://transfer');
  Toast.fail('No fee');
  await jest.advanceTimersByTimeAsync(1000);
  expect(useToastStore.getState()).toMatchObject({ currentToast: { message: 'No fee' }, shouldHide: false });
  endHandler();
});

/**
 * Grows through the whole provider test, so each check also shows that no earlier link was
 * followed again.
 */
const heard: string[] = [];

function useResolvers() {
  const router = useDeeplinking();
  router.setPrefixes(['ton://']);
  router.add('/:name', ({ params }) => heard.push(params.name));
}

test('the launch link is followed once; of those that come too early, the newest waits', async () => {
  const listeners = new Set<(url: string) => void>();
  jest.spyOn(links, 'getInitialUrl').mockResolvedValue('ton://launch');
  jest.spyOn(links, 'canOpen').mockImplementation(async (url) => url !== 'ton://refused');
  jest.spyOn(links, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  // Waits for what the listeners return, so a link is dealt with before the next check.
  const open = (url: string) => act(() => Promise.all([...listeners].map((listener) => listener(url))));
  const app = (isReady: boolean) => (
    <DeepLinkingProvider useIsReadyToListen={() => isReady} useResolvers={useResolvers} />
  );

  const { rerender, unmount } = await render(app(false));
  await rerender(app(true));
  await unmount();

  // Without a provider, the waiting listener keeps "early". The next provider isn't ready either
  // when "newer" comes, and that replaces it.
  awaitLinks();
  await open('ton://early');
  const { rerender: renderAgain } = await render(app(false));
  await open('ton://newer');
  expect(heard).toEqual(['launch']);
  await renderAgain(app(true));
  await open('ton://refused');
  await open('ton://late');
  expect(heard).toEqual(['launch', 'newer', 'late']);

  // Once this hook has been mounted and unmounted, the next provider follows the launch link
  // again.
  const root = await renderHook(useNewLaunchUrl);
  await root.unmount();
  await render(app(true));
  expect(heard).toEqual(['launch', 'newer', 'late', 'launch']);
});

test('there is no router outside the provider', async () => {
  await expect(renderHook(useDeeplinking)).rejects.toThrow('No DeepLinkingProvider');
});
