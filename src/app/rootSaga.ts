import { favoritesSaga } from '@/store/favorites/workflows';
import { mainSaga } from '@/store/main/workflows';
import { subscriptionsSaga } from '@/store/subscriptions/workflows';
import { walletSaga } from '@/store/wallet/workflows';

/** Registers the slices' workflows, before any action is dispatched. */
export function rootSaga(): void {
  mainSaga();
  walletSaga();
  subscriptionsSaga();
  favoritesSaga();
}
