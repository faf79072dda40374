/*
 * Turns a string into a QR symbol and draws it as a single SVG path on a white square.
 * `drawQRCode` works out the geometry without React, and `QRCode` keeps its result until the value
 * or width changes, rendering nothing when it is null.
 */
import { Steezy, View } from '@verdane/uikit';
import { type ErrorCorrection, encodeQR } from 'qr';
import { useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { ns } from '@/utils/appearance/scaling';

/** The symbol without a quiet zone; null for a value that no symbol holds. */
function encode(value: string, ecc: ErrorCorrection) {
  if (!value) return null;
  try {
    // The encoder insists on a border.
    const bordered = encodeQR(value, 'raw', { ecc, border: 1 });
    return bordered.slice(1, -1).map((row) => row.slice(1, -1));
  } catch {
    return null;
  }
}

/** One horizontal stroke, a cell thick, for each run of dark modules. */
export function drawQRCode(value: string, width: number, ecc: ErrorCorrection = 'medium') {
  const modules = encode(value, ecc);
  if (!modules) return null;
  const cellSize = width / modules.length;
  let path = '';
  modules.forEach((row, rowIndex) => {
    // A stroke spreads to both sides of its line, so y is the middle of the row: with cells of 8,
    // row 0 lies at 4 and row 2 at 20.
    const y = cellSize / 2 + cellSize * rowIndex;
    row.forEach((isDark, column) => {
      // Beyond either end of a row the index gives `undefined`, which counts as light, so runs at
      // the edges open and close too. With cells of 8, dark columns 2 to 4 go from x 16 to 40.
      if (isDark && !row[column - 1]) path += `M${cellSize * column} ${y} `;
      if (isDark && !row[column + 1]) path += `L${cellSize * (column + 1)} ${y} `;
    });
  });
  return { path, cellSize };
}

export function QRCode({ value, size }: { value: string; size: number }) {
  // Leaves `ns(8)` of white on each side as the quiet zone that `encode` cut off; `size` must be
  // larger than `ns(16)`.
  const width = size - ns(16);
  const drawing = useMemo(() => drawQRCode(value, width), [value, width]);
  if (!drawing) return null;

  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <Svg width={width} height={width} viewBox={`0 0 ${width} ${width}`}>
        <Path d={drawing.path} stroke="black" strokeWidth={drawing.cellSize} />
      </Svg>
    </View>
  );
}

const styles = Steezy.create({
  box: { backgroundColor: 'white', borderRadius: ns(8), alignItems: 'center', justifyContent: 'center' },
});
