import { openSheet } from '@/navigation/navigation';
import { createOpenHere, type Open } from '@/navigation/open-requests';
import { showLoading, Toast } from '@/store/toast';
import { ActionSource, type ActivityAction } from '@/wallet/activity/types';
import { vd } from '@/wallet/vd';

/**
 * Opens the detail sheet of an action of the current wallet, fetching the action if need be. A link brings its own `open`.
 * Never rejects.
 */
export async function openActivityActionModal(
  actionId: string,
  source: ActionSource,
  isNotCoin?: boolean,
  open: Open = createOpenHere(),
) {
  const { wallet } = vd;
  if (!wallet) return;
  const loader = wallet.activityLoader;
  const isTron = source === ActionSource.Tron;
  const show = (action: ActivityAction) =>
    open(() => openSheet('TRANSACTION_DETAILS', { action, isNotCoin }));

  const cached = isTron ? loader.getTronAction(actionId) : loader.getTonAction(actionId);
  if (cached) {
    await show(cached);
    return;
  }

  const hideLoading = showLoading(open.signal);
  try {
    const action = await (isTron ? loader.loadTronAction(actionId) : loader.loadTonAction(actionId));
    if (action && vd.wallet === wallet) await show(action);
  } catch {
    Toast.fail('Error load event');
  } finally {
    hideLoading();
  }
}
