/*
 * Checks the steps at two levels. The first tests render a two-step flow and drive it through its
 * ref and a faked back button, reading the outcome from the screen and from `onChangeStep`. The
 * tables below call the two swipe functions directly with plain numbers, so no gesture has to be
 * simulated.
 */
import { act, render, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { Text } from 'react-native';
import { backButton } from '@/platform/system/back-button';
import { StepView, StepViewItem, type StepViewRef } from './StepView';
import { followDrag, releaseSwipe } from './swipe';

const ref = createRef<StepViewRef>();
const onChangeStep = jest.fn();

/**
 * The `false` child must be skipped without taking up an index, and the id `0` must count as a
 * real id although it is falsy.
 */
const flow = (props: Partial<ComponentProps<typeof StepView>> = {}) => (
  <StepView ref={ref} onChangeStep={onChangeStep} {...props}>
    <StepViewItem id="address">
      <Text>Address</Text>
    </StepViewItem>
    {false}
    <StepViewItem id={0}>{({ active }) => <Text>{active ? 'Amount' : 'Waiting'}</Text>}</StepViewItem>
  </StepView>
);

beforeEach(() => onChangeStep.mockClear());

test('each change of step is reported once, and only the current step can be reached', async () => {
  await render(flow({ initialStepId: 'unknown' }));
  expect(screen.queryByText('Waiting')).toBeNull();

  await act(() => ref.current?.goNext());
  // Already on the last step, so this one changes nothing and must not be reported.
  await act(() => ref.current?.goNext());
  expect(screen.getByText('Amount')).toBeTruthy();
  expect(screen.queryByText('Address')).toBeNull();

  // An unknown id leads to the first step, which is why the last report is `['address', 0]` and
  // `goBack` has nowhere to go.
  await act(() => ref.current?.go('unknown'));
  expect(ref.current?.goBack()).toBe(false);
  expect(onChangeStep.mock.calls).toEqual([
    ['address', 0],
    [0, 1],
    ['address', 0],
  ]);
});

test('the back button goes back a step, and is left to the navigation where it may not', async () => {
  const listeners = new Set<() => boolean>();
  jest.spyOn(backButton, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  // `some` stops at the first listener that returns true, as a handled press does. False means
  // that nobody took it.
  const pressBack = () => act(async () => [...listeners].some((listener) => listener()));

  await render(flow({ initialStepId: 0, useBackHandler: true, backDisabled: true }));
  expect(await pressBack()).toBe(false);
  await screen.rerender(flow({ useBackHandler: true }));
  expect(await pressBack()).toBe(true);
  expect(ref.current?.currentStepId).toBe('address');
  expect(await pressBack()).toBe(false);
});

const middle = { canGoBack: true, canGoNext: true, isBackOnly: false };
const places = {
  middle,
  first: { ...middle, canGoBack: false },
  last: { ...middle, canGoNext: false },
  backOnly: { ...middle, isBackOnly: true },
};

test.each([
  ['middle', 100, 100],
  ['first', 100, 46.36],
  ['last', -100, -44.84],
  ['backOnly', -100, 0],
] as const)('%s: a drag of %d moves the row by %d', (place, drag, expected) => {
  expect(followDrag(drag, places[place])).toBeCloseTo(expected);
});

// A speed of exactly 200 doesn't count yet. In the fourth row the long drag to the right wins over
// a fast flick to the left.
test.each([
  ['middle', -150, -250, 1],
  ['middle', -150, -200, 0],
  ['middle', -250, 0, 1],
  ['middle', 250, -300, -1],
  ['first', 250, 300, 0],
  ['last', -250, -300, 0],
  ['backOnly', -250, -300, 0],
  ['backOnly', 60, -300, 0],
] as const)('%s: a drag of %d released at %d moves by %d steps', (place, drag, speed, expected) => {
  expect(releaseSwipe(drag, speed, places[place]).direction).toBe(expected);
});
