/*
 * Replays a start of the app in which the stored privacy choice arrives late, and records what
 * gets painted meanwhile. It then flips the switch and checks both the screen and the storage.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { storage } from '@/platform/system/storage';
import { usePrivacyStore } from '@/store/privacy';
import { HideableAmount } from './HideableAmount';
import { HideableAmountProvider, useHideableAmount } from './HideableAmountProvider';
import { STARS, useHideableFormatter } from './useHideableFormatter';

const painted = jest.fn();

function Fee() {
  const text = useHideableFormatter().formatNano(5_000_000n);
  const cover = useHideableAmount();
  // Has no dependency list, so it runs after each commit of `Fee`: even one frame with the real
  // amount would be recorded.
  useLayoutEffect(() => void painted(text, cover.get()));
  return <Text>{text}</Text>;
}

test('after a restart with hidden amounts none is painted before the choice is read', async () => {
  await usePrivacyStore.hydrated;
  let answer = (_: string) => {};
  // Holds a single read open until the test calls `answer`.
  jest.spyOn(storage, 'getItem').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  usePrivacyStore.hydrated = usePrivacyStore.rehydrate();

  await render(
    <HideableAmountProvider>
      <HideableAmount stars="****">12 TON</HideableAmount>
      <Fee />
    </HideableAmountProvider>,
  );
  await act(async () => answer('{"state":{"hiddenAmounts":true},"version":0}'));
  expect(await screen.findByText('****')).toBeTruthy();
  // The only commit so far already has the stars and a full cover.
  expect(painted.mock.calls).toEqual([[STARS, 1]]);

  await act(async () => usePrivacyStore.getState().actions.toggleHiddenAmounts());
  expect(screen.getByText('12 TON')).toBeTruthy();
  expect(screen.getByText('0.005')).toBeTruthy();
  expect(await storage.getItem('privacy')).toBe('{"state":{"hiddenAmounts":false},"version":0}');
});
