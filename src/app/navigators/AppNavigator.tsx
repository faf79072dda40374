import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useTheme } from '@verdane/uikit';
import { Fragment, useEffect, useMemo } from 'react';
import { LogBox } from 'react-native';
import { navigationRef } from '@/navigation/container';
import { goBack, navigate } from '@/navigation/helpers';
import { prefetchScreens } from '@/navigation/late';
import { createModalStackNavigator, withModalStack } from '@/navigation/modal-stack';
import { DevComponents } from '@/navigation/routes/names';
import { backButton } from '@/platform/back-button';
import { startPage } from '@/platform/start-page';
import { systemBars } from '@/platform/system-bars';
import { MainStack } from './MainStack';

/** The first screen's own requests go first. */
const PREFETCH_DELAY_MS = 300;

// Routes hand on callbacks and components; no state of the navigation is ever stored.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

// In the place of `Fragment` go the providers that need navigation, such as the links'.
const ModalStack = createModalStackNavigator(Fragment);
const AppStack = withModalStack({ RootStack: MainStack, ModalStack });

function useNavigationTheme() {
  const { accentBlue, backgroundPage, textPrimary } = useTheme();
  return useMemo(
    () => ({
      ...DefaultTheme,
      dark: true,
      colors: {
        primary: accentBlue,
        background: backgroundPage,
        card: backgroundPage,
        text: textPrimary,
        notification: backgroundPage,
        border: 'none',
      },
    }),
    [accentBlue, backgroundPage, textPrimary],
  );
}

/** A phone's back button goes back as long as there is somewhere to go, then leaves the app. */
function useBackButton() {
  useEffect(
    () =>
      backButton.subscribe(() => {
        const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
        goBack();
        return canGoBack;
      }),
    [],
  );
}

/** Only the developers' pages: no address may lead to any other screen. */
function openStartPage() {
  const page = Object.values(DevComponents).find((name) => name === startPage);
  if (page) navigate(page);
}

function handleReady() {
  openStartPage();
  setTimeout(prefetchScreens, PREFETCH_DELAY_MS);
}

export function AppNavigator() {
  const { isDark, backgroundPageAlternate } = useTheme();
  const theme = useNavigationTheme();
  useBackButton();

  useEffect(() => {
    const content = isDark ? 'light' : 'dark';
    systemBars.set({
      statusBar: content,
      navigationBar: { color: backgroundPageAlternate, buttons: content },
    });
  }, [isDark, backgroundPageAlternate]);

  // Without linking: the parameters of routes carry secrets, which must not reach an address line.
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={handleReady}
    >
      <AppStack />
    </NavigationContainer>
  );
}
