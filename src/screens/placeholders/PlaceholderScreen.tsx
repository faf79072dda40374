import { NavigationContext } from '@react-navigation/native';
import { Screen, Steezy, View } from '@verdane/uikit';
import { type ContextType, useContext, useState } from 'react';
import { PlaceholderNotice } from './PlaceholderNotice';

/** Unlike `canGoBack`, false for the first screen of a tab. */
function isAboveAnother(navigation: ContextType<typeof NavigationContext>): boolean {
  if (!navigation) return false;
  const { type, index } = navigation.getState();
  return (type === 'stack' && index > 0) || isAboveAnother(navigation.getParent());
}

/** Stands for a screen that is not there yet. */
export function PlaceholderScreen() {
  const navigation = useContext(NavigationContext);
  const [hasWayBack] = useState(() => isAboveAnother(navigation));
  return (
    <Screen>
      <Screen.Header hideBackButton={!hasWayBack} />
      <View style={styles.content}>
        <PlaceholderNotice />
      </View>
    </Screen>
  );
}

const styles = Steezy.create({ content: { flex: 1, justifyContent: 'center', paddingBottom: 64 } });
