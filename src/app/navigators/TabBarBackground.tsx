/*
 * Draws the surface behind the tab bar's buttons: on iOS a blur with a coloured view over it,
 * elsewhere the coloured view alone. The colours come from two themes, and the scroll position
 * context supplies the style that goes last and so wins over the others.
 */
import { useTheme } from '@verdane/uikit';
import { BlurView } from 'expo-blur';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ScrollPositionContext } from '@/legacy-uikit/scroll/scroll-position';
import { useTheme as useLegacyTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { device } from '@/platform/system/device';

/** Frosted on iOS, plain on Android; with a hairline on top while content lies beneath. */
export function TabBarBackground() {
  const { isDark, backgroundPageAlternate } = useTheme();
  const { backgroundPrimaryTrans } = useLegacyTheme().colors;
  const { bottomSeparatorStyle } = useContext(ScrollPositionContext);
  const isFrosted = device.os === 'ios';
  // On iOS this colour lies over the blur, so an opaque one would hide it.
  const backgroundColor = isFrosted ? backgroundPrimaryTrans : backgroundPageAlternate;

  return (
    <View style={StyleSheet.absoluteFill}>
      {isFrosted && (
        <BlurView tint={isDark ? 'dark' : 'light'} intensity={48} style={StyleSheet.absoluteFill} />
      )}
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor }, bottomSeparatorStyle]} />
    </View>
  );
}
