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
  init: { code: Cell; data: Cell };
  createTransfer(order: Order & { sendMode: SendMode }): Cell;
}

/** An external message with a signed transfer; the wallet's first one also deploys it. */
export function signTransfer(wallet: SigningWallet, order: Order): Cell {
  const sendMode = SendMode.PAY_GAS_SEPARATELY | SendMode.IGNORE_ERRORS;
  const body = wallet.createTransfer({ ...order, sendMode });
  return externalMessage(wallet.address, body, order.seqno === 0 ? wallet.init : undefined);
}

export function externalMessage(to: Address, body?: Cell, init?: StateInit): Cell {
  return beginCell()
    .store(storeMessage(external({ to, init, body })))
    .endCell();
}

/** The seqno of a v5R1 wallet. */
export function nextSeqno({ data }: AccountState): number {
  return data?.beginParse().skip(1).loadUint(32) ?? 0;
}
