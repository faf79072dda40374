/*
 * Checks that a new methodId loads the page of that provider, by watching which url reaches a
 * mocked PageView.
 */
import { render } from '@testing-library/react-native';
import { type FiatMethod, useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';
import type { PageView } from '@/shared/web-view/PageView';
import { WalletContext } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { BuyFiat } from './BuyFiat';

/**
 * The name must begin with mock: Jest hoists the mock factories and rejects other outer variables
 * in them.
 */
const mockShow = jest.fn();

jest.mock('@/shared/web-view/PageView', () => ({
  PageView: ({ url }: Parameters<typeof PageView>[0]) => mockShow(url),
}));

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const createMethod = (id: string) =>
  ({ id, action_button: { title: '', url: `https://${id}.test/` } }) as FiatMethod;
const wallet = { address: { ton: { friendly: 'UQa' } } } as Wallet;
/**
 * Yields the same tree each time, so rerender updates BuyFiat in place and only the key inside it
 * can start a new page.
 */
const show = (methodId: string) => (
  <WalletContext value={{ wallet }}>
    <BuyFiat currency="ton" methodId={methodId} />
  </WalletContext>
);

test('another provider takes the place of the one whose page is open', async () => {
  // Both methods are in the store from the start; only the prop changes.
  useMethodsToBuyStore.setState({ allMethods: [createMethod('first'), createMethod('second')] });
  const { rerender } = await render(show('first'));
  expect(mockShow).toHaveBeenLastCalledWith('https://first.test/');
  await rerender(show('second'));
  expect(mockShow).toHaveBeenLastCalledWith('https://second.test/');
});
