/*
 * Two line drawings, a face in a viewfinder and a fingertip, are built from the same stroke. Each
 * line is a group of a path, a trim that uncovers it between two frames, and that stroke. The
 * frame ranges overlap, so one line starts before the last has ended, and all are complete by
 * frame 60 of 90, which leaves the whole picture standing for the rest.
 */
import { animation, group, moving, path, stroke, trim } from './lottie';

const line = stroke('#45AEF5', 7);
const drawn = (from: number, to: number) => trim(0, moving({ [from]: 0, [to]: 100 }));

/**
 * Only the upper left corner is written out. The viewfinder turns it in steps of 90 degrees, so
 * its points are measured from the centre of the frame.
 */
const corner = path('-54 -30, -54 -40, -40 -54, -30 -54', { after: { 1: [0, -8] }, before: { 2: [-8, 0] } });
const eye = path('0 -8, 0 2');
const nose = path('2 -8, 2 12, -5 12');
const mouth = path('-20 24, 20 24', { after: { 0: [11, 12] }, before: { 1: [-11, 12] } });

/** A viewfinder closes around a face. */
export const faceID = animation({
  name: 'faceID',
  width: 160,
  height: 160,
  frames: 90,
  layers: [
    {
      name: 'Viewfinder',
      position: [80, 80],
      scale: moving({ 0: [120, 120], 24: [100, 100] }),
      shapes: [0, 90, 180, 270].map((rotation) => group([corner, drawn(0, 24), line], { rotation })),
    },
    {
      name: 'Face',
      position: [80, 80],
      shapes: [
        group([eye, drawn(20, 30), line], { position: [-24, -6] }),
        group([eye, drawn(20, 30), line], { position: [24, -6] }),
        group([nose, drawn(26, 42), line]),
        group([mouth, drawn(36, 56), line]),
      ],
    },
  ],
});

/** An arch whose legs reach down to the given heights. */
function ridge(radius: number, left: number, right: number) {
  // With handles of about 0.552 of the radius a cubic curve comes very close to a quarter circle;
  // a radius of 14 gives 7.728.
  const bend = radius * 0.552;
  // The minus sign is put before the radius as text, so the radius must be positive. Since y grows
  // downwards, a larger `left` or `right` makes a longer leg.
  const points = `-${radius} ${left}, -${radius} 0, 0 -${radius}, ${radius} 0, ${radius} ${right}`;
  return path(points, {
    after: { 1: [0, -bend], 2: [bend, 0] },
    before: { 2: [-bend, 0], 3: [0, -bend] },
  });
}

/** The ridges of a fingertip, drawn from the inside out. */
export const touchID = animation({
  name: 'touchID',
  width: 160,
  height: 160,
  frames: 90,
  layers: [
    {
      name: 'Fingertip',
      position: [80, 74],
      shapes: [
        group([path('0 0, 0 44'), drawn(0, 20), line]),
        group([ridge(14, 36, 50), drawn(6, 32), line]),
        group([ridge(28, 26, 44), drawn(14, 42), line]),
        group([ridge(42, 14, 32), drawn(22, 52), line]),
        group([ridge(56, 2, 14), drawn(30, 60), line]),
      ],
    },
  ],
});
