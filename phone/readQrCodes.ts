import decodeQR from 'qr/decode.js';
import type { Phone } from './Phone';

const MARGIN = 4;
const SCALE = 4;

type Line = ReturnType<Phone['native']['drawings']['readLines']>[number];

/** Paints the strokes, one cell thick each, in black on white. */
function paint({ path, thickness }: Line) {
  const strokes = [...path.matchAll(/M([\d.]+) ([\d.]+) L([\d.]+) /g)].map(([, ...numbers]) =>
    numbers.map((number) => Math.floor(Number(number) / thickness + 0.01)),
  );
  const side = (Math.max(...strokes.map(([, , end]) => end)) + 2 * MARGIN) * SCALE;
  const data = new Uint8Array(side * side * 4).fill(255);
  for (const [start, row, end] of strokes) {
    for (let line = 0; line < SCALE; line++) {
      const offset = ((row + MARGIN) * SCALE + line) * side;
      data.fill(0, (offset + (start + MARGIN) * SCALE) * 4, (offset + (end + MARGIN) * SCALE) * 4);
    }
  }
  return { data, width: side, height: side };
}

/** The texts of the QR codes on the phone's screen, also of those that wait for their turn. */
export function readQrCodes(phone: Phone): string[] {
  return phone.native.drawings.readLines().flatMap((line) => {
    try {
      return [decodeQR(paint(line))];
    } catch {
      return [];
    }
  });
}
