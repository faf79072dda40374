/*
 * Checks how the parts of a screen work together: which header it finds among its children, how
 * scroll state lives and is reset, what the back button does and how much room stays below the
 * content. Router and tab bar are stubs behind their ports. A probe inside the screen hands its
 * scroll state to the tests, which read shared values from it without a redraw.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Fragment, Profiler, type ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { routerPort } from '../../ports/router';
import { tabBarPort } from '../../ports/tab-bar';
import { Screen } from './Screen';
import { type ScreenScroll, useScreenScroll } from './scroll/screen-scroll';
import { ScreenLargeHeaderHeight } from './sizes';

/**
 * The bottom inset of 34 returns in the paddings expected at the end.
 */
const insets = { top: 47, bottom: 34, left: 0, right: 0 };
const frame = { x: 0, y: 0, width: 390, height: 844 };
const goBack = jest.fn();
let tabBarHeight = 0;
let scroll: ScreenScroll;

routerPort.provide(() => ({ navigate() {}, goBack, setOptions() {} }));
// The height is read at each call, so a test can set `tabBarHeight` before it renders.
tabBarPort.provide({ useHeight: () => tabBarHeight, useScrollToTop() {} });

beforeEach(() => {
  // Fades and lists go on with their work after they have been drawn.
  jest.useFakeTimers();
  goBack.mockClear();
  tabBarHeight = 0;
});

afterEach(() => jest.useRealTimers());

/**
 * Has to be drawn inside a `Screen`; each draw puts that screen's state into `scroll`.
 */
function Probe() {
  scroll = useScreenScroll();
  return null;
}

const open = (page: ReactNode) =>
  render(<SafeAreaProvider initialMetrics={{ insets, frame }}>{page}</SafeAreaProvider>);

// Of two headers the last one counts, and one within a fragment is not found: only direct children
// are looked at. Among the types here, only 'large' gives the offset style a height.
test.each([
  ['none', 'no header', null],
  ['normal', 'a header', <Screen.Header key="0" />],
  ['large', 'the last of two', [<Screen.Header key="0" />, <Screen.LargeHeader key="1" />]],
  [
    'none',
    'a header in a fragment',
    <Fragment key="0">
      <Screen.LargeHeader />
    </Fragment>,
  ],
])('the header type is "%s" with %s', async (type, _, header) => {
  await open(
    <Screen>
      {header}
      {false}
      <Probe />
    </Screen>,
  );
  expect(scroll.headerType).toBe(type);
  expect(scroll.headerOffsetStyle).toEqual({ height: type === 'large' ? ScreenLargeHeaderHeight : 0 });
});

test('a screen keeps its scroll state when it is drawn again, and scrolling draws nothing again', async () => {
  const handleDraw = jest.fn();
  // The provider is part of the page, so that `rerender` meets the same tree and updates the
  // screen instead of mounting a new one.
  const page = (title: string) => (
    <SafeAreaProvider initialMetrics={{ insets, frame }}>
      <Profiler id="screen" onRender={handleDraw}>
        <Screen>
          <Screen.LargeHeader title={title} />
          <Probe />
          <Screen.ScrollView testID="body" />
        </Screen>
      </Profiler>
    </SafeAreaProvider>
  );
  await render(page('Activity'));
  const first = scroll;
  await screen.rerender(page('History'));
  // Printing two of them would take for ever.
  expect(scroll === first).toBe(true);

  // Forgets the draws of mounting and of the new title, so that only those caused by scrolling
  // would count.
  handleDraw.mockClear();
  await fireEvent.scroll(screen.getByTestId('body'), { nativeEvent: { contentOffset: { x: 0, y: 120 } } });
  expect(scroll.scrollY.value).toBe(120);
  expect(handleDraw).not.toHaveBeenCalled();
});

test('a page whose scroll view goes away starts anew', async () => {
  const page = (hasBody: boolean) => (
    <SafeAreaProvider initialMetrics={{ insets, frame }}>
      <Screen>
        <Probe />
        {hasBody && <Screen.ScrollView testID="body" />}
      </Screen>
    </SafeAreaProvider>
  );
  await render(page(true));
  await fireEvent.scroll(screen.getByTestId('body'), { nativeEvent: { contentOffset: { x: 0, y: 120 } } });
  // Set by hand to a value that a fresh page would not have, so that the reset can be seen.
  scroll.headerEjectionPoint.value = 500;
  await screen.rerender(page(false));
  // The scroll position is back at 0 as soon as the scroll view is gone, before another one is
  // mounted.
  expect(scroll.scrollY.value).toBe(0);
  await screen.rerender(page(true));
  expect(scroll.headerEjectionPoint.value).toBe(0);
});

describe('the back button', () => {
  const onBackPress = jest.fn();
  const onGoBack = jest.fn();
  // Finds the button by its accessible name, which is 'Back' or, with the close icon, 'Close'.
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  beforeEach(() => {
    onBackPress.mockClear();
    onGoBack.mockClear();
  });

  test('goes back, after the caller has heard of it', async () => {
    // The check runs inside the callback: at that moment the router must not have been called yet.
    onGoBack.mockImplementation(() => expect(goBack).not.toHaveBeenCalled());
    await open(
      <Screen>
        <Screen.Header onGoBack={onGoBack} />
      </Screen>,
    );
    await press('Back');
    expect(onGoBack).toHaveBeenCalledTimes(1);
    expect(goBack).toHaveBeenCalledTimes(1);
  });

  // `onBackPress` replaces the whole default, so neither `onGoBack` nor the router hears of the
  // press.
  test('does only what the caller wants instead', async () => {
    await open(
      <Screen>
        <Screen.Header backButtonIcon="close" onBackPress={onBackPress} onGoBack={onGoBack} />
      </Screen>,
    );
    await press('Close');
    expect(onBackPress).toHaveBeenCalledTimes(1);
    expect(onGoBack).not.toHaveBeenCalled();
    expect(goBack).not.toHaveBeenCalled();
  });

  test('takes the place of the right content, and no presses while it is hidden there', async () => {
    const header = (hideBackButton: boolean) => (
      <SafeAreaProvider initialMetrics={{ insets, frame }}>
        <Screen>
          <Screen.Header
            backButtonPosition="right"
            hideBackButton={hideBackButton}
            rightContent={<Text>Edit</Text>}
          />
        </Screen>
      </SafeAreaProvider>
    );
    await render(header(false));
    // While the button is on the right, the content meant for that side is not drawn at all.
    expect(screen.queryByText('Edit')).toBeNull();
    await press('Back');
    await screen.rerender(header(true));
    // The hidden button is still in the tree, but the query has to ask for hidden elements to find
    // it.
    await fireEvent.press(screen.getByLabelText('Back', { includeHiddenElements: true }));
    // The one call is from the first press; the press on the hidden button added none.
    expect(goBack).toHaveBeenCalledTimes(1);
  });
});

describe('room below the content', () => {
  const sections = [{ data: ['Row'] }];
  const rest = { data: ['Row'], renderItem: () => null };
  // Each entry has a name, a container and the bottom padding expected without a tab bar and with
  // one of height 84. A plain list keeps 16 of its own and adds the bar: 84 + 16 = 100. Sections
  // go from the inset of 34 to the bar's 84. A padding given by the caller stays 3 in both cases.
  const containers: [string, ReactNode, number, number][] = [
    ['a scroll view', <Screen.ScrollView key="0" />, 0, 84],
    ['a scroll view with a bottom inset', <Screen.ScrollView key="0" withBottomInset />, 50, 50],
    ['a list', <Screen.FlashList key="0" {...rest} />, 16, 100],
    ['a list in the safe area', <Screen.FlashList key="0" {...rest} safeArea />, 34, 34],
    ['sections', <Screen.SectionList key="0" sections={sections} renderItem={() => null} />, 34, 84],
    [
      'a content with a padding of its own',
      <Screen.ScrollView key="0" contentContainerStyle={{ paddingBottom: 3 }} />,
      3,
      3,
    ],
  ];

  test.each(containers)('%s', async (_, container, alone, underTabBar) => {
    // Takes the first node that has a content style and flattens it, as the padding may sit in a
    // nested array.
    const readPadding = () => {
      const [{ props }] = screen.container.queryAll((node) => node.props.contentContainerStyle !== undefined);
      return StyleSheet.flatten(props.contentContainerStyle).paddingBottom;
    };
    const { unmount } = await open(<Screen>{container}</Screen>);
    expect(readPadding()).toBe(alone);
    // The height is a plain variable whose change redraws nothing, so the screen is closed and
    // opened again under the tab bar.
    await unmount();
    tabBarHeight = 84;
    await open(<Screen>{container}</Screen>);
    expect(readPadding()).toBe(underTabBar);
  });
});
