import { beginCell, type Cell } from '@ton/core';
import { type AnyAddress, tonAddress } from '../address/tonAddress';
import { cellFromBase64 } from '../contracts/cellFromBase64';
import { OpCodes } from '../contracts/OpCodes';

const readOpCode = (body: Cell) =>
  body.isExotic || body.bits.length < 32 ? null : body.beginParse().loadUint(32);

/** Adds what the token wants to see before it moves, unless the transfer (a bag of cells in Base64) has it already. */
export function rebuildJettonTransferWithCustomPayload(body: string | undefined, customPayload: Cell) {
  const cell = body ? cellFromBase64(body) : null;
  if (!cell || readOpCode(cell) !== OpCodes.JETTON_TRANSFER) {
    return body;
  }
  const slice = cell.beginParse().skip(32);
  return beginCell()
    .storeUint(OpCodes.JETTON_TRANSFER, 32)
    .storeUint(slice.loadUintBig(64), 64)
    .storeCoins(slice.loadCoins())
    .storeAddress(slice.loadAddress())
    .storeAddress(slice.loadMaybeAddress())
    .storeMaybeRef(slice.loadMaybeRef() ?? customPayload)
    .storeSlice(slice)
    .endCell()
    .toBoc()
    .toString('base64');
}

/**
 * Sends the unspent gas to whoever paid for it, when that is not the wallet. Transfers and
 * swaps inside a token transfer are told the same.
 */
export function rebuildBodyWithCustomExcessesAccount(body: Cell, excessesAccount: AnyAddress): Cell {
  const op = readOpCode(body);
  if (op !== OpCodes.STONFI_SWAP && op !== OpCodes.NFT_TRANSFER && op !== OpCodes.JETTON_TRANSFER) {
    return body;
  }
  const excesses = tonAddress(excessesAccount);
  const slice = body.beginParse().skip(32);
  const rebuilt = beginCell().storeUint(op, 32);

  if (op === OpCodes.STONFI_SWAP) {
    return rebuilt
      .storeAddress(slice.loadAddress())
      .storeCoins(slice.loadCoins())
      .storeAddress(slice.loadAddress())
      .storeBit(true)
      .storeAddress(excesses)
      .endCell();
  }

  rebuilt.storeUint(slice.loadUintBig(64), 64);
  if (op === OpCodes.JETTON_TRANSFER) {
    rebuilt.storeCoins(slice.loadCoins());
  }
  rebuilt.storeAddress(slice.loadAddress()).storeAddress(excesses);
  slice.loadMaybeAddress();
  rebuilt.storeBits(slice.loadBits(slice.remainingBits));
  while (slice.remainingRefs > 0) {
    const part = slice.loadRef();
    rebuilt.storeRef(
      op === OpCodes.JETTON_TRANSFER ? rebuildBodyWithCustomExcessesAccount(part, excesses) : part,
    );
  }
  return rebuilt.endCell();
}
