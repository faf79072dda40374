/*
 * Tests how sheets open, replace one another and close. TestSheet splits closing in two: a request
 * is only noted in the shared record, and the sheet stays until the test calls finishClosing, so
 * the state in between can be checked. Every test starts with the first sheet open, and the fake
 * clock decides whether two calls count as a double tap.
 */
import { act, screen } from '@testing-library/react-native';
import { useSheetInternal } from '@verdane/uikit';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { getCurrentRouteName } from '@/navigation/container';
import { goBack, push } from '@/navigation/helpers';
import { openListedSheet, openSheet } from '@/navigation/navigation';
import { useNavigation } from '@/navigation/useNavigation';
import { describeRoutes, renderTestApp } from './test-app';

interface DrawnSheet {
  nav: ReturnType<typeof useNavigation>;
  isClosing: boolean;
  finishClosing(): void;
}

/** What a test can do with each sheet that has been drawn. */
const drawn: Record<string, DrawnSheet> = {};

/**
 * The title serves as the sheet's text and as its key in the record, so sheets open at the same
 * time need different titles.
 */
function TestSheet({ title: name }: { title: string }) {
  const { isPresented, delegateMethods, removeFromStack } = useSheetInternal();
  const nav = useNavigation();
  // Should one of the dependencies change, the record is written anew and isClosing falls back to
  // false.
  useEffect(() => {
    drawn[name] = { nav, isClosing: false, finishClosing: removeFromStack };
    delegateMethods({
      close() {
        drawn[name].isClosing = true;
      },
    });
  }, [name, nav, delegateMethods, removeFromStack]);
  // Draws nothing while the sheet isn't presented, which is what lets the tests see who is
  // showing.
  return isPresented && <Text>{name}</Text>;
}

const showing = () => screen.queryAllByText(/^(first|second|third)$/).map((text) => text.props.children);

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

beforeEach(async () => {
  // The clock runs on from test to test; without this second, the last tap of one test could
  // swallow the opening in the next.
  jest.advanceTimersByTime(1000);
  await renderTestApp(TestSheet);
  await act(async () => openSheet({ path: '/first', component: TestSheet, params: { title: 'first' } }));
  expect(getCurrentRouteName()).toBe('SheetsProvider');
});

test('a sheet takes the place of another only when that has gone', async () => {
  // The first sheet is only asked to close here; the second waits until the first reports that it
  // has gone.
  await act(async () => drawn.first.nav.replaceModal('/dev/sheets/short', { title: 'second' }));
  expect(drawn.first.isClosing).toBe(true);
  expect(showing()).toEqual(['first']);

  await act(async () => drawn.first.finishClosing());
  expect(showing()).toEqual(['second']);
  // Still a single SheetsProvider: the second sheet came in the place of the first, not above it.
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) SheetsProvider');

  await act(async () => drawn.second.finishClosing());
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances))');
});

test('of two replacements the newer one comes', async () => {
  await act(async () => drawn.first.nav.replaceModal('/dev/sheets/short', { title: 'second' }));
  // With a second between them, the two replacements can't pass for a double tap, so it is the
  // newer request that must win.
  await act(async () => jest.advanceTimersByTime(1000));
  await act(async () => drawn.first.nav.replaceModal('/dev/sheets/short', { title: 'third' }));
  await act(async () => drawn.first.finishClosing());
  expect(showing()).toEqual(['third']);
});

test('a double tap opens one sheet, above the present one', async () => {
  // Both calls fall into one act at the same clock time, before anything is drawn anew.
  await act(async () => {
    drawn.first.nav.navigate('/dev/sheets/short', { title: 'second' });
    drawn.first.nav.navigate('/dev/sheets/short', { title: 'second' });
  });
  // One entry is the first sheet and the other the second, so the repeated call has added nothing.
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) SheetsProvider SheetsProvider');
  await act(async () => drawn.second.nav.goBack());
  await act(async () => drawn.second.finishClosing());
  expect(showing()).toEqual(['first']);
});

test('going back closes the sheet, and what was opened above it meanwhile stays', async () => {
  await act(async () => goBack());
  expect(drawn.first.isClosing).toBe(true);
  expect(showing()).toEqual(['first']);
  await act(async () => push('Send'));
  // Send lies on top by now, so the end of closing must take out the sheet beneath it and not the
  // topmost route.
  await act(async () => drawn.first.finishClosing());
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) Send');
});

test('going back twice does not wait for the sheet', async () => {
  await act(async () => goBack());
  // The second step removes the sheet at once, though finishClosing is never called.
  await act(async () => goBack());
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances))');
});

test('no sheet rises over a passcode prompt', async () => {
  await act(async () => push('AccessConfirmation'));
  // The result is checked within act, at the moment of the call: false while the prompt is on top,
  // true once it has gone.
  await act(async () => expect(openListedSheet('/dev/sheets/short', { title: 'second' })).toBe(false));
  await act(async () => goBack());
  await act(async () => expect(openListedSheet('/dev/sheets/short', { title: 'second' })).toBe(true));
});

test('an opener learns whether its sheet has opened', async () => {
  const open = () => openSheet('/dev/sheets/short', { title: 'second' });
  // No time has passed since the first sheet was opened, so this call is taken for a double tap
  // and reports false.
  await act(async () => expect(open()).toBe(false));
  // Send is a route but no sheet, so there is nothing for this opener to open.
  await act(async () => expect(openListedSheet('Send')).toBe(false));
  expect(showing()).toEqual(['first']);

  // After 700 ms the same call goes through and reports true.
  await act(async () => jest.advanceTimersByTime(700));
  await act(async () => expect(open()).toBe(true));
  // The engine's sheets follow no tap, so no throttle drops them.
  await act(async () => expect(openListedSheet('/dev/sheets/short', { title: 'third' })).toBe(true));
  // One entry for each of the first, second and third sheets; the calls that returned false have
  // left none.
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances)) SheetsProvider SheetsProvider SheetsProvider');
});
