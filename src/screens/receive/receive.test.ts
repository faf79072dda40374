/*
 * Checks how a ticker is written into an inscription link and how the share hook spaces out
 * presses. The mocked shareText rejects, so the hook is also run against a share that fails.
 */
import { renderHook } from '@testing-library/react-native';
import { shareText } from '@/platform/system/share';
import { createInscriptionLink } from './receive-links';
import { useShare } from './useShare';

jest.mock('@/platform/system/share', () => ({
  shareText: jest.fn(() => Promise.reject(new Error('No sheet'))),
}));

// Form encoding differs from encodeURIComponent: a space becomes a plus and a tilde %7E. In the
// last row the escaped & and = keep the ticker from adding an amount parameter.
test.each([
  ['nano', 'nano'],
  ['a b*-._~', 'a+b*-._%7E'],
  ['ü&amount=1', '%C3%BC%26amount%3D1'],
])('the ticker "%s" is form-encoded', (ticker, encoded) => {
  expect(createInscriptionLink('UQ', { ticker, type: 'ton20' })).toBe(
    `ton://inscription-transfer/UQ?type=ton20&ticker=${encoded}`,
  );
});

test('presses within a second share once, and a closed sheet shares nothing', async () => {
  jest.useFakeTimers();
  const { result, unmount } = await renderHook(() => useShare('UQ'));
  const pressAndWait = (ms: number) => {
    result.current();
    jest.advanceTimersByTime(ms);
    return jest.mocked(shareText).mock.calls.length;
  };

  // Presses fall at 0, 900, 1000 and 2000 ms. The second joins the first's timer, which fires at
  // 1000; the third's fires at 2000; the fourth's is still pending when unmount clears it.
  expect([pressAndWait(900), pressAndWait(100), pressAndWait(1000), pressAndWait(0)]).toEqual([0, 1, 2, 2]);
  await unmount();
  jest.advanceTimersByTime(1000);
  expect(shareText).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
