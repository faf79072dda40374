/*
 * Shows the wallet colours as a horizontal strip of radio buttons. The chosen colour belongs to
 * the parent: a tap reports through `onChange`, and the ring moves once the new `value` comes
 * back. The strip scrolls to the chosen colour when its content is measured.
 */
import { getWalletColorHex, Haptics, Steezy, TouchableOpacity, View, WalletColor } from '@verdane/uikit';
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { useThemeName } from '@/store/useThemeName';
import { ns } from '@/utils/appearance/scaling';

/**
 * The order of the enum is the order on screen, and `revealChosen` counts positions in it.
 */
const colors = Object.values(WalletColor);

/** A circle and the gap after it. */
const STEP = ns(48);
/** The strip opens with this many colours to the left of the chosen one. */
const LEADING_COLORS = 3;

export function ColorStrip({ value, onChange }: { value: WalletColor; onChange(color: WalletColor): void }) {
  const themeName = useThemeName();
  const strip = useRef<ScrollView>(null);

  // The sixth colour has index 5, so the strip starts at (5 - 3) * STEP, with three colours before
  // it. For the first four the result is 0, which the maximum also ensures for a value that isn't
  // found. It runs when the content size changes, so a tap doesn't move the strip under the
  // finger.
  const revealChosen = () =>
    strip.current?.scrollTo({
      x: Math.max(colors.indexOf(value) - LEADING_COLORS, 0) * STEP,
      animated: false,
    });
  const pick = (color: WalletColor) => {
    Haptics.selection();
    onChange(color);
  };

  // The label puts a space before inner capitals, so a value like "LightBlue" would be read as
  // "Light Blue".
  return (
    <View role="radiogroup">
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={STEP}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingHorizontal: ns(27) }}
        onContentSizeChange={revealChosen}
      >
        {colors.map((color) => (
          <TouchableOpacity
            key={color}
            accessibilityRole="radio"
            accessibilityLabel={color.replace(/\B[A-Z]/g, ' $&')}
            aria-checked={color === value}
            style={styles.cell}
            onPress={() => pick(color)}
          >
            <View style={[styles.circle, { backgroundColor: getWalletColorHex(color, themeName) }]}>
              {color === value && <View style={styles.ring} />}
            </View>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The cell's width has to agree with STEP, or snapping and the first scroll would drift. The ring
 * leaves (36 - 30) / 2 = 3 of the circle's colour outside it and 30 - 2 * 5 = 20 inside.
 */
const styles = Steezy.create(({ colors }) => ({
  cell: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 5,
    borderColor: colors.backgroundPageAlternate,
  },
}));
