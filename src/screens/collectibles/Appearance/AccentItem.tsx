/*
 * Draws one accent in the horizontal list of the appearance modal: a diamond card, a check mark,
 * and a colour dot with the name. The item holds no choice of its own. A press goes up through
 * `onPress`, and the parent answers with a new `selected`, which fades the mark. Only the press
 * feedback lives here, in a shared value that shrinks the diamond.
 */
import { Steezy, View } from '@verdane/uikit';
import { memo } from 'react';
import { Pressable } from 'react-native';
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { AnimatedView } from '@/legacy-uikit/primitives';
import { Text } from '@/legacy-uikit/Text';
import { TonDiamondIcon } from '@/legacy-uikit/TonDiamondIcon/TonDiamondIcon';
import type { AccentChoice } from './accent-choices';

/**
 * Also used by the modal to work out where a card lies in the list, so the card must really be
 * this wide.
 */
export const ACCENT_ITEM_WIDTH = 132;
const FADE_MS = 150;

interface AccentItemProps {
  accent: AccentChoice;
  /**
   * Set by position in the list, not by accent: two diamonds of one colour are separate items, and
   * just one of them is marked.
   */
  selected: boolean;
  /** A bar parts it from those that can't be applied. */
  isLastAvailable: boolean;
  onPress(): void;
}

export const AccentItem = memo(function AccentItem(props: AccentItemProps) {
  const { accent, selected, isLastAvailable, onPress } = props;
  // Changing a shared value doesn't render the component again. The diamond springs to 0.9 of its
  // size while held and back to 1 on release, also when the press is given up.
  const scale = useSharedValue(1);
  const diamond = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // `withTiming` starts from the present opacity, so a quick change of choice turns the fade
  // around without a jump.
  const mark = useAnimatedStyle(() => ({ opacity: withTiming(selected ? 1 : 0, { duration: FADE_MS }) }));

  return (
    <View style={styles.row}>
      <Pressable
        role="radio"
        aria-checked={selected}
        onPress={onPress}
        onPressIn={() => scale.set(withSpring(0.9))}
        onPressOut={() => scale.set(withSpring(1))}
      >
        <View style={styles.card}>
          <TonDiamondIcon
            id={accent.id}
            nftIcon={accent.nftIcon}
            size={ACCENT_ITEM_WIDTH}
            rounded={false}
            disabled={!accent.available}
            iconAnimatedStyle={diamond}
          />
          <AnimatedView style={[styles.mark, mark]}>
            <Icon name="ic-done-28" color="foregroundPrimary" />
          </AnimatedView>
        </View>
        <View style={styles.name}>
          <View style={[styles.dot, { backgroundColor: accent.colors.accentPrimary }]} />
          <Text variant="label3">{t(`appearance_accent_name.${accent.id}`)}</Text>
        </View>
      </Pressable>
      {isLastAvailable && <View style={styles.bar} />}
    </View>
  );
});

/**
 * The icon is drawn with `rounded={false}`, and the card clips its corners. The bar is centred on
 * the diamond: 48 above plus half of 36 makes 66, half of the icon's 132.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  row: { flexDirection: 'row' },
  card: { width: ACCENT_ITEM_WIDTH, overflow: 'hidden', borderRadius: corners.medium },
  mark: { position: 'absolute', top: 8, right: 8 },
  name: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginTop: 12 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  bar: {
    width: 2,
    height: 36,
    marginTop: 48,
    marginLeft: 16,
    marginRight: 4,
    borderRadius: 2,
    backgroundColor: colors.backgroundContent,
  },
}));
