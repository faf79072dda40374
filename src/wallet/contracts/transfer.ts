import type { Cell, MessageRelaxed, SendMode } from '@ton/core';

/** What a wallet is told to send. */
export interface Transfer {
  seqno: number;
  messages: MessageRelaxed[];
  sendMode?: SendMode | null;
  /** When the transfer stops being valid, in seconds since 1970. */
  timeout?: number | null;
  /** The timeout also holds for the first transfer of a v4R1 or lockup wallet, which otherwise never expires. */
  mustExpire?: boolean;
}

/** Whether a relay brings the transfer to the wallet, inside a message of its own. Only v5 wallets know relays. */
export type AuthType = 'internal' | 'external';

/** Gives the Ed25519 signature of the cell's hash, once whoever holds the key agrees. */
export type Signer = (order: Cell) => Promise<Buffer>;

export type SignedBy = { signer: Signer } | { secretKey: Buffer };
