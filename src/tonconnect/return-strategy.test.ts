/*
 * Checks when an answered request takes the user back to where its link came from. The tests store
 * a way back with setReturn, call redirectIfNeeded and read `redirects`, where the mocks note an
 * opened URL or 'background'. The way back is module state that outlives a test, so a test that
 * expects a redirect sets its own first.
 */
import { closeOtherTransactions } from '@/navigation/closeOtherTransactions';
import { isSheetShowing } from '@/navigation/container';
import { goBack } from '@/navigation/helpers';
import { DeeplinkOrigin } from '@/navigation/links';
import { links } from '@/platform/system/links';
import { minimizer } from '@/platform/system/minimizer';
import { redirectIfNeeded, setReturn } from './return-strategy';

jest.mock('@/navigation/container');
jest.mock('@/navigation/helpers');

const delivered = Promise.resolve(true);
let redirects: string[];

beforeEach(() => {
  // This forgets recorded calls but keeps implementations, so a test that depends on how
  // isSheetShowing behaves sets it itself.
  jest.clearAllMocks();
  redirects = [];
  jest.spyOn(minimizer, 'goBack').mockImplementation(() => redirects.push('background'));
  // The mock has to return a promise, since redirectIfNeeded calls `catch` on the result.
  jest.spyOn(links, 'open').mockImplementation(async (url) => void redirects.push(url));
});

test.each([
  [DeeplinkOrigin.DEEPLINK, 'https://shop.test', ['https://shop.test']],
  [DeeplinkOrigin.DEEPLINK, undefined, ['background']],
  [DeeplinkOrigin.DEEPLINK, 'none', []],
  [DeeplinkOrigin.QR_CODE, 'back', []],
])('a link from %s with the strategy %s leads to %j, once', async (origin, strategy, expected) => {
  setReturn(origin, strategy);
  await redirectIfNeeded(delivered, Date.now());
  // The first call has taken the way back, so this one finds none and adds nothing.
  await redirectIfNeeded(delivered, Date.now());
  expect(redirects).toEqual(expected);
});

test.each([
  ['before the link', -600, ['https://shop.test']],
  ['soon after it', 50, ['https://shop.test']],
  ['later', 70, []],
])('the way back of a link serves a request that came %s: %d s', async (_, seconds, expected) => {
  setReturn(DeeplinkOrigin.DEEPLINK, 'https://shop.test');
  // Only a request more than 60 s after the link is turned away: 50 s gives 50,000 ms and passes,
  // 70 s gives 70,000 ms and doesn't. At -600 s the difference is negative and passes.
  await redirectIfNeeded(delivered, Date.now() + seconds * 1000);
  expect(redirects).toEqual(expected);
});

test('a link without a way back takes none from the link before it', async () => {
  setReturn(DeeplinkOrigin.PAGE, 'https://evil.test');
  // Replaces the whole record, origin included. The missing strategy becomes 'back', hence
  // 'background'.
  setReturn(DeeplinkOrigin.DEEPLINK);
  await redirectIfNeeded(delivered, Date.now());
  expect(redirects).toEqual(['background']);
});

test('without a sheet, nothing is closed', async () => {
  jest.mocked(isSheetShowing).mockReturnValue(false);
  await closeOtherTransactions(() => true);
  expect(goBack).not.toHaveBeenCalled();
});

test('the answers of closed sheets, one above the other, leave the way back to the new request', async () => {
  jest.useFakeTimers();
  let sheets = 2;
  jest.mocked(isSheetShowing).mockImplementation(() => sheets > 0);
  // Each sheet takes 300 ms to go and answers only then, while the closing is still under way.
  // isClosingSheets makes redirectIfNeeded return before it takes the way back.
  jest.mocked(goBack).mockImplementation(() => {
    setTimeout(() => {
      sheets -= 1;
      void redirectIfNeeded(delivered, Date.now());
    }, 300);
  });
  setReturn(DeeplinkOrigin.DEEPLINK, 'https://shop.test');

  // Fake timers stand still unless they are run, so both have to go on together.
  await Promise.all([closeOtherTransactions(() => true), jest.runAllTimersAsync()]);
  expect(sheets).toBe(0);
  expect(redirects).toEqual([]);
  await redirectIfNeeded(delivered, Date.now());
  expect(redirects).toEqual(['https://shop.test']);
});

test('an answer that is delivered once the phone is taken up again leads nowhere', async () => {
  jest.useFakeTimers();
  setReturn(DeeplinkOrigin.DEEPLINK);
  const redirecting = redirectIfNeeded(delivered, Date.now());
  // By now redirectIfNeeded has noted the time of the answer and waits for the delivery. The hour,
  // 3,600,000 ms, then exceeds the 60,000 ms allowed.
  jest.setSystemTime(Date.now() + 3_600_000);
  await redirecting;
  expect(redirects).toEqual([]);
});

test('a late delivery neither takes the user from a newer request nor uses up its way back', async () => {
  let deliver = (_: boolean) => {};
  setReturn(DeeplinkOrigin.DEEPLINK);
  const redirecting = redirectIfNeeded(new Promise((resolve) => (deliver = resolve)), Date.now());

  // The first call has already emptied the way back, so what it finds after the delivery can only
  // come from this newer link. It then returns without clearing it.
  setReturn(DeeplinkOrigin.DEEPLINK, 'https://game.test');
  deliver(true);
  await redirecting;
  expect(redirects).toEqual([]);
  await redirectIfNeeded(delivered, Date.now());
  expect(redirects).toEqual(['https://game.test']);
});
