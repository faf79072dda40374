/*
 * Combines four slices into one state and lets several actions pass as a single update.
 */
import { type Action, combineReducers } from '@reduxjs/toolkit';
import { favoritesReducer } from './favorites/slice';
import { mainReducer } from './main/slice';
import { subscriptionsReducer } from './subscriptions/slice';
import { walletReducer } from './wallet/slice';

export const rootReducer = combineReducers({
  main: mainReducer,
  wallet: walletReducer,
  subscriptions: subscriptionsReducer,
  favorites: favoritesReducer,
});

export type RootState = ReturnType<typeof rootReducer>;

const BATCH = 'BATCH_ACTIONS';

/** Several actions as one update. Only reducers see the actions inside, workflows don't. */
export const batchActions = (...actions: Action[]) => ({ type: BATCH, actions });

const isBatch = (action: Action): action is ReturnType<typeof batchActions> => action.type === BATCH;

export function batchingReducer(state: RootState | undefined, action: Action): RootState {
  // The batch action itself goes through the slices first, which creates the initial state if
  // there is none. The inner actions then run in order, each on the previous result, and may be
  // batches themselves.
  const next = rootReducer(state, action);
  return isBatch(action) ? action.actions.reduce(batchingReducer, next) : next;
}
