import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import { interactions } from '@/platform/system/interactions';
import { splashScreen } from '@/platform/system/splash-screen';
import { vd } from '@/wallet/vd';
import { favoritesActions } from '../favorites/slice';
import { batchActions } from '../root-reducer';
import type { Workflow } from '../workflows';
import { restoreLog } from './log';
import { mainActions } from './slice';
import { getLastNotifications } from './storage';

/** A wallet without a proof token needs its key to get one, so it locks the app whatever the setting says. */
function isLockDue() {
  const { wallet, walletForUnlock, lockScreenEnabled } = vd;
  if (!wallet || !walletForUnlock) return false;
  return lockScreenEnabled || (wallet === walletForUnlock && !wallet.tonProof.tonProofToken);
}

/** Starts the engine and lets the first screen show. Runs again when the user retries an unreadable wallet list. */
export async function initHandler(_: unknown, workflow: Workflow) {
  const { dispatch, wait } = workflow;
  const [notifications] = await wait(Promise.all([getLastNotifications().catch(() => []), vd.init()]));
  const { status } = vd.startup.data;
  splashScreen.hide();
  if (status === 'unreadable') return;

  // Decided once: a wallet that is added or selected later doesn't bring the lock up.
  dispatch(
    batchActions(
      mainActions.setNotifications(notifications),
      mainActions.setUnlocked(!isLockDue()),
      mainActions.endInitiating(),
    ),
  );
  if (status === 'setAside') alerts.show(t('wallet_list_damaged.title'), t('wallet_list_damaged.caption'));

  interactions.runAfter(() => {
    restoreLog(workflow).catch(() => {});
    dispatch(mainActions.loadNotifications());
    dispatch(favoritesActions.loadSuggests());
  });
}
