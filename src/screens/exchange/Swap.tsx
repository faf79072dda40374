import { BlueTheme, ThemeProvider } from '@verdane/uikit';
import { useEffect } from 'react';
import { systemBars } from '@/platform/system-bars';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';

const navigationBar = { color: BlueTheme.backgroundPageAlternate, buttons: 'light' } as const;

/** The swap's web page is always blue, and so is what surrounds it. */
export function Swap() {
  useEffect(() => systemBars.override({ navigationBar }), []);
  return (
    <ThemeProvider theme={BlueTheme}>
      <PlaceholderScreen />
    </ThemeProvider>
  );
}
