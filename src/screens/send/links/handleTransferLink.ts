import { t } from '@/i18n/translator';
import type { DeeplinkRequest, LinkHandler } from '@/navigation/links';
import type { Open } from '@/navigation/open-requests';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { openInsufficientFundsModal, type ShortfallOptions } from '@/wallet/send/funds';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

/** The insufficient-funds sheet opens as what else the link opens. */
export const byLink = (open: Open): ShortfallOptions => ({
  signal: open.signal,
  showShortfall: (params) => open(() => openInsufficientFundsModal(params)),
});

/** Runs a link for the current wallet. A failure becomes one toast; a cancellation has shown its own sheet. */
export function handleTransferLink(open: (wallet: Wallet, request: DeeplinkRequest) => unknown): LinkHandler {
  return async (request) => {
    try {
      if (vd.wallet) await open(vd.wallet, request);
    } catch (error) {
      const message =
        error instanceof HttpError && !error.response ? t('error_network') : toError(error).message;
      if (message && !(error instanceof CanceledActionError)) Toast.fail(message);
    }
  };
}
