import { createSlice } from '@reduxjs/toolkit';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { trigger } from '../trigger';

export interface SubscriptionRequest {
  subscription: SubscriptionInvoice;
  /** The wallet that the user was shown: another one may have become current since. */
  walletIdentifier: string;
  /** Cancels the request until it is signed. */
  signal?: AbortSignal;
  onDone(): void;
  /** The user hasn't been told why. */
  onFail(error: Error): void;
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
