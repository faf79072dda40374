import { ns } from '@/utils/appearance/scaling';

export const KNOB_WIDTH = ns(92);
export const LIGHT_WIDTH = 168;

/** How far the knob can go. */
function readWay(trackWidth: number) {
  'worklet';
  return Math.max(0, trackWidth - KNOB_WIDTH);
}

/** Where the knob is drawn for a finger that has moved this far. */
export function placeKnob(translation: number, trackWidth: number) {
  'worklet';
  return Math.min(Math.max(0, translation), readWay(trackWidth));
}

/** Only a slide over the whole way counts, and a track that isn't measured yet has none. */
export function isSlideComplete(translation: number, trackWidth: number) {
  'worklet';
  const way = readWay(trackWidth);
  return way > 0 && translation > way;
}

/** The way of the light: from just before the text to its end. */
export function placeLight({ x, width }: { x: number; width: number }) {
  'worklet';
  return { start: x - LIGHT_WIDTH, end: x + width };
}
