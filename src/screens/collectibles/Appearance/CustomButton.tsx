/*
 * Draws a button whose background moves smoothly from one accent to the next. Each accent has its
 * own full-size layer, and the real button lies transparent above them all. Choosing an accent
 * only changes which layer is selected; pressing switches the layers to their lighter shade.
 */
import { Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { Easing, useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import { Button } from '@/legacy-uikit/Button';
import { AnimatedView } from '@/legacy-uikit/primitives';
import type { AccentChoice } from './accent-choices';

const FADE_MS = 150;

interface CustomButtonProps {
  accents: readonly AccentChoice[];
  /**
   * An index into `accents`, since an accent id may occur twice.
   */
  selectedAccentIndex: number;
  children: string;
  onPress(): void;
}

/** Takes on the chosen accent, whose colour fades in over the last one. */
export function CustomButton({ accents, selectedAccentIndex, children, onPress }: CustomButtonProps) {
  const [isPressed, setPressed] = useState(false);
  return (
    <View style={styles.container}>
      {accents.map(({ colors }, index) => (
        <Layer
          // biome-ignore lint/suspicious/noArrayIndexKey: two diamonds can have one accent
          key={index}
          color={isPressed ? colors.accentPrimaryLight : colors.accentPrimary}
          isSelected={index === selectedAccentIndex}
        />
      ))}
      <Button
        style={styles.transparent}
        onPress={onPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
      >
        {children}
      </Button>
    </View>
  );
}

function Layer({ color, isSelected }: { color: string; isSelected: boolean }) {
  // Going from accent 0 to 3, layer 3 rises above and fades in over 150 ms, while layer 0 stays
  // opaque beneath it and drops to 0 only afterwards. Fading both at once would let the background
  // show through midway.
  const fade = useAnimatedStyle(() => ({
    zIndex: isSelected ? 1 : 0,
    opacity: isSelected
      ? withTiming(1, { duration: FADE_MS, easing: Easing.inOut(Easing.ease) })
      : withDelay(FADE_MS, withTiming(0, { duration: 0 })),
  }));
  return <AnimatedView style={[styles.layer, { backgroundColor: color }, fade]} />;
}

const styles = Steezy.create(({ corners }) => ({
  container: { overflow: 'hidden', borderRadius: corners.medium },
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  transparent: { backgroundColor: 'transparent', zIndex: 2 },
}));
