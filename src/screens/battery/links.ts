/*
 * Opens the refill page from a link, first applying the promo code if the link has one. A code
 * that is refused shows a toast and the page stays closed. Without a wallet, or with a watch-only
 * or external one, the link does nothing.
 */
import { t } from '@/i18n/translator';
import type { LinkHandler } from '@/navigation/links';
import { openRefillBatteryModal } from '@/navigation/routes/open';
import { Toast } from '@/store/toast';
import { vd } from '@/wallet/vd';
import { usePromoStore } from './promo';

/** "/battery?promocode=…" */
export const openBatteryLink: LinkHandler = async ({ query: { promocode }, open }) => {
  const { wallet } = vd;
  if (!wallet || wallet.isWatchOnly || wallet.isExternal) return;
  try {
    if (promocode) await usePromoStore.getState().actions.applyPromo(promocode);
    await open(openRefillBatteryModal);
  } catch {
    Toast.fail(t('battery.invalid_promocode'));
  }
};
