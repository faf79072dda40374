import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import type { LinkHandler } from '@/navigation/links';
import { openBuyFiat } from '@/navigation/routes/open';
import { isMethodIdExists, useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';
import { Toast } from '@/store/toast';
import { vd } from '@/wallet/vd';

/** On testnet, a provider would take real money for play coins. */
function openOnMainnet(open: () => void) {
  if (vd.wallet?.isTestnet) Toast.fail(t('exchange.not_on_testnet'));
  else open();
}

/** "/exchange" and "/buy-ton" */
export const openExchangeLink = () => openOnMainnet(() => navigate('Exchange'));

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
  openOnMainnet(() => openBuyFiat('ton', id));
};

/** "/swap?ft=…&tt=…" */
export const openSwapLink: LinkHandler = ({ query: { ft, tt } }) => navigate('Swap', { ft, tt });
