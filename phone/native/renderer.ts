import { host } from './host';
import { lenient } from './runtime';
import { playTurboModules } from './turbo-modules';
import {
  animate,
  commandHandlers,
  commitListeners,
  createView,
  emit,
  eventListeners,
  type Fiber,
  invalidateLayout,
  measure,
  type Props,
  root,
  type View,
  type ViewNode,
  views,
} from './views';

// The renderer's native half: React builds its tree of nodes here, measures views and sends them commands.

const TRANSITION_MS = 300;

function createNode(tag: number, name: string, _rootTag: number, props: Props, fiber: Fiber): ViewNode {
  const view = createView(tag, name, props, fiber);
  views.set(tag, view);
  return view.node;
}

const clone = (node: ViewNode, props: Props, children: ViewNode[]): ViewNode => ({
  ...node,
  props: { ...node.props, ...props },
  children,
});

function commit(children: ViewNode[]) {
  const present = new Set([root]);
  function mount(parent: ViewNode) {
    for (const node of parent.children) {
      if (!node.view.isMounted) appear(node, parent);
      else if (node.name === 'RCTModalHostView' && node.view.node.props.visible && !node.props.visible) {
        // Until then React Native keeps the window's views.
        host.post(() => emit(node.view, 'Dismiss'));
      }
      Object.assign(node.view, { node, parent: parent.view, isMounted: true });
      present.add(node.view);
      mount(node);
    }
  }
  root.node = clone(root.node, {}, children);
  mount(root.node);
  for (const view of views.values()) view.isMounted = present.has(view);
  invalidateLayout();
  for (const listener of commitListeners) listener();
}

/** What native views do by themselves when they are mounted. */
function appear({ name, props, view }: ViewNode, parent: ViewNode) {
  if (name === 'RCTRawText' && !parent.name.includes('Text')) {
    host.fault(`The text "${props.text}" stands outside a <Text>`);
  }
  if (name === 'RNSScreen' || name === 'RNSModalScreen') {
    host.post(() => emit(view, 'WillAppear'));
    host.after(TRANSITION_MS, () => emit(view, 'Appear'));
  }
  if (props.autoFocus) command(view, 'focus');
}

export function command(view: View, name: string, args: unknown[] = []) {
  const answer = (event: string, payload?: Props) => host.post(() => emit(view, event, payload));
  if (name === 'focus') answer('Focus');
  if (name === 'blur') answer('Blur');
  if (name === 'setPage' || name === 'setPageWithoutAnimation') {
    view.page = Number(args[0]);
    answer('PageScroll', { position: view.page, offset: 0 });
    answer('PageSelected', { position: view.page });
  }
  commandHandlers[view.node.name]?.(view, name, args);
}

function rectangleOf(node: ViewNode) {
  const { pageX, pageY, width, height } = measure(node.view);
  return [pageX, pageY, width, height];
}

type Measured = (...numbers: number[]) => void;

/** React Native asks these of the renderer and of its DOM module alike. */
const measuring = {
  measure(node: ViewNode, done: Measured) {
    const { x, y, width, height, pageX, pageY } = measure(node.view);
    done(x, y, width, height, pageX, pageY);
  },
  measureInWindow: (node: ViewNode, done: Measured) => done(...rectangleOf(node)),
  measureLayout(node: ViewNode, relativeTo: ViewNode, _fail: unknown, done: Measured) {
    const [x, y, width, height] = rectangleOf(node);
    const [left, top] = rectangleOf(relativeTo);
    done(x - left, y - top, width, height);
  },
  getBoundingClientRect: rectangleOf,
  setNativeProps: (node: ViewNode, props: Props) => animate(node.view, props),
};

const priorities = { default: 0, discrete: 1, continuous: 2, idle: 3 };
let priority = priorities.default;

type Dispatch = (fiber: Fiber | undefined, type: string, event: Props) => void;

function registerEventHandler(dispatch: Dispatch) {
  eventListeners.add((view, name, event) => {
    // React draws the answer to a touch or a key at once.
    priority = /^(Touch|Change)/.test(name) ? priorities.discrete : priorities.default;
    dispatch(view.fiber, `top${name}`, event);
    priority = priorities.default;
  });
}

const renderer = lenient({
  ...measuring,
  createNode,
  cloneNode: (node: ViewNode) => clone(node, {}, [...node.children]),
  cloneNodeWithNewProps: (node: ViewNode, props: Props) => clone(node, props, [...node.children]),
  cloneNodeWithNewChildren: (node: ViewNode) => clone(node, {}, []),
  cloneNodeWithNewChildrenAndProps: (node: ViewNode, props: Props) => clone(node, props, []),
  appendChild: (parent: ViewNode, child: ViewNode) => parent.children.push(child),
  createChildSet: () => [],
  appendChildToSet: (set: ViewNode[], child: ViewNode) => set.push(child),
  completeRoot: (_rootTag: number, children: ViewNode[]) => commit(children),
  findShadowNodeByTag_DEPRECATED: (tag: number) => views.get(tag)?.node,
  dispatchCommand: (node: ViewNode, name: string, args: unknown[]) => command(node.view, name, args),
  registerEventHandler,
  unstable_DefaultEventPriority: priorities.default,
  unstable_DiscreteEventPriority: priorities.discrete,
  unstable_ContinuousEventPriority: priorities.continuous,
  unstable_IdleEventPriority: priorities.idle,
  unstable_getCurrentEventPriority: () => priority,
});

// Views of the old architecture, such as the masked view, are described by these.
const noProps = () => ({ NativeProps: {}, Commands: {} });

Object.assign(globalThis, {
  nativeFabricUIManager: renderer,
  __nativeComponentRegistry__hasComponent: () => true,
  RN$LegacyInterop_UIManager_getConstantsForViewManager: noProps,
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  RN$LegacyInterop_UIManager_getConstants: () => ({
    RNCMaskedView: noProps(),
    ...(host.platform === 'android' && { ViewManagerNames: [], LazyViewManagersEnabled: true }),
  }),
});

playTurboModules({
  NativeDOMCxx: {
    ...measuring,
    linkRootNode: () => root.node,
    isConnected: (node: ViewNode) => node.view?.isMounted === true,
    getParentNode: (node: ViewNode) => node.view?.parent?.fiber,
    getChildNodes: (node: ViewNode) => node.view?.node.children.map((child) => child.view.fiber) ?? [],
  },
});
