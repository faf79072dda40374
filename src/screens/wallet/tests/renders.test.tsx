/*
 * Counts how often parts of the wallet screen render when data is reloaded. A wallet runs against
 * a local chain, is loaded in full and then stopped, so that reloads happen only when the test
 * asks for them. Spies on a row, the pool hook and the total then record the renders that each
 * reload causes. Setup, spies and first render have to come in this order for the counts to mean
 * anything.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Address, toNano } from '@ton/core';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { SkeletonProvider } from '@/legacy-uikit/Skeleton/SkeletonProvider';
import * as poolInfo from '@/shared/staking/usePoolInfo';
import { store } from '@/store/store';
import { delay } from '@/utils/timing/delay';
import { WalletProvider } from '@/wallet/hooks/WalletContext';
import { eventually, refresh, startTestEngine } from '@/wallet/testing/startTestEngine';
import { vd } from '@/wallet/vd';
import { CYCLE_SECONDS } from '../../../../localnet/chain/assets/staking';
import * as total from '../WalletScreen/ShowBalance';
import * as row from '../WalletScreen/TokenRow';
import { WalletScreen } from '../WalletScreen/WalletScreen';

/**
 * Fixed metrics for the safe area provider, as a test has no device to measure.
 */
const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

test('equal replies render nothing; a new balance renders its row and the total', async () => {
  const { localnet, wallet, close } = await startTestEngine({ balance: '10' });
  const address = Address.parse(wallet.address.ton.raw);
  await localnet.enrich(address);
  // Nothing is pending in the pools any more, so no countdown draws their rows.
  await localnet.chains.mainnet.advance(CYCLE_SECONDS);
  await refresh(wallet);
  await wallet.staking.load();
  await wallet.tonPrice.load();
  // From here on only the test reloads, and prices stand still.
  wallet.stop();
  // A reload still under way could change the state later and spoil a count.
  await eventually(() => expect(wallet.status.data.isLoading).toBe(false));
  const { rates } = vd.skyvane.mainnet;
  const reply = await rates.getRates({ tokens: 'TON', currencies: 'TON,USD' });
  // Each call returns a new object with equal contents. Handing out the same object would let a
  // comparison by reference pass, and the test would prove nothing.
  jest.spyOn(rates, 'getRates').mockImplementation(async () => JSON.parse(JSON.stringify(reply)));
  // Brings the fixed prices into the state before anything is drawn, so that the load under test
  // finds no difference.
  await wallet.tonPrice.load();

  // The spies replace exports of the modules, so they must be set before the screen is rendered.
  // They still call the real code.
  const rows = jest.spyOn(row, 'TokenRow');
  const stakes = jest.spyOn(poolInfo, 'usePoolInfo');
  const totals = jest.spyOn(total, 'ShowBalance');
  // Returns the titles of the rows rendered by one change, along with the number of calls for
  // stakes and totals.
  const countRenders = async (change: () => Promise<unknown>) => {
    // Drops the calls of the first render and of earlier changes.
    for (const spy of [rows, stakes, totals]) spy.mockClear();
    // Updates reach the screen with a delay, so the 100 ms belong inside act; a count taken at
    // once could miss them.
    await act(() => change().then(() => delay(100)));
    return {
      rows: rows.mock.calls.map(([{ cell }]) => cell.title),
      stakes: stakes.mock.calls.length,
      totals: totals.mock.calls.length,
    };
  };

  await render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={{ frame, insets }}>
        <NavigationContainer>
          <WalletProvider>
            <SkeletonProvider>
              <WalletScreen />
            </SkeletonProvider>
          </WalletProvider>
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>,
  );
  // Waits for the stakes to be drawn, which shows that the screen has its content and isn't
  // counting from an empty state.
  expect(await screen.findAllByText('Staked')).toHaveLength(4);
  expect(screen.getByText('USD₮')).toBeTruthy();
  // Lets late updates of the first render pass before the counting begins.
  await act(() => delay(100));

  const nothing = { rows: [], stakes: 0, totals: 0 };
  // The reply is equal but not identical, so a row that renders here has compared by reference.
  expect(await countRenders(() => wallet.tonPrice.load())).toEqual(nothing);
  expect(await countRenders(() => wallet.balances.load())).toEqual(nothing);

  // The chain changes first and the wallet learns of it by the load. One row and one total render;
  // the stakes, whose data is the same, don't.
  await localnet.chains.mainnet.fund(address, toNano(5));
  expect(await countRenders(() => wallet.balances.load())).toEqual({
    rows: ['Toncoin'],
    stakes: 0,
    totals: 1,
  });

  // The screen goes before the engine it reads from.
  await screen.unmount();
  await close();
});
