import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { ns } from '@/utils/appearance/scaling';
import { useTheme } from '../../../theme/ThemeProvider';
import { useAnimatedKeyboardHeight } from '../../KeyboardSpacer/useAnimatedKeyboardHeight';
import { View } from '../../View/View';

/** The room around floating buttons. */
const buttonBox = { paddingHorizontal: ns(32), paddingTop: ns(16), paddingBottom: ns(32) };

interface ScreenButtonContainerProps extends ComponentProps<typeof View> {
  keyboardAvoiding?: boolean;
}

/** A screen's main buttons, floating over the end of its content. */
export const ScreenButtonContainer = memo(function ScreenButtonContainer(props: ScreenButtonContainerProps) {
  const { keyboardAvoiding, style, ...rest } = props;
  const { backgroundPage } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { height: keyboard } = useAnimatedKeyboardHeight();
  // An open keyboard covers the safe area, and the buttons move closer to it than to the screen's edge.
  const lift = useAnimatedStyle(() => ({
    marginBottom:
      Math.max(bottom - keyboard.value, -buttonBox.paddingBottom / 2) +
      (keyboardAvoiding ? keyboard.value : 0),
  }));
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

/** As tall as a button container with one large button in it, to end a scrolling content with. */
export const ScreenButtonSpacer = memo(function ScreenButtonSpacer(props: ComponentProps<typeof View>) {
  const { style, ...rest } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ marginBottom: bottom }}>
      <View {...rest} style={[buttonBox, style]}>
        <View style={button} />
      </View>
    </View>
  );
});

const button = { height: ns(56) };

const styles = StyleSheet.create({ container: { position: 'absolute', bottom: 0, left: 0, right: 0 } });
