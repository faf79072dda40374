import { host } from './host';
import { command } from './renderer';
import { lenient, noop } from './runtime';
import { playTurboModules } from './turbo-modules';
import { runOnUi, ui } from './ui-runtime';
import { animate, eventListeners, measure, type Props, type ViewNode } from './views';
import { unpack } from './worklets';

// Reanimated's native half: worklets change views, and hear their events.

const ANY_VIEW = -1;

interface Update {
  shadowNodeWrapper: ViewNode;
  updates: Props;
}

Object.assign(ui, {
  _updateProps(operations: Update[]) {
    for (const { shadowNodeWrapper, updates } of operations) animate(shadowNodeWrapper.view, updates);
  },
  _measure: (node: ViewNode) => measure(node.view),
  _dispatchCommand: (node: ViewNode | null, name: string, args: unknown[]) =>
    node && command(node.view, name, args),
  _getAnimationTimestamp: host.now,
  _maybeFlushUIUpdatesQueue: noop,
});

interface EventHandler {
  worklet: object;
  eventName: string;
  tag: number;
}

const handlers = new Map<number, EventHandler>();
let lastHandler = 0;

eventListeners.add((view, name, event) => {
  for (const { worklet, eventName, tag } of [...handlers.values()]) {
    if (eventName !== `on${name}` || (tag !== view.tag && tag !== ANY_VIEW)) continue;
    runOnUi(() =>
      unpack<(now: number, event: Props) => void>(worklet, ui)(host.now(), { ...event, eventName }),
    );
  }
});

playTurboModules({
  ReanimatedModule: {
    installTurboModule() {
      const proxy = lenient({
        getStaticFeatureFlag: (name: string) => name === 'USE_SYNCHRONIZABLE_FOR_MUTABLES',
        getSettledUpdates: () => [],
        registerEventHandler(worklet: object, eventName: string, tag: number) {
          handlers.set(++lastHandler, { worklet, eventName, tag });
          return lastHandler;
        },
        unregisterEventHandler: (id: number) => void handlers.delete(id),
      });
      Object.assign(globalThis, { _WORKLET: false, __reanimatedModuleProxy: proxy });
      return true;
    },
  },
});
