/** The few parts of the Lottie format that our animations are made of. */

type Value = number | number[];

const round = (value: Value): Value =>
  typeof value === 'number'
    ? Math.round(value * 1000) / 1000
    : value.map((one) => Math.round(one * 1000) / 1000);

const still = (value: Value) => ({ a: 0, k: round(value) });

export interface Motion {
  a: number;
  k: unknown;
}

/** A value that moves from frame to frame, slowly at first and at last unless told otherwise. */
export function moving(
  frames: Record<number, Value>,
  [outX, outY, inX, inY]: number[] = [0.33, 0, 0.67, 1],
): Motion {
  const handles = { o: { x: outX, y: outY }, i: { x: inX, y: inY } };
  const keys = Object.entries(frames)
    .map(([frame, value]) => ({ t: Number(frame), s: [round(value)].flat() }))
    .sort((one, other) => one.t - other.t);
  return { a: 1, k: keys.map((key, index) => (index < keys.length - 1 ? { ...key, ...handles } : key)) };
}

const value = (given: Value | Motion) => (typeof given === 'object' && 'k' in given ? given : still(given));

interface Transform {
  position?: Value | Motion;
  rotation?: Value | Motion;
  scale?: Value | Motion;
  opacity?: Value | Motion;
}

function transform({ position = [0, 0], rotation = 0, scale = [100, 100], opacity = 100 }: Transform) {
  return {
    p: value(position),
    a: still([0, 0]),
    r: value(rotation),
    s: value(scale),
    o: value(opacity),
  };
}

export const group = (shapes: object[], place: Transform = {}) => ({
  ty: 'gr',
  it: [...shapes, { ty: 'tr', ...transform(place) }],
});

export const circle = (radius: number) => ({
  ty: 'el',
  p: still([0, 0]),
  s: still([2 * radius, 2 * radius]),
});

export const rectangle = (width: number, height: number, radius = 0) => ({
  ty: 'rc',
  p: still([0, 0]),
  s: still([width, height]),
  r: still(radius),
});

interface Bends {
  closed?: boolean;
  /** Handles of the curve before and after a point, relative to it, by the point's index. */
  before?: Record<number, number[]>;
  after?: Record<number, number[]>;
}

/** A path through points that are written as in SVG: "0 8, 10 8". */
export function path(points: string, { closed = false, before = {}, after = {} }: Bends = {}) {
  const list = points.split(',').map((point) => point.trim().split(' ').map(Number));
  const handles = (bends: Record<number, number[]>) => list.map((_, index) => round(bends[index] ?? [0, 0]));
  return {
    ty: 'sh',
    ks: { a: 0, k: { c: closed, v: list.map(round), i: handles(before), o: handles(after) } },
  };
}

function color(hex: string) {
  const channels = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16) / 255);
  return still([...channels, 1]);
}

export const fill = (hex: string, opacity = 100) => ({ ty: 'fl', c: color(hex), o: still(opacity), r: 2 });

export const stroke = (hex: string, width: number) => ({
  ty: 'st',
  c: color(hex),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
});

/** Shows only a part of the lines beside it, in percent of their length. */
export const trim = (start: Value | Motion, end: Value | Motion) => ({
  ty: 'tm',
  s: value(start),
  e: value(end),
  o: still(0),
  m: 1,
});

interface Layer extends Transform {
  name: string;
  /** Number of the layer that this one moves with, counted from 1. */
  parent?: number;
  /** A layer without shapes only carries others. */
  shapes?: object[];
  /** Frame from which the layer is there. */
  from?: number;
  /** The layer isn't drawn: the next one is cut out by it. */
  cutsNext?: boolean;
}

interface Document {
  name: string;
  width: number;
  height: number;
  frames: number;
  layers: Layer[];
}

export function animation({ name, width, height, frames, layers }: Document) {
  return {
    v: '5.7.6',
    fr: 60,
    ip: 0,
    op: frames,
    w: width,
    h: height,
    nm: name,
    ddd: 0,
    assets: [],
    layers: layers.map(({ name, parent, shapes, from = 0, cutsNext, ...place }, index) => ({
      ddd: 0,
      ind: index + 1,
      ty: shapes ? 4 : 3,
      nm: name,
      sr: 1,
      ...(parent && { parent }),
      ...(cutsNext && { td: 1 }),
      ...(layers[index - 1]?.cutsNext && { tt: 2 }),
      ks: transform(place),
      ao: 0,
      ...(shapes && { shapes }),
      ip: from,
      op: frames,
      st: 0,
      bm: 0,
    })),
    markers: [],
  };
}
