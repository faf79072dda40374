import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import type { LinkHandler } from '@/navigation/links';
import { openBuyFiat } from '@/navigation/routes/open';
import { isMethodIdExists, useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';
import { Toast } from '@/store/toast';

/** "/exchange" and "/buy-ton" */
export const openExchangeLink = () => navigate('Exchange');

/** "/exchange/:id" */
export const openProviderLink: LinkHandler = async ({ params: { id } }) => {
  Toast.loading();
  try {
    await useMethodsToBuyStore.getState().actions.fetchMethodsToBuy();
  } catch {
    return Toast.fail(t('error_network'));
  }
  if (!isMethodIdExists(id)) return Toast.fail(t('exchange.not_exists'));
  Toast.hide();
  openBuyFiat('ton', id);
};

/** "/swap?ft=…&tt=…" */
export const openSwapLink: LinkHandler = ({ query: { ft, tt } }) => navigate('Swap', { ft, tt });
