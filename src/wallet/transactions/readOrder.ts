import { Cell, loadMessage } from '@ton/core';
import { WalletContractVersion } from '../model/contract-version';

export interface OrderTerms {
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

/** Reads from a signed external message when the wallet will take it. */
export function readOrder(boc: string, version: WalletContractVersion): OrderTerms {
  const order = loadMessage(Cell.fromBase64(boc).beginParse()).body.beginParse();
  const isV5 = version === WalletContractVersion.v5R1 || version === WalletContractVersion.v5Beta;
  const isForRelay = isV5 && order.preloadUint(32) === INTERNAL_OP;
  const validUntil = order.skip(getPrefixBits(version)).loadUint(32);
  return { seqno: order.loadUint(32), validUntil: validUntil === NEVER ? null : validUntil, isForRelay };
}
