import { later } from './runtime';
import { playTurboModules } from './turbo-modules';
import { emit, type View } from './views';

// Gesture Handler's native half. It recognises nothing: a press on one of its buttons is simply announced.

const State = { Undetermined: 0, Began: 2, Active: 4, End: 5 };

const handlers = new Map<number, { kind: string; viewTag?: number }>();

playTurboModules({
  RNGestureHandlerModule: {
    install: () => true,
    createGestureHandler: (kind: string, handlerTag: number) => void handlers.set(handlerTag, { kind }),
    attachGestureHandler: (handlerTag: number, viewTag: number) =>
      void Object.assign(handlers.get(handlerTag) ?? {}, { viewTag }),
    dropGestureHandler: (handlerTag: number) => void handlers.delete(handlerTag),
  },
});

export const isGestureButton = (view: View) => view.node.name === 'RNGestureHandlerButton';

export async function pressGestureButton(view: View) {
  const [handlerTag] =
    [...handlers].find(
      ([, { kind, viewTag }]) => kind === 'NativeViewGestureHandler' && viewTag === view.tag,
    ) ?? [];
  let oldState = State.Undetermined;
  for (const state of [State.Began, State.Active, State.End]) {
    const event = { handlerTag, state, oldState, numberOfPointers: 1, pointerInside: true };
    await later(() => emit(view, 'GestureHandlerStateChange', event));
    oldState = state;
  }
}
