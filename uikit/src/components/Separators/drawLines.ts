/*
 * Computes the separator lines as plain rectangles, each line made of a solid middle between two
 * ends that fade out.
 */
import type { GradientId } from './gradients';

/** One piece of a line; plain where no gradient is named. */
interface Segment {
  x: number;
  y: number;
  width: number;
  height: number;
  gradient?: GradientId;
}

const THICKNESS = 0.5;

/**
 * The ends take 24 each, so a column of 56 keeps 8 solid and one of 112 keeps 64.
 */
function drawColumn(x: number, height: number): Segment[] {
  const piece = { x, width: THICKNESS };
  return [
    { ...piece, y: 0, height: 24, gradient: 'gradientVertical' },
    { ...piece, y: 24, height: height - 48 },
    { ...piece, y: height - 24, height: 24, gradient: 'gradientVerticalReversed' },
  ];
}

/**
 * At width 350 the pieces start at 8, 56 and 294, and the last ends at 342, leaving 8 free on both
 * sides.
 */
function drawRow(width: number): Segment[] {
  const piece = { y: 56, height: THICKNESS };
  return [
    { ...piece, x: 8, width: 48, gradient: 'gradientHorizontal' },
    { ...piece, x: 56, width: width - 112 },
    { ...piece, x: width - 56, width: 48, gradient: 'gradientHorizontalReversed' },
  ];
}

/** The lines between that many actions in a grid of that width. */
export function drawLines(numOfActions: number, width: number): { height: number; segments: Segment[] } {
  const thirds = [width / 3, (width * 2) / 3];
  if (numOfActions === 2) return { height: 56, segments: drawColumn(width / 2, 56) };
  if (numOfActions === 3) return { height: 56, segments: thirds.flatMap((x) => drawColumn(x, 56)) };
  return { height: 112, segments: [...thirds.flatMap((x) => drawColumn(x, 112)), ...drawRow(width)] };
}
