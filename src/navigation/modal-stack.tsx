import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { type SheetRouteParams, SheetsRouteName } from './actions';
import { ErrorBoundary } from './ErrorBoundary';
import { routeTreePort } from './route-tree';
import { AppStackRouteNames } from './routes/names';
import { SheetsProvider } from './SheetsProvider';

const Stack = createNativeStackNavigator<ParamListBase & { [SheetsRouteName]: SheetRouteParams }>();

const sheetsOptions = { presentation: 'transparentModal', animation: 'none', gestureEnabled: false } as const;

/** The stack that lies beneath all pages and sheets. */
const RootStackContext = createContext<ComponentType>(() => null);

function RootScreen() {
  const RootStack = useContext(RootStackContext);
  return <RootStack />;
}

/** The navigator of the features' pages and sheets. `Wrapper` is drawn around all of it. */
export function createModalStackNavigator(Wrapper: ComponentType<{ children: ReactNode }>) {
  return function ModalStack() {
    return (
      <Wrapper>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name={AppStackRouteNames.MainStack} component={RootScreen} />
          {[...routeTreePort.get().pages].map(([name, { component: Page, options }]) => (
            <Stack.Screen key={name} name={name} options={{ presentation: 'modal', ...options }}>
              {({ route }) => <Page {...route.params} />}
            </Stack.Screen>
          ))}
          <Stack.Screen name={SheetsRouteName} component={SheetsProvider} options={sheetsOptions} />
        </Stack.Navigator>
      </Wrapper>
    );
  };
}

/** The app's stack: pages and sheets above the root stack, and an error screen for when drawing any fails. */
export function withModalStack({ RootStack, ModalStack }: Record<'RootStack' | 'ModalStack', ComponentType>) {
  // biome-ignore lint/correctness/noComponentHookFactories: called once, while the app's stack is loaded
  return function AppStack() {
    return (
      <ErrorBoundary>
        <RootStackContext value={RootStack}>
          <ModalStack />
        </RootStackContext>
      </ErrorBoundary>
    );
  };
}
