import MaskedView from '@react-native-masked-view/masked-view';
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import type { DerivedValue } from 'react-native-reanimated';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

/** A text over which a band of light sweeps. */
export interface ShimmerTextProps {
  /** The text, placed in the area as it is to be seen. */
  children: ReactNode;
  color: string;
  lightColor: string;
  /** Picture of the band; only its transparency matters. */
  light: ImageSourcePropType;
  lightWidth: number;
  /** From the area's left edge to the band's. */
  lightOffset: DerivedValue<number>;
}

/** The text is a mask, through which its colour and the light are seen. */
export function ShimmerText(props: ShimmerTextProps) {
  const { color, lightColor, light, lightWidth, lightOffset, children } = props;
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
