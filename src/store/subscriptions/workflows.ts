import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { debugLog } from '../debugLog';
import { takeEvery } from '../workflows';
import { type SubscriptionRequest, subscriptionsActions } from './slice';

// Not `takeLatest`: the engine refuses a second request, and the first must still reach its callbacks.
export function subscriptionsSaga(): void {
  takeEvery(
    subscriptionsActions.subscribe,
    async (request) => (await import('./workers')).subscribeWorker(request),
    reportFailure,
  );
  takeEvery(
    subscriptionsActions.unsubscribe,
    async (request) => (await import('./workers')).unsubscribeWorker(request),
    reportFailure,
  );
}

function reportFailure(error: Error, { onFail }: SubscriptionRequest) {
  if (!(error instanceof CanceledActionError)) debugLog(error);
  onFail(error);
}
