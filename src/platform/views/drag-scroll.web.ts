import type { ScrollByDragging } from './drag-scroll';
import { swallowClick } from './swallow-click';

/** So far a press may stray. */
const SLOP = 8;

const axes = {
  left: { touch: 'pan-x', overflow: 'overflowX', size: 'clientWidth', content: 'scrollWidth' },
  top: { touch: 'pan-y', overflow: 'overflowY', size: 'clientHeight', content: 'scrollHeight' },
} as const;

type Axis = keyof typeof axes;

/** What a finger would scroll there: `touch-action` keeps it from what follows the finger by itself. */
function findScroller(target: Element, axis: Axis): Element | undefined {
  const { touch, overflow, size, content } = axes[axis];
  for (let element: Element | null = target; element; element = element.parentElement) {
    const style = getComputedStyle(element);
    if (!['auto', 'manipulation'].includes(style.touchAction) && !style.touchAction.includes(touch)) return;
    if (/auto|scroll/.test(style[overflow]) && element[content] > element[size]) return element;
  }
}

interface Drag {
  target: Element;
  /** Where the mouse was last; until something scrolls, where it was pressed. */
  last: Record<Axis, number>;
  scroller?: Element;
  axis: Axis;
}

export const scrollByDragging: ScrollByDragging = () => {
  const rule = document.createElement('style');
  rule.textContent = 'body { -webkit-user-select: none; user-select: none }';
  document.head.append(rule);

  let drag: Drag | undefined;

  const press = ({ pointerType, button, target, clientX, clientY }: PointerEvent) => {
    const canDrag = pointerType === 'mouse' && button === 0 && target instanceof Element;
    const last = { left: clientX, top: clientY };
    drag = canDrag && !target.matches('input, textarea') ? { target, last, axis: 'top' } : undefined;
  };

  const move = ({ buttons, clientX, clientY }: PointerEvent) => {
    // The button may have been let go of where the page hears nothing: above a frame, or outside the window.
    if (buttons === 0) drag = undefined;
    if (!drag) return;
    const way = { left: drag.last.left - clientX, top: drag.last.top - clientY };
    if (!drag.scroller) {
      if (Math.hypot(way.left, way.top) < SLOP) return;
      drag.axis = Math.abs(way.left) > Math.abs(way.top) ? 'left' : 'top';
      drag.scroller = findScroller(drag.target, drag.axis);
    }
    if (drag.scroller) {
      drag.scroller.scrollBy({ [drag.axis]: way[drag.axis], behavior: 'instant' });
      drag.last = { left: clientX, top: clientY };
    } else {
      drag = undefined;
    }
  };

  const release = () => {
    if (drag?.scroller) swallowClick();
    drag = undefined;
  };

  window.addEventListener('pointerdown', press, true);
  window.addEventListener('pointermove', move, true);
  window.addEventListener('pointerup', release, true);
  window.addEventListener('pointercancel', release, true);
  // A picture or a link would be carried off.
  window.addEventListener('dragstart', (event) => event.preventDefault());
};
