import { Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { Loader } from '@/legacy-uikit/Loader';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { WebView as PageView } from '@/platform/views/web-view';
import { followWalletLink } from '@/shared/web-view/admitPage';
import { APP_LINK_HOST } from '@/utils/release';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';

const LOADER_MS = 500;

/** A page that goes on failing keeps the view's own message. */
const MAX_RELOADS = 3;

function shouldLoad(url: string) {
  if (url.startsWith('https://') && !url.startsWith(`https://${APP_LINK_HOST}`)) return true;
  followWalletLink(url);
  return false;
}

/** A plain page viewer: its pages learn nothing of the wallet. */
export function WebView({ webViewUrl }: Routes['WebView']) {
  const { isDark } = useTheme();
  const [isLoading, setLoading] = useState(true);
  const [reloads, setReloads] = useState(0);

  return (
    <View style={styles.screen}>
      <NavBar hideBackButton isClosedButton />
      <View style={styles.page}>
        <PageView
          key={reloads}
          url={webViewUrl}
          shouldLoad={shouldLoad}
          onLoad={() => setTimeout(() => setLoading(false), LOADER_MS)}
          onErrorStatus={() => setReloads((count) => Math.min(count + 1, MAX_RELOADS))}
          startsMedia
          isDark={isDark}
          isDebuggable={config.get('devmode_enabled')}
          style={styles.page.static}
        />
        {isLoading && (
          <View style={styles.cover}>
            <Loader size="medium" />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPage },
  page: { flex: 1 },
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundPage,
  },
}));
