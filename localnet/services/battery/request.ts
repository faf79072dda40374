import {
  type Address,
  beginCell,
  Cell,
  external,
  loadMessage,
  type MessageRelaxed,
  type StateInit,
  storeMessage,
} from '@ton/core';
import { signVerify } from '@ton/crypto';
import { RequestError } from '../../http/RequestError';
import { readRequestedMessages } from '../../indexer/ledger/requests';
import type { Wallets } from '../../indexer/ledger/Wallets';
import { publicKeyOf } from '../../indexer/ledger/wallet-codes';

const OP_SIGNED_EXTERNAL = 0x7369676e;
const OP_SIGNED_INTERNAL = 0x73696e74;
const SIGNATURE_BITS = 512;

/** A wallet's signed request to send messages, for whose fees the relay is asked to pay. */
export interface WalletRequest {
  wallet: Address;
  init: StateInit | null;
  body: Cell;
  /** Newer wallets take a request from anybody who brings it in a message with money. */
  carried: boolean;
  messages: MessageRelaxed[];
}

export function readRequest(boc: string): WalletRequest {
  let message: ReturnType<typeof loadMessage>;
  try {
    message = loadMessage(Cell.fromBase64(boc).beginParse());
  } catch {
    throw new RequestError(400, 'boc: is no message in base64');
  }
  const { info, init, body } = message;
  if (info.type !== 'external-in') throw new RequestError(400, 'boc: is no external message');
  return {
    wallet: info.dest,
    init: init ?? null,
    body,
    carried: body.bits.length > 32 && body.beginParse().preloadUint(32) === OP_SIGNED_INTERNAL,
    messages: readRequestedMessages(body),
  };
}

/** The same request as a message that the wallet takes from outside: only good for a run without signatures. */
export function asExternal({ wallet, init, body, carried }: WalletRequest): Cell {
  const request = carried
    ? beginCell().storeUint(OP_SIGNED_EXTERNAL, 32).storeSlice(body.beginParse().skip(32)).endCell()
    : body;
  return beginCell()
    .store(storeMessage(external({ to: wallet, init, body: request })))
    .endCell();
}

/** A wallet keeps the money that came with a request it doesn't trust, so look at the signature before paying. */
export async function checkSignature(request: WalletRequest, wallets: Wallets): Promise<void> {
  const { wallet, init } = request;
  const key = (await wallets.publicKey(wallet)) ?? (init && publicKeyOf(init, wallet));
  const { message, signature } = splitSignature(request);
  if (!key || !signVerify(message.hash(), signature, key)) throw new RequestError(400, 'Wrong signature');
}

function splitSignature({ body, carried }: WalletRequest): { message: Cell; signature: Buffer } {
  const slice = body.beginParse();
  if (slice.remainingBits < SIGNATURE_BITS) throw new RequestError(400, 'The request is not signed');
  const front = carried ? slice.loadBits(slice.remainingBits - SIGNATURE_BITS) : null;
  const signature = slice.loadBuffer(SIGNATURE_BITS / 8);
  const message = beginCell();
  if (front) message.storeBits(front);
  return { message: message.storeSlice(slice).endCell(), signature };
}
