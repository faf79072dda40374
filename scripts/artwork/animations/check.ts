import { animation, circle, fill, group, moving, path, stroke, trim } from './lottie';

const green = '#39CC83';

/** A green disc opens sideways; then a check mark is drawn as a cut through it. */
function createCheck(options: { size: number; frames: number; enlarged?: boolean }) {
  const { size, frames, enlarged } = options;
  const position = [size / 2, size / 2];
  const scale = moving({ 0: [0, 100], 10: [100, 100] }, [0.33, 0, 0.2, 1]);
  const carriers = enlarged
    ? [
        { name: 'Centre', position, scale: [300, 300] },
        { name: 'Opening', parent: 1, scale },
      ]
    : [{ name: 'Opening', position, scale }];
  const parent = carriers.length;
  const mark = path('-22 1, -7 16, 31 -22');
  const drawn = trim(0, moving({ 26: 0, 44: 83 }));

  return animation({
    name: 'Check',
    width: size,
    height: size,
    frames,
    layers: [
      ...carriers,
      { name: 'Mark', parent, from: 25, cutsNext: true, shapes: [group([mark, drawn, stroke(green, 8)])] },
      { name: 'Disc', parent, shapes: [group([circle(52), fill(green)])] },
      { name: 'Halo', parent, from: 27, shapes: [group([circle(41.5), fill(green, 32)])] },
    ],
  });
}

export const check = createCheck({ size: 160, frames: 120 });

/** Holds a little longer: a page waits for its end. */
export const checkLarge = createCheck({ size: 480, frames: 140, enlarged: true });
