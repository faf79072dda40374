import { Steezy, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { AccentKey } from '@/legacy-uikit/theme/accents';
import { ThemeProvider } from '@/legacy-uikit/theme/ThemeProvider';
import { useThemeName } from '@/store/useThemeName';

/** Gives both kits the user's theme and accent, and paints the area behind the screens. */
export function TonThemeProvider({ children }: { children: ReactNode }) {
  return (
    <ThemeProvider name={useThemeName()} accent={AccentKey.default}>
      <View style={styles.page}>{children}</View>
    </ThemeProvider>
  );
}

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.backgroundPage },
}));
