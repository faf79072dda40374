/*
 * Mounts the app: it waits for the fonts, wraps everything in the providers, and then chooses what
 * to show from the state of start-up. The wallet engine's startup status and the store's
 * initiating flag together decide between the error screen, nothing and the navigator. Toasts, the
 * blocking loader and popups sit beside the blockable content, so they work whichever of these
 * shows.
 */
import { BlockableContent, BlockingLoaderView, kitFonts, MediaProvider } from '@verdane/uikit';
import { useFonts } from 'expo-font';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { POPUP_PORTAL } from '@/legacy-uikit/popups/portal-name';
import { ScrollPositionProvider } from '@/legacy-uikit/scroll/scroll-position';
import { GestureRoot } from '@/platform/views/gesture-root';
import { KeyboardProvider } from '@/platform/views/keyboard';
import { PortalDestination, PortalProvider } from '@/platform/views/portal';
import { HideableAmountProvider } from '@/shared/privacy/HideableAmountProvider';
import { pressListeners } from '@/shared/signing/useTapGuard';
import { useAppSelector } from '@/store/hooks';
import { isInitiatingSelector } from '@/store/selectors';
import { store } from '@/store/store';
import { useExternalState } from '@/wallet/hooks/useExternalState';
import { WalletProvider } from '@/wallet/hooks/WalletContext';
import { vd } from '@/wallet/vd';
import { useNewLaunchUrl } from './links/DeepLinkingProvider';
import { AppNavigator } from './navigators/AppNavigator';
import { ToastComponent } from './ToastComponent';
import { TonThemeProvider } from './TonThemeProvider';
import { UnreadableWalletsScreen } from './UnreadableWalletsScreen';

export function App() {
  const [areFontsLoaded, fontError] = useFonts(kitFonts);
  // Stands before the early return because hooks must run in every render.
  useNewLaunchUrl();

  // Another face is better than no app.
  if (!areFontsLoaded && !fontError) {
    return null;
  }

  // The order matters: TonThemeProvider reads the theme and accent from the store, so it needs the
  // Provider above it, and ToastComponent needs both the theme and the safe area.
  return (
    <GestureRoot style={styles.root} {...pressListeners}>
      <WalletProvider>
        <Provider store={store}>
          <KeyboardProvider>
            <TonThemeProvider>
              <SafeAreaProvider initialMetrics={initialWindowMetrics}>
                <MediaProvider>
                  <PortalProvider>
                    <BlockableContent>
                      <ScrollPositionProvider>
                        <HideableAmountProvider>
                          <Root />
                        </HideableAmountProvider>
                      </ScrollPositionProvider>
                    </BlockableContent>
                    <ToastComponent />
                    <BlockingLoaderView />
                    <PortalDestination name={POPUP_PORTAL} />
                  </PortalProvider>
                </MediaProvider>
              </SafeAreaProvider>
            </TonThemeProvider>
          </KeyboardProvider>
        </Provider>
      </WalletProvider>
    </GestureRoot>
  );
}

/** Nothing while the engine starts: the splash screen covers the app. */
function Root() {
  const isInitiating = useAppSelector(isInitiatingSelector);
  // Tested before the initiating flag, so the error screen shows even if that flag is still set.
  const isUnreadable = useExternalState(vd.startup, ({ status }) => status === 'unreadable');
  if (isUnreadable) return <UnreadableWalletsScreen />;
  return !isInitiating && <AppNavigator />;
}

const styles = StyleSheet.create({ root: { flex: 1 } });
