import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useTheme } from '@verdane/uikit';
import { useEffect, useMemo } from 'react';
import { navigationRef } from '@/navigation/container';
import { goBack } from '@/navigation/helpers';
import { withModalStack } from '@/navigation/modal-stack/withModalStack';
import { backButton } from '@/platform/back-button';
import { systemBars } from '@/platform/system-bars';
import { MainStack } from './MainStack';
import { ModalStack } from './ModalStack';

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

export function AppNavigator() {
  const { isDark } = useTheme();
  const theme = useNavigationTheme();
  useBackButton();

  useEffect(() => systemBars.set({ statusBar: isDark ? 'light' : 'dark' }), [isDark]);

  // Without linking: the parameters of routes carry secrets, which must not reach an address line.
  return (
    <NavigationContainer ref={navigationRef} theme={theme} documentTitle={{ enabled: false }}>
      <AppStack />
    </NavigationContainer>
  );
}
