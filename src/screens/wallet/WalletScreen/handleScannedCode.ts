import { DeeplinkOrigin, linkResolverPort } from '@/navigation/links';
import { openSend } from '@/navigation/routes/open';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { Address } from '@/wallet/address/Address';

/** Lets the scanner close first. */
const DELAY_MS = 200;

/** Under any prefix: a scanned pairing link adds its wallet unasked, so only the flow that adds one may follow it. */
const signerPairingLink = /^[^?]*signer\/link\/?(\?|$)/;

/** Follows an address or a link. On false the scanner goes on. */
export function handleScannedCode(code: string): boolean {
  if (Address.isValid(code)) {
    setTimeout(() => openSend({ currency: CryptoCurrencies.Ton, address: code }), DELAY_MS);
    return true;
  }
  if (signerPairingLink.test(code)) return false;

  const resolve = linkResolverPort.get()(code, { delay: DELAY_MS, origin: DeeplinkOrigin.QR_CODE });
  resolve?.();
  return resolve !== null;
}
