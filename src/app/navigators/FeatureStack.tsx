import type { ParamListBase, Route } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useTheme } from '@verdane/uikit';
import { useState } from 'react';
import type { Content, ScreenEntry, StackContent } from '@/navigation/feature';
import { type CheckedProps, routeTreePort } from '@/navigation/route-tree';

export const Stack = createNativeStackNavigator<ParamListBase>();

/** What the screens of all stacks have in common: no header, and a swipe from anywhere goes back. */
export function useStackOptions(): NativeStackNavigationOptions {
  const { backgroundPage } = useTheme();
  return {
    headerShown: false,
    gestureEnabled: true,
    fullScreenGestureEnabled: true,
    contentStyle: { backgroundColor: backgroundPage },
  };
}

export function listScreens(stack: string) {
  return [...(routeTreePort.get().stacks.get(stack) ?? [])];
}

/** Not a component: a navigator takes only `Screen` elements as its children. */
export function renderScreen([name, entry]: [string, ScreenEntry<CheckedProps>]) {
  return (
    <Stack.Screen key={name} name={name} options={entry.options}>
      {({ route }) => <RouteContent route={route} content={entry} />}
    </Stack.Screen>
  );
}

export function RouteContent({ route, content }: { route: Route<string>; content: Content<CheckedProps> }) {
  return 'stack' in content ? (
    <FeatureStack name={route.name} {...content.stack} />
  ) : (
    <content.component {...route.params} />
  );
}

/** A nested stack, with the screens that the features list under its name. */
function FeatureStack({ name, initialRouteName }: StackContent & { name: string }) {
  const screenOptions = useStackOptions();
  const [firstRoute] = useState(initialRouteName);
  return (
    <>
      <BackgroundTasks of={name} />
      <Stack.Navigator screenOptions={screenOptions} initialRouteName={firstRoute}>
        {listScreens(name).map(renderScreen)}
      </Stack.Navigator>
    </>
  );
}

/** Runs the features' hooks beside a navigator, so that their state doesn't redraw it. */
export function BackgroundTasks({ of }: { of: string }) {
  // The list is fixed, so the hooks run in the same order every time.
  for (const runTask of routeTreePort.get().getTasks(of)) runTask();
  return null;
}
