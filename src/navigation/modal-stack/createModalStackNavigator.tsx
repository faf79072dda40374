/*
 * Turns routes declared as `Group` and `Modal` children into one native stack: the root stack's
 * screen first, then a screen for each modal or full-screen route, and last a single route for
 * sheets. Sheets get no screens of their own here; their list is passed down through
 * `SheetRoutesContext`. The two declaring components are returned with the navigator, and must be
 * the very ones used, as `readGroups` compares element types.
 */
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentType, type ReactNode, useContext, useState } from 'react';
import { AppStackRouteNames } from '../routes/names';
import { SheetRoutesContext } from '../sheets/SheetRoutesContext';
import { SheetsProvider } from '../sheets/SheetsProvider';
import { type SheetRouteParams, SheetsRouteName } from '../sheets/types';
import { Group, Modal, type ModalGroup, type ModalRoute, readGroups } from './modal-routes';
import { RootStackContext } from './RootStackContext';

const Stack = createNativeStackNavigator<
  ParamListBase & { [Name in typeof SheetsRouteName]: SheetRouteParams }
>();

const sheetsOptions = { presentation: 'transparentModal', animation: 'none', gestureEnabled: false } as const;

/**
 * Stays one fixed component whatever `RootStack` is, so its screen keeps its identity. The
 * context's default draws nothing.
 */
function RootScreen() {
  const RootStack = useContext(RootStackContext);
  return <RootStack />;
}

/** Hands a screen each of its parameters as a property too. */
function spreadParams(Screen: ModalRoute['component']) {
  return function ModalScreen({ route, navigation }: NativeStackScreenProps<ParamListBase>) {
    // `route` and `navigation` come after the parameters, so a parameter of either name can't
    // replace them.
    return <Screen {...route.params} route={route} navigation={navigation} />;
  };
}

function readRoutes(children: ReactNode) {
  const groups = readGroups(children);
  const isSheet = ({ behavior }: ModalGroup) => behavior === 'sheet';
  // A route's own options are added to its group's: a "modal" group with `animation: 'fade'` and a
  // route with `gestureEnabled: false` give `{ presentation: 'modal', animation: 'fade',
  // gestureEnabled: false }`. Sheets are filtered out first, which is what makes the cast to the
  // two presentations hold.
  const screens = groups
    .filter((group) => !isSheet(group))
    .flatMap(({ behavior, animation, routes }) =>
      routes.map(({ path, component, options }) => ({
        path,
        component: spreadParams(component),
        options: { presentation: behavior as 'modal' | 'fullScreenModal', animation, ...options },
      })),
    );
  return { sheets: groups.filter(isSheet).flatMap(({ routes }) => routes), screens };
}

/** The navigator of everything that opens above the root stack. `Wrapper` is drawn around all of it. */
export function createModalStackNavigator(Wrapper: ComponentType<{ children: ReactNode }>) {
  function Navigator({ children }: { children: ReactNode }) {
    // The table of routes is fixed: read again, every screen would start over.
    const [{ sheets, screens }] = useState(() => readRoutes(children));
    return (
      <SheetRoutesContext value={sheets}>
        <Wrapper>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name={AppStackRouteNames.MainStack} component={RootScreen} />
            {screens.map(({ path, component, options }) => (
              <Stack.Screen key={path} name={path} component={component} options={options} />
            ))}
            <Stack.Screen name={SheetsRouteName} component={SheetsProvider} options={sheetsOptions} />
          </Stack.Navigator>
        </Wrapper>
      </SheetRoutesContext>
    );
  }
  return { Navigator, Group, Modal };
}
