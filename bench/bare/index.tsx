/*
 * Registers an app with one list of 1,000 fixed rows, shown in the single tab of a navigator that
 * is itself the single screen of a headerless native stack. Rows and the selected id share one
 * zustand store: `ListScreen` reads the rows, each `ListRow` reads its own state, and a press
 * writes the id back through `select`. The titles run from "Row 0" to "Row 999".
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { memo } from 'react';
import { Pressable, Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { FadeIn } from 'react-native-reanimated';
import { create } from 'zustand';

interface Row {
  id: number;
  title: string;
}

const useRows = create<{ rows: Row[]; selected: number | null; select: (id: number) => void }>((set) => ({
  rows: Array.from({ length: 1000 }, (_, id) => ({ id, title: `Row ${id}` })),
  selected: null,
  // `set` merges shallowly, so `rows` stays the same array and a selection doesn't render
  // `ListScreen` again.
  select: (selected) => set({ selected }),
}));

const ListRow = memo(function ListRow({ id, title }: Row) {
  // Selects a boolean, not the id: when the selection moves from row 3 to row 7, those two render
  // and the others don't.
  const isSelected = useRows((state) => state.selected === id);
  const select = useRows((state) => state.select);
  return (
    <Pressable onPress={() => select(id)} style={{ height: 64, padding: 16 }}>
      <Text>{isSelected ? `${title} ✓` : title}</Text>
    </Pressable>
  );
});

function ListScreen() {
  const rows = useRows((state) => state.rows);
  return (
    <Animated.View entering={FadeIn} style={{ flex: 1 }}>
      <FlashList
        data={rows}
        keyExtractor={(row) => String(row.id)}
        renderItem={({ item }) => <ListRow {...item} />}
      />
    </Animated.View>
  );
}

const Tab = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

function Tabs() {
  return (
    <Tab.Navigator>
      <Tab.Screen name="List" component={ListScreen} />
    </Tab.Navigator>
  );
}

function App() {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Tabs" component={Tabs} />
        </Stack.Navigator>
      </NavigationContainer>
    </GestureHandlerRootView>
  );
}

registerRootComponent(App);
