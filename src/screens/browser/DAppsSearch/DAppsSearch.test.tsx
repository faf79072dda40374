/*
 * Drives the whole search screen through its text field, with only navigation, page titles and the
 * network replaced. Requests that are left unanswered hold the screen in the state between typing
 * and reply, which is what both tests look at.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { openDAppBrowser } from '@/navigation/routes/open';
import { getUrlTitle } from '@/utils/links/getUrlTitle';
import { network } from '@/wallet/network';
import { DAppsSearch } from './DAppsSearch';

jest.mock('@/navigation/routes/open', () => ({ openDAppBrowser: jest.fn() }));
jest.mock('@/utils/links/getUrlTitle', () => ({ getUrlTitle: jest.fn() }));

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const open = () =>
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <DAppsSearch />
    </SafeAreaProvider>,
  );

/**
 * Stands for a request still on its way: it neither resolves nor rejects.
 */
const never = new Promise<never>(() => {});
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search or enter address'), text);

test("a page's title stays while the user types on behind its domain", async () => {
  jest.spyOn(network, 'get').mockReturnValue(never);
  // Only the first title request is answered. Whatever title shows after further typing must
  // therefore be the one kept from 'market.test'.
  jest.mocked(getUrlTitle).mockResolvedValueOnce('Night Market').mockReturnValue(never);
  await open();
  await type('market.test');
  await waitFor(() => screen.getByText('Night Market'));
  await type('market.test/lamps');
  screen.getByText('Night Market');
  await type('other.test');
  expect(screen.queryByText('Night Market')).toBeNull();
});

test('the keyboard searches for what stands in the field, also before the engine has answered', async () => {
  // The reply for 'lam' arrives, but a request for 'lamps' does not end in 'q=lam' and stays
  // pending. The blacklist request hangs too, so nothing is blocked.
  jest
    .spyOn(network, 'get')
    .mockImplementation(
      async (url) => ({ data: url.endsWith('q=lam') ? [{ phrase: 'lamb' }] : await never }) as never,
    );
  await open();
  await type('lam');
  await waitFor(() => screen.getByText('lamb'));
  await type('lamps');
  await fireEvent(screen.getByLabelText('Search or enter address'), 'submitEditing');
  // The first web suggestion is built from the present text, so the old completion 'lamb' is not
  // what opens.
  expect(openDAppBrowser).toHaveBeenCalledWith(expect.stringMatching(/\?q=lamps$/));
});
