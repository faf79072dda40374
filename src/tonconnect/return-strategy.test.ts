import { isSheetShowing } from '@/navigation/container';
import { goBack } from '@/navigation/helpers';
import { DeeplinkOrigin } from '@/navigation/links';
import { links } from '@/platform/links';
import { minimizer } from '@/platform/minimizer';
import { closeOtherTransactions, redirectIfNeeded, setOrigin, setReturnStrategy } from './return-strategy';

jest.mock('@/navigation/container');
jest.mock('@/navigation/helpers');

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
])('a link from %s with the strategy %s leads to %j, once', (origin, strategy, expected) => {
  setOrigin(origin);
  setReturnStrategy(strategy);
  redirectIfNeeded();
  redirectIfNeeded();
  expect(redirects).toEqual(expected);
});

test('without a sheet, nothing is closed', async () => {
  jest.mocked(isSheetShowing).mockReturnValue(false);
  await closeOtherTransactions();
  expect(goBack).not.toHaveBeenCalled();
});

test("a closed sheet's answer leaves the way back to the new request", async () => {
  jest.useFakeTimers();
  jest.mocked(isSheetShowing).mockReturnValue(true);
  jest.mocked(goBack).mockImplementation(() => setTimeout(redirectIfNeeded, 300));
  setOrigin(DeeplinkOrigin.DEEPLINK);
  setReturnStrategy('https://shop.test');

  await Promise.all([closeOtherTransactions(), jest.runAllTimersAsync()]);
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(redirects).toEqual([]);
  redirectIfNeeded();
  expect(redirects).toEqual(['https://shop.test']);
});
