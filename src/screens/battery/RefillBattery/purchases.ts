import { create } from 'zustand';
import { t } from '@/i18n/translator';
import { hasGoneOn, stayHere } from '@/navigation/user-place';
import { device } from '@/platform/system/device';
import { inAppPurchases, type StorePurchase } from '@/platform/system/in-app-purchases';
import { obtainProofToken } from '@/shared/signing/obtainProofToken';
import { Toast, toastFailure } from '@/store/toast';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { usePromoStore } from '../promo';

// The phone's store knows what was paid for, and by which wallet, until the battery service has credited it: nothing is
// lost when the app ends or the service fails. Nothing here belongs to a screen either: the sheet may close meanwhile.

interface Purchasing {
  isBusy: boolean;
  /** The products that are being handed over to the battery service. */
  handedOver: readonly string[];
}

const idle: Purchasing = { isBusy: false, handedOver: [] };
export const usePurchaseStore = create(() => idle);

/** All versions of a wallet share one battery. */
const isBoughtFor =
  ({ pubkey, isTestnet }: Wallet) =>
  ({ buyer = '' }: StorePurchase) => {
    const wallet = vd.wallets.get(buyer);
    return wallet?.pubkey === pubkey && wallet.isTestnet === isTestnet;
  };

// Both resolve with what the service has credited, and with nothing when it gave no answer.

async function creditIos(wallet: Wallet, purchases: StorePurchase[]) {
  await usePromoStore.hydrated;
  const { appliedPromo } = usePromoStore.getState();
  const isOwn = isBoughtFor(wallet);
  const accepted = await wallet.battery.makeIosPurchase(
    purchases.map((purchase) => ({
      id: purchase.receipt,
      promo: isOwn(purchase) ? appliedPromo : undefined,
    })),
  );
  return (
    accepted &&
    purchases.filter(({ receipt }) => accepted.some((answer) => answer.transaction_id === receipt))
  );
}

async function creditAndroid(wallet: Wallet, purchases: StorePurchase[]) {
  const answers = await wallet.battery.makeAndroidPurchase(
    purchases.map(({ receipt, productId }) => ({ token: receipt, product_id: productId })),
  );
  const refusals = answers?.filter(({ success }) => !success);
  // One that leaves out what it refuses refuses everything.
  const isRefused = ({ receipt, productId }: StorePurchase) =>
    refusals?.some(
      ({ token = receipt, product_id = productId }) => token === receipt && product_id === productId,
    );
  return refusals && purchases.filter((purchase) => !isRefused(purchase));
}

/** Rejects unless all of it was credited. The rest stays in the phone's store, for a later try. */
async function handOver(wallet: Wallet, purchases: StorePurchase[]): Promise<void> {
  if (purchases.length === 0) return;
  usePurchaseStore.setState({ handedOver: purchases.map(({ productId }) => productId) });
  const credited = await (device.os === 'ios' ? creditIos : creditAndroid)(wallet, purchases);
  if (!credited) {
    // Only the answer may have been lost.
    void wallet.battery.fetchBalance();
    Toast.show(t('battery.please_wait'));
    throw new CanceledActionError();
  }
  for (const purchase of credited) {
    // It is never credited again: the next try finishes it.
    await purchase.finish().catch(() => {});
  }
  if (credited.length < purchases.length) throw new Error(t('battery.packages.refused'));
  Toast.success(t('battery.refilled'));
}

const getOwnPending = async (wallet: Wallet) =>
  (await inAppPurchases.getPending()).filter(isBoughtFor(wallet));

/** One at a time: what is being handed over is still pending, and another task would hand it over as well. */
async function runAlone(task: () => Promise<void>) {
  if (usePurchaseStore.getState().isBusy) return;
  usePurchaseStore.setState({ isBusy: true });
  await task().catch(toastFailure);
  usePurchaseStore.setState(idle);
}

/**
 * Whoever presses again after a failure gets what they have paid for, and pays for nothing new. Nor does whoever has gone
 * on before the phone's store asks them.
 */
export const buyPack = (wallet: Wallet, productId: string): Promise<void> =>
  runAlone(async () => {
    const stay = stayHere('wallet');
    await obtainProofToken(wallet);
    const pending = await getOwnPending(wallet);
    const isNew = pending.length === 0;
    if (isNew && hasGoneOn(stay)) return;
    await handOver(wallet, isNew ? await inAppPurchases.buy(productId, wallet.identifier) : pending);
  });

/** Goes on where the app has ended or the service has failed. Asks the user for nothing. */
export const resumePurchase = (wallet: Wallet): Promise<void> =>
  runAlone(async () => {
    if (!wallet.tonProof.tonProofToken) return;
    const pending = await getOwnPending(wallet).catch(() => []);
    await handOver(wallet, pending).catch(() => {});
  });

/** Hands over whatever was paid for and never credited, also by a wallet that is gone. */
export const restorePurchases = (wallet: Wallet): Promise<void> =>
  runAlone(async () => {
    await obtainProofToken(wallet);
    const purchases = await inAppPurchases.getPending();
    if (purchases.length === 0) throw new Error(t('battery.packages.nothing_to_restore'));
    await handOver(wallet, purchases);
  });
