/*
 * Puts together the main stack from one root screen, chosen by useRootRoute, and the screens that
 * the features list for it. When the root changes, the navigator drops the old one.
 */
import { AppStackRouteNames, MainStackRouteNames } from '@/navigation/routes/names';
import { BackgroundTasks, listScreens, renderScreen, Stack, useStackOptions } from './FeatureStack';
import { TabStack } from './TabStack';
import { useRootRoute } from './useRootRoute';

/** Only one of these exists at a time, and beside the lock no other screen does: no navigation leads past it. */
const rootRoutes = [
  AppStackRouteNames.MainAccessConfirmation,
  MainStackRouteNames.Tabs,
  MainStackRouteNames.Start,
  MainStackRouteNames.MigrationStack,
] as const;

export type RootRoute = (typeof rootRoutes)[number];

/**
 * Keeps the roots that aren't current out of the common screens. With Start as the root, the
 * features' Start screen comes first, then their other screens, but no Tabs or MigrationStack.
 */
const isRoot = (name: string) => rootRoutes.some((root) => root === name);

export function MainStack() {
  const root = useRootRoute();
  const screenOptions = useStackOptions();
  const isLocked = root === AppStackRouteNames.MainAccessConfirmation;
  const screens = listScreens(AppStackRouteNames.MainStack);

  return (
    <>
      <BackgroundTasks of={AppStackRouteNames.MainStack} />
      <Stack.Navigator screenOptions={screenOptions}>
        {root === MainStackRouteNames.Tabs ? (
          <Stack.Screen name={root} component={TabStack} />
        ) : (
          screens.filter(([name]) => name === root).map(renderScreen)
        )}
        {!isLocked && screens.filter(([name]) => !isRoot(name)).map(renderScreen)}
      </Stack.Navigator>
    </>
  );
}
