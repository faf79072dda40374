import { toNano } from '@ton/core';
import type { AnyAddress } from '../address/tonAddress';
import { createNftTransferBody } from './bodies';
import { OpCodes } from './OpCodes';

/** What the burn address gets along with a voucher, to pay out its NOT. */
const PAYOUT_AMOUNT = toNano('0.05');

/** Hands a voucher in. Unlike a comment, the payload stands in the body itself. */
export const createVoucherBurnBody = (burn: { to: AnyAddress; excessesAddress: AnyAddress; index: bigint }) =>
  createNftTransferBody({
    newOwnerAddress: burn.to,
    excessesAddress: burn.excessesAddress,
    forwardAmount: PAYOUT_AMOUNT,
  })
    .asBuilder()
    .storeUint(OpCodes.BURN_VOUCHER, 32)
    .storeUint(burn.index, 64)
    .endCell();
