/*
 * Draws text with a moving light: the children mask a coloured view, over which an image is
 * shifted by `lightOffset`.
 */
import MaskedView from '@react-native-masked-view/masked-view';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { ShimmerTextProps } from './types';

/** The text is a mask, through which its colour and the light are seen. */
export function ShimmerText(props: ShimmerTextProps) {
  const { color, lightColor, light, lightWidth, lightOffset, children } = props;
  // The offset is read inside the worklet, so the band moves on the UI thread without rendering
  // the component again.
  const move = useAnimatedStyle(() => ({ transform: [{ translateX: lightOffset.value }] }));
  return (
    <MaskedView style={styles.area} maskElement={<View style={styles.area}>{children}</View>}>
      <View style={[styles.area, { backgroundColor: color }]}>
        <Animated.Image
          source={light}
          tintColor={lightColor}
          resizeMode="stretch"
          style={[styles.light, { width: lightWidth }, move]}
        />
      </View>
    </MaskedView>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 }, light: { height: '100%' } });
