import { type PlainAmount, parseNanoAmount } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import { isTransferOp, parseTonLink, type TonLink, TransferOperationType } from '@/utils/links/ton-links';
import { Address } from '@/wallet/address/Address';
import { compareAddresses, isValidAddress } from '@/wallet/address/helpers';
import { type SendAsset, TokenType } from '@/wallet/model/TokenType';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';

export type AssetWithDecimals = SendAsset & { decimals: number };

export interface TransferLink {
  address: string;
  /** Absent unless the link asks for the token that is being sent. */
  amount?: PlainAmount;
  comment?: string;
  /** In Unix seconds. */
  expiryTimestamp?: number;
  /** The link carries a body or a state init. A plain transfer to its address is not what it asks for. */
  hasPayload: boolean;
}

/** In Unix seconds. A text that is no number, or too large a one, counts as absent. */
export function parseExpiry(text?: string | null): number | undefined {
  const expiry = Number.parseInt(text ?? '', 10);
  return expiry <= Number.MAX_SAFE_INTEGER ? expiry : undefined;
}

export const hasExpired = (expiry?: number) => expiry !== undefined && expiry < getCorrectedTime();

/** An address made for testnet must not cost real money. */
export const isWrongNetwork = (address: string, isTestnet: boolean) =>
  !isTestnet && Address.isTestnet(address);

function asksFor(
  { operation, query }: TonLink,
  { tokenType, currency, currencyAdditionalParams }: SendAsset,
) {
  if (operation === TransferOperationType.InscriptionTransfer) {
    const isSame = query.ticker === currency && query.type === currencyAdditionalParams?.type;
    return tokenType === TokenType.Inscription && isSame;
  }
  if (query.nft) return false;
  if (!query.jetton) return tokenType === TokenType.TON;
  const isSame = typeof query.jetton === 'string' && compareAddresses(query.jetton, currency);
  return tokenType === TokenType.Jetton && isSame;
}

/** Null for any text but a transfer link to a valid address. */
export function readTransferLink(text: string, asset?: AssetWithDecimals): TransferLink | null {
  const link = parseTonLink(text);
  const { operation, address, query } = link;
  if (!isTransferOp(operation) || !isValidAddress(address)) return null;

  const units = parseNanoAmount(query.amount);
  return {
    address,
    amount: units && asset && asksFor(link, asset) ? fromNano(units, asset.decimals) : undefined,
    comment: typeof query.text === 'string' ? query.text : undefined,
    expiryTimestamp: parseExpiry([query.exp].flat()[0]),
    hasPayload: Boolean(query.bin || query.init),
  };
}

export function isLinkToInvalidAddress(text: string) {
  const { operation, address } = parseTonLink(text);
  return isTransferOp(operation) && !isValidAddress(address);
}
