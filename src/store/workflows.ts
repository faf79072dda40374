import { createListenerMiddleware, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import { toError } from '@/utils/errors/toError';
import type { RootState } from './root-reducer';

export interface Workflow {
  dispatch: Dispatch;
  getState(): RootState;
  /** Awaits the promise. If the workflow is cancelled meanwhile, it ends here. */
  wait<Result>(promise: Promise<Result>): Promise<Result>;
}

type Worker<Payload> = (payload: Payload, workflow: Workflow) => Promise<unknown>;
type ErrorHandler<Payload> = (error: Error, payload: Payload) => void;

export interface Trigger<Payload> {
  match(action: unknown): action is PayloadAction<Payload>;
}

const listeners = createListenerMiddleware<RootState>();

export const workflowMiddleware = listeners.middleware;

const createWatcher =
  ({ cancelsPrevious }: { cancelsPrevious: boolean }) =>
  <Payload>(trigger: Trigger<Payload>, worker: Worker<Payload>, onError?: ErrorHandler<Payload>) =>
    listeners.startListening({
      predicate: (action): action is PayloadAction<Payload> => trigger.match(action),
      async effect({ payload }, { cancelActiveListeners, dispatch, getState, pause, signal }) {
        if (cancelsPrevious) cancelActiveListeners();
        try {
          await worker(payload, { dispatch, getState, wait: pause });
        } catch (error) {
          if (!signal.aborted) onError?.(toError(error), payload);
        }
      },
    });

/**
 * Runs the worker for each action of a type, and cancels the run before it at its next `wait`. A failure goes to
 * `onError` or is dropped; a cancelled run reports nothing, so workers don't catch around `wait`.
 */
export const takeLatest = createWatcher({ cancelsPrevious: true });

/** As `takeLatest`, but runs go on side by side. */
export const takeEvery = createWatcher({ cancelsPrevious: false });

/** As `takeLatest`, but an action that comes during a run is ignored. */
export function takeLeading<Payload>(
  trigger: Trigger<Payload>,
  worker: Worker<Payload>,
  onError?: ErrorHandler<Payload>,
) {
  let isRunning = false;
  const runAlone: Worker<Payload> = async (payload, workflow) => {
    if (isRunning) return;
    isRunning = true;
    try {
      await worker(payload, workflow);
    } finally {
      isRunning = false;
    }
  };
  return takeEvery(trigger, runAlone, onError);
}
