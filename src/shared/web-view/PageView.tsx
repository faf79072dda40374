import { Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { Loader } from '@/legacy-uikit/Loader';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { WebView } from '@/platform/views/web-view';
import type { WebViewProps } from '@/platform/views/web-view/types';
import { config } from '@/wallet/config/config';

const LOADER_MS = 500;

/** A page in the app's look, under a spinner until it has loaded. A new `key` loads it anew. */
export function PageView(props: Omit<WebViewProps, 'onLoad' | 'style'>) {
  const { isDark } = useTheme();
  const [isLoading, setLoading] = useState(true);

  return (
    <View style={styles.page}>
      <WebView
        startsMedia
        isDark={isDark}
        isDebuggable={config.get('devmode_enabled')}
        {...props}
        onLoad={() => setTimeout(() => setLoading(false), LOADER_MS)}
        style={styles.page.static}
      />
      {isLoading && (
        <View style={styles.cover}>
          <Loader size="medium" />
        </View>
      )}
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1 },
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundPage,
  },
}));
