/*
 * Runs the hook under the real store and wallet context, and reads the accent and icon from the
 * store after the wallet's state changes.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import * as v from 'valibot';
import { AccentKey } from '@/legacy-uikit/theme/accents';
import { store } from '@/store/store';
import { WalletProvider } from '@/wallet/hooks/WalletContext';
import { nftItem } from '@/wallet/indexer/replies/nfts';
import { startTestEngine } from '@/wallet/testing/startTestEngine';
import { useDiamondsChecker } from './useDiamondsChecker';

const picture = 'https://diamonds.test/1.svg';
/**
 * Parsing with the indexer's own schema gives the item the shape the app works with.
 */
const diamond = v.parse(nftItem, {
  address: `0:${'1'.repeat(64)}`,
  metadata: { theme: { main: '#FA5AAF' }, image_diamond: picture },
});

function Providers({ children }: { children: ReactNode }) {
  return (
    <WalletProvider>
      <Provider store={store}>{children}</Provider>
    </WalletProvider>
  );
}

test("accent and icon follow the current wallet's diamond", async () => {
  const engine = await startTestEngine();
  try {
    await renderHook(useDiamondsChecker, { wrapper: Providers });
    // `act` lets the hook's effect dispatch before the store is read.
    await act(async () => engine.wallet.nfts.state.set({ selectedDiamond: diamond }));
    expect(store.getState().main).toMatchObject({ accent: AccentKey.flamingo, tonCustomIcon: picture });

    // The added wallet becomes the current one and has no diamond selected, so both values fall
    // back.
    await act(() => engine.addWallet());
    expect(store.getState().main).toMatchObject({ accent: AccentKey.default, tonCustomIcon: null });
  } finally {
    // Closes the engine even if an expectation fails.
    await engine.close();
  }
});
