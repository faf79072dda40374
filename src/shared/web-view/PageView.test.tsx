/*
 * Replays what web views report on Android and on iPhones, and checks what `PageView` shows in
 * answer: the failure notice, the cover and the way out. The mocked `WebView` draws nothing but
 * keeps its latest props in `webView`, and the small event helpers call the handlers found there.
 * Timers are faked, so time passes only as the tests advance it.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import type { WebViewHandle, WebViewProps } from '@/platform/views/web-view/types';
import { PageView } from './PageView';

let webView: WebViewProps;
const view = createRef<WebViewHandle>();

jest.mock('@/platform/views/web-view', () => ({
  WebView(props: WebViewProps) {
    webView = props;
    return null;
  },
}));

const PAGE = 'https://shop.test';
const CART = 'https://shop.test/cart';

const go = (url: string) => webView.onNavigate?.({ url, canGoBack: false });
const answer = (status: number) => webView.onErrorStatus?.(status);
const finish = () => webView.onLoad?.();
const fail = () => webView.onLoadError?.();

/** What phones report of a page. Android tells the address after the status, and of a failed page that it has loaded. */
const android = {
  loaded: [() => go(CART), finish, () => go(CART)],
  unreachable: [finish, () => go(CART), fail, () => go(CART)],
  down: [() => answer(502), () => go(CART), finish, () => go(CART)],
  refused: [() => answer(403), () => go(CART), finish, () => go(CART)],
};
const iPhone = {
  loaded: [() => go(CART), finish, () => go(CART)],
  unreachable: [() => go(CART), fail],
  down: [() => go(CART), () => answer(502), finish, () => go(CART)],
  refused: [() => go(CART), () => answer(403), finish, () => go(CART)],
};

/**
 * The events run in one go, with no render between them. The second that follows outlasts the
 * longest cover delay, 500 ms.
 */
const report = (events: (() => void)[]) =>
  act(async () => {
    for (const event of events) event();
    await jest.advanceTimersByTimeAsync(1000);
  });
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const hasFailed = () => !!screen.queryByText("The page didn't load");
/**
 * Sees the spinner only: a blank cover has no progress bar to find.
 */
const isCovered = () => !!screen.queryByRole('progressbar');
const hasWayOut = () => !!screen.queryByText('Close');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe.each([
  ['Android', android],
  ['an iPhone', iPhone],
])('on %s', (_phone, page) => {
  // Expected are the failure notice and the way out, in this order. A 502 is at least 500 and so
  // counts as failed, unless `showsErrorPages` turns it into a refusal; a 403 is a refusal anyway.
  // A refused page is uncovered but keeps the way out, as its state isn't `loaded`.
  test.each([
    ['has loaded', page.loaded, {}, [false, false]],
    ["can't be reached", page.unreachable, {}, [true, true]],
    [
      "can't be reached from the browser",
      page.unreachable,
      { showsErrorPages: true, cover: 'none' },
      [true, true],
    ],
    ['is down', page.down, {}, [true, true]],
    ['is down, in the browser', page.down, { showsErrorPages: true, cover: 'none' }, [false, true]],
    ['asks whether one is a robot', page.refused, {}, [false, true]],
  ] as const)('a page that %s', async (_case, events, look, expected) => {
    await render(<PageView url={PAGE} wayOut={<Text>Close</Text>} {...look} />);
    // For Android's unreachable page, `finish` starts a 500 ms timer towards `loaded`. `fail` has
    // to cancel it, or the notice would be gone by the end of this second.
    await report([...events]);
    expect([hasFailed(), hasWayOut()]).toEqual(expected);
    // The earlier status mustn't stick: once a load settles, the next one counts as good again.
    await report(page.loaded);
    expect([hasFailed(), hasWayOut()]).toEqual([false, false]);
  });

  test('a page that never finishes is uncovered after ten seconds, at each try', async () => {
    await render(<PageView ref={view} url={PAGE} wayOut={<Text>Close</Text>} />);
    await wait(9000);
    expect(isCovered()).toBe(true);
    // The 1000 ms in `report` complete the ten seconds. The state turns to `slow`, which lifts the
    // cover without a failure and keeps the way out.
    await report([() => go(CART)]);
    expect([isCovered(), hasFailed(), hasWayOut()]).toEqual([false, false, true]);

    await report(page.unreachable);
    // The limit runs only while loading, so it can't take the notice off a failed page.
    await wait(10_000);
    expect(hasFailed()).toBe(true);
    // After a failure this is a retry: the state returns to `loading`, and the ten seconds start
    // anew.
    await act(() => view.current?.reload());
    expect(isCovered()).toBe(true);
    await wait(10_000);
    expect(isCovered()).toBe(false);
  });

  // `userEvent` waits between its steps, so with fake timers it needs a way to advance them.
  test.each([
    [
      'its button',
      () => userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByText('Try again')),
    ],
    ["the browser's menu", () => act(() => view.current?.reload())],
  ])('the page that failed is tried again by %s', async (_control, retry) => {
    await render(<PageView ref={view} url={PAGE} />);
    expect(webView.url).toBe(PAGE);
    await report(page.unreachable);
    await retry();
    // The retry opens the last address reported, the cart, and not the one in the `url` prop.
    expect(webView.url).toBe(CART);
    expect(hasFailed()).toBe(false);
    await report(page.loaded);
    expect(hasFailed()).toBe(false);
  });
});
