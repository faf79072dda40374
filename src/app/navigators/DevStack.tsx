/*
 * A native stack of developer screens, with one route for each name in DevComponents.
 */
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { DevComponents } from '@/navigation/routes/names';
import { Gallery } from '@/screens/dev/Gallery/Gallery';
import { DevSheets } from '@/screens/dev/Sheets/DevSheets';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { useStackOptions } from './useStackOptions';

const Stack = createNativeStackNavigator<ParamListBase>();

/**
 * Two names have screens of their own. Whatever is left in `others` gets the placeholder, so a new
 * name becomes a route without a change here.
 */
const { DevComponentList, DevSheets: DevSheetsRoute, DevGallery, ...others } = DevComponents;

/**
 * No first route is named, so the first screen listed, DevComponentList, opens first.
 */
export function DevStack() {
  return (
    <Stack.Navigator screenOptions={useStackOptions()}>
      <Stack.Screen name={DevComponentList} component={PlaceholderScreen} />
      <Stack.Screen name={DevSheetsRoute} component={DevSheets} />
      <Stack.Screen name={DevGallery} component={Gallery} />
      {Object.values(others).map((name) => (
        <Stack.Screen key={name} name={name} component={PlaceholderScreen} />
      ))}
    </Stack.Navigator>
  );
}
