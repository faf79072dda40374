import { create } from 'zustand';
import { t } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import type { StorePurchase } from '@/platform/system/in-app-purchases';
import { inAppPurchases } from '@/platform/system/in-app-purchases';
import { storage } from '@/platform/system/storage';
import { obtainProofToken } from '@/shared/signing/obtainProofToken';
import { Toast, toastFailure } from '@/store/toast';
import type { Wallet } from '@/wallet/Wallet';
import { usePromoStore } from '../promo';

// What the user has paid for is handed over also when he closes the sheet meanwhile: nothing here belongs to a screen.

export const usePurchaseStore = create(() => ({ isBusy: false }));

/**
 * Holds the wallet that has bought, since the app may end before its battery is credited. Once another has bought too,
 * nobody can tell whose a purchase is, and it waits for "Restore Purchases".
 */
const BUYER_KEY = 'battery-buyer';
const SEVERAL = 'several';

async function rememberBuyer({ identifier }: Wallet) {
  const earlier = await storage.getItem(BUYER_KEY);
  await storage.setItem(BUYER_KEY, earlier === null || earlier === identifier ? identifier : SEVERAL);
}

/** The receipts that the battery service has credited. */
async function handOver({ battery }: Wallet, purchases: StorePurchase[], promo?: string) {
  if (device.os === 'ios') {
    const accepted = await battery.makeIosPurchase(purchases.map(({ receipt }) => ({ id: receipt, promo })));
    return accepted?.map(({ transaction_id }) => transaction_id) ?? [];
  }
  const answered = await battery.makeAndroidPurchase(
    purchases.map(({ receipt, productId }) => ({ token: receipt, product_id: productId })),
  );
  return answered?.filter(({ success }) => success).map(({ token }) => token) ?? [];
}

/** What the service refuses stays pending, for a later try. */
async function redeem(wallet: Wallet, purchases: StorePurchase[], promo?: string) {
  const credited = await handOver(wallet, purchases, promo);
  for (const purchase of purchases) {
    // Credited once, it is never credited again: the next restoring finishes it.
    if (credited.includes(purchase.receipt)) await purchase.finish().catch(() => {});
  }
  if (purchases.some(({ receipt }) => !credited.includes(receipt))) throw new Error(t('error_occurred'));
  Toast.success(t('battery.refilled'));
}

/** One at a time: what is being handed over is still pending, and a restoring would hand it over as well. */
async function runAlone(task: () => Promise<void>) {
  if (usePurchaseStore.getState().isBusy) return;
  usePurchaseStore.setState({ isBusy: true });
  try {
    await task();
  } catch (error) {
    toastFailure(error);
  } finally {
    usePurchaseStore.setState({ isBusy: false });
  }
}

export const buyPack = (wallet: Wallet, productId: string): Promise<void> =>
  runAlone(async () => {
    await obtainProofToken(wallet);
    await rememberBuyer(wallet).catch(() => {});
    const purchases = await inAppPurchases.buy(productId);
    if (purchases.length > 0) await redeem(wallet, purchases, usePromoStore.getState().appliedPromo);
  });

/** Goes on where the app has ended. Nothing shows unless the wallet has paid for something. */
export async function resumePurchase(wallet: Wallet): Promise<void> {
  const buyer = await storage.getItem(BUYER_KEY).catch(() => null);
  if (buyer !== wallet.identifier || !wallet.tonProof.tonProofToken) return;
  await runAlone(async () => {
    const purchases = await inAppPurchases.getPending().catch(() => []);
    if (purchases.length > 0) await redeem(wallet, purchases, usePromoStore.getState().appliedPromo);
  });
}

/** Hands over what was paid for, and never credited. */
export const restorePurchases = (wallet: Wallet): Promise<void> =>
  runAlone(async () => {
    await obtainProofToken(wallet);
    const purchases = await inAppPurchases.getPending();
    if (purchases.length > 0) await redeem(wallet, purchases);
    else Toast.fail(t('battery.packages.nothing_to_restore'));
  });
