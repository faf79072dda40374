/*
 * Shows a row of tabs with a pill that slides behind the selected one. The selection belongs to
 * the parent: a press only reports its position, and the pill moves once a new index comes back.
 * Each tab stores its measured frame under its position, and the frame at index drives the pill.
 */
import { memo, useState } from 'react';
import type { LayoutRectangle, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, withSpring, withTiming } from 'react-native-reanimated';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { Text } from '../Text/Text';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';
import { View } from '../View/View';

interface SegmentedControlProps {
  items: readonly string[];
  /** Position of the selected item. */
  index: number;
  /**
   * Called on every press, also for the item that is already selected.
   */
  onChange: (index: number) => void;
  style?: StyleProp;
  indicatorStyle?: StyleProp;
}

export const SegmentedControl = memo(function SegmentedControl(props: SegmentedControlProps) {
  const { items, index, onChange, style, indicatorStyle } = props;
  // Tabs report their layouts one by one, so each update builds on the latest state; spreading a
  // captured copy could drop frames reported in the same batch.
  const [frames, setFrames] = useState<Record<number, LayoutRectangle>>({});

  return (
    <View style={[styles.row, style]} accessibilityRole="tablist">
      <Pill frame={frames[index]} style={indicatorStyle} />
      {items.map((item, position) => (
        <TouchableOpacity
          key={`${position}-${item}`}
          accessibilityRole="tab"
          aria-selected={position === index}
          onLayout={({ nativeEvent: { layout } }) => setFrames((known) => ({ ...known, [position]: layout }))}
          onPress={() => onChange(position)}
          style={styles.item}
        >
          <Text type="label2">{item}</Text>
        </TouchableOpacity>
      ))}
    </View>
  );
});

const spring = { damping: 15, mass: 0.09, stiffness: 100 };

/** Lies behind the selected item; unseen until that has been measured. */
function Pill({ frame, style }: { frame?: LayoutRectangle; style?: StyleProp }) {
  const place = useAnimatedStyle((): ViewStyle => {
    // An index without a measured frame, such as one outside items, hides the pill too.
    if (!frame) return { opacity: 0 };
    return {
      height: frame.height,
      width: withSpring(frame.width, spring),
      transform: [{ translateX: withSpring(frame.x, spring) }],
      opacity: withTiming(1),
    };
  }, [frame]);
  return <Animated.View style={[Steezy.useStyle([styles.pill, style]), place]} />;
}

/**
 * The pill starts at left 0 because a measured x already includes the row's padding of 4. Its top
 * repeats that padding, since the frame's y is not used.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: 4,
    borderRadius: corners.large,
    backgroundColor: colors.backgroundContent,
  },
  item: { paddingHorizontal: 12, paddingVertical: 6 },
  pill: {
    position: 'absolute',
    top: 4,
    left: 0,
    borderRadius: 20,
    backgroundColor: colors.buttonTertiaryBackground,
  },
}));
