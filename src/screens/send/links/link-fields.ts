import { t } from '@/i18n/translator';
import { isWrongNetwork, parseExpiry } from '@/shared/recipient/transfer-link';
import { type NanoAmount, parseNanoAmount } from '@/utils/amounts/amount';
import { HttpError } from '@/utils/requests/http';
import { Address } from '@/wallet/address/Address';
import { DNS } from '@/wallet/address/DNS';
import { hasPassed } from '@/wallet/proof/chain-clock';
import type { Wallet } from '@/wallet/Wallet';

// Readers of a transfer link's fields. Each throws an error whose message is for the user.

export class LinkError extends Error {
  override name = 'LinkError';
}

/** In Unix seconds, by the chain's clock. */
export async function readExpiry({ skyvane }: Wallet, text?: string): Promise<number | undefined> {
  const expiry = parseExpiry(text);
  if (expiry !== undefined && (await hasPassed(skyvane, expiry))) {
    throw new LinkError(t('transfer_deeplink_expired_error'));
  }
  return expiry;
}

/** Null when the link leaves the amount to the user, as 0 does. */
export function readAmount(text?: string): NanoAmount | null {
  if (!text) return null;
  const amount = parseNanoAmount(text);
  if (!amount) throw new LinkError(t('transfer_deeplink_amount_error'));
  return BigInt(amount) > 0n ? amount : null;
}

/** Links often leave the "+" of Base64 unescaped, and a query reads it as a blank. */
export const readBase64 = (text?: string) => text?.replaceAll(' ', '+') || undefined;

export function readAddress(text: string, failure = t('transfer_deeplink_address_error')): string {
  const address = readBase64(text);
  if (!address || !Address.isValid(address)) throw new LinkError(failure);
  return address;
}

export const readNftAddress = (text: string) => readAddress(text, t('transfer_deeplink_nft_address_error'));

/** The address that a path segment names, by itself or through TON DNS. */
export async function readRecipient(wallet: Wallet, segment: string): Promise<string> {
  const name = decodeSegment(segment);
  const address = readAddress(DNS.isValid(name) ? await resolveName(wallet, name.toLowerCase()) : name);
  if (isWrongNetwork(address, wallet.isTestnet)) throw new LinkError(t('transfer_deeplink_address_error'));
  return address;
}

function decodeSegment(segment: string) {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/** Empty when the name points to no wallet. */
async function resolveName({ skyvane, isTestnet }: Wallet, name: string): Promise<string> {
  try {
    const { wallet } = await skyvane.dns.dnsResolve(name);
    return wallet ? Address.parse(wallet.address, { testOnly: isTestnet }).toFriendly() : '';
  } catch (error) {
    if (error instanceof HttpError && error.status === 404) return '';
    throw error;
  }
}
