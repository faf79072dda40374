/*
 * Follows content through a fade-in and a fade-out on fake timers, to see when it is unmounted.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TransitionOpacity } from './TransitionOpacity';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
/**
 * Hidden elements are included because fading content is already `aria-hidden` while it is still
 * mounted.
 */
const isThere = () => screen.queryByText('Sent', { includeHiddenElements: true }) !== null;

test.each([
  ['leaves the layout once it has faded out', false],
  ['stays in the layout if it is always shown', true],
])('hidden content %s', async (_, alwaysShown) => {
  const content = (isVisible: boolean) => (
    <TransitionOpacity isVisible={isVisible} alwaysShown={alwaysShown}>
      <Text>Sent</Text>
    </TransitionOpacity>
  );
  await render(content(true));
  // Outlasts the default entrance: 250 ms of delay and 150 of fading.
  await wait(500);
  await screen.rerender(content(false));
  // Still within the 150 ms fade-out; the next wait goes past its end.
  await wait(100);
  expect(isThere()).toBe(true);
  await wait(200);
  expect(isThere()).toBe(alwaysShown);
});
