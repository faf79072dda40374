import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';

/** Runs the callback when the tab that holds the calling screen is pressed. */
export function useTabPress(callback: () => void): void {
  const screen = useContext(NavigationContext);
  const onTabPress = useEffectEvent(callback);

  useEffect(() => {
    let tab = screen;
    while (tab && tab.getState().type !== 'tab') {
      tab = tab.getParent();
    }
    // Only tab navigators send this event; the general type doesn't list it.
    return tab?.addListener('tabPress' as 'focus', () => onTabPress());
  }, [screen]);
}

/** The height of the tab bar that lies over the calling screen, 0 where there is none. */
export function useBottomTabBarHeight(): number {
  return useContext(BottomTabBarHeightContext) ?? 0;
}
