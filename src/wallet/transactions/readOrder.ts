import { Cell, loadMessage } from '@ton/core';
import { WalletContractVersion } from '../model/contract-version';

export interface Order {
  /** The hash of all that was signed and the signature, in hex: the same wherever the order is met. */
  hash: string;
  seqno: number;
  /** Unix time in seconds; null for an order that never expires. */
  validUntil: number | null;
  /** Whether the wallet takes it only inside a message of a relay. */
  isForRelay: boolean;
}

const NEVER = 0xffffffff;
/** "sint", with which a v5 order for a relay begins. */
const INTERNAL_OP = 0x73696e74;

/** What precedes the terms: an op and the wallet id in v5, the signature and the wallet id before. */
function getPrefixBits(version: WalletContractVersion) {
  if (version === WalletContractVersion.v5R1) return 32 + 32;
  if (version === WalletContractVersion.v5Beta) return 32 + 80;
  return 512 + 32;
}

/** Reads a message's body that is a signed order for a wallet of this version, and throws for one too short. */
export function readOrderBody(body: Cell, version: WalletContractVersion): Order {
  const order = body.beginParse();
  const isV5 = version === WalletContractVersion.v5R1 || version === WalletContractVersion.v5Beta;
  const isForRelay = isV5 && order.preloadUint(32) === INTERNAL_OP;
  const validUntil = order.skip(getPrefixBits(version)).loadUint(32);
  return {
    hash: body.hash().toString('hex'),
    seqno: order.loadUint(32),
    validUntil: validUntil === NEVER ? null : validUntil,
    isForRelay,
  };
}

/** Reads the order in a signed external message. */
export const readOrder = (boc: string, version: WalletContractVersion): Order =>
  readOrderBody(loadMessage(Cell.fromBase64(boc).beginParse()).body, version);
