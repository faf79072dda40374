/*
 * Takes a txrequest document from parsing to the signing sheet. The body is read and its expiry
 * awaited first, then the source address picks the wallet, and the messages are checked against
 * that wallet. A switch of wallet happens only inside the callback given to open. Failures reject
 * to the caller, and reportTxRequestFailure logs them and shows a toast.
 */
import { t } from '@/i18n/translator';
import type { DeeplinkRequest } from '@/navigation/links';
import { createOpen } from '@/navigation/open-requests';
import { resetToWalletTab } from '@/navigation/routes/open';
import { openAddressMismatchModal } from '@/shared/signing/openAddressMismatchModal';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { checkMessages } from '@/shared/signing/request';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { Address } from '@/wallet/address/Address';
import { compareAddresses, isValidAddress } from '@/wallet/address/helpers';
import { hasPassed } from '@/wallet/proof/chain-clock';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { readTxRequest, SIGN_RAW_TYPE, type TxRequestBody, TxRequestError } from './document';

const isSignRawParams = ({ valid_until, messages }: TxRequestBody['params']) =>
  Boolean(valid_until) && messages.length > 0;

/**
 * The earlier limit counts, and an absent one is Infinity: with expires_sec 500 and valid_until
 * 300, the request is held against 300. A valid_until of 0, or one without messages, is ignored.
 */
function isExpired({ expires_sec = Infinity, params }: TxRequestBody) {
  const { valid_until = Infinity } = isSignRawParams(params) ? params : {};
  return hasPassed(vd.skyvane.mainnet, Math.min(expires_sec, valid_until));
}

/** Before the wallet is switched: a request that is refused changes nothing. */
function checkRequest(wallet: Wallet, { source = '', messages }: TxRequestBody['params']) {
  try {
    checkMessages(wallet, messages);
  } catch {
    throw new TxRequestError(t('sign_raw.invalid_request'));
  }
  // A request made for testnet must not cost real money.
  const addresses = [source, ...messages.map(({ address }) => address)].filter(isValidAddress);
  if (!wallet.isTestnet && addresses.some((address) => Address.isTestnet(address))) {
    throw new TxRequestError(t('transfer_deeplink_address_error'));
  }
}

export function reportTxRequestFailure(error: unknown): void {
  const { message } = toError(error);
  debugLog('[txrequest-url]', message);
  Toast.fail(message || undefined);
}

/** Checks a txrequest document and opens it for the wallet that it names. Rejects with a text for the user. */
export async function resolveTxType(
  document: unknown,
  { open, resolveParams }: Pick<DeeplinkRequest, 'open' | 'resolveParams'>,
): Promise<void> {
  const body = readTxRequest(document);
  if (await isExpired(body)) throw new TxRequestError(t('nft_operations_expired'));
  const { type, params, redirectToActivity, ...options } = body;
  const { source = '' } = params;

  // A watch-only current wallet doesn't count as a match, so its address goes through
  // getWalletByAddress like a foreign one. If that also gives a watch-only wallet, the request is
  // refused below.
  const isForCurrent = compareAddresses(source, vd.wallet?.address.ton.raw) && !vd.wallet?.isWatchOnly;
  const isForAnother = isValidAddress(source) && !isForCurrent;
  const wallet = isForAnother ? vd.getWalletByAddress(source) : vd.wallet;
  if (!wallet) {
    // Starts over from the raw document, so expiry and wallet are checked again at that moment.
    // Nothing here awaits the retry, so it must report its own errors.
    const retry = () =>
      resolveTxType(document, { open: createOpen(), resolveParams }).catch(reportTxRequestFailure);
    await open(() => openAddressMismatchModal(retry, source));
    return;
  }
  if (wallet.isWatchOnly) throw new TxRequestError(t('watch_only_cannot_sign'));
  if (type !== SIGN_RAW_TYPE) return;

  checkRequest(wallet, params);
  const switchAndOpen = (show: () => unknown) =>
    open(() => {
      resetToWalletTab();
      // The current wallet changes at once; screens follow.
      vd.switchWallet(wallet.identifier).catch(debugLog);
      return show();
    });
  // The wrapper stands in for open and so has to carry its signal too. For the current wallet,
  // open is passed as it is, with no reset or switch.
  const openThere = isForAnother ? Object.assign(switchAndOpen, { signal: open.signal }) : open;
  // The link's own value wins over the document's, even when it is false, because ?? passes over
  // only null and undefined.
  const redirect = resolveParams.redirectToActivity ?? redirectToActivity;
  await openSignRawModal(params, options, undefined, undefined, openThere, redirect, wallet.identifier);
}
