/*
 * Runs the category screen against the real store with a mocked network, through a failed fetch, a
 * retry and an unknown category.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Toast } from '@/store/toast';
import { network } from '@/wallet/network';
import { useAppsListStore } from '../apps-list';
import { DAppsCategory } from './DAppsCategory';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const open = (categoryId: string) =>
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <DAppsCategory categoryId={categoryId} />
    </SafeAreaProvider>,
  );

/**
 * The second app has no url and must not reach the list.
 */
const apps = [{ name: 'Lamps', url: 'https://lamps.test' }, { name: 'No address' }];
const reply = { data: { data: { categories: [{ id: 'nft', title: 'NFT', apps }] } } };

test('a first fetch that failed can be tried again; only what the catalogue lacks is gone', async () => {
  const fail = jest.spyOn(Toast, 'fail').mockReturnValue();
  const get = jest.spyOn(network, 'get').mockRejectedValueOnce(new Error('offline'));
  await open('nft');
  await act(() => useAppsListStore.getState().actions.fetchPopularApps());
  // After the failure the catalogue is empty, which says nothing about the category, so the screen
  // must stay and offer a retry.
  expect(fail).not.toHaveBeenCalled();

  get.mockResolvedValue(reply as never);
  await fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('Lamps');
  expect(screen.queryByText('No address')).toBeNull();

  // The store still holds the catalogue from the retry, so a missing id now means that the
  // category is gone.
  await open('other');
  expect(fail).toHaveBeenCalledWith('This category is gone');
});
