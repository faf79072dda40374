/*
 * Draws the dark surround of a square viewfinder, and a mark in each of its corners. Flexible
 * shades above and below, and left and right of the middle row, take up whatever room the fixed
 * square leaves, which keeps it centred in a parent of any size.
 */
import { StyleSheet, View } from 'react-native';
import { IsTablet, TabletMaxWidth } from '@/utils/appearance/layout';
import { deviceWidth, ns } from '@/utils/appearance/scaling';

/**
 * Leaves a margin of `ns(56)` on either side. On a phone 360 wide where that comes to 56, the side
 * is 360 - 112 = 248.
 */
export const VIEWFINDER_SIDE = (IsTablet ? TabletMaxWidth / 1.5 : deviceWidth) - 2 * ns(56);

const SHADE = 'rgba(0, 0, 0, 0.72)';

/**
 * One mark is drawn, for the top left, and turned by 90 degrees for each further corner clockwise.
 * The rotation also serves as the key, so it must differ between entries.
 */
const corners = [
  { top: 0, left: 0, transform: [{ rotate: '0deg' }] },
  { top: 0, right: 0, transform: [{ rotate: '90deg' }] },
  { bottom: 0, right: 0, transform: [{ rotate: '180deg' }] },
  { bottom: 0, left: 0, transform: [{ rotate: '270deg' }] },
];

/** Shades its parent, all but the viewfinder in the middle. */
export function ScannerMask() {
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={styles.shade} />
      <View style={styles.middle}>
        <View style={styles.shade} />
        <View style={styles.viewfinder}>
          {corners.map((corner) => (
            <View key={corner.transform[0].rotate} style={[styles.corner, corner]}>
              <View style={styles.cornerShade} />
              <View style={styles.cornerMark} />
            </View>
          ))}
        </View>
        <View style={styles.shade} />
      </View>
      <View style={styles.shade} />
    </View>
  );
}

const styles = StyleSheet.create({
  shade: { flex: 1, backgroundColor: SHADE },
  middle: { flexDirection: 'row' },
  viewfinder: { width: VIEWFINDER_SIDE, height: VIEWFINDER_SIDE },
  corner: { position: 'absolute', width: ns(24), height: ns(24) },
  // Fills the gap outside the mark's curve.
  cornerShade: { position: 'absolute', width: 3, height: 3, backgroundColor: SHADE },
  cornerMark: {
    flex: 1,
    borderTopWidth: 3,
    borderLeftWidth: 3,
    borderTopLeftRadius: 8,
    borderColor: 'white',
  },
});
