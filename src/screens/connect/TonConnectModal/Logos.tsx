/*
 * Draws two logos with a moving line of text between them, split by a divider. `Logos` creates one
 * shared offset and gives it to both cells, so the address on the left and the stars on the right
 * move in step. Each cell is a narrow window over a much wider line, with a gradient that hides
 * the text at the side next to the logo. The row is decoration and hidden from screen readers.
 */
import { FastImage, Icon, ns, Steezy, Text, useTheme, View } from '@verdane/uikit';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { convertHexToRGBA } from '@/utils/appearance/colors';

/**
 * A friendly address has 48 characters, so four copies make 192, and the other cell gets as many
 * stars.
 */
const ADDRESS_REPEAT_COUNT = 4;
const ADDRESS_TEXT_WIDTH = 800;
const ADDRESS_CELL_WIDTH = 43;
const MS_PER_POINT = 30;

/** The wallet's address runs from our logo to the app's, and turns into stars on the way. */
export function Logos({ address, appIcon }: { address: string; appIcon: string }) {
  const offset = useTicker();
  return (
    <View style={styles.row} aria-hidden>
      <View style={styles.logo}>
        <Icon name="ic-logo-48" color="accentBlue" />
      </View>
      <Cell offset={offset} text={address.repeat(ADDRESS_REPEAT_COUNT)} fadesFrom="left" />
      <View style={styles.divider} />
      <Cell
        offset={offset}
        text={'*\u2009'.repeat(address.length * ADDRESS_REPEAT_COUNT)}
        fadesFrom="right"
      />
      <View style={styles.logo}>{appIcon !== '' && <FastImage source={appIcon} style={styles.icon} />}</View>
    </View>
  );
}

/** Without end, unless the system asks for less motion. */
function useTicker() {
  const offset = useSharedValue(0);
  useEffect(() => {
    const duration = ADDRESS_TEXT_WIDTH * MS_PER_POINT;
    // The line starts with its right end in the cell and moves right by 800 - 43 = 757 points, in
    // 24,000 ms. Going further would push its left end into a 43-point cell and leave a gap.
    const end = ADDRESS_TEXT_WIDTH - ADDRESS_CELL_WIDTH;
    // -1 repeats without end; each round starts again from 0 instead of running back.
    offset.set(withRepeat(withTiming(end, { duration, easing: Easing.linear }), -1));
  }, [offset]);
  return offset;
}

interface CellProps {
  offset: SharedValue<number>;
  text: string;
  /**
   * The side where the page's colour is opaque and covers the text.
   */
  fadesFrom: 'left' | 'right';
}

function Cell({ offset, text, fadesFrom }: CellProps) {
  const { backgroundPage } = useTheme();
  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  // The same colour at zero opacity, so the fade brings in no other tint.
  const colors = [backgroundPage, convertHexToRGBA(backgroundPage, 0)] as const;

  return (
    <View style={styles.cell}>
      <Animated.View style={[line, motion]}>
        <Text color="textTertiary" numberOfLines={1} ellipsizeMode="clip" textAlign="right">
          {text}
        </Text>
      </Animated.View>
      <LinearGradient
        colors={fadesFrom === 'left' ? colors : [colors[1], colors[0]]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const { line } = StyleSheet.create({
  line: { position: 'absolute', right: 0, width: ADDRESS_TEXT_WIDTH },
});

const styles = Steezy.create(({ colors, corners }) => ({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 20 },
  logo: {
    width: ns(72),
    height: ns(72),
    borderRadius: corners.large,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.backgroundContent,
  },
  icon: { width: '100%', height: '100%' },
  cell: { width: ns(ADDRESS_CELL_WIDTH), height: ns(72), justifyContent: 'center', overflow: 'hidden' },
  divider: { width: 2, height: ns(34), backgroundColor: colors.backgroundContentTint },
}));
