/*
 * Replays the drawn path onto a grid to compare it with the encoder's own output, and checks the
 * values that give null.
 */
import { encodeQR } from 'qr';
import { drawQRCode } from './QRCode';

test('the strokes paint exactly the dark modules', () => {
  const value = 'ton://transfer/verdane';
  const { path = '', cellSize } = drawQRCode(value, 200) ?? {};
  expect(cellSize).toBe(8);

  const painted = Array.from({ length: 27 }, () => Array<boolean>(27).fill(false));
  for (const [, from, y, to] of path.matchAll(/M(\d+) (\d+) L(\d+) \2 /g)) {
    // At 8 per cell, a stroke from 0 to 56 at y 4 fills row 1, columns 1 to 7; adding 1 skips the
    // border.
    painted[(Number(y) - 4) / 8 + 1].fill(true, Number(from) / 8 + 1, Number(to) / 8 + 1);
  }
  expect(painted).toEqual(encodeQR(value, 'raw', { ecc: 'medium', border: 1 }));
});

test('an empty or overlong value draws nothing', () => {
  expect([drawQRCode('', 200), drawQRCode('x'.repeat(3000), 200)]).toEqual([null, null]);
});
