/*
 * A native stack with two routes, Explore and Category, which both show the placeholder screen.
 */
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { BrowserStackRouteNames } from '@/navigation/routes/names';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { useStackOptions } from './useStackOptions';

const Stack = createNativeStackNavigator<ParamListBase>();

export function BrowserStack() {
  // Explore is named as the first route, so the order of the screens doesn't decide it.
  return (
    <Stack.Navigator screenOptions={useStackOptions()} initialRouteName={BrowserStackRouteNames.Explore}>
      <Stack.Screen name={BrowserStackRouteNames.Explore} component={PlaceholderScreen} />
      <Stack.Screen name={BrowserStackRouteNames.Category} component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
