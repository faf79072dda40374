/*
 * Opens the tab offline, then retries once the network answers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { network } from '@/wallet/network';
import { DAppsExplore } from './DAppsExplore';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

test('who starts without a connection can fetch the catalogue later', async () => {
  // Fails just the fetch that the screen starts when it mounts.
  const get = jest.spyOn(network, 'get').mockRejectedValueOnce(new Error('offline'));
  await render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <DAppsExplore />
    </SafeAreaProvider>,
  );
  // Lets the rejected fetch settle, so that the notice with the retry is drawn before the press.
  await act(async () => {});
  const apps = [{ name: 'Lamps', url: 'https://lamps.test' }];
  get.mockResolvedValue({ data: { data: { categories: [{ id: 'nft', title: 'NFT', apps }] } } } as never);
  await fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('Lamps');
  // The notice has to leave once the catalogue holds a category.
  expect(screen.queryByText('Try again')).toBeNull();
});
