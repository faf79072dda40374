import { isSheetShowing } from '@/navigation/container';
import { goBack } from '@/navigation/helpers';
import { DeeplinkOrigin } from '@/navigation/links';
import { links } from '@/platform/system/links';
import { minimizer } from '@/platform/system/minimizer';
import { closeOtherTransactions, redirectIfNeeded, setOrigin, setReturnStrategy } from './return-strategy';

jest.mock('@/navigation/container');
jest.mock('@/navigation/helpers');

const delivered = Promise.resolve(true);
let redirects: string[];

beforeEach(() => {
  jest.clearAllMocks();
  redirects = [];
  jest.spyOn(minimizer, 'goBack').mockImplementation(() => redirects.push('background'));
  jest.spyOn(links, 'open').mockImplementation(async (url) => void redirects.push(url));
});

test.each([
  [DeeplinkOrigin.DEEPLINK, 'https://shop.test', ['https://shop.test']],
  [DeeplinkOrigin.DEEPLINK, undefined, ['background']],
  [DeeplinkOrigin.DEEPLINK, 'none', []],
  [DeeplinkOrigin.QR_CODE, 'back', []],
])('a link from %s with the strategy %s leads to %j, once', async (origin, strategy, expected) => {
  setOrigin(origin);
  setReturnStrategy(strategy);
  await redirectIfNeeded(delivered);
  await redirectIfNeeded(delivered);
  expect(redirects).toEqual(expected);
});

test('without a sheet, nothing is closed', async () => {
  jest.mocked(isSheetShowing).mockReturnValue(false);
  await closeOtherTransactions();
  expect(goBack).not.toHaveBeenCalled();
});

test('the answers of closed sheets, one above the other, leave the way back to the new request', async () => {
  jest.useFakeTimers();
  let sheets = 2;
  jest.mocked(isSheetShowing).mockImplementation(() => sheets > 0);
  jest.mocked(goBack).mockImplementation(() => {
    setTimeout(() => {
      sheets -= 1;
      void redirectIfNeeded(delivered);
    }, 300);
  });
  setOrigin(DeeplinkOrigin.DEEPLINK);
  setReturnStrategy('https://shop.test');

  await Promise.all([closeOtherTransactions(), jest.runAllTimersAsync()]);
  expect(sheets).toBe(0);
  expect(redirects).toEqual([]);
  await redirectIfNeeded(delivered);
  expect(redirects).toEqual(['https://shop.test']);
});

test('a late delivery neither takes the user from a newer request nor uses up its way back', async () => {
  let deliver = (_: boolean) => {};
  setOrigin(DeeplinkOrigin.DEEPLINK);
  const redirecting = redirectIfNeeded(new Promise((resolve) => (deliver = resolve)));

  setOrigin(DeeplinkOrigin.DEEPLINK);
  setReturnStrategy('https://game.test');
  deliver(true);
  await redirecting;
  expect(redirects).toEqual([]);
  await redirectIfNeeded(delivered);
  expect(redirects).toEqual(['https://game.test']);
});
