/*
 * Checks when the swap screen loads a page afresh. The mocked web view reports to `mockLoad` as it
 * mounts, so the recorded calls are the page loads. Rerendering one tree with changed and
 * unchanged props then shows which changes replace the page.
 */
import { render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { WebViewProps } from '@/platform/views/web-view/types';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { WalletContext } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { Swap } from './Swap';

const mockLoad = jest.fn();

// Jest hoists this call above the imports, so React is required inside the factory. The factory
// may refer to `mockLoad` because of its "mock" prefix.
jest.mock('@/platform/views/web-view', () => {
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return {
    WebView({ script, url }: WebViewProps) {
      const { searchParams } = new URL(url);
      // The empty dependency list ties the report to mounting: a rerender that keeps the page adds
      // no call.
      useEffect(() => mockLoad(/"address":"(\w+)"/.exec(script ?? '')?.[1], searchParams.get('ft')), []);
      return null;
    },
  };
});

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const show = (friendly: string, params?: Routes['Swap']) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>
    <WalletContext value={{ wallet: { identifier: friendly, address: { ton: { friendly } } } as Wallet }}>
      <Swap {...params} />
    </WalletContext>
  </SafeAreaProvider>
);

// Five renders give three loads, since the second and the fifth repeat the wallet and tokens
// before them.
test('another wallet gets a page of its own, and so do other tokens', async () => {
  await config.set({ stonfiUrl: 'https://swap.test' });
  const { rerender } = await render(show('UQfirst'));
  await rerender(show('UQfirst'));
  await rerender(show('UQsecond'));
  await rerender(show('UQsecond', { ft: 'EQtoken', tt: 'TON' }));
  await rerender(show('UQsecond', { ft: 'EQtoken', tt: 'TON' }));
  expect(mockLoad.mock.calls).toEqual([
    ['UQfirst', 'TON'],
    ['UQsecond', 'TON'],
    ['UQsecond', 'EQtoken'],
  ]);
});
