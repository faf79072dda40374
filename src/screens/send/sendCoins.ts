/*
 * Wraps the store's callbacks in a promise, which settles once the workflow calls `onDone` or
 * `onFail`.
 */
import { store } from '@/store/store';
import type { SendCoinsRequest } from '@/store/wallet/requests';
import { walletActions } from '@/store/wallet/slice';

/** Sends by the store's workflow. */
export const sendCoins = (request: Omit<SendCoinsRequest, 'onDone' | 'onFail'>) =>
  new Promise<void>((onDone, onFail) => {
    store.dispatch(walletActions.sendCoins({ ...request, onDone, onFail }));
  });
