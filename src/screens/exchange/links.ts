/*
 * Handles the links that lead into the exchange. The exchange and provider links pass through a
 * testnet check that answers with a toast instead of opening. The swap link goes straight to
 * `open` with the tokens from its query.
 */
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import type { LinkHandler } from '@/navigation/links';
import type { Open } from '@/navigation/open-requests';
import { openBuyFiat } from '@/navigation/routes/open';
import { isMethodIdExists, useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';
import { Toast } from '@/store/toast';
import { vd } from '@/wallet/vd';

/** On testnet, a provider would take real money for play coins. */
const openOnMainnet = (open: Open, show: () => void) =>
  vd.wallet?.isTestnet ? Toast.fail(t('exchange.not_on_testnet')) : open(show);

/** "/exchange" and "/buy-ton" */
export const openExchangeLink: LinkHandler = ({ open }) => openOnMainnet(open, () => navigate('Exchange'));

/** "/exchange/:id" */
export const openProviderLink: LinkHandler = async ({ params: { id }, open }) => {
  // The methods are fetched before the id is looked up, since the lookup itself doesn't wait for
  // them.
  try {
    await useMethodsToBuyStore.getState().actions.fetchMethodsToBuy();
  } catch {
    return Toast.fail(t('error_network'));
  }
  // Precedes the testnet check, so an unknown id is reported as such on either network.
  if (!isMethodIdExists(id)) return Toast.fail(t('exchange.not_exists'));
  await openOnMainnet(open, () => openBuyFiat('ton', id));
};

/** "/swap?ft=…&tt=…" */
export const openSwapLink: LinkHandler = ({ query: { ft, tt }, open }) =>
  open(() => navigate('Swap', { ft, tt }));
