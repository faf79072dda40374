import { create } from 'zustand';
import { t } from '@/i18n/translator';
import { device } from '@/platform/device';
import { inAppPurchases } from '@/platform/in-app-purchases';
import type { StorePurchase } from '@/platform/in-app-purchases/types';
import { obtainProofToken } from '@/shared/obtainProofToken';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/toError';
import type { Wallet } from '@/wallet/Wallet';
import { usePromoStore } from '../promo';

// What the user has paid for is handed over also when he closes the sheet meanwhile: nothing here belongs to a screen.

export const usePurchaseStore = create(() => ({ isBuying: false }));

/** The service credits a proven wallet only, so nobody pays before that. */
async function requireProof(wallet: Wallet) {
  await obtainProofToken(wallet);
  if (!wallet.tonProof.tonProofToken) throw new Error(t('error_occurred'));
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

const showFailure = (error: unknown) => Toast.fail(toError(error).message);

export async function buyPack(wallet: Wallet, productId: string): Promise<void> {
  if (usePurchaseStore.getState().isBuying) return;
  usePurchaseStore.setState({ isBuying: true });
  try {
    await requireProof(wallet);
    const purchases = await inAppPurchases.buy(productId);
    if (purchases.length > 0) await redeem(wallet, purchases, usePromoStore.getState().appliedPromo);
  } catch (error) {
    showFailure(error);
  } finally {
    usePurchaseStore.setState({ isBuying: false });
  }
}

/** Hands over what was paid for, and never credited. */
export async function restorePurchases(wallet: Wallet): Promise<void> {
  try {
    await requireProof(wallet);
    const purchases = await inAppPurchases.getPending();
    if (purchases.length > 0) await redeem(wallet, purchases);
    else Toast.fail(t('battery.packages.nothing_to_restore'));
  } catch (error) {
    showFailure(error);
  }
}
