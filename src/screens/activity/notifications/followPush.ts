import { openDAppBrowser, resetToWalletTab } from '@/navigation/routes/open';
import { leadUser } from '@/navigation/user-place';
import type { PushData } from '@/platform/system/push/types';
import { useNotificationsStore } from '@/store/notifications/store';
import { Address } from '@/wallet/address/Address';
import { vd } from '@/wallet/vd';
import { openNotice } from './notices';

/** Shows what a tapped notification is about, in the wallet that it is for. */
export function followPush({ account, deeplink, link, dapp_url }: PushData): void {
  const wallet = Address.isValid(account) ? vd.getWalletByAddress(account) : undefined;
  if (wallet && wallet !== vd.wallet) {
    // The message's own link is followed from there.
    leadUser(resetToWalletTab);
    // The current wallet changes at once; screens follow.
    vd.switchWallet(wallet.identifier).catch(() => {});
  }
  if (vd.wallet) void useNotificationsStore.getState().actions.removeRedDot(vd.wallet.address.ton.raw);

  if (openNotice({ deeplink, link, dapp_url })) return;
  if (dapp_url) openDAppBrowser(dapp_url);
  else resetToWalletTab();
}
