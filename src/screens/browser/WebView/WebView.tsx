import { Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { followWalletLink } from '@/shared/web-view/admitPage';
import { PageView } from '@/shared/web-view/PageView';
import { APP_LINK_HOST } from '@/utils/release';
import type { Routes } from '@/utils/routes';

/** After them, a page that fails waits for the user to try again. */
const MAX_RELOADS = 3;

function shouldLoad(url: string, findPage: () => Promise<string>) {
  if (url.startsWith('https://') && !url.startsWith(`https://${APP_LINK_HOST}`)) return true;
  followWalletLink(url, findPage);
  return false;
}

/** A plain page viewer: its pages learn nothing of the wallet. */
export function WebView({ webViewUrl }: Routes['WebView']) {
  const [reloads, setReloads] = useState(0);

  return (
    <View style={styles.screen}>
      <NavBar hideBackButton isClosedButton />
      <PageView
        key={reloads}
        url={webViewUrl}
        shouldLoad={shouldLoad}
        onErrorStatus={() => setReloads((count) => Math.min(count + 1, MAX_RELOADS))}
      />
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPage },
}));
