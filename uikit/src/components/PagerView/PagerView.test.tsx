/*
 * Renders a pager with a real list on the first page and a stand-alone mock as the second page's
 * scroll function, then scrolls the list and reads from the mock where the second page was sent.
 * Fake timers make the delay in passing positions on controllable. A second test checks that parts
 * used outside their proper parent fail with a telling message.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { makeMutable } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Screen } from '../Screen/Screen';
import { usePagerView } from './context';
import { PagerView } from './PagerView';

const insets = { top: 0, bottom: 0, left: 0, right: 0 };
const metrics = { insets, frame: { x: 0, y: 0, width: 390, height: 844 } };
const scrollOther = jest.fn();

/** A page that tells where it is scrolled to. */
function OtherPage() {
  const { setScrollTo } = usePagerView();
  useEffect(() => setScrollTo(1, scrollOther), [setScrollTo]);
  return null;
}

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const scroll = async (y: number) => {
  await fireEvent.scroll(screen.getByTestId('page'), { nativeEvent: { contentOffset: { x: 0, y } } });
  // Advancing by 0 runs what is due at once but lets no time pass, so a delayed update stays
  // pending until a test waits for it.
  await pass(0);
};

beforeEach(() => {
  jest.useFakeTimers();
  scrollOther.mockClear();
});

afterEach(() => jest.useRealTimers());

test('the other pages follow until only the tabs are left of the header', async () => {
  const pageOffset = makeMutable(0);
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Screen>
        <PagerView pageOffset={pageOffset} estimatedHeaderHeight={264}>
          <PagerView.Pages>
            <PagerView.Page index={0}>
              <PagerView.FlatList
                testID="page"
                data={['Row']}
                renderItem={({ item }) => <Text>{item}</Text>}
              />
            </PagerView.Page>
            <PagerView.Page index={1}>
              <OtherPage />
            </PagerView.Page>
          </PagerView.Pages>
        </PagerView>
      </Screen>
    </SafeAreaProvider>,
  );

  // A pull beyond the top is the visible page's own affair and isn't handed on.
  await scroll(-30);
  expect(scrollOther).not.toHaveBeenCalled();
  await scroll(50);
  expect(scrollOther.mock.calls).toEqual([[50, false]]);
  // 80 is overtaken by 900 before any time passes, so it never shows up among the calls. The 200
  // ms then let the last position through, held at 200, where the header has collapsed.
  await scroll(80);
  await scroll(900);
  await pass(200);
  expect(scrollOther.mock.calls).toEqual([
    [50, false],
    [200, false],
  ]);
  // Held at 200 again, this is where the other page already is, so no further call follows.
  await scroll(1200);
  await pass(200);
  expect(scrollOther).toHaveBeenCalledTimes(2);

  // Out of view, the page no longer decides.
  await act(() => pageOffset.set(1));
  await scroll(0);
  await pass(200);
  expect(scrollOther).toHaveBeenCalledTimes(2);
});

test.each([
  [<PagerView.FlatList key="0" data={[]} renderItem={null} />, 'No PageIndexContext'],
  [<PagerView.TabBarItem key="0" index={0} label="Tab" />, 'No TabMeasureContext'],
])('parts say where they belong', async (part, message) => {
  // React logs errors thrown while rendering, which would clutter the output of a test that
  // expects them.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const page = (
    <Screen>
      <PagerView pageOffset={makeMutable(0)}>{part}</PagerView>
    </Screen>
  );
  // The async wrapper turns an error thrown directly by render into a rejection too, so one
  // assertion covers both ways of failing.
  await expect(async () => render(page)).rejects.toThrow(message);
});
