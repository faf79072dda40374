import { BlockableContent, BlockingLoaderView, kitFonts } from '@verdane/uikit';
import { useFonts } from 'expo-font';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { KeyboardProvider } from '@/platform/keyboard';
import { ToastComponent } from '@/shared/ToastComponent/ToastComponent';
import { store } from '@/store/store';
import { AppNavigator } from './navigators/AppNavigator';
import { TonThemeProvider } from './TonThemeProvider';
import { wirePorts } from './wirePorts';

wirePorts();

export function App() {
  const [areFontsLoaded, fontError] = useFonts(kitFonts);

  // Another face is better than no app.
  if (!areFontsLoaded && !fontError) {
    return null;
  }

  return (
    <GestureHandlerRootView style={styles.root}>
      <Provider store={store}>
        <KeyboardProvider>
          <TonThemeProvider>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <BlockableContent>
                <AppNavigator />
              </BlockableContent>
              <ToastComponent />
              <BlockingLoaderView />
            </SafeAreaProvider>
          </TonThemeProvider>
        </KeyboardProvider>
      </Provider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
