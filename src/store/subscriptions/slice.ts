import { createSlice } from '@reduxjs/toolkit';
import { trigger } from '../trigger';

export interface SubscriptionRequest {
  subscription: object;
  onDone(): void;
  onFail(): void;
}

/** Holds nothing: the subscriptions themselves are the engine's. */
export const { actions: subscriptionsActions, reducer: subscriptionsReducer } = createSlice({
  name: 'subscriptions',
  initialState: {},
  reducers: {
    subscribe: trigger<SubscriptionRequest>(),
    unsubscribe: trigger<SubscriptionRequest>(),
  },
});
