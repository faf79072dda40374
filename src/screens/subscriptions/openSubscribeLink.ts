import { t } from '@/i18n/translator';
import type { LinkHandler } from '@/navigation/links';
import { openCreateSubscription } from '@/navigation/routes/open';
import { Toast } from '@/store/toast';
import { vd } from '@/wallet/vd';

/** "/subscribe/:invoiceId" */
export const openSubscribeLink: LinkHandler = ({ params: { invoiceId }, open }) =>
  vd.wallet?.isV4 ? open(() => openCreateSubscription(invoiceId)) : Toast.fail(t('old_wallet_error'));
