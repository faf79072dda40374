import { t } from '@/i18n/translator';
import type { DeeplinkRequest } from '@/navigation/links';
import { resetToWalletTab } from '@/navigation/routes/open';
import { openAddressMismatchModal } from '@/shared/sign-raw/openAddressMismatchModal';
import { openSignRawModal } from '@/shared/sign-raw/openSignRawModal';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { getTimeSec } from '@/utils/getTimeSec';
import { toError } from '@/utils/toError';
import { compareAddresses, isValidAddress } from '@/wallet/address/helpers';
import { vd } from '@/wallet/vd';
import { readTxRequest, SIGN_RAW_TYPE, type TxRequestBody, TxRequestError } from './document';

const isSignRawParams = ({ valid_until, messages }: TxRequestBody['params']) =>
  Boolean(valid_until) && messages.length > 0;

function isExpired({ expires_sec, params }: TxRequestBody) {
  const deadlines = [expires_sec, isSignRawParams(params) ? params.valid_until : undefined];
  return deadlines.some((deadline) => deadline !== undefined && deadline < getTimeSec());
}

export function reportTxRequestFailure(error: unknown): void {
  const { message } = toError(error);
  debugLog('[txrequest-url]', message);
  Toast.fail(message || undefined);
}

/** Checks a txrequest document and opens it for the wallet that it names. Rejects with a text for the user. */
export async function resolveTxType(document: unknown, resolveParams: DeeplinkRequest['resolveParams']) {
  const body = readTxRequest(document);
  if (isExpired(body)) throw new TxRequestError(t('nft_operations_expired'));
  const { type, params, redirectToActivity, ...options } = body;
  const { source = '' } = params;

  const isForAnother = isValidAddress(source) && !compareAddresses(source, vd.wallet?.address.ton.raw);
  const wallet = isForAnother ? vd.getWalletByAddress(source) : vd.wallet;
  if (!wallet) {
    Toast.hide();
    openAddressMismatchModal(
      () => resolveTxType(document, resolveParams).catch(reportTxRequestFailure),
      source,
    );
    return;
  }
  if (wallet.isWatchOnly || type !== SIGN_RAW_TYPE) return Toast.hide();

  if (isForAnother) {
    resetToWalletTab();
    await vd.switchWallet(wallet.identifier);
  }
  const redirect = resolveParams.redirectToActivity ?? redirectToActivity;
  await openSignRawModal(params, options, undefined, undefined, false, redirect, wallet.identifier);
}
