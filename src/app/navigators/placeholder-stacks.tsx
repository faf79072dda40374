/*
 * Turns tables of route names into native stacks in which each name leads to the same placeholder
 * screen. The exported stacks differ only in the table they pass on.
 */
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  ActivityStackRouteNames,
  AddWatchOnlyStackRouteNames,
  CreateWalletStackRouteNames,
  ImportWalletStackRouteNames,
  SettingsStackRouteNames,
} from '@/navigation/routes/names';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { useStackOptions } from './useStackOptions';

/**
 * One pair of components serves all these stacks, as each mounted navigator keeps its own state.
 */
const Stack = createNativeStackNavigator<ParamListBase>();

/**
 * No initial route is named, so the first value of the table becomes the stack's first screen;
 * reordering a table changes where its stack starts.
 */
function PlaceholderStack({ routes }: { routes: Record<string, string> }) {
  return (
    <Stack.Navigator screenOptions={useStackOptions()}>
      {Object.values(routes).map((name) => (
        <Stack.Screen key={name} name={name} component={PlaceholderScreen} />
      ))}
    </Stack.Navigator>
  );
}

// Each gives way to the stack of its feature.
export const SettingsStack = () => <PlaceholderStack routes={SettingsStackRouteNames} />;
export const ActivityStack = () => <PlaceholderStack routes={ActivityStackRouteNames} />;
export const CreateWalletStack = () => <PlaceholderStack routes={CreateWalletStackRouteNames} />;
export const ImportWalletStack = () => <PlaceholderStack routes={ImportWalletStackRouteNames} />;
export const AddWatchOnlyStack = () => <PlaceholderStack routes={AddWatchOnlyStackRouteNames} />;
