/*
 * Checks useTabPress from a screen in a stack nested in a tab: it must report presses on the tab
 * around that stack and ignore the other tab.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useTabPress } from './tab-bar';

const Tab = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

const onPress = jest.fn();

function Explore() {
  useTabPress(onPress);
  return null;
}

const Wallet = () => null;
const Browser = () => (
  <Stack.Navigator>
    <Stack.Screen name="Explore" component={Explore} />
  </Stack.Navigator>
);

test('a screen hears of presses on the tab that holds its stack, and of no other', async () => {
  // Tab headers are hidden because their titles would repeat the labels, and getByText throws when
  // it finds several matches.
  await render(
    <NavigationContainer>
      <Tab.Navigator screenOptions={{ headerShown: false }}>
        <Tab.Screen name="Browser" component={Browser} />
        <Tab.Screen name="Wallet" component={Wallet} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  // Browser is the first tab, so Explore is already mounted and listening when the other tab is
  // pressed.
  await fireEvent.press(screen.getByText('Wallet'));
  expect(onPress).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('Browser'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
