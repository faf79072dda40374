/*
 * Checks that the cards page is loaded anew for another wallet, and only then. The web view is
 * replaced by a stub that reports the wallet address found in its script each time it mounts, so
 * the list of reports is the list of page loads.
 */
import { render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { WebViewProps } from '@/platform/views/web-view/types';
import { WalletContext } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { HoldersWebView } from './HoldersWebView';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with 'mock'.
 */
const mockLoad = jest.fn();

jest.mock('@/platform/views/web-view', () => {
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return {
    onlyAt: (_url: string, script: string) => script,
    WebView({ script }: WebViewProps) {
      // The empty dependency list makes this run once per mount. A mere new render adds no report.
      useEffect(() => mockLoad(/"address":"(\w+)"/.exec(script ?? '')?.[1]), []);
      return null;
    },
  };
});

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const show = (bounceableAddress: string) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>
    <WalletContext
      value={{ wallet: { identifier: bounceableAddress, bounceableAddress, pubkey: '' } as Wallet }}
    >
      <HoldersWebView />
    </WalletContext>
  </SafeAreaProvider>
);

test('another wallet gets a page of its own', async () => {
  const { rerender } = await render(show('EQfirst'));
  // This is a new wallet object with the same identifier, which must not reload the page.
  await rerender(show('EQfirst'));
  await rerender(show('EQsecond'));
  expect(mockLoad.mock.calls).toEqual([['EQfirst'], ['EQsecond']]);
});
