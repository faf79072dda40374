/*
 * Tests the chart cache through its hooks, with fake time and a mocked rates request. The cache
 * lives in the module and outlasts each test, which is why the tests use different tokens: a
 * shared one could find the other's chart already loaded.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ChartPeriod, useChartData, useChartStore, usePreloadChart } from './chart-data';

const mockGetChartRates = jest.fn();

// Jest hoists this above the imports and accepts outside variables only if their names begin with
// "mock". The arrow function puts off reading the variable until a request is made.
jest.mock('@/wallet/vd', () => ({
  vd: {
    wallet: { skyvane: { rates: { getChartRates: (query: object) => mockGetChartRates(query) } } },
    tonPrice: { state: { data: { currency: 'usd' } } },
  },
}));

const { ONE_DAY, ONE_MONTH } = ChartPeriod;
/**
 * The async variant also lets promises settle between timers, so a request started by a timer is
 * finished on return.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const render = (token: string, initialPeriod = ONE_DAY) =>
  renderHook(
    ({ currency, period }: { currency: string; period: ChartPeriod }) =>
      useChartData(token, currency, period),
    { initialProps: { currency: 'usd', period: initialPeriod } },
  );

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  mockGetChartRates.mockReset().mockResolvedValue({ points: [[1, 2]] });
});

afterEach(() => jest.useRealTimers());

test('the prefetched chart shows at once, is refetched every minute, and outlives a failure', async () => {
  // The stored period arrives only after a timer. A preload that didn't wait for it would request
  // one day instead of one month.
  useChartStore.hydrated = new Promise<void>((resolve) => setTimeout(resolve)).then(() =>
    useChartStore.setState({ selectedPeriod: ONE_MONTH }),
  );
  await renderHook(usePreloadChart);
  await pass(0);
  const { result, unmount } = await render('ton', ONE_MONTH);
  expect(result.current.data?.points).toEqual([[1, 2]]);
  // The single call is the preload's, since the mounted chart finds fresh data. Its start is 31
  // days back: 1,700,000,000 - 31 * 86,400 = 1,697,321,600.
  expect(mockGetChartRates.mock.calls).toEqual([
    [{ token: 'ton', currency: 'usd', start_date: 1_697_321_600, end_date: 1_700_000_000 }],
  ]);

  mockGetChartRates.mockRejectedValue(new Error('Network Error'));
  await pass(60_000);
  expect(result.current).toMatchObject({ data: { points: [[1, 2]] }, isError: true, isFetching: false });

  await unmount();
  await pass(180_000);
  // One preload and one refetch after a minute; three more minutes add nothing, because unmounting
  // clears the interval.
  expect(mockGetChartRates).toHaveBeenCalledTimes(2);
});

test('the old chart stands in for another period, but never for another currency', async () => {
  const { result, rerender } = await render('jetton');
  // A request that never settles holds the hook in its loading state.
  mockGetChartRates.mockReturnValue(new Promise(() => {}));

  await rerender({ currency: 'usd', period: ONE_MONTH });
  expect(result.current).toMatchObject({ data: { period: ONE_DAY }, isFetching: true });

  // Returning to the day's period leaves the currency as the only difference from the loaded
  // chart.
  await rerender({ currency: 'eur', period: ONE_DAY });
  expect(result.current.data).toBeUndefined();
});
