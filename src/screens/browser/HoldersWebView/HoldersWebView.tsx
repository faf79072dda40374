/*
 * Shows the cards app in a full-screen web view, with the native parts it may ask for laid over
 * it: a main button, a tinted status bar and a close button. `useCardsApp` supplies the address,
 * script and message handling, and `useCardsPage` supplies the screen's behaviour, such as what
 * the back button does. Navigation and failures of the web view are passed on to the latter.
 */
import {
  DarkTheme,
  HeaderBackButton,
  KeyboardSpacer,
  Steezy,
  ThemeProvider,
  useFocusEffect,
  View,
} from '@verdane/uikit';
import { useCallback } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useNavigation } from '@/navigation/useNavigation';
import { backButton } from '@/platform/system/back-button';
import { admitPage } from '@/shared/web-view/admitPage';
import { PageView } from '@/shared/web-view/PageView';
import { isIOS } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import type { Routes } from '@/utils/routes';
import { useWallet } from '@/wallet/hooks';
import type { Wallet } from '@/wallet/Wallet';
import { DappMainButton } from './DappMainButton';
import { useCardsApp } from './useCardsApp';
import { useCardsPage } from './useCardsPage';

/** The card partner's app. Only its own pages learn of the wallet, and only they steer the screen. */
export function HoldersWebView({ path = '' }: Routes['HoldersWebView']) {
  // Nothing is shown without a wallet. The screen is split in two so that the inner part can count
  // on having one.
  const wallet = useWallet();
  // A page keeps the wallet that it was loaded with, and would be paid by another one.
  return wallet && <CardsScreen key={wallet.identifier} wallet={wallet} path={path} />;
}

function CardsScreen({ wallet, path }: { wallet: Wallet; path: string }) {
  const nav = useNavigation();
  const close = () => nav.goBack();
  const app = useCardsApp(wallet, path, close);
  // Takes `isOwn` from the app, so it has to come after `useCardsApp`.
  const page = useCardsPage(app.isOwn, close);

  // A page that failed to load can no longer answer its main button, so the button goes as well.
  const fail = () => {
    page.fail();
    app.hideMainButton();
  };
  // The subscription below is made once per focus, yet this reads the latest policy. With 'back'
  // the web view goes back a page; any other policy leaves the screen. True reports the press as
  // handled.
  const handleBack = useEffectEvent(() => {
    if (page.backPolicy === 'back') app.ref.current?.goBack();
    else close();
    return true;
  });
  // While a payment's sheet lies over the page, the button is the sheet's.
  useFocusEffect(useCallback(() => backButton.subscribe(() => handleBack()), []));

  // An iPhone has no other way out.
  const closeButton = (
    <View style={styles.close}>
      <HeaderBackButton icon="close" onPress={close} />
    </View>
  );

  return (
    <Animated.View entering={FadeIn} style={{ flex: 1, backgroundColor: '#000000' }}>
      <ThemeProvider theme={DarkTheme}>
        <PageView
          ref={app.ref}
          url={app.url}
          script={app.script}
          shouldLoad={admitPage}
          onMessage={app.onMessage}
          onNavigate={({ url }) => page.follow(url)}
          onLoadError={fail}
          onErrorStatus={fail}
          isDark={false}
          isScrollable={!page.lockScroll}
          hasKeyboardBar={page.showKeyboardAccessoryView}
          cover="none"
          fillsScreen
          wayOut={page.isOwn && closeButton}
        />
        {!page.isOwn && closeButton}
      </ThemeProvider>
      {!!app.statusBarColor && <View style={[styles.statusBar, { backgroundColor: app.statusBarColor }]} />}
      {app.mainButton.isVisible && (
        <View style={styles.mainButton}>
          <DappMainButton {...app.mainButton} onPress={app.pressMainButton} />
          {isIOS && <KeyboardSpacer />}
        </View>
      )}
    </Animated.View>
  );
}

/**
 * The overlays are placed by the safe area: the tint covers exactly the top inset, and the close
 * button starts right under it.
 */
const styles = Steezy.create(({ safeArea }) => ({
  statusBar: { position: 'absolute', top: 0, left: 0, right: 0, height: safeArea.top },
  close: { position: 'absolute', top: safeArea.top, right: 0 },
  mainButton: { position: 'absolute', right: 16, bottom: safeArea.bottom, left: 16, paddingBottom: 16 },
}));
