import { openSetupNotifications, openSetupWalletDone } from '@/navigation/routes/open';
import { vd } from '@/wallet/vd';

/** After wallets were added: push messages, unless the user has refused them already. */
export async function openNextSetupStep(identifiers: string[]): Promise<void> {
  if (await vd.wallet?.notifications.getIsDenied()) openSetupWalletDone(identifiers);
  else openSetupNotifications(identifiers);
}
