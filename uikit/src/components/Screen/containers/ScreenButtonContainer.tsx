/*
 * Pins a box to the lower edge of the screen, over a gradient in which the content fades out, and
 * shifts the box with the safe area and the keyboard's animated height.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { useTheme } from '../../../theme/ThemeProvider';
import { useAnimatedKeyboardHeight } from '../../KeyboardSpacer/useAnimatedKeyboardHeight';
import { View } from '../../View/View';
import { buttonBox } from './buttonBox';

interface ScreenButtonContainerProps extends ComponentProps<typeof View> {
  keyboardAvoiding?: boolean;
}

/** A screen's main buttons, floating over the end of its content. */
export const ScreenButtonContainer = memo(function ScreenButtonContainer(props: ScreenButtonContainerProps) {
  const { keyboardAvoiding, style, ...rest } = props;
  const { backgroundPage } = useTheme();
  const { bottom } = useSafeAreaInsets();
  // With an inset of 34, a bottom padding of 32 and the keyboard closed, the margin is 34. At a
  // keyboard height of 300 the first term stops at -16, so the margin is 284 with
  // `keyboardAvoiding` and -16 without.
  const { height: keyboard } = useAnimatedKeyboardHeight();
  // An open keyboard covers the safe area, and the buttons move closer to it than to the screen's edge.
  const lift = useAnimatedStyle(() => ({
    marginBottom:
      Math.max(bottom - keyboard.value, -buttonBox.paddingBottom / 2) +
      (keyboardAvoiding ? keyboard.value : 0),
  }));
  // The gradient starts from the page colour at zero alpha, so just the opacity changes along it,
  // and it lets touches through to the content.
  return (
    <View style={styles.container}>
      <LinearGradient
        colors={[convertHexToRGBA(backgroundPage, 0), backgroundPage]}
        locations={[0, 1]}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
      <Animated.View style={lift}>
        <View {...rest} style={[buttonBox, style]} />
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({ container: { position: 'absolute', bottom: 0, left: 0, right: 0 } });
