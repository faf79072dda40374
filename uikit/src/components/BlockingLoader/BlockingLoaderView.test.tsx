/*
 * Renders the loader beside a screen and switches it through the shared store, checking what a
 * screen reader can reach and how the back button is answered.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { backButton } from '@/platform/system/back-button';
import { BlockableContent } from './BlockableContent';
import { BlockingLoader } from './BlockingLoader';
import { BlockingLoaderView } from './BlockingLoaderView';

const findLoader = () => screen.queryByRole('progressbar', { name: 'Loading' });

beforeEach(() => jest.useFakeTimers());

afterEach(() => jest.useRealTimers());

test('while it is shown, the app below takes neither touches nor the back button', async () => {
  // Has to be in place before the loader is shown, since the handler is picked out of the recorded
  // call below.
  const subscribe = jest.spyOn(backButton, 'subscribe');
  await render(
    <>
      <BlockableContent>
        <Text>A screen</Text>
      </BlockableContent>
      <BlockingLoaderView />
    </>,
  );
  expect(findLoader()).toBeNull();
  expect(screen.getByText('A screen')).toBeVisible();

  await act(BlockingLoader.show);
  expect(findLoader()).not.toBeNull();
  // The text is still mounted; this query skips it because BlockableContent hides it from
  // accessibility.
  expect(screen.queryByText('A screen', { includeHiddenElements: false })).toBeNull();
  const [[pressBack]] = subscribe.mock.calls;
  expect(pressBack()).toBe(true);

  await act(BlockingLoader.hide);
  expect(findLoader()).toBeNull();
  expect(screen.queryByText('A screen', { includeHiddenElements: false })).not.toBeNull();
});
