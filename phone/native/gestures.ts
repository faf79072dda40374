import { later } from './runtime';
import { emitDeviceEvent, playTurboModules } from './turbo-modules';
import { emit, type View } from './views';

// Gesture Handler's native half. It recognises nothing: a press on one of its buttons is simply announced.

const State = { Undetermined: 0, Began: 2, Active: 4, End: 5 };

/** Who hears of a gesture: the package's action types 1 and 2 stand for worklets and animations. */
const JS_FUNCTION = 3;

const handlers = new Map<number, { kind: string; viewTag?: number; actionType?: number }>();

playTurboModules({
  RNGestureHandlerModule: {
    install: () => true,
    createGestureHandler: (kind: string, handlerTag: number) => void handlers.set(handlerTag, { kind }),
    attachGestureHandler: (handlerTag: number, viewTag: number, actionType: number) =>
      void Object.assign(handlers.get(handlerTag) ?? {}, { viewTag, actionType }),
    dropGestureHandler: (handlerTag: number) => void handlers.delete(handlerTag),
  },
});

export const isGestureButton = (view: View) => view.node.name === 'RNGestureHandlerButton';

export async function pressGestureButton(view: View) {
  const [handlerTag, { actionType = 0 } = {}] =
    [...handlers].find(
      ([, { kind, viewTag }]) => kind === 'NativeViewGestureHandler' && viewTag === view.tag,
    ) ?? [];
  let oldState = State.Undetermined;
  for (const state of [State.Began, State.Active, State.End]) {
    const event = { handlerTag, state, oldState, numberOfPointers: 1, pointerInside: true };
    await later(() =>
      actionType >= JS_FUNCTION
        ? emitDeviceEvent('onGestureHandlerStateChange', event)
        : emit(view, 'GestureHandlerStateChange', event),
    );
    oldState = state;
  }
}
