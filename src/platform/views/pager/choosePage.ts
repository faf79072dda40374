/** Pages a second from which a drag counts as a flick. */
const FLICK = 0.6;

export interface Release {
  /** The page on which the drag began. */
  from: number;
  /** Where it ended, in pages. */
  position: number;
  /** Pages a second, positive towards later pages. */
  velocity: number;
  count: number;
}

/** The page on which a released drag comes to rest, at most one away from where it began. */
export function choosePage({ from, position, velocity, count }: Release) {
  'worklet';
  const isFlick = Math.abs(velocity) >= FLICK;
  const aim = isFlick
    ? velocity > 0
      ? Math.floor(position) + 1
      : Math.ceil(position) - 1
    : Math.round(position);
  const neighbour = Math.min(Math.max(aim, from - 1), from + 1);
  return Math.min(Math.max(neighbour, 0), count - 1);
}
