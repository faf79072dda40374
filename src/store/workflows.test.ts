/*
 * Checks two promises of the store: `takeLatest` silences replaced runs, and a batch notifies
 * subscribers once.
 */
import { createAction } from '@reduxjs/toolkit';
import { delay } from '@/utils/timing/delay';
import { mainActions } from './main/slice';
import { batchActions } from './root-reducer';
import { store } from './store';
import { takeLatest } from './workflows';

test('only the latest run goes on or reports, and a failure doesn’t stop the watcher', async () => {
  const ask = createAction<Promise<string>>('ask');
  const heard: string[] = [];
  takeLatest(
    ask,
    async (answer, { wait }) => heard.push(await wait(answer)),
    (error) => heard.push(error.message),
  );

  // All three are dispatched in one tick, so each cancels the run before it while that is held in
  // `wait`. The first two end unheard, and only "failure" reaches the error handler.
  store.dispatch(ask(Promise.resolve('stale answer')));
  store.dispatch(ask(Promise.reject(new Error('stale failure'))));
  store.dispatch(ask(Promise.reject(new Error('failure'))));
  await delay(0);
  store.dispatch(ask(Promise.resolve('answer')));
  await delay(0);

  expect(heard).toEqual(['failure', 'answer']);
});

test('a batch, nested or not, is one update', () => {
  const listener = jest.fn();
  store.subscribe(listener);

  // The inner batch has to be unpacked too, or `isUnlocked` would stay unset.
  store.dispatch(batchActions(mainActions.endInitiating(), batchActions(mainActions.setUnlocked(true))));

  expect(store.getState().main).toMatchObject({ isInitiating: false, isUnlocked: true });
  expect(listener).toHaveBeenCalledTimes(1);
});
