import {
  type Address,
  beginCell,
  type Cell,
  external,
  type MessageRelaxed,
  SendMode,
  type StateInit,
  storeMessage,
} from '@ton/core';
import type { AccountState } from './types';

interface Order {
  seqno: number;
  secretKey: Buffer;
  timeout: number;
  messages: MessageRelaxed[];
}

/** A wallet of whichever version, for those who hold its key. */
export interface SigningWallet {
  address: Address;
  init: StateInit;
  createTransfer(order: Order & { sendMode: SendMode }): Cell;
}

/** An external message with a signed transfer; the wallet's first one also sets it up. */
export function signTransfer(wallet: SigningWallet, order: Order): Cell {
  const sendMode = SendMode.PAY_GAS_SEPARATELY | SendMode.IGNORE_ERRORS;
  const body = wallet.createTransfer({ ...order, sendMode });
  const init = order.seqno === 0 ? wallet.init : undefined;
  return beginCell()
    .store(storeMessage(external({ to: wallet.address, init, body })))
    .endCell();
}

/** The number that a v5R1 wallet expects with its next transfer. */
export function nextSeqno({ data }: AccountState): number {
  return data?.beginParse().skip(1).loadUint(32) ?? 0;
}
