/*
 * Builds the navigation container around the main and modal stacks and connects it to the device.
 * The container fills navigationRef, through which code outside React navigates, and reports its
 * state changes to handleStateChange. Once it is ready, useArrival learns of it and the other
 * screens are fetched ahead. The theme's colours go both to the container and to the system bars.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useTheme } from '@verdane/uikit';
import { useEffect, useMemo, useState } from 'react';
import { LogBox } from 'react-native';
import { SkeletonProvider } from '@/legacy-uikit/Skeleton/SkeletonProvider';
import { handleStateChange, navigationRef } from '@/navigation/container';
import { goBack } from '@/navigation/helpers';
import { prefetchScreens } from '@/navigation/late';
import { createModalStackNavigator, withModalStack } from '@/navigation/modal-stack';
import { backButton } from '@/platform/system/back-button';
import { systemBars } from '@/platform/system/system-bars';
import { keepCoveredScreens } from '@/platform/views/covered-screens';
import { scrollByDragging } from '@/platform/views/drag-scroll';
import { AttachScreenProvider } from '@/screens/dev/AttachScreenProvider';
import { MainStack } from './MainStack';
import { ProvidersWithNavigation } from './ProvidersWithNavigation';
import { useArrival } from './useArrival';

// These two run once, when the module loads, and so before the first render.
keepCoveredScreens();
scrollByDragging();

/** The first screen's own requests go first. */
const PREFETCH_DELAY_MS = 300;

// Routes hand on callbacks and components; no state of the navigation is ever stored.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/**
 * Created outside the component: a navigator made during a render would be a new type each time,
 * and its screens would lose their state.
 */
const ModalStack = createModalStackNavigator(ProvidersWithNavigation);
const AppStack = withModalStack({ RootStack: MainStack, ModalStack });

/**
 * The object stays the same until one of the three colours changes, so other renders don't hand
 * the container a new theme.
 */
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
        // Asked before goBack(), which changes the answer. isReady() comes first because the
        // container may not have mounted yet.
        const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
        goBack();
        return canGoBack;
      }),
    [],
  );
}

export function AppNavigator() {
  const { isDark, backgroundPageAlternate } = useTheme();
  const theme = useNavigationTheme();
  // Stays false until the container reports that it is ready, and never goes back.
  const [isReady, setReady] = useState(false);
  useBackButton();
  useArrival(isReady);

  useEffect(() => {
    // Names the colour of the icons, so it is the opposite of the background.
    const content = isDark ? 'light' : 'dark';
    systemBars.set({
      statusBar: content,
      navigationBar: { color: backgroundPageAlternate, buttons: content },
    });
  }, [isDark, backgroundPageAlternate]);

  const handleReady = () => {
    setReady(true);
    setTimeout(prefetchScreens, PREFETCH_DELAY_MS);
  };

  // Without linking: the parameters of routes carry secrets, which must not reach an address line.
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={handleReady}
      onStateChange={handleStateChange}
    >
      <SkeletonProvider>
        <AttachScreenProvider>
          <AppStack />
        </AttachScreenProvider>
      </SkeletonProvider>
    </NavigationContainer>
  );
}
