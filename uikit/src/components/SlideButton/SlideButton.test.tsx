/*
 * Drives the slide button through simulated pan gestures and counts confirmations. A slide counts
 * only when the track has been measured, the drag covers it and the gesture ends normally; the
 * accessibility action needs none of that.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Gesture, type PanGesture, State } from 'react-native-gesture-handler';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';
import { SlideButton } from './SlideButton';

const onSuccessSlide = jest.fn();
const createGesture = jest.spyOn(Gesture, 'Pan');

/**
 * Takes the gesture created last, because the spy's results pile up over renders and tests and an
 * older one may hold outdated callbacks.
 */
async function drag(translationX: number, end: State = State.END) {
  const { value: gesture } = createGesture.mock.results.at(-1) ?? {};
  await act(() => {
    fireGestureHandler<PanGesture>(gesture, [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationX: 0 },
      { state: State.ACTIVE, translationX },
      { state: end, translationX },
    ]);
    // Runs timers that are already due, so that work deferred by the gesture is done before the
    // assertions.
    jest.advanceTimersByTime(0);
  });
}

beforeEach(async () => {
  jest.useFakeTimers();
  onSuccessSlide.mockClear();
  await render(<SlideButton text="Slide to confirm" onSuccessSlide={onSuccessSlide} />);
});

afterEach(() => jest.useRealTimers());

/**
 * On a track of 350, a drag of 300 counts as the whole way and 200 does not.
 */
const measure = () =>
  fireEvent(screen.getByRole('button'), 'layout', { nativeEvent: { layout: { width: 350 } } });

test('each slide over the whole way confirms once', async () => {
  await measure();
  await drag(200);
  expect(onSuccessSlide).not.toHaveBeenCalled();
  await drag(300);
  expect(onSuccessSlide).toHaveBeenCalledTimes(1);
  await drag(300);
  expect(onSuccessSlide).toHaveBeenCalledTimes(2);
});

test('nothing is confirmed before the track is measured', async () => {
  await drag(300);
  expect(onSuccessSlide).not.toHaveBeenCalled();
});

test('a slide that the system breaks off confirms nothing', async () => {
  await measure();
  await drag(300, State.CANCELLED);
  expect(onSuccessSlide).not.toHaveBeenCalled();
});

test('a screen reader confirms in its own way', async () => {
  await fireEvent(screen.getByRole('button', { name: 'Slide to confirm' }), 'accessibilityAction', {
    nativeEvent: { actionName: 'activate' },
  });
  expect(onSuccessSlide).toHaveBeenCalledTimes(1);
});
