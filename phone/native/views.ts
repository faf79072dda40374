import type { Box } from '../host/layout';
import { host } from './host';
import { nextFrame } from './runtime';

// The mounted views. React makes a new node for each change; a view is what its nodes have in common.

export type Props = Record<string, unknown>;

/** React's own object for a view; events go to it. */
export interface Fiber {
  memoizedProps: Props;
}

export interface ViewNode {
  name: string;
  props: Props;
  children: ViewNode[];
  view: View;
  /** Makes Worklets hand the node to the UI runtime as it is, like the host object that it stands for. */
  REANIMATED_MAGIC_KEY?: true;
}

interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface View {
  tag: number;
  node: ViewNode;
  fiber?: Fiber;
  parent?: View;
  /** Within the parent. */
  frame: Rectangle;
  isMounted: boolean;
  /** What animations have set past React. */
  animatedProps?: Props;
  reportedLayout?: string;
  /** Of a pager. */
  page?: number;
  /** Of a text field: how often it was edited. */
  edits?: number;
}

export const ROOT_TAG = 1;
export const windowSize = { width: 390, height: 844 };

const nowhere: Rectangle = { x: 0, y: 0, width: 0, height: 0 };

export function createView(tag: number, name: string, props: Props, fiber?: Fiber): View {
  const view = { tag, fiber, frame: nowhere, isMounted: false } as View;
  view.node = { REANIMATED_MAGIC_KEY: true, name, props: { ...props }, children: [], view };
  return view;
}

export const root = createView(ROOT_TAG, 'Root', {});
Object.assign(root, { isMounted: true, frame: { ...nowhere, ...windowSize } });

export const views = new Map([[ROOT_TAG, root]]);

export const propsOf = (node: ViewNode): Props => ({
  ...node.props,
  ...node.view.animatedProps,
  ...nativeStyleOf(node),
});
export const isText = (node: ViewNode) => node.name === 'RCTText';
export const isField = (node: ViewNode) => node.name.includes('TextInput');
export const textOf = (node: ViewNode): string =>
  node.name === 'RCTRawText' ? String(node.props.text) : node.children.map(textOf).join('');

/** Called after each change that React has drawn. */
export const commitListeners = new Set<() => void>();

/** What the app tells a native view to do, by the view's name. */
export const commandHandlers: Partial<Record<string, (view: View, name: string, args: unknown[]) => void>> =
  {};

type EventListener = (view: View, name: string, event: Props) => void;

/** React and Reanimated both hear of a view's events. */
export const eventListeners = new Set<EventListener>();

export function emit(view: View, name: string, payload: Props = {}) {
  if (!view.isMounted) return;
  for (const listener of eventListeners) listener(view, name, { target: view.tag, ...payload });
}

let isLayoutStale = false;

export function invalidateLayout() {
  if (!isLayoutStale) nextFrame(updateLayout);
  isLayoutStale = true;
}

function updateLayout() {
  if (!isLayoutStale) return;
  isLayoutStale = false;
  host.layOut(boxOf(root.node), windowSize.width, windowSize.height);
}

function boxOf(node: ViewNode): Box {
  const style = propsOf(node);
  const place: Box['place'] = ({ left, top, width, height }) =>
    setFrame(node.view, { x: left || 0, y: top || 0, width: width || 0, height: height || 0 });
  if (isText(node) || isField(node)) {
    return { style, place, text: textOf(node) || String(style.text ?? '') || ' ' };
  }
  return { style, place, children: node.children.map(boxOf) };
}

/** Drawn above all else, wherever it stands in the tree. */
export const fillsWindow = ({ name, props }: ViewNode) =>
  name === 'RCTModalHostView' ||
  name === 'RNSFullWindowOverlay' ||
  (name === 'PortalView' && Boolean(props.hostName));

/** What native views decide by themselves, whatever their style says. */
function nativeStyleOf(node: ViewNode): Props {
  const { name, view } = node;
  // An overlay takes only the touches that something in it takes.
  if (fillsWindow(node)) {
    return { position: 'absolute', left: 0, top: 0, ...windowSize, pointerEvents: 'box-none' };
  }
  if (name === 'RNSScreenStackHeaderConfig') return { display: 'none' };
  if (view.parent?.node.name === 'RNCViewPager') {
    return { position: 'absolute', width: '100%', height: '100%' };
  }
  return {};
}

function setFrame(view: View, layout: Rectangle) {
  view.frame = layout;
  const report = JSON.stringify(layout);
  if (!view.node.props.onLayout || view.reportedLayout === report) return;
  view.reportedLayout = report;
  host.post(() => emit(view, 'Layout', { layout }));
}

/** A view's frame, and where it stands in the window. */
export function measure(view: View) {
  updateLayout();
  const measured = { ...view.frame, pageX: 0, pageY: 0 };
  for (const { frame } of ancestryOf(view)) {
    measured.pageX += frame.x;
    measured.pageY += frame.y;
  }
  return measured;
}

/** The view and all that it lies in, from the inside out. */
export const ancestryOf = (view: View | undefined): View[] =>
  view ? [view, ...ancestryOf(view.parent)] : [];

/** Changes props past React, as animations do. */
export function animate(view: View, props: Props) {
  const moves = (name: string) => host.affectsLayout(name) && props[name] !== view.animatedProps?.[name];
  if (Object.keys(props).some(moves)) invalidateLayout();
  view.animatedProps = { ...view.animatedProps, ...props };
}
