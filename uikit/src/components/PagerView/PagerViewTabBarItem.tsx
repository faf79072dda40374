/*
 * Draws one tab of the pager's bar from the state shared in context. The label's colour follows
 * the fractional page offset directly, while the selection told to screen readers goes through
 * React state and changes with the rounded page. A press only asks the pager to move; colour and
 * selection follow once the offset does.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { interpolateColor, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTheme } from '../../theme/ThemeProvider';
import { Text } from '../Text/Text';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';
import { usePagerView, useSetTabPosition } from './context';
import { PagerViewTabBarHeight, TAB_INDICATOR_WIDTH } from './pager-layout';

interface PagerViewTabBarItemProps {
  label: string;
  /** The page that the tab shows. */
  index: number;
}

export function PagerViewTabBarItem({ label, index }: PagerViewTabBarItemProps) {
  const { pageOffset, activeIndex, setPage } = usePagerView();
  const { textPrimary, textSecondary } = useTheme();
  const setPosition = useSetTabPosition();
  const [isSelected, setSelected] = useState(false);

  // On the first run `wasActive` is null, so a tab that starts out active reports it too, although
  // the state begins as false.
  useAnimatedReaction(
    () => activeIndex.value === index,
    (isActive, wasActive) => {
      if (isActive !== wasActive) scheduleOnRN(setSelected, isActive);
    },
  );

  // At offset 1.5 the labels of tabs 1 and 2 are both halfway between the two colours.
  const color = useAnimatedStyle(() => ({
    color: interpolateColor(
      pageOffset.value,
      [index - 1, index, index + 1],
      [textSecondary, textPrimary, textSecondary],
    ),
  }));

  // The position reported is the left edge of an indicator centred under the tab: x 100 and width
  // 80 give 100 + 40 - 12 = 128.
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={() => setPage(index)}
      onLayout={({ nativeEvent: { layout } }) =>
        setPosition(index, layout.x + layout.width / 2 - TAB_INDICATOR_WIDTH / 2)
      }
    >
      <View style={styles.tab}>
        <Text animated type="label1" style={color}>
          {label}
        </Text>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tab: { height: PagerViewTabBarHeight - 12, paddingTop: 4, paddingHorizontal: 16 },
});
