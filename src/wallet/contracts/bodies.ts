import { beginCell, type Cell, comment } from '@ton/core';
import type { NanoAmount } from '@/utils/amounts/amount';
import { type AnyAddress, tonAddress } from '../address/tonAddress';
import { OpCodes } from './OpCodes';
import { getWalletQueryId } from './query-ids';

type Coins = bigint | NanoAmount;

interface Forward {
  queryId?: bigint;
  /** Receives the excess: the unspent gas. */
  excessesAddress: AnyAddress;
  /** TON for the new owner, who gets no notice without any; a single nano if absent. */
  forwardAmount?: Coins;
  /** For the new owner: a comment or a body of any kind. */
  forwardBody?: string | Cell | null;
}

export const prepareForwardBody = (body?: string | Cell | null) =>
  typeof body === 'string' ? comment(body) : body;

export const createNftTransferBody = ({
  queryId,
  newOwnerAddress,
  excessesAddress,
  forwardAmount = 1n,
  forwardBody,
}: Forward & { newOwnerAddress: AnyAddress }) =>
  beginCell()
    .storeUint(OpCodes.NFT_TRANSFER, 32)
    .storeUint(queryId || getWalletQueryId(), 64)
    .storeAddress(tonAddress(newOwnerAddress))
    .storeAddress(tonAddress(excessesAddress))
    .storeMaybeRef(null)
    .storeCoins(BigInt(forwardAmount))
    .storeMaybeRef(prepareForwardBody(forwardBody))
    .endCell();

interface JettonTransfer extends Forward {
  jettonAmount: Coins;
  receiverAddress: AnyAddress;
  /** What some tokens want to see before they move. */
  customPayload?: Cell | null;
}

export const createJettonTransferBody = ({
  queryId,
  jettonAmount,
  receiverAddress,
  excessesAddress,
  customPayload,
  forwardAmount = 1n,
  forwardBody,
}: JettonTransfer) =>
  beginCell()
    .storeUint(OpCodes.JETTON_TRANSFER, 32)
    .storeUint(queryId || getWalletQueryId(), 64)
    .storeCoins(BigInt(jettonAmount))
    .storeAddress(tonAddress(receiverAddress))
    .storeAddress(tonAddress(excessesAddress))
    .storeMaybeRef(customPayload)
    .storeCoins(BigInt(forwardAmount))
    .storeMaybeRef(prepareForwardBody(forwardBody))
    .endCell();

/** Tells the battery whom a payment charges and which code was entered; nothing when there is nothing to tell. */
export function createBatteryBody(recipient?: AnyAddress | null, promoCode?: string | null) {
  if (!recipient && !promoCode) {
    return undefined;
  }
  const body = beginCell().storeUint(OpCodes.BATTERY_PAYLOAD, 32).storeBit(Boolean(recipient));
  if (recipient) {
    body.storeAddress(tonAddress(recipient));
  }
  return body.storeMaybeStringTail(promoCode).endCell();
}

interface StonfiSwap {
  /** The exchange's own wallet for the token asked for. */
  assetToSwap: AnyAddress;
  minAskAmount: Coins;
  userWalletAddress: AnyAddress;
  referralAddress: AnyAddress;
}

export const createStonfiSwapBody = (swap: StonfiSwap) =>
  beginCell()
    .storeUint(OpCodes.STONFI_SWAP, 32)
    .storeAddress(tonAddress(swap.assetToSwap))
    .storeCoins(BigInt(swap.minAskAmount))
    .storeAddress(tonAddress(swap.userWalletAddress))
    .storeBit(true)
    .storeAddress(tonAddress(swap.referralAddress))
    .endCell();
