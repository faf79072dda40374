import { openSheet } from '@/navigation/navigation';
import { Toast } from '@/store/toast';
import { ActionSource, type ActivityAction } from '@/wallet/activity/types';
import { vd } from '@/wallet/vd';

/** Opens the detail sheet of an action of the current wallet, fetching the action if need be. Never rejects. */
export async function openActivityActionModal(actionId: string, source: ActionSource, isNotCoin?: boolean) {
  const { wallet } = vd;
  if (!wallet) return;
  const loader = wallet.activityLoader;
  const isTron = source === ActionSource.Tron;
  const open = (action: ActivityAction) => openSheet('TRANSACTION_DETAILS', { action, isNotCoin });

  const cached = isTron ? loader.getTronAction(actionId) : loader.getTonAction(actionId);
  if (cached) {
    open(cached);
    return;
  }

  try {
    Toast.loading();
    const action = await (isTron ? loader.loadTronAction(actionId) : loader.loadTonAction(actionId));
    Toast.hide();
    if (action && vd.wallet === wallet) open(action);
  } catch {
    Toast.fail('Error load event');
  }
}
