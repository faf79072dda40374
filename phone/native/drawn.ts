import {
  ancestryOf,
  fillsWindow,
  isText,
  measure,
  type Props,
  propsOf,
  root,
  type View,
  type ViewNode,
  windowSize,
} from './views';

// What of each view shows in the window, and what a finger meets there.

interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

interface Drawn {
  node: ViewNode;
  /** What no view around it cuts away. */
  area: Area;
  /** Screen readers skip it. */
  isSkipped: boolean;
  takesTouches: boolean;
}

const everywhere: Area = { left: -Infinity, top: -Infinity, right: Infinity, bottom: Infinity };
const wholeWindow: Area = { left: 0, top: 0, right: windowSize.width, bottom: windowSize.height };

const overlap = (one: Area, other: Area): Area => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
});

/** Views are aligned to pixels, so less than half a point is nothing. */
export const isEmpty = ({ left, top, right, bottom }: Area) => right - left < 0.5 || bottom - top < 0.5;

const isScrollView = ({ name }: ViewNode) => /ScrollView$/.test(name);
const clips = ({ overflow }: Props) => overflow === 'hidden' || overflow === 'scroll';

function isSkippedByReaders({ importantForAccessibility, accessibilityElementsHidden }: Props) {
  return importantForAccessibility === 'no-hide-descendants' || accessibilityElementsHidden === true;
}

/** What lies on top comes last. */
export function shownChildren({ name, props, children, view }: ViewNode) {
  if (name === 'RNSScreenStack') return children.slice(-1);
  if (name === 'RNCViewPager') {
    const page = view.page ?? Number(props.initialPage ?? 0);
    return children.slice(page, page + 1);
  }
  const depthOf = (child: ViewNode) => Number(propsOf(child).zIndex ?? 0);
  return children.filter(isShown).sort((one, other) => depthOf(one) - depthOf(other));
}

function isShown(node: ViewNode) {
  const { display, activityState } = propsOf(node);
  return display !== 'none' && activityState !== 0;
}

/** How far a transform moves the view. */
function shiftOf({ transform }: Props, { width, height }: View['frame']) {
  const steps: Props[] = Array.isArray(transform) ? transform : [];
  const sum = (name: string, side: number) =>
    steps.reduce((total, { [name]: length = 0 }) => {
      const isShare = typeof length === 'string';
      return total + (isShare ? (Number.parseFloat(length) / 100) * side : Number(length));
    }, 0);
  return { x: sum('translateX', width), y: sum('translateY', height) };
}

/** What a view gets from those around it. */
interface Place {
  x: number;
  y: number;
  clip: Area;
  isSkipped: boolean;
  isInert: boolean;
}

/**
 * All views in the order they are drawn. What scrolls or slides can be brought into view, so it counts as
 * shown. With a `target`, that is scrolled to the middle, and only what shows then does.
 */
export function listDrawn(target?: View): Drawn[] {
  measure(root); // Lays out what has just been mounted.
  const path = new Set(ancestryOf(target));
  const overlays: ViewNode[] = [];
  const drawn: Drawn[] = [];

  function draw(node: ViewNode, { x, y, clip, ...around }: Place) {
    const props = propsOf(node);
    const { frame } = node.view;
    const shift = shiftOf(props, frame);
    const left = x + frame.x + shift.x;
    const top = y + frame.y + shift.y;
    const free = target || isEmpty(clip) ? undefined : everywhere;
    const outer = (shift.x || shift.y ? free : undefined) ?? clip;
    const area = overlap({ left, top, right: left + frame.width, bottom: top + frame.height }, outer);

    const isSkipped = around.isSkipped || isSkippedByReaders(props);
    const touches = around.isInert ? 'none' : props.pointerEvents;
    drawn.push({ node, area, isSkipped, takesTouches: touches !== 'none' && touches !== 'box-none' });
    if (isText(node)) return;

    const scrolls = isScrollView(node) && !isEmpty(area);
    const offset = scrolls && target && path.has(node.view) ? scrollTo(target, node) : { x: 0, y: 0 };
    const inner: Place = {
      x: left - offset.x,
      y: top - offset.y,
      clip: (scrolls ? free : undefined) ?? (clips(props) ? area : outer),
      isSkipped,
      isInert: touches === 'none' || touches === 'box-only',
    };
    for (const child of shownChildren(node)) {
      if (fillsWindow(child)) overlays.push(child);
      else draw(child, inner);
    }
  }

  const start: Place = { x: 0, y: 0, clip: wholeWindow, isSkipped: false, isInert: false };
  draw(root.node, start);
  for (const overlay of overlays) draw(overlay, start);
  return drawn;
}

/** The offset at which the view stands as near to the middle as the content allows. */
function scrollTo(target: View, { view, children }: ViewNode) {
  const content = children.at(-1); // iOS has its refresh control before it.
  const [outer, inner] = [measure(view), measure(target)];
  const along = (start: 'pageX' | 'pageY', side: 'width' | 'height') => {
    const room = Math.max(0, (content?.view.frame[side] ?? 0) - outer[side]);
    const middle = inner[start] - outer[start] + (inner[side] - outer[side]) / 2;
    return Math.min(room, Math.max(0, middle));
  };
  return { x: along('pageX', 'width'), y: along('pageY', 'height') };
}

/** The view that takes a touch in the middle of what shows of the target. */
export function touchedView(target: View): View | undefined {
  const drawn = listDrawn(target);
  const area = drawn.find(({ node }) => node.view === target)?.area;
  if (!area || isEmpty(area)) return undefined;
  const x = (area.left + area.right) / 2;
  const y = (area.top + area.bottom) / 2;
  return drawn.findLast(
    ({ takesTouches, area: { left, top, right, bottom } }) =>
      takesTouches && left <= x && x < right && top <= y && y < bottom,
  )?.node.view;
}
