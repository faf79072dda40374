import { Steezy, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { ThemeProvider } from '@/legacy-uikit/theme/ThemeProvider';
import { useAppSelector } from '@/store/hooks';
import { accentSelector } from '@/store/selectors';
import { useThemeName } from '@/store/useThemeName';

/** Gives both kits the user's theme and accent, and paints the area behind the screens. */
export function TonThemeProvider({ children }: { children: ReactNode }) {
  return (
    <ThemeProvider name={useThemeName()} accent={useAppSelector(accentSelector)}>
      <View style={styles.page}>{children}</View>
    </ThemeProvider>
  );
}

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.backgroundPage },
}));
