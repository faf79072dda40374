import { DeeplinkOrigin, linkResolverPort } from '@/navigation/links';
import { openSend } from '@/navigation/routes/open';
import { CryptoCurrencies } from '@/utils/currencies';
import { Address } from '@/wallet/address/Address';

/** Lets the scanner close first. */
const DELAY_MS = 200;

/** Pairing belongs to the flow that adds a wallet. */
const SIGNER_PAIRING_LINK = 'verdane://signer/link';

/** Follows an address or a link. On false the scanner goes on. */
export function handleScannedCode(code: string): boolean {
  if (Address.isValid(code)) {
    setTimeout(() => openSend({ currency: CryptoCurrencies.Ton, address: code }), DELAY_MS);
    return true;
  }
  if (code.startsWith(SIGNER_PAIRING_LINK)) return false;

  const resolve = linkResolverPort.get()(code, { delay: DELAY_MS, origin: DeeplinkOrigin.QR_CODE });
  resolve?.();
  return resolve !== null;
}
